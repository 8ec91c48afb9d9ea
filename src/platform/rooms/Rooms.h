#pragma once

#include <map>

#include "engine/World.h"
#include "platform/rooms/RoomClient.h"

namespace platform {

class NetworkView;

// The program's room client, and the objects that all in a room have in common. It outlives scenes.
class Rooms : public engine::Component {
 public:
  static constexpr int kOrder = -500;  // what has arrived is known before anybody acts

  // "HOST:PORT" in place of that in "settings/rooms.json"; with neither, this machine serves.
  static inline std::string address;
  static inline RoomClient::Dial dial;  // in place of the network

  static Rooms& Instance();
  static RoomClient& Client() { return Instance().client; }
  // Ends the line, if there is one, and tells nobody here. Fit for a scene that closes.
  static void HangUp();

  RoomClient client{[this] { return OpenLink(); }};
  float backgroundTime = 0;  // s for which the line is kept while the application is paused
  // What others may create here. Without it, nothing.
  std::function<bool(const message::Spawn&)> mayCreate;

  // What arrives meanwhile waits until the objects of the scene have started.
  engine::Ref<engine::SceneLoad> LoadScene(std::string_view name);
  // From a template with a NetworkView, here and for all others. It goes when its owner does.
  engine::Ref<engine::SceneObject> Instantiate(std::string_view path, engine::Vec2 position);
  // It belongs to whoever is the master, and only he can make it.
  engine::Ref<engine::SceneObject> InstantiateRoomObject(std::string_view path,
                                                         engine::Vec2 position);

  bool HasMade(std::int32_t actor, std::string_view pathStart) const;  // and it is still there

  void AtCreation() override;
  void EachFrame() override;
  void AfterUpdates() override;
  void ApplicationPaused(bool paused) override { isPaused_ = paused; }
  void ApplicationQuits() override { client.Disconnect(); }

 private:
  std::unique_ptr<Link> OpenLink();
  engine::Ref<engine::SceneObject> Share(std::string_view path, engine::Vec2 position,
                                         bool belongsToRoom);
  engine::Ref<engine::SceneObject> Make(const message::Spawn& spawn);
  void MakeForOther(const message::Spawn& spawn);
  void RemoveObjectsOf(const RoomClient::Player& player);
  NetworkView* ViewOf(std::int32_t id) const;
  void SendStreams();

  static inline engine::Ref<Rooms> instance_;
  std::map<std::int32_t, engine::Ref<NetworkView>> views_;
  std::int32_t viewsMade_ = 0;
  engine::Ref<engine::SceneLoad> loading_;
  int framesHeld_ = 0;  // still to wait once the scene is there
  bool isPaused_ = false;
};

}  // namespace platform
