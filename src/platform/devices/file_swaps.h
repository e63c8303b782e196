// Whole files on their way to the disk. They are written beside the old ones; when their step is committed, a thread waits for the
// disk and swaps them in, since that can take longer than a picture may. The step's transaction notes a sum for each, so the next start
// finds what was cut off: all that a step changed is kept together, or nothing of it.
#pragma once
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <map>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

class FileSwaps {
 public:
  ~FileSwaps() { Close(); }

  // Returns the content of each file that has its sum, and finishes what was cut off.
  std::map<std::string, std::string> Open(const std::filesystem::path& folder, const std::map<std::string, uint64_t>& sums);
  void Close();   // once everything is on the disk
  void Finish();

  bool Write(const std::string& file, std::string_view content);   // false: errno tells why, and the old one stays
  bool Written() const { return !written.empty(); }                // since the last commit
  void Committed();
  void WriteLater(const std::string& file, std::string content);   // the thread writes it, too: no step needs it
  std::vector<std::string> TakeFaults();                           // why a file could not be swapped in

 private:
  struct Swap {   // fresh: what takes its place
    std::string file, fresh, content;
  };
  std::string FreshName(const std::string& file) const;
  bool SwapIn(const Swap&) const;
  void Run();

  std::filesystem::path folder;
  std::map<std::string, std::string> written;   // by file: what takes its place; only the game's thread uses them
  std::mutex mutex;                             // for all below
  std::condition_variable changed;
  std::deque<Swap> queue;
  std::vector<std::string> faults;
  bool ends = false, laterFailed = false;
  std::thread thread;
};
