/*
 * Forks up to one worker per processor, lets them draw job numbers from one pipe and send results
 * back through another, and passes the results to take in the order of the jobs. Work happens in
 * the children and take in the parent, so memory changed by work is never seen by take; only the
 * record travels.
 */
#include "tools/trials/ShareOut.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cstdio>
#include <cstring>
#include <exception>
#include <map>
#include <stdexcept>
#include <thread>
#include <utility>
#include <vector>

#include "engine/LogCapture.h"
#include "engine/LoggedErrors.h"
#include "engine/Text.h"

namespace game {
namespace {

using Record = std::vector<std::byte>;  // a result, then its job's number

// Carries small records between processes: none is ever torn.
class Pipe {
 public:
  Pipe() {
    if (pipe(ends_.data()) != 0) throw std::runtime_error("no pipe");
  }
  ~Pipe() {
    CloseInlet();
    close(ends_[0]);
  }
  Pipe(const Pipe&) = delete;

  void CloseInlet() {
    // The -1 makes a second call do nothing, as the destructor calls this too.
    if (ends_[1] >= 0) close(std::exchange(ends_[1], -1));
  }
  bool Send(const void* data, size_t size) {
    return write(ends_[1], data, size) == static_cast<ssize_t>(size);
  }
  bool Receive(void* data, size_t size) {
    return read(ends_[0], data, size) == static_cast<ssize_t>(size);
  }

 private:
  std::array<int, 2> ends_{};
};

void PrintErrors(Log::Level level, std::string_view line) {
  if (level == Log::Level::Error)
    std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}

}  // namespace

void ShareOut(int jobs, size_t size, const std::function<void(int, void*)>& work,
              const std::function<void(int, const void*)>& take) {
  Pipe todo, done;
  int first = 0;
  // The pipe holds a single number, so it also serves as a lock: whoever reads it has the turn,
  // and the others wait. A number past the last job is passed on too, so that every worker wakes
  // and stops.
  todo.Send(&first, sizeof first);
  // Whoever takes a job leaves the number of the next one.
  const auto takeJob = [&todo] {
    int job = 0;
    todo.Receive(&job, sizeof job);
    const int next = job + 1;
    todo.Send(&next, sizeof next);
    return job;
  };
  // Text still in the buffer would be copied into each child and printed again.
  std::fflush(stdout);
  const int before = loggedErrors;
  Record record(size + sizeof(int));
  const int processors = std::max(1, static_cast<int>(std::thread::hardware_concurrency()));
  for (int process = 0; process < std::min(processors, jobs); ++process) {
    if (fork() != 0) continue;
    const LogCapture capture(PrintErrors);
    bool hasFailed = false;
    try {
      for (int job = takeJob(); job < jobs; job = takeJob()) {
        work(job, record.data());
        std::memcpy(record.data() + size, &job, sizeof job);
        done.Send(record.data(), record.size());
      }
    } catch (const std::exception& failure) {
      std::fprintf(stderr, "%s\n", failure.what());
      hasFailed = true;
    }
    std::fflush(stdout);
    // Leaves without the parent's destructors and exit handlers, hence the flush just before.
    _exit(hasFailed || loggedErrors > before);
  }
  // Reading ends only when no process holds the inlet open, the parent included.
  done.CloseInlet();

  std::map<int, Record> early;
  int next = 0;
  while (done.Receive(record.data(), record.size())) {
    int job = 0;
    std::memcpy(&job, record.data() + size, sizeof job);
    early[job] = record;
    // If job 2 arrives before job 1, it waits here until 1 has been taken.
    for (; early.contains(next); early.erase(next++)) take(next, early[next].data());
  }
  for (int status = 0; wait(&status) > 0;) loggedErrors += status != 0;
  // Next stops at the first job without a result; later results were kept back and are not taken.
  if (next < jobs) throw std::runtime_error(Text("job ", next, " failed"));
}

}  // namespace game
