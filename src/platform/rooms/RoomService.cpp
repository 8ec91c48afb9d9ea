/*
 * Keeps the peers, the rooms and their seats, and answers each message that Received decodes and
 * hands to Take; a false result costs the client his seat and his line. SitDown and StandUp tie a
 * peer, a seat and a room together and must stay in step, for each side holds a pointer. Peers and
 * rooms live in containers that do not move their elements, but seats lie in a vector, so they are
 * looked up by actor number. Time passes only through SetTime, which also sweeps out what has
 * expired.
 */
#include "platform/rooms/RoomService.h"

#include <algorithm>
#include <random>
#include <utility>

namespace platform {
namespace {

constexpr size_t kMostPlayers = 8;
constexpr size_t kLongestName = 64;  // bytes, of keys too
constexpr size_t kLongestValue = 512;
constexpr size_t kMostKeys = 64;
constexpr size_t kMostKeysFromOthers = 32;           // so that nobody fills another's table
constexpr size_t kLongestHistory = 64 * 1024;        // bytes
constexpr std::int32_t kLongestTimeToLive = 60'000;  // ms
constexpr double kMessageCost = 1.0 / 600;           // s
constexpr double kByteCost = 1.0 / 60'000;           // s
constexpr double kBurst = 6;          // s worth of messages at once, as after a gap in the line
constexpr double kGreetingTime = 10;  // s
constexpr double kSweepPeriod = 0.1;  // s

// Each character carries four bits: 16 make a 64-bit number, 32 make 128 bits.
std::string RandomWord(int length) {
  static std::random_device source;
  std::string word;
  while (length-- > 0) word += "0123456789abcdef"[source() % 16];
  return word;
}

// Takes as long wherever the two differ.
bool IsSameSecret(std::string_view a, std::string_view b) {
  // Returning early gives nothing away here, since AddSeat makes secrets of one fixed length.
  if (a.size() != b.size()) return false;
  int difference = 0;
  for (size_t i = 0; i < a.size(); ++i) difference |= a[i] ^ b[i];
  return difference == 0;
}

bool IsModest(const Properties::value_type& property) {
  // Counts bytes, not elements: 128 four-byte elements just fit into 512. Values without a size
  // count as 0.
  const auto size = [](const auto& value) -> size_t {
    if constexpr (requires { value.size(); }) return value.size() * sizeof value[0];
    return 0;
  };
  return property.first.size() <= kLongestName &&
         std::visit(size, property.second) <= kLongestValue;
}

// Only new keys count against the limit. With 40 keys in the table and a limit of 32, changing an
// old one still passes, while a 41st is turned away.
bool Fit(const Properties& changes, const Properties& table, size_t mostKeys) {
  const size_t added = std::count_if(changes.begin(), changes.end(), [&](const auto& change) {
    return !table.contains(change.first);
  });
  return (added == 0 || table.size() + added <= mostKeys) &&
         std::all_of(changes.begin(), changes.end(), IsModest);
}

bool IsModest(const RoomPlayer& player) {
  return player.nickname.size() <= kLongestName && Fit(player.properties, {}, kMostKeys);
}

bool IsModest(const RoomOptions& options) {
  const auto isShort = [](std::int32_t time) { return time >= 0 && time <= kLongestTimeToLive; };
  return options.maxPlayers >= 1 && options.maxPlayers <= kMostPlayers &&
         options.name.size() <= kLongestName && options.lobby.size() <= kLongestName &&
         isShort(options.playerTimeToLive) && isShort(options.emptyRoomTimeToLive) &&
         Fit(options.properties, {}, kMostKeysFromOthers);
}

}  // namespace

// The pointer goes stale as soon as a seat is added or removed.
RoomService::Seat* RoomService::Room::SeatOf(std::int32_t actor) {
  for (Seat& seat : seats)
    if (seat.player.actor == actor) return &seat;
  return nullptr;
}

// A seat held for someone who is away does not count.
bool RoomService::Room::HasSomebody() const {
  return std::any_of(seats.begin(), seats.end(), [](const Seat& seat) { return seat.peer; });
}

// Held seats take up places too. A room with nothing but held seats admits nobody, and one with no
// seats at all only if it may outlive its players; otherwise it is just waiting for the sweep.
bool RoomService::Room::Admits() const {
  return door.isOpen && door.isVisible && lastActor < kLastActor &&
         seats.size() < options.maxPlayers &&
         (HasSomebody() || (seats.empty() && options.emptyRoomTimeToLive > 0));
}

// A wished property must match in key and value. includes needs both tables in sorted order.
bool RoomService::Room::Fits(const Search& search) const {
  const RoomWish& wish = search.wish;
  return options.maxPlayers == wish.maxPlayers && options.lobby == wish.lobby &&
         std::ranges::includes(lobbyProperties, wish.expected) &&
         search.filter.Passes(lobbyProperties);
}

void RoomService::Connected(PeerId peer) {
  // Clears away whatever is left under this number, since numbers are used again for later
  // connections.
  Disconnected(peer);
  peers_[peer] = {.id = peer, .connected = now_};
}

void RoomService::Disconnected(PeerId id) {
  const auto peer = peers_.find(id);
  if (peer == peers_.end()) return;
  // A lost line is no farewell, so the seat is held if the room allows it.
  StandUp(peer->second, /*keepsSeat=*/true);
  peers_.erase(peer);
}

void RoomService::Drop(Peer& peer) {
  // Disconnected destroys the peer, so his number must be copied first.
  const PeerId id = peer.id;
  Disconnected(id);
  network_.Drop(id);
}

void RoomService::Received(PeerId id, std::span<const std::uint8_t> bytes) {
  const auto found = peers_.find(id);
  if (found == peers_.end()) return;
  Peer& peer = found->second;
  // Each message moves busyUntil forward by its cost. One of 100 bytes costs 1/600 + 100/60000 =
  // 1/300 s, so 300 a second can go on for ever, and about 1800 may come at once before the 6 s
  // are used up. Starting from now at the earliest keeps a long silence from saving up more than
  // that.
  peer.busyUntil = std::max(peer.busyUntil, now_) + kMessageCost + kByteCost * bytes.size();
  // Length and rate are checked before decoding, so a flood costs little work.
  if (bytes.size() <= kLongestMessage && peer.busyUntil <= now_ + kBurst) {
    std::optional<message::Any> message = message::Decode(bytes);
    if (message && Take(peer, *message)) return;
  }
  // Whoever breaks a rule loses his seat at once. Drop alone would hold it for him; after this it
  // finds him in no room.
  StandUp(peer, /*keepsSeat=*/false);
  Drop(peer);
}

bool RoomService::Take(Peer& peer, message::Any& message) {
  if (!peer.isGreeted && !std::holds_alternative<message::Hello>(message))
    return !message::IsReliable(message);  // it may have overtaken the greeting
  return std::visit(
      [&](auto& held) {
        // The sender is written over with the actor number known here, so nobody can speak for
        // another.
        if constexpr (requires { held.sender; }) held.sender = peer.actor;
        // Handlers that need a room are tried first, then those that do not. A message type with
        // neither, such as one only the service sends, breaks the rules. It cannot slip back into
        // the overload for Any, because a non-const reference does not bind to a converted
        // temporary.
        if constexpr (requires { this->Take(*peer.room, peer, held); }) {
          return !peer.room || Take(*peer.room, peer, held);  // he may not know yet that he is out
        } else if constexpr (requires { this->Take(peer, held); }) {
          return Take(peer, held);
        } else {
          return false;
        }
      },
      message);
}

bool RoomService::Take(Peer& peer, message::Hello& hello) {
  // A second greeting breaks the rules as much as a wrong protocol does.
  if (hello.protocol != kProtocol || peer.isGreeted) return false;
  peer.isGreeted = true;
  Send(peer, message::Welcome{now_});
  return true;
}

bool RoomService::Take(Peer& peer, message::Ping& ping) {
  Send(peer, message::Ping{ping.sent, now_});
  return true;
}

// True, because a wish that cannot be met breaks no rule: the client stays connected and may try
// again.
bool RoomService::Refuse(Peer& peer, std::string reason) {
  Send(peer, message::Refused{std::move(reason)});
  return true;
}

RoomService::Room* RoomService::FindRoom(std::string_view name) {
  for (Room& room : rooms_)
    if (room.options.name == name) return &room;
  return nullptr;
}

RoomService::Room* RoomService::FindRoom(const Search& search) {
  for (Room& room : rooms_)
    if (room.Admits() && room.Fits(search)) return &room;
  return nullptr;
}

bool RoomService::Take(Peer& peer, message::Create& create) {
  if (peer.room || !IsModest(create.options) || !IsModest(create.me)) return false;
  peer.busyUntil += kBurst / 4;  // a room outlasts its maker, so he may make only a few a minute
  Room wanted{.options = std::move(create.options), .opened = now_};
  RoomOptions& options = wanted.options;
  // Only keys that have a value are copied. The copy stays as it is for the life of the room,
  // since Change turns away these keys, and searches look at nothing else of the properties.
  for (const std::string& key : std::exchange(options.visibleInLobby, {}))
    if (options.properties.contains(key)) wanted.lobbyProperties[key] = options.properties[key];

  // Two who seek at the same moment both find nothing. They shall not wait in a room each.
  const bool isForWantOfOne =
      options.name.empty() && peer.vainSearch && wanted.Fits(*peer.vainSearch);
  // Searches again, now that another may have opened a room since. This is done only if the room
  // he wants to open would have met his own search, so he lands in nothing that he did not ask
  // for. His own options are then thrown away.
  Room* room = isForWantOfOne ? FindRoom(*peer.vainSearch) : nullptr;
  if (!room) {
    if (options.name.empty()) options.name = RandomWord(16);
    if (rooms_.size() >= kMostRooms) return Refuse(peer, "the service is full");
    if (FindRoom(options.name)) return Refuse(peer, "the name is taken");
    room = &rooms_.emplace_back(std::move(wanted));
  }
  AddSeat(*room, peer, std::move(create.me));
  return true;
}

bool RoomService::Take(Peer& peer, message::JoinRandom& join) {
  if (peer.room || !IsModest(join.me)) return false;
  // That is 0.1 s, so a client can keep up somewhat fewer than ten searches a second.
  peer.busyUntil += kBurst / 60;  // each search walks all rooms
  std::optional<Filter> filter = Filter::Parse(join.wish.filter);
  if (!filter) return Refuse(peer, "the filter cannot be read");
  // Stored before the search is made: if it fails, Create finds it here, and if it succeeds,
  // SitDown clears it.
  peer.vainSearch = Search{std::move(join.wish), std::move(*filter)};
  Room* room = FindRoom(*peer.vainSearch);
  if (!room) return Refuse(peer, "no room fits");
  AddSeat(*room, peer, std::move(join.me));
  return true;
}

bool RoomService::Take(Peer& peer, message::Rejoin& rejoin) {
  if (peer.room) return false;
  peer.busyUntil += kBurst / 60;
  Room* room = FindRoom(rejoin.room);
  // Where seats are not held there is nothing to return to. The check also protects the loop
  // below, in which Drop would otherwise remove the very seat that is being looked at.
  if (!room || room->options.playerTimeToLive == 0) return Refuse(peer, "no seat is held");
  for (Seat& seat : room->seats) {
    if (seat.player.userId != rejoin.userId || !IsSameSecret(seat.secret, rejoin.secret)) continue;
    // Drop leaves the seat in place as a held one, so the reference stays good, but the mastership
    // may pass to another.
    if (seat.peer) Drop(*seat.peer);  // his old line is dead, though we have not noticed yet
    SitDown(*room, seat, peer);
    return true;
  }
  return Refuse(peer, "no seat is held");
}

void RoomService::AddSeat(Room& room, Peer& peer, RoomPlayer player) {
  // Numbers only go up, so within a room none is given out twice, even after its player has left.
  player.actor = ++room.lastActor;
  // Whatever id the client sent is replaced.
  player.userId = RandomWord(16);
  room.seats.push_back({.player = std::move(player), .secret = RandomWord(32)});
  SitDown(room, room.seats.back(), peer);
}

void RoomService::SitDown(Room& room, Seat& seat, Peer& peer) {
  // Must come before the seat gets its peer, or the newcomer would count as somebody and a
  // deserted room would keep its old master.
  if (!room.HasSomebody()) room.master = seat.player.actor;
  seat.peer = &peer;
  seat.player.isInactive = false;
  peer.vainSearch.reset();
  peer.room = &room;
  peer.actor = seat.player.actor;

  message::Joined joined{room.options.name, seat.secret, room.opened,
                         peer.actor,        room.master, room.options.properties};
  for (const Seat& other : room.seats) joined.players.push_back(other.player);
  Send(peer, joined);
  // Sent after Joined, so that he knows the room before its past arrives. A new seat starts at 0
  // and hears everything; one that left at 40 of 55 entries gets numbers 40 to 54.
  for (size_t i = seat.heard; i < room.history.size(); ++i)
    network_.Send(peer.id, room.history[i], /*isReliable=*/true);
  Tell(room, message::Entered{seat.player}, &peer);
}

void RoomService::StandUp(Peer& peer, bool keepsSeat) {
  if (!peer.room) return;
  // Clearing the room first makes a second call do nothing. The actor number stays, and Leave
  // still uses it afterwards.
  Room& room = *std::exchange(peer.room, nullptr);
  Seat& seat = *room.SeatOf(peer.actor);
  seat.peer = nullptr;
  seat.player.isInactive = true;
  seat.heldUntil = now_ + room.options.playerTimeToLive / 1000.0;
  seat.heard = room.history.size();

  // Seats stand in the order of arrival, so the heir is the one longest in the room who is
  // connected. With nobody there, master stays as it is until SitDown names a new one.
  const auto heir = std::find_if(room.seats.begin(), room.seats.end(),
                                 [](const Seat& other) { return other.peer; });
  if (room.master == peer.actor && heir != room.seats.end()) {
    room.master = heir->player.actor;
    Tell(room, message::Master{room.master});
  }
  // In a room that holds no seats, even a lost line removes the player at once.
  if (keepsSeat && room.options.playerTimeToLive > 0) {
    Tell(room, message::Left{peer.actor, /*keepsSeat=*/true});
  } else {
    RemoveSeat(room, peer.actor);
  }
}

void RoomService::RemoveSeat(Room& room, std::int32_t actor) {
  std::erase_if(room.seats, [&](const Seat& seat) { return seat.player.actor == actor; });
  // Views of the room itself are listed under kRoom and stay.
  std::erase_if(room.owners, [&](const auto& view) { return view.second == actor; });
  // Set at every removal, but it only matters once the last seat is gone.
  room.emptySince = now_;
  Tell(room, message::Left{actor, /*keepsSeat=*/false});
}

bool RoomService::Take(Room&, Peer& peer, message::Leave& leave) {
  StandUp(peer, leave.keepsSeat);
  // Tell no longer reaches him, as he has no seat, so he gets his own answer.
  Send(peer, message::Left{peer.actor, leave.keepsSeat});
  return true;
}

bool RoomService::Take(Room& room, Peer&, message::Door& door) {
  room.door = door;
  return true;
}

bool RoomService::Take(Room& room, Peer& peer, message::Master& master) {
  const Seat* heir = room.SeatOf(master.actor);
  // Not a broken rule: the mastership may have passed on, or the heir left, while the message was
  // under way.
  if (peer.actor != room.master || !heir || !heir->peer) return true;
  room.master = master.actor;
  Tell(room, master);
  return true;
}

bool RoomService::Take(Room& room, Peer& peer, message::Nickname& nickname) {
  if (nickname.name.size() > kLongestName) return false;
  // Needs no check: whoever has a room has a seat in it.
  room.SeatOf(peer.actor)->player.nickname = nickname.name;
  Tell(room, nickname, &peer);
  return true;
}

bool RoomService::Take(Room& room, Peer& peer, message::Change& change) {
  Seat* seat = room.SeatOf(change.target);
  if (!seat && change.target != kRoom) return true;  // he has just left
  // A player may fill his own table up to 64 keys, others only up to 32. Going too far in his own
  // costs him the line; elsewhere the change is merely ignored, as others may have filled the
  // table meanwhile.
  Properties& table = seat ? seat->player.properties : room.options.properties;
  // The room's table has no owner who could be kept from it, so a full one is nobody's fault.
  if (!Fit(change.properties, table, change.target == peer.actor ? kMostKeys : kMostKeysFromOthers))
    return change.target != peer.actor;
  for (const auto& [key, value] : change.properties)
    if (!seat && room.lobbyProperties.contains(key)) return false;
  Merge(table, change.properties);
  // Goes to the sender too, so that all see the changes in the order in which the service made
  // them.
  Tell(room, change);
  return true;
}

bool RoomService::Take(Room& room, Peer& peer, message::Event& event) {
  if (event.code >= kFirstLocalEvent) return false;
  Tell(room, event, event.toSenderToo ? nullptr : &peer);
  return true;
}

bool RoomService::Take(Room& room, Peer& peer, message::Spawn& spawn) {
  // The view number must lie in the sender's own range, which is how Rooms::Share numbers them. If
  // kViewsPerActor were 1000, actor 3 could use 3000 to 3999. So no two players can claim the same
  // number.
  if (spawn.view / kViewsPerActor != peer.actor || spawn.path.size() > kLongestName) return false;
  // Views of the room outlast their makers, so without this limit the table could grow with each
  // new player.
  if (room.owners.size() >= kViewsPerActor * kMostPlayers) return false;
  // He may have been master when he sent it.
  if (spawn.belongsToRoom && peer.actor != room.master) return true;
  // A number still in use breaks the rules.
  if (!room.owners.emplace(spawn.view, spawn.belongsToRoom ? kRoom : peer.actor).second)
    return false;
  Remember(room, spawn);
  Tell(room, spawn, &peer);
  return true;
}

bool RoomService::Take(Room& room, Peer& peer, message::Call& call) {
  // The view's owner may have left while the call was under way.
  if (!room.owners.contains(call.view)) return true;
  if (call.isBuffered) Remember(room, call);
  Tell(room, call, &peer);
  return true;
}

bool RoomService::Take(Room& room, Peer& peer, message::Stream& stream) {
  const auto view = room.owners.find(stream.view);
  if (view == room.owners.end()) return true;
  // Views of the room are steered by whoever is master now, so they change hands without any
  // change to the table.
  const std::int32_t owner = view->second == kRoom ? room.master : view->second;
  if (owner == peer.actor) Tell(room, std::move(stream), &peer);
  return true;
}

void RoomService::Remember(Room& room, const message::Any& message) {
  // Checked before adding, so the history may pass the limit by one message. The next one to be
  // remembered closes the door and is not stored, though those present still get it.
  if (room.historySize > kLongestHistory) {
    room.door.isOpen = false;  // a newcomer could no longer be told all that happened
    return;
  }
  room.historySize += room.history.emplace_back(message::Encode(message)).size();
}

void RoomService::Send(const Peer& peer, const message::Any& message) {
  network_.Send(peer.id, message::Encode(message), message::IsReliable(message));
}

void RoomService::Tell(const Room& room, const message::Any& message, const Peer* except) {
  // Encoded once for all listeners.
  const Bytes bytes = message::Encode(message);
  for (const Seat& seat : room.seats)
    if (seat.peer && seat.peer != except)
      network_.Send(seat.peer->id, bytes, message::IsReliable(message));
}

void RoomService::SetTime(double now) {
  now_ = now;
  if (now_ - swept_ < kSweepPeriod) return;
  swept_ = now_;
  Sweep();
}

void RoomService::Sweep() {
  for (Room& room : rooms_)
    for (size_t i = room.seats.size(); i-- > 0;)
      if (!room.seats[i].peer && room.seats[i].heldUntil <= now_)
        RemoveSeat(room, room.seats[i].player.actor);
  // Comes after the seats, so a room with no time to live goes in the same pass as its last seat.
  // No peer points at it, because it has no seats.
  std::erase_if(rooms_, [&](const Room& room) {
    return room.seats.empty() &&
           room.emptySince + room.options.emptyRoomTimeToLive / 1000.0 <= now_;
  });
  for (auto next = peers_.begin(); next != peers_.end();) {
    // Steps on before Drop, which erases the peer and with him the iterator to him.
    Peer& peer = (next++)->second;
    if (!peer.isGreeted && now_ - peer.connected > kGreetingTime) Drop(peer);
  }
}

}  // namespace platform
