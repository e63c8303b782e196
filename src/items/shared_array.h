// A list of numbers that an item carries: absent, or with entries. Copies share the entries, so a copied item changes with its
// source; With gives entries of its own.
#pragma once
#include <algorithm>
#include <initializer_list>
#include <memory>
#include <vector>

template <class T> class SharedArray {
 public:
  SharedArray() = default;
  explicit SharedArray(int size) : entries(std::make_shared<std::vector<T>>(size)) {}
  SharedArray(std::initializer_list<T> values) : entries(std::make_shared<std::vector<T>>(values)) {}

  explicit operator bool() const { return entries != nullptr; }
  int size() const { return entries ? static_cast<int>(entries->size()) : 0; }
  T& operator[](int i) { return entries->at(i); }
  const T& operator[](int i) const { return entries->at(i); }
  SharedArray With(int size) const {   // a copy of its own, cut or filled up with zeros
    SharedArray own(size);
    if (entries) std::copy_n(entries->begin(), std::min(size, this->size()), own.entries->begin());
    return own;
  }

 private:
  std::shared_ptr<std::vector<T>> entries;
};
