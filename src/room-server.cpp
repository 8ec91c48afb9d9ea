// The room service by itself, for players on several machines.
#include <csignal>
#include <cstdio>
#include <exception>
#include <string_view>

#include "platform/rooms/RoomServer.h"

namespace {

volatile std::sig_atomic_t isAskedToEnd = 0;

void Serve(std::string_view address) {
  constexpr int kPatience = 20;  // ms
  platform::RoomServer server(address);
  std::printf("Listening on port %d\n", server.port());
  std::fflush(stdout);
  for (int signal : {SIGINT, SIGTERM}) std::signal(signal, [](int) { isAskedToEnd = 1; });
  while (!isAskedToEnd) server.Step(kPatience);
}

}  // namespace

int main(int count, char** words) {
  const bool hasAddress = count == 3 && std::string_view(words[1]) == "--listen";
  if (count != 1 && !hasAddress) {
    std::fputs("./run --server [--listen ADDRESS:PORT]\n", stderr);
    return 2;
  }
  try {
    Serve(hasAddress ? words[2] : platform::RoomServer::kThisMachine);
    return 0;
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 1;
  }
}
