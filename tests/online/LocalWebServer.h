/*
 * Runs a small HTTP server inside the test process, so that code which fetches from the web can be
 * tested without a network. One thread accepts connections and gives each its own thread, which
 * reads a request, looks up its page and answers. Tests fill the pages while those threads read
 * them, so pages and visit counts are guarded by one mutex. AwaitWeb lets the session run until
 * such an answer has arrived.
 */
#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "engine/draw/Png.h"
#include "platform/rooms/Rooms.h"
#include "tools/Session.h"

namespace game {

// Serves pages on this machine's loopback. "/slow" never answers and "/endless" never ends.
class LocalWebServer {
 public:
  LocalWebServer() {
    setenv("no_proxy", "127.0.0.1", 1);
    platform::Rooms::address = "127.0.0.1:27460";  // else strangers may not name this machine
    sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    socklen_t size = sizeof address;
    auto* any = reinterpret_cast<sockaddr*>(&address);
    // The port was left 0, so the system picks a free one; getsockname then writes it into
    // address, from which the next line takes it.
    if (bind(listener_, any, size) || listen(listener_, 64) || getsockname(listener_, any, &size))
      throw std::runtime_error("no port");
    port_ = ntohs(address.sin_port);
    accepting_ = std::thread([this] {
      for (int line; (line = accept(listener_, nullptr, nullptr)) >= 0;)
        lines_.push_back({line, std::thread([this, line] { Serve(line); })});
    });
  }

  ~LocalWebServer() {
    platform::Rooms::address.clear();
    // Shutting the listener down makes accept fail and ends its loop. After that join lines_ can
    // no longer grow, so it is walked without a lock. Each connection is shut down before its own
    // join, because Serve may still be blocked in recv or send.
    shutdown(listener_, SHUT_RDWR);
    accepting_.join();
    for (auto& [line, thread] : lines_) {
      shutdown(line, SHUT_RDWR);
      thread.join();
      close(line);
    }
    close(listener_);
  }

  // Each gives the page's address.
  std::string At(const std::string& path) const { return Text("http://127.0.0.1:", port_, path); }
  std::string Put(const std::string& path, const std::string& body,
                  const std::string& head = "200 OK") {
    const std::lock_guard lock(mutex_);
    pages_[path] = Text("HTTP/1.0 ", head, "\r\n\r\n", body);
    return At(path);
  }
  std::string Redirect(const std::string& path, const std::string& to) {
    return Put(path, "", "302 Found\r\nLocation: " + to);
  }
  std::string PutPicture(const std::string& path, int width) {
    return Put(path, EncodePng(Picture(width, 8)));
  }

  int Visits(const std::string& path) {
    const std::lock_guard lock(mutex_);
    return visits_[path];
  }

 private:
  void Serve(int line) {
    char buffer[4096] = {};
    recv(line, buffer, sizeof buffer - 1, 0);
    const std::string request = buffer;
    // For "GET /a HTTP/1.1" start is 4 and the next space is at 6, so the path is the two letters
    // "/a".
    const size_t start = request.find(' ') + 1;
    const std::string path = request.substr(start, request.find(' ', start) - start);
    // The connection stays open until the destructor closes it, so the client goes on waiting.
    // Such a request is not counted in visits_.
    if (path == "/slow") return;
    const std::string page = PageAt(path);
    send(line, page.data(), page.size(), MSG_NOSIGNAL);
    while (path == "/endless" && send(line, buffer, sizeof buffer, MSG_NOSIGNAL) > 0) {
    }
    // The pages carry no Content-Length, so the client knows the end of a body by the end of the
    // connection.
    shutdown(line, SHUT_WR);
  }

  std::string PageAt(const std::string& path) {
    const std::lock_guard lock(mutex_);
    ++visits_[path];
    return pages_.contains(path) ? pages_[path] : "HTTP/1.0 404 Not Found\r\n\r\n";
  }

  const int listener_ = socket(AF_INET, SOCK_STREAM, 0);
  int port_ = 0;
  std::mutex mutex_;
  std::map<std::string, std::string> pages_{{"/endless", "HTTP/1.0 200 OK\r\n\r\n"}};
  std::map<std::string, int> visits_;
  std::thread accepting_;
  std::vector<std::pair<int, std::thread>> lines_;
};

// The web takes real time, of which frames know nothing.
inline bool AwaitWeb(Session& session, const std::function<bool()>& isOver) {
  return session.WaitUntil(
      [&] {
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
        return isOver();
      },
      60);
}

}  // namespace game
