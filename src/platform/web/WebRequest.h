#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <string_view>

#include "engine/Routine.h"
#include "engine/draw/Picture.h"

namespace platform {

struct WebAnswer {
  std::string error;  // empty if all went well
  std::string body;   // of a picture, always a PNG file
  engine::Picture picture;

  bool IsOk() const { return error.empty(); }
};

// Fetches an http or https address on another thread; whoever asked looks when it is done. It is
// given up when it is destroyed.
class WebRequest {
 public:
  enum class Kind { Text, Picture };
  struct Job;

  // An address that somebody else has named. It leads to no machine near the player, except to the
  // one that he has named himself.
  struct Strangers {
    std::string address;
    std::string hostNearby;
  };
  struct Stored {
    std::string file;  // the content of a picture that was fetched before
  };

  // A text must be short enough to be read within a frame.
  static constexpr size_t kMostTextBytes = 64 << 10;
  static constexpr size_t kMostPictureBytes = 1 << 20;
  static inline std::chrono::milliseconds timeLimit = std::chrono::seconds(15);

  WebRequest(const std::string& address, Kind kind);
  explicit WebRequest(const Strangers& picture);
  explicit WebRequest(Stored picture);  // only decodes it, on that same thread
  WebRequest(const WebRequest&) = delete;
  ~WebRequest();

  static bool IsWebAddress(std::string_view address);

  bool IsDone() const;
  engine::Routine Wait() const;  // no time at all, if the address was refused
  WebAnswer& answer() const;     // only when it is done

 private:
  void Send();

  const std::shared_ptr<Job> job_;
};

}  // namespace platform
