// One question to a web server: a GET request that goes on while the game does.
//
//   WebRequest request(address, {"name: value"});
//   while (!request.Done()) co_await NextStep();
#pragma once
#include <string>
#include <vector>

class WebRequest {
 public:
  WebRequest(const std::string& address, const std::vector<std::string>& headers);
  WebRequest(const WebRequest&) = delete;
  ~WebRequest();
  bool Done();                                   // also takes the next step of it
  bool Succeeded() const { return succeeded; }   // false: no connection, or the server refused
  const std::string& Text() const { return text; }

 private:
  void *all = nullptr, *one = nullptr, *lines = nullptr;
  std::string text;
  bool done = false, succeeded = false;
};
