#pragma once

#include <boost/describe/class.hpp>
#include <span>

#include "platform/rooms/Properties.h"

// All that a client and the room service say to each other. Players are known by their actor
// number in the room, from 1; whatever names a sender is filled in by the service.
namespace platform {

constexpr std::int32_t kProtocol = 1;
constexpr std::int32_t kRoom = 0;  // in an actor's place: the room itself
constexpr std::int32_t kLastActor = 1 << 20;
constexpr std::int32_t kViewsPerActor = 256;    // a view's number tells who made it
constexpr std::uint8_t kFirstLocalEvent = 200;  // such codes never cross the network

struct RoomOptions {
  std::string lobby;
  std::string name;  // empty: the service chooses
  std::uint8_t maxPlayers = 2;
  std::int32_t playerTimeToLive = 0;     // ms for which the seat of one who dropped out is held
  std::int32_t emptyRoomTimeToLive = 0;  // ms
  Properties properties;
  std::vector<std::string> visibleInLobby;  // keys that others can seek by; they never change
};
BOOST_DESCRIBE_STRUCT(RoomOptions, (),
                      (lobby, name, maxPlayers, playerTimeToLive, emptyRoomTimeToLive, properties,
                       visibleInLobby))

struct RoomWish {
  std::string lobby;
  std::uint8_t maxPlayers = 2;
  Properties expected;
  std::string filter;  // see Filter
};
BOOST_DESCRIBE_STRUCT(RoomWish, (), (lobby, maxPlayers, expected, filter))

struct RoomPlayer {
  std::int32_t actor = -1;  // -1 outside a room
  std::string nickname;
  std::string userId;
  bool isInactive = false;  // gone, but his seat is held
  Properties properties;
};
BOOST_DESCRIBE_STRUCT(RoomPlayer, (), (actor, nickname, userId, isInactive, properties))

namespace message {

// From a client
struct Hello {
  std::int32_t protocol = kProtocol;
};
struct Create {
  RoomOptions options;
  RoomPlayer me;
};
struct JoinRandom {
  RoomWish wish;
  RoomPlayer me;
};
struct Rejoin {
  std::string room;
  std::string userId;
  std::string secret;
};
struct Leave {
  bool keepsSeat = false;
};
struct Door {
  bool isOpen = true;
  bool isVisible = true;
};

// From the service
struct Welcome {
  double now = 0;  // s
};
struct Joined {
  std::string room;
  std::string secret;  // takes the seat back
  double opened = 0;   // s
  std::int32_t actor = 0;
  std::int32_t master = 0;
  Properties properties;
  std::vector<RoomPlayer> players;
};
struct Refused {
  std::string reason;
};
struct Entered {
  RoomPlayer player;
};
struct Left {
  std::int32_t actor = 0;
  bool keepsSeat = false;
};

// Both ways
struct Ping {
  double sent = 0;  // s of the client
  double now = 0;   // s of the service
};
struct Master {
  std::int32_t actor = 0;
};
struct Nickname {
  std::int32_t sender = 0;
  std::string name;
};
struct Change {
  std::int32_t sender = 0;
  std::int32_t target = kRoom;
  Properties properties;
};
struct Event {
  std::int32_t sender = 0;
  std::uint8_t code = 0;
  bool toSenderToo = true;
  Value content;
};
struct Spawn {
  std::int32_t sender = 0;
  std::int32_t view = 0;
  bool belongsToRoom = false;
  std::string path;
  float x = 0;
  float y = 0;
};
struct Call {
  std::int32_t sender = 0;
  std::int32_t view = 0;
  bool isBuffered = false;
  bool mayBeLost = false;
  std::int32_t code = 0;
  Value argument;
};
struct Stream {  // may be lost
  std::int32_t view = 0;
  Bytes state;
};

BOOST_DESCRIBE_STRUCT(Hello, (), (protocol))
BOOST_DESCRIBE_STRUCT(Create, (), (options, me))
BOOST_DESCRIBE_STRUCT(JoinRandom, (), (wish, me))
BOOST_DESCRIBE_STRUCT(Rejoin, (), (room, userId, secret))
BOOST_DESCRIBE_STRUCT(Leave, (), (keepsSeat))
BOOST_DESCRIBE_STRUCT(Door, (), (isOpen, isVisible))
BOOST_DESCRIBE_STRUCT(Welcome, (), (now))
BOOST_DESCRIBE_STRUCT(Joined, (), (room, secret, opened, actor, master, properties, players))
BOOST_DESCRIBE_STRUCT(Refused, (), (reason))
BOOST_DESCRIBE_STRUCT(Entered, (), (player))
BOOST_DESCRIBE_STRUCT(Left, (), (actor, keepsSeat))
BOOST_DESCRIBE_STRUCT(Ping, (), (sent, now))
BOOST_DESCRIBE_STRUCT(Master, (), (actor))
BOOST_DESCRIBE_STRUCT(Nickname, (), (sender, name))
BOOST_DESCRIBE_STRUCT(Change, (), (sender, target, properties))
BOOST_DESCRIBE_STRUCT(Event, (), (sender, code, toSenderToo, content))
BOOST_DESCRIBE_STRUCT(Spawn, (), (sender, view, belongsToRoom, path, x, y))
BOOST_DESCRIBE_STRUCT(Call, (), (sender, view, isBuffered, mayBeLost, code, argument))
BOOST_DESCRIBE_STRUCT(Stream, (), (view, state))

// A message's first byte is its place here.
using Any = std::variant<Hello, Create, JoinRandom, Rejoin, Leave, Door, Welcome, Joined, Refused,
                         Entered, Left, Ping, Master, Nickname, Change, Event, Spawn, Call, Stream>;

Bytes Encode(const Any& message);
// Nothing if it is cut off, too long, or holds a number that is not finite.
std::optional<Any> Decode(std::span<const std::uint8_t> bytes);

inline bool IsReliable(const Any& message) {
  if (const Call* call = std::get_if<Call>(&message)) return !call->mayBeLost;
  return !std::holds_alternative<Stream>(message) && !std::holds_alternative<Ping>(message);
}

}  // namespace message
}  // namespace platform
