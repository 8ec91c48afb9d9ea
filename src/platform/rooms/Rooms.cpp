/*
 * Joins the room client to the scene. Objects made here are announced with a Spawn, those of
 * others are made when their Spawn arrives, and views_ finds the view for each call or stream by
 * its number. Each frame EachFrame sends the streams that are due and steps the client, and
 * AfterUpdates flushes it.
 */
#include "platform/rooms/Rooms.h"

#include <stdexcept>

#include "engine/data/SceneFiles.h"
#include "platform/rooms/NamedServer.h"
#include "platform/rooms/NetworkLink.h"
#include "platform/rooms/NetworkView.h"

namespace platform {

using namespace engine;

namespace {

constexpr int kFramesToStart = 2;
constexpr float kFarthest = 10'000;  // units

}  // namespace

Rooms& Rooms::Instance() {
  if (!instance_) instance_ = World::Current().Create("Rooms").Add<Rooms>();
  return *instance_;
}

void Rooms::HangUp() {
  // Hanging up does not create an instance just for that.
  if (!instance_) return;
  instance_->client.Disconnect();
  instance_->client.ForgetAnswers();
}

void Rooms::AtCreation() {
  object().OutliveScenes();
  client.joined.Add(this, [this] {
    // Entries whose view is gone are cleared only here. Numbering starts again only if none is
    // left, so a new object cannot take the number of one that still exists.
    std::erase_if(views_, [](const auto& view) { return !view.second; });
    if (views_.empty()) viewsMade_ = 0;
  });
  client.playerLeft.Add(this, &Rooms::RemoveObjectsOf);
  client.spawnReceived.Add(this, &Rooms::MakeForOther);
  client.callReceived.Add(this, [this](const message::Call& call) {
    if (NetworkView* view = ViewOf(call.view)) view->Take(call);
  });
  client.streamReceived.Add(this, [this](const message::Stream& stream) {
    if (NetworkView* view = ViewOf(stream.view)) view->Take(stream);
  });
}

std::unique_ptr<Link> Rooms::OpenLink() { return dial ? dial() : OpenNetworkLink(NamedServer()); }

void Rooms::EachFrame() {
  // The countdown starts once loading_ is empty. From 2 it goes to 1 on the first frame, which
  // still holds, and to 0 on the second, when Step runs freely again.
  if (!loading_ && framesHeld_ > 0) --framesHeld_;
  client.isHolding = framesHeld_ > 0;
  if (world().frameNumber() % NetworkView::kFramesPerStream == 0) SendStreams();
  client.Step();
}

// A paused application runs one more frame.
void Rooms::AfterUpdates() {
  if (isPaused_) {
    client.KeepAlive(backgroundTime);
  } else {
    client.Flush();
  }
}

Ref<SceneLoad> Rooms::LoadScene(std::string_view name) {
  // Holding starts at once rather than at the next EachFrame.
  framesHeld_ = kFramesToStart;
  client.isHolding = true;
  return loading_ = world().LoadSceneInBackground(name);
}

Ref<SceneObject> Rooms::Instantiate(std::string_view path, Vec2 position) {
  return Share(path, position, /*belongsToRoom=*/false);
}

Ref<SceneObject> Rooms::InstantiateRoomObject(std::string_view path, Vec2 position) {
  // Null for all but the master. The service would not pass on such a Spawn from others either.
  return client.IsMaster() ? Share(path, position, /*belongsToRoom=*/true) : nullptr;
}

Ref<SceneObject> Rooms::Share(std::string_view path, Vec2 position, bool belongsToRoom) {
  const std::int32_t actor = client.localPlayer()->actor;
  message::Spawn spawn{actor, 0, belongsToRoom, std::string(path), position.x, position.y};
  // Outside a room, or with all numbers used up, the object stays on this machine.
  if (client.InRoom() && viewsMade_ < kViewsPerActor) {
    // Gives each actor a range of his own, which the service checks. Number 0 is left to mean an
    // object that is not shared.
    spawn.view = actor * kViewsPerActor + viewsMade_++;
    // Sent before the object is made, so that anything it sends while being made follows its
    // Spawn; the service ignores calls for views it does not know.
    client.Send(spawn);
  }
  return Make(spawn);
}

void Rooms::MakeForOther(const message::Spawn& spawn) {
  // Comparing this way round also turns away NaN, for which every comparison with < is false.
  const bool isNear = std::abs(spawn.x) < kFarthest && std::abs(spawn.y) < kFarthest;
  // Without a mayCreate nothing is made for others. A number already in use is left alone.
  if (isNear && !ViewOf(spawn.view) && mayCreate && mayCreate(spawn)) Make(spawn);
}

bool Rooms::HasMade(std::int32_t actor, std::string_view pathStart) const {
  return std::any_of(views_.begin(), views_.end(), [&](const auto& entry) {
    const Ref<NetworkView>& view = entry.second;
    // Objects of the room have kRoom as owner, so they do not count for the player who made them.
    return view && view->owner_ == actor && view->path_.starts_with(pathStart);
  });
}

Ref<SceneObject> Rooms::Make(const message::Spawn& spawn) {
  Ref<SceneObject> made;
  world().Build([&] {
    made = CreateFromTemplate(spawn.path);
    made->SetPosition({spawn.x, spawn.y});
    // The template must contain a NetworkView, as the result is used at once.
    NetworkView& view = *made->Find<NetworkView>();
    view.id_ = spawn.view;
    view.path_ = spawn.path;
    view.owner_ = spawn.belongsToRoom ? kRoom : spawn.sender;
    view.isMadeHere_ = spawn.sender == client.localPlayer()->actor;
    // Objects that are not shared all have number 0 and would replace one another in the table.
    if (spawn.view != 0) views_[spawn.view] = view;
  });
  return made;
}

void Rooms::RemoveObjectsOf(const RoomClient::Player& player) {
  // His seat is still held, so his objects wait for his return.
  if (player->isInactive) return;
  // The entries stay in the map, so destroying objects does not disturb the loop.
  for (const auto& [id, view] : views_)
    if (view && view->owner_ == player->actor) view->object().Destroy();
}

// Callers must expect null, for instance when a message arrives for an object already gone.
NetworkView* Rooms::ViewOf(std::int32_t id) const {
  const auto found = views_.find(id);
  return found == views_.end() ? nullptr : found->second.get();
}

// Only views steered from here send, since the service drops a stream from anyone but the owner,
// or the master for objects of the room.
void Rooms::SendStreams() {
  for (const auto& [id, view] : views_)
    if (view && view->isActive() && view->IsMine()) view->SendStream();
}

}  // namespace platform
