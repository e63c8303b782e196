/*
 * Runs jobs on a few threads that share one lock and sleep on wake. The queue of Do goes first, in
 * order; the idle list is worked off from its end.
 */
#include "platform/drawing/workers.h"
#include <algorithm>

static Workers* current = nullptr;
Workers& Workers::Current() { return *current; }

Workers::Workers() {
  current = this;
  // 8 cores give 7 threads, which leaves one for the caller. An unknown count comes as 0 and gives
  // 1 thread.
  const unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 8u) - 1;
  for (unsigned i = 0; i < count; ++i) threads.emplace_back([this] { Work(); });
}
Workers::~Workers() {
  {
    std::lock_guard hold(lock);
    ends = true;
  }
  wake.notify_all();
  for (auto& thread : threads) thread.join();
  current = nullptr;
}

void Workers::Do(Job job) {
  {
    std::lock_guard hold(lock);
    wanted.push_back(std::move(job));
  }
  wake.notify_one();
}
void Workers::DoWhenIdle(std::vector<Job> jobs) {
  {
    std::lock_guard hold(lock);
    later = std::move(jobs);
  }
  wake.notify_one();
}

void Workers::Work() {
  std::unique_lock hold(lock);
  while (true) {
    wake.wait(hold, [this] { return ends || !wanted.empty() || (!later.empty() && !idles); });
    if (ends) return;
    const bool now = !wanted.empty();
    Job job;
    if (now) {
      job = std::move(wanted.front());
      wanted.pop_front();
    } else {
      job = std::move(later.back());
      later.pop_back();
      idles = true;
    }
    hold.unlock();
    job();
    hold.lock();
    // No notify is needed: this thread checks the list again itself.
    if (!now) idles = false;
  }
}
