// The room service by itself, for players on several machines, or for the games of this one.
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdio>
#include <exception>
#include <string_view>

#include "platform/rooms/RoomServer.h"

namespace {

using Clock = std::chrono::steady_clock;
using platform::RoomServer;

constexpr int kPatience = 20;  // ms

volatile std::sig_atomic_t isAskedToEnd = 0;

void Serve(std::string_view address) {
  RoomServer server(address);
  std::printf("Listening on port %d\n", server.port());
  std::fflush(stdout);
  for (int signal : {SIGINT, SIGTERM}) std::signal(signal, [](int) { isAskedToEnd = 1; });
  while (!isAskedToEnd) server.Step(kPatience);
}

// Started by a game, which waits until this is ready and in the background. It outlives all of them
// by long enough for one who comes back.
void ServeWhileNeeded() {
  constexpr std::chrono::seconds kSpareTime(60);
  RoomServer server(RoomServer::kThisMachine);
  if (daemon(/*nochdir=*/0, /*noclose=*/0) != 0) return;
  for (Clock::time_point needed = Clock::now(); Clock::now() < needed + kSpareTime;) {
    server.Step(kPatience);
    if (server.HasClients()) needed = Clock::now();
  }
}

}  // namespace

int main(int count, char** words) {
  const std::string_view option = count > 1 ? words[1] : "";
  const bool isForGames = count == 2 && option == "--while-needed";
  const bool hasAddress = count == 3 && option == "--listen";
  if (count != 1 && !isForGames && !hasAddress) {
    std::fputs("./run --server [--listen ADDRESS:PORT]\n", stderr);
    return 2;
  }
  try {
    if (isForGames) {
      ServeWhileNeeded();
    } else {
      Serve(hasAddress ? words[2] : RoomServer::kThisMachine);
    }
    return 0;
  } catch (const std::exception& failure) {
    // That another one serves the games already is no failure.
    if (!isForGames) std::fprintf(stderr, "%s\n", failure.what());
    return 1;
  }
}
