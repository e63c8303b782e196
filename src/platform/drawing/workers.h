// Threads for what takes long to make and isn't needed in this very picture. The window has them: they end with it, before anything
// static that they use.
#pragma once
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

class Workers {
 public:
  using Job = std::function<void()>;
  Workers();
  ~Workers();   // finishes what it has begun, and nothing else
  static Workers& Current();
  void Do(Job);
  void DoWhenIdle(std::vector<Job>);   // one at a time, when nothing else is wanted; these replace the last ones

 private:
  void Work();

  std::vector<std::thread> threads;
  std::mutex lock;
  std::condition_variable wake;
  std::deque<Job> wanted;
  std::vector<Job> later;
  bool ends = false, idles = false;
};

// Where jobs lay down what they have made. They share it with who ordered it, who may be gone by then.
template <class T> class Inbox {
 public:
  void Put(T made) {
    std::lock_guard hold(lock);
    list.push_back(std::move(made));
  }
  std::vector<T> TakeAll() {
    std::lock_guard hold(lock);
    return std::exchange(list, {});
  }

 private:
  std::mutex lock;
  std::vector<T> list;
};
