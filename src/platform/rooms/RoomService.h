#pragma once

#include <list>
#include <unordered_map>

#include "platform/rooms/Filter.h"
#include "platform/rooms/Messages.h"

namespace platform {

// The rules of the room service, without a network and without a clock. It trusts no client: one
// who sends what no honest game would is dropped, and that is all that the others notice.
class RoomService {
 public:
  using PeerId = std::uint32_t;

  class Network {
   public:
    virtual ~Network() = default;
    virtual void Send(PeerId peer, std::span<const std::uint8_t> bytes, bool isReliable) = 0;
    virtual void Drop(PeerId peer) = 0;  // the service has forgotten him already
  };

  static constexpr size_t kLongestMessage = 2048;  // bytes, from a client
  static constexpr size_t kMostRooms = 2000;

  explicit RoomService(Network& network) : network_(network) {}

  void Connected(PeerId peer);
  void Received(PeerId peer, std::span<const std::uint8_t> bytes);
  void Disconnected(PeerId peer);
  // Seconds since the start. Gives up the seats and rooms whose time is over.
  void SetTime(double now);

  size_t roomCount() const { return rooms_.size(); }

 private:
  struct Peer;
  struct Search {
    RoomWish wish;
    Filter filter;
  };
  struct Seat {
    RoomPlayer player;
    Peer* peer = nullptr;  // none while the seat is held
    std::string secret;
    double heldUntil = 0;  // s
    size_t heard = 0;      // how much of the room's history he had when he dropped out
  };
  struct Room {
    RoomOptions options;
    Properties lobbyProperties;
    message::Door door;
    double opened = 0;      // s
    double emptySince = 0;  // s
    std::vector<Seat> seats;
    std::int32_t master = 0;
    std::int32_t lastActor = 0;
    std::map<std::int32_t, std::int32_t> owners;  // of the views
    std::vector<Bytes> history;                   // what those who come later must hear
    size_t historySize = 0;                       // bytes

    Seat* SeatOf(std::int32_t actor);
    bool HasSomebody() const;
    bool Admits() const;
    bool Fits(const Search& search) const;
  };
  struct Peer {
    PeerId id = 0;
    bool isGreeted = false;
    double connected = 0;  // s
    double busyUntil = 0;  // s: what he has sent, at the rate that he is allowed
    Room* room = nullptr;
    std::int32_t actor = 0;
    std::optional<Search> vainSearch;  // his last, if it found nothing
  };

  // False: the client broke a rule.
  bool Take(Peer& peer, message::Any& message);
  bool Take(Peer& peer, message::Hello& hello);
  bool Take(Peer& peer, message::Ping& ping);
  bool Take(Peer& peer, message::Create& create);
  bool Take(Peer& peer, message::JoinRandom& join);
  bool Take(Peer& peer, message::Rejoin& rejoin);
  bool Take(Room& room, Peer& peer, message::Leave& leave);
  bool Take(Room& room, Peer& peer, message::Door& door);
  bool Take(Room& room, Peer& peer, message::Master& master);
  bool Take(Room& room, Peer& peer, message::Nickname& nickname);
  bool Take(Room& room, Peer& peer, message::Change& change);
  bool Take(Room& room, Peer& peer, message::Event& event);
  bool Take(Room& room, Peer& peer, message::Spawn& spawn);
  bool Take(Room& room, Peer& peer, message::Call& call);
  bool Take(Room& room, Peer& peer, message::Stream& stream);

  bool Refuse(Peer& peer, std::string reason);
  Room* FindRoom(std::string_view name);
  Room* FindRoom(const Search& search);
  void AddSeat(Room& room, Peer& peer, RoomPlayer player);
  void SitDown(Room& room, Seat& seat, Peer& peer);
  void StandUp(Peer& peer, bool keepsSeat);
  void RemoveSeat(Room& room, std::int32_t actor);
  void Drop(Peer& peer);
  void Sweep();
  void Send(const Peer& peer, const message::Any& message);
  void Tell(const Room& room, const message::Any& message, const Peer* except = nullptr);
  void Remember(Room& room, const message::Any& message);

  Network& network_;
  std::unordered_map<PeerId, Peer> peers_;
  std::list<Room> rooms_;  // the oldest first: it is filled first
  double now_ = 0;
  double swept_ = 0;
};

}  // namespace platform
