#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "engine/Component.h"
#include "platform/rooms/Messages.h"

namespace platform {

// Joins an object to its copies on the other machines of the room. Components on the same object
// tell it what they listen to when they are created, since calls may come before they start.
class NetworkView : public engine::Component {
 public:
  static constexpr int kFramesPerStream = 4;

  enum class From { Owner, Anybody };
  // Buffered: also for those who come later. At once: never held up by what was lost, but it may be
  // lost itself.
  enum class Target { Others, OthersBuffered, OthersAtOnce };
  // Handlers and readers may throw BadMessage: that message is dropped.
  using Handler = std::function<void(const Value& argument)>;
  struct Stream {
    std::function<Bytes()> write;  // nothing: no news
    std::function<void(std::span<const std::uint8_t>)> read;
  };

  // A call travels as two bytes made from its name.
  static std::int32_t CodeOf(std::string_view name);

  std::int32_t id() const { return id_; }
  bool IsMine() const;
  std::int32_t Owner() const;  // his actor number; the master's for what belongs to the room

  void Listen(std::string_view name, From from, Handler handler);
  void Call(std::string_view name, Value argument = {}, Target target = Target::Others) const;
  // The owner writes it several times a second, the others read.
  void Observe(Stream stream) { streams_.push_back(std::move(stream)); }

  BOOST_DESCRIBE_CLASS(NetworkView, (), (), (), ())

 private:
  friend class Rooms;
  struct Listener {
    From from;
    Handler handler;
  };

  void Take(const message::Call& call);
  void Take(const message::Stream& stream);
  void SendStream() const;

  std::int32_t id_ = 0;
  std::string path_;  // of its template
  std::int32_t owner_ = kRoom;
  bool isMadeHere_ = true;
  std::map<std::int32_t, Listener> listeners_;
  std::vector<Stream> streams_;
};

}  // namespace platform
