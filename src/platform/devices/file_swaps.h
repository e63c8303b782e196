// Whole files on their way to the disk. They are written beside the old ones; when their step is committed, a thread waits for the
// disk and swaps them in, since that can take longer than a picture may. What is under way stands in the step's transaction, and the
// next start finishes what was cut off: so all that a step changed is kept together, or nothing of it.
#pragma once
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

class FileSwaps {
 public:
  struct Swap {   // fresh: what takes its place; sum: over its content
    std::string file, fresh;
    int64_t sum;
  };
  ~FileSwaps() { Close(); }

  void Open(const std::filesystem::path& folder, const std::vector<Swap>& cutOff);
  void Close();   // once everything is on the disk
  void Finish();

  std::optional<std::string> Read(const std::string& file);
  bool Write(const std::string& file, std::string_view content);   // false: errno tells why, and the old one stays

  bool Written() const { return !written.empty(); }   // since the last commit
  std::vector<Swap> All();                            // for the transaction
  void Committed();
  std::vector<std::string> TakeFaults();

 private:
  void Run();
  bool SwapIn(const Swap&);

  std::filesystem::path folder;
  std::map<std::string, Swap> written;   // by file; only the game's thread uses them
  std::mutex mutex;                      // for all below
  std::condition_variable changed;
  std::map<std::string, Swap> committed;   // by file: the latest
  std::deque<Swap> queue;
  std::vector<std::string> faults;   // why a file could not be swapped in
  bool ends = false;
  std::thread thread;
};
