#pragma once

#include <boost/describe/enum.hpp>
#include <deque>
#include <functional>
#include <memory>

#include "engine/Event.h"
#include "platform/rooms/Link.h"
#include "platform/rooms/Messages.h"

namespace platform {

enum class DisconnectCause { AskedByClient, ClientTimeout, Other };
BOOST_DESCRIBE_ENUM(DisconnectCause, AskedByClient, ClientTimeout, Other)
enum class Receivers { All, Others };

// The game's side of the room service. Requests that cannot be made now return false; all answers
// are events, raised from `Step`.
class RoomClient {
 public:
  using Player = std::shared_ptr<RoomPlayer>;
  using Dial = std::function<std::unique_ptr<Link>()>;  // may throw
  template <class... Args>
  using Event = engine::Event<Args...>;

  // Codes for `Inject`.
  static constexpr std::uint8_t kJoinEvent = 255;
  static constexpr std::uint8_t kLeaveEvent = 254;

  explicit RoomClient(Dial dial) : dial_(std::move(dial)) {}
  void Step();

  bool Connect();
  void Disconnect();
  bool ReconnectAndRejoin();  // the seat that it lost last
  bool IsConnectedAndReady() const { return state_ == State::Ready || InRoom(); }
  bool IsOn() const { return state_ != State::Off || seat_; }  // or hopes to be again
  void ForgetAnswers() { later_.clear(); }                     // that it has not told yet
  void Flush();
  void KeepAlive(float seconds);  // from now until the next step
  bool isHolding = false;         // what arrives waits until this is cleared

  bool CreateRoom(const RoomOptions& options);
  bool JoinRandomRoom(const RoomWish& wish);
  bool LeaveRoom(bool keepsSeat);
  void SetDoor(bool isOpen, bool isVisible);
  // The room goes on without the service: changes are told at once, and nobody comes but by
  // `Inject`.
  void MarkOffline();
  void Inject(std::uint8_t code, const Properties& properties, std::int32_t actor = 0);

  bool InRoom() const { return state_ == State::InRoom; }
  bool isOffline() const { return isOffline_; }
  const Player& localPlayer() const { return local_; }
  std::vector<Player> players() const { return players_; }  // a copy: handlers change the list
  Player PlayerOf(std::int32_t actor) const;
  const Properties& roomProperties() const { return roomProperties_; }
  std::int32_t master() const { return master_; }
  bool IsMaster() const { return InRoom() && master_ == local_->actor; }
  double Time() const;  // s since the room was opened, the same for all in it

  // The local copy changes at once; handlers run when the service has told everybody.
  void SetProperties(const Player& player, const Properties& changes);
  void SetRoomProperties(const Properties& changes);
  void SetNickname(const Player& player, std::string name);
  void SetMaster(std::int32_t actor);
  void RaiseEvent(std::uint8_t code, Value content, Receivers receivers);
  void Send(const message::Any& message);  // of views

  // The service lets anybody write anybody's properties; what this refuses is ignored here.
  std::function<bool(std::int32_t sender, std::string_view key)> mayWriteForOthers =
      [](std::int32_t, std::string_view) { return true; };

  Event<> connected;  // also when a room was left
  Event<DisconnectCause> disconnected;
  Event<const std::string&> createFailed, joinRandomFailed, joinFailed;
  Event<> joined, left;
  Event<const Player&> playerEntered, playerLeft;
  Event<> masterSwitched;
  Event<const Player&, const Properties&> playerChanged;
  Event<const Properties&> roomChanged;
  Event<const message::Event&> eventReceived;
  Event<const message::Spawn&> spawnReceived;
  Event<const message::Call&> callReceived;
  Event<const message::Stream&> streamReceived;

 private:
  enum class State { Off, Connecting, Ready, Creating, Seeking, Rejoining, InRoom, Leaving };

  bool Open(State state);
  void Take(const Link::News& news);
  void Take(const message::Welcome& welcome);
  void Take(const message::Ping& ping);
  void Take(const message::Refused& refused);
  void Take(const message::Joined& room);
  void Take(const message::Left& gone);
  void TakeInRoom(const message::Entered& entered);
  void TakeInRoom(const message::Master& master);
  void TakeInRoom(const message::Nickname& nickname);
  void TakeInRoom(const message::Change& change);
  void TakeInRoom(const message::Event& event) { eventReceived(event); }
  void TakeInRoom(const message::Spawn& spawn) { spawnReceived(spawn); }
  void TakeInRoom(const message::Call& call) { callReceived(call); }
  void TakeInRoom(const message::Stream& stream) { streamReceived(stream); }
  void Transmit(const message::Any& message);
  void Write(std::int32_t target, Properties& table, const Properties& changes);
  void RemovePlayer(std::int32_t actor, bool keepsSeat);
  void FinishLeaving();
  void ForgetRoom();
  void End(DisconnectCause cause);

  Dial dial_;
  std::unique_ptr<Link> link_;
  State state_ = State::Off;
  std::deque<Link::News> waiting_;
  std::deque<std::function<void()>> later_;  // answers that the client gives itself

  const Player local_ = std::make_shared<RoomPlayer>();
  std::vector<Player> players_;
  Properties roomProperties_;
  std::int32_t master_ = 0;
  bool isOffline_ = false;
  std::optional<message::Rejoin> seat_;
  // Writes that the service has not confirmed, by target and key. Whatever else it tells of these
  // keys meanwhile is older.
  std::map<std::pair<std::int32_t, std::string>, int> unconfirmed_;
  Properties unsent_;  // the local player's that he must tell again when he is back

  double roomOpened_ = 0;   // s of the service
  double clockOffset_ = 0;  // s from the link's clock to the service's
  double fastestPing_ = 0;  // s
  double nextPing_ = 0;     // s
};

}  // namespace platform
