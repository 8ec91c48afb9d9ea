/*
 * Runs a client's dealings with the room service as a state machine over a `Link`. Requests such
 * as `CreateRoom` check `state_`, send a message and set the state that waits for the answer.
 * `Step` gathers the link's news in `waiting_`, decodes it and hands it to the `Take` or
 * `TakeInRoom` for its type, which moves the state on and raises events. Answers that the client
 * gives itself wait in `later_`, which goes first. The local player's record lives as long as the
 * client; the other players and the room's properties last for one stay.
 */
#include "platform/rooms/RoomClient.h"

#include <algorithm>

namespace platform {
namespace {

constexpr double kPingPeriod = 0.5;  // s
constexpr double kSlowestPing = 10;  // s

// Shuts out -1, which stands for no room, and 0, which is the room itself.
bool IsSeated(const RoomPlayer& player) { return player.actor > 0 && player.actor <= kLastActor; }

}  // namespace

bool RoomClient::Connect() {
  if (state_ != State::Off) return false;
  // A fresh connection gives up the old seat, and with it the changes kept for a return.
  seat_.reset();
  unsent_.clear();
  return Open(State::Connecting);
}

bool RoomClient::ReconnectAndRejoin() {
  return state_ == State::Off && seat_ && Open(State::Rejoining);
}

bool RoomClient::Open(State state) {
  state_ = state;
  fastestPing_ = kSlowestPing;
  // Zero makes the first ping go out as soon as the client is ready.
  nextPing_ = 0;
  try {
    link_ = dial_();
  } catch (const std::exception& failure) {
    engine::Log::Warning("The room service cannot be reached: ", failure.what());
    // A failed dial is queued like a lost line, so the caller learns of it from `Step` and not
    // from the return value.
    waiting_.push_back({Link::News::TimedOut});
  }
  return true;
}

void RoomClient::Disconnect() {
  // Done even when the client is off, since a seat still held keeps `IsOn` true.
  seat_.reset();
  if (state_ == State::Off) return;
  if (InRoom()) Send(message::Leave{/*keepsSeat=*/false});
  End(DisconnectCause::AskedByClient);
}

// Keeps `seat_`, so that `ReconnectAndRejoin` can follow; `Disconnect` has dropped it beforehand.
void RoomClient::End(DisconnectCause cause) {
  // Picks what the service may not know or no master may write for him, to be told again after a
  // rejoin. This must come before `ForgetRoom`, which clears the actor number and the unconfirmed
  // writes.
  for (const auto& [key, value] : local_->properties)
    if (unconfirmed_.contains({local_->actor, key}) || !mayWriteForOthers(master_, key))
      unsent_[key] = value;
  link_.reset();
  waiting_.clear();
  state_ = State::Off;
  ForgetRoom();
  later_.push_back([this, cause] { disconnected(cause); });
}

// The local player's properties stay, so they can still be read and changed outside a room.
void RoomClient::ForgetRoom() {
  local_->actor = -1;
  players_.clear();
  roomProperties_.clear();
  unconfirmed_.clear();
  isOffline_ = false;
}

void RoomClient::Flush() {
  if (link_) link_->Flush();
}

void RoomClient::KeepAlive(float seconds) {
  if (link_) link_->KeepAlive(seconds);
}

void RoomClient::Step() {
  if (link_ && IsConnectedAndReady() && link_->Now() >= nextPing_) {
    nextPing_ = link_->Now() + kPingPeriod;
    Transmit(message::Ping{link_->Now()});
  }
  // The link is polled even while `isHolding`; the news just piles up.
  while (std::optional<Link::News> news = link_ ? link_->Poll() : std::nullopt)
    waiting_.push_back(std::move(*news));

  // An entry leaves its queue before it is handled, because handling may add to the queues or,
  // through `End`, clear `waiting_`.
  const auto takeFirst = [](auto& queue) {
    auto first = std::move(queue.front());
    queue.pop_front();
    return first;
  };
  // `isHolding` is looked at before each entry, so a handler can stop the rest.
  while (!isHolding && !(later_.empty() && waiting_.empty())) {
    if (later_.empty()) {
      Take(takeFirst(waiting_));
    } else {
      takeFirst(later_)();
    }
  }
}

void RoomClient::Take(const Link::News& news) {
  if (news.kind == Link::News::Opened) return Transmit(message::Hello{});
  if (news.kind != Link::News::Message) {
    const bool isLost = news.kind == Link::News::TimedOut;
    if (state_ == State::Rejoining && isLost) {  // a vain try: he knows that he is out
      // `seat_` remains, so he can try again, and no event is raised.
      link_.reset();
      waiting_.clear();
      state_ = State::Off;
      return;
    }
    return End(isLost ? DisconnectCause::ClientTimeout : DisconnectCause::Other);
  }
  const std::optional<message::Any> message = message::Decode(news.bytes);
  if (!message) return;
  std::visit(
      [this](const auto& held) {
        // Messages with a `TakeInRoom` are dropped outside a room and offline. Those with a `Take`
        // check the state themselves, and kinds that have neither are ignored.
        if constexpr (requires { this->TakeInRoom(held); }) {
          if (InRoom() && !isOffline_) TakeInRoom(held);
        } else if constexpr (requires { this->Take(held); }) {
          Take(held);
        }
      },
      *message);
}

void RoomClient::Take(const message::Welcome& welcome) {
  // A first guess that leaves out the travel time; pings make it better.
  clockOffset_ = welcome.now - link_->Now();
  if (state_ == State::Rejoining) return Transmit(*seat_);
  if (state_ != State::Connecting) return;
  state_ = State::Ready;
  connected();
}

void RoomClient::Take(const message::Ping& ping) {
  const double taken = link_->Now() - ping.sent;
  // A slow answer says less about the service's clock, so just a new fastest one counts.
  if (taken < 0 || taken >= fastestPing_) return;
  fastestPing_ = taken;
  // Half the round trip is taken as the way back. Sent at 10.0 and back at 10.2 with the service's
  // 50.1, it gives 50.1 + 0.1 - 10.2 = 40.
  clockOffset_ = ping.now + taken / 2 - link_->Now();
}

double RoomClient::Time() const { return link_ ? link_->Now() + clockOffset_ - roomOpened_ : 0; }

bool RoomClient::CreateRoom(const RoomOptions& options) {
  if (state_ != State::Ready) return false;
  state_ = State::Creating;
  Transmit(message::Create{options, {.nickname = local_->nickname}});
  return true;
}

bool RoomClient::JoinRandomRoom(const RoomWish& wish) {
  if (state_ != State::Ready) return false;
  state_ = State::Seeking;
  Transmit(message::JoinRandom{wish, {.nickname = local_->nickname}});
  return true;
}

void RoomClient::Take(const message::Refused& refused) {
  // The state tells which request was refused. It is `Ready` again before the event is raised, so
  // a handler can ask anew at once.
  auto* const failed = state_ == State::Creating    ? &createFailed
                       : state_ == State::Seeking   ? &joinRandomFailed
                       : state_ == State::Rejoining ? &joinFailed
                                                    : nullptr;
  if (!failed) return;
  state_ = State::Ready;
  (*failed)(refused.reason);
}

void RoomClient::Take(const message::Joined& room) {
  if (state_ != State::Creating && state_ != State::Seeking && state_ != State::Rejoining) return;
  // One actor number out of range ends the connection before anything of the room is taken over.
  if (!std::ranges::all_of(room.players, IsSeated)) return End(DisconnectCause::Other);
  const bool isBack = state_ == State::Rejoining;
  state_ = State::InRoom;
  master_ = room.master;
  roomOpened_ = room.opened;
  roomProperties_ = room.properties;
  for (const RoomPlayer& player : room.players) {
    // The local player keeps his record, so pointers to it stay good, but the service's data
    // overwrites what is in it.
    players_.push_back(player.actor == room.actor ? local_ : std::make_shared<RoomPlayer>());
    *players_.back() = player;
  }
  // Must follow the loop, which has just filled in `userId` from the service's list.
  seat_ = message::Rejoin{room.room, local_->userId, room.secret};
  // Emptied in either case, but told again just after a rejoin: the loop has put the service's
  // older values over them.
  const Properties unsent = std::exchange(unsent_, {});
  if (isBack && !unsent.empty()) SetProperties(local_, unsent);
  joined();
}

bool RoomClient::LeaveRoom(bool keepsSeat) {
  if (!InRoom()) return false;
  // Sent before the state changes, because `Send` does nothing outside `InRoom`.
  Send(message::Leave{keepsSeat});
  // Offline no `Left` will come from the service, so the client answers itself, at the next step.
  if (isOffline_) later_.push_back([this] { FinishLeaving(); });
  state_ = State::Leaving;
  return true;
}

void RoomClient::FinishLeaving() {
  if (state_ != State::Leaving) return;
  state_ = State::Ready;
  seat_.reset();
  ForgetRoom();
  left();
  // A handler of `left` may have disconnected or asked for another room already.
  if (state_ == State::Ready) connected();
}

void RoomClient::Take(const message::Left& gone) {
  // `MarkOffline` has told the service that we leave; its answer must not end the room that goes
  // on here.
  if (isOffline_) return;
  if (gone.actor == local_->actor) return FinishLeaving();
  if (InRoom()) RemovePlayer(gone.actor, gone.keepsSeat);
}

void RoomClient::RemovePlayer(std::int32_t actor, bool keepsSeat) {
  const Player player = PlayerOf(actor);
  if (!player) return;
  player->isInactive = keepsSeat;
  // One whose seat is held stays in the list, marked inactive.
  if (!keepsSeat) std::erase(players_, player);
  playerLeft(player);
}

RoomClient::Player RoomClient::PlayerOf(std::int32_t actor) const {
  for (const Player& player : players_)
    if (player->actor == actor) return player;
  return nullptr;
}

void RoomClient::TakeInRoom(const message::Entered& entered) {
  Player player = PlayerOf(entered.player.actor);
  if (player == local_ || !IsSeated(entered.player)) return;
  // Someone who comes back gets his old record refreshed, so pointers to it still hold.
  if (!player) player = players_.emplace_back(std::make_shared<RoomPlayer>());
  *player = entered.player;
  playerEntered(player);
}

void RoomClient::SetDoor(bool isOpen, bool isVisible) { Send(message::Door{isOpen, isVisible}); }

void RoomClient::MarkOffline() {
  if (!InRoom()) return;
  // This has to go out before `isOffline_` is set, after which `Send` drops everything.
  Send(message::Leave{/*keepsSeat=*/false});  // one who slipped in just now shall not wait for us
  isOffline_ = true;
  seat_.reset();
  master_ = local_->actor;
}

void RoomClient::Inject(std::uint8_t code, const Properties& properties, std::int32_t actor) {
  if (!InRoom()) return;
  if (code == kJoinEvent) {
    // The newcomer gets the number after the highest known: with players 1 and 3 and `actor` 0 he
    // becomes 4.
    for (const Player& player : players_) actor = std::max(actor, player->actor);
    engine::Log::Info("++++++++++++++++ This is fake player: ", ++actor);
    // Called directly, past the check that drops the service's messages while offline.
    TakeInRoom(message::Entered{{.actor = actor, .nickname = "?", .properties = properties}});
  } else if (code == kLeaveEvent) {
    RemovePlayer(actor, /*keepsSeat=*/false);
  }
  eventReceived({.code = code});
}

// `master_` changes when the service sends the message back, so offline this does nothing.
void RoomClient::SetMaster(std::int32_t actor) { Send(message::Master{actor}); }

void RoomClient::TakeInRoom(const message::Master& master) {
  master_ = master.actor;
  masterSwitched();
}

void RoomClient::SetNickname(const Player& player, std::string name) {
  player->nickname = std::move(name);
  // Another player's name changes in the local copy alone.
  if (player == local_) Send(message::Nickname{.name = player->nickname});
}

void RoomClient::TakeInRoom(const message::Nickname& nickname) {
  const Player player = PlayerOf(nickname.sender);
  if (!player) return;
  player->nickname = nickname.name;
  playerChanged(player, {});
}

void RoomClient::SetProperties(const Player& player, const Properties& changes) {
  // Changes made while he is out but may still return are gathered for the rejoin.
  if (!InRoom() && player == local_ && seat_) Merge(unsent_, changes);
  Write(player->actor, player->properties, changes);
  // No answer will come from the service, so the handlers run at once.
  if (InRoom() && isOffline_) playerChanged(player, changes);
}

void RoomClient::SetRoomProperties(const Properties& changes) {
  if (!InRoom()) return;
  Write(kRoom, roomProperties_, changes);
  if (isOffline_) roomChanged(changes);
}

void RoomClient::Write(std::int32_t target, Properties& table, const Properties& changes) {
  Merge(table, changes);
  if (!InRoom() || isOffline_) return;
  // Counts, since a key may be written again before the first answer: after two writes, the second
  // answer is the one that settles it.
  for (const auto& [key, value] : changes) ++unconfirmed_[{target, key}];
  Transmit(message::Change{.target = target, .properties = changes});
}

void RoomClient::TakeInRoom(const message::Change& change) {
  const Player player = PlayerOf(change.target);
  if (!player && change.target != kRoom) return;
  Properties changes = change.properties;
  // Changes by the player himself or by us pass unfiltered; from others, just the permitted keys
  // remain.
  if (player && change.sender != change.target && change.sender != local_->actor) {
    std::erase_if(changes,
                  [&](const auto& one) { return !mayWriteForOthers(change.sender, one.first); });
    if (changes.empty()) return;
  }
  Properties& table = player ? player->properties : roomProperties_;
  for (const auto& [key, value] : changes) {
    // While a write of ours is under way, the table keeps our value, and another's change to that
    // key does not replace it. Our own answers merely count down.
    const auto own = unconfirmed_.find({change.target, key});
    if (own == unconfirmed_.end()) {
      table[key] = value;
    } else if (change.sender == local_->actor && --own->second == 0) {
      unconfirmed_.erase(own);
    }
  }
  if (player) {
    playerChanged(player, changes);
  } else {
    roomChanged(changes);
  }
}

void RoomClient::RaiseEvent(std::uint8_t code, Value content, Receivers receivers) {
  const message::Event event{local_->actor, code, receivers == Receivers::All, std::move(content)};
  Send(event);
  // Offline the event is queued, so handlers run from `Step` as they do online and not inside this
  // call.
  if (InRoom() && isOffline_ && event.toSenderToo)
    later_.push_back([this, event] { eventReceived(event); });
}

void RoomClient::Send(const message::Any& message) {
  if (InRoom() && !isOffline_) Transmit(message);
}

// Unlike `Send` it checks no state, as the greeting and the requests for a room go out before
// there is one. It needs an open link.
void RoomClient::Transmit(const message::Any& message) {
  link_->Send(message::Encode(message), message::IsReliable(message));
}

}  // namespace platform
