#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <deque>
#include <functional>
#include <optional>
#include <span>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace platform {
class NetworkFollower;
class NetworkView;
}  // namespace platform

namespace game {

class CoOpPlayerMainAnimationControl;
class PlayerMain;
enum class PlayerMainOnlineAnimation : std::uint32_t;

// Keeps the copies of a soldier in step with him: his owner tells what he does, and they show it
// without doing any harm.
class SyncKorrinState : public Component {
 public:
  bool IsInit = false;

  void SendRpc_CreateM4A1(Vec2 pos, Vec2 direction);
  void SendRpc_CreateMachine(Vec2 pos, Vec2 direction);
  void SendRpc_CreateICE(Vec2 pos, Vec2 direction);
  void SendRpc_CreateSpread(Vec2 pos, Vec2 direction, float offsetAngle);
  void SendRpc_CreateMGL140(Vec2 pos, Vec2 direction);
  void SendRpc_CreateBulletCt9(Vec2 pos, Vec2 direction);
  void SendRpc_CreateBulletFc(Vec2 pos, Vec2 direction);
  void SendRpc_CreateSniper(Vec2 pos, Vec2 direction);

  void SendRpc_ThrowGrendeBasic(Vec2 pos, bool flipX);
  void SendRpc_ThrowGrendeIce(Vec2 pos, bool flipX);
  void SendRpc_ThrowGrendeFire(Vec2 pos, bool flipX);
  void SendRpc_ThrowGrendeSmoke(Vec2 pos, bool flipX);

  void SendRpc_SwitchGun(bool isGunDefault, int id);
  void SendRpc_OnInvisible();
  void SendRpc_OnVisible();
  void SendRpc_CallEyeBotSupport();
  void SendRpc_CreateRainBomb(Vec2 pos);

  void SendRpc_FlameGun_ChangeFireActiveStatus(bool isActive);
  void SendRpc_FlameGun_ChangeFirePos(Vec2 pos, Vec2 direction);
  void SendRpc_LaserGun_ChangeFireActiveStatus(bool isActive);
  void SendRpc_LaserGun_ChangeFirePos(Vec2 pos, Vec2 direction);
  void SendRpc_ThunderGun_OnCreateBullet(Vec2 start, Vec2 end);
  void SendRpc_ThunderGun_OnRelease();

  void AtCreation() override;
  void AtStart() override;
  void EachFrame() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(SyncKorrinState, (), (), (), ())

 private:
  struct Beam {
    const char* action;
    Vec2 from;
    Vec2 toward;  // a direction, or the end of a bolt
  };
  // Of the owner, to be shown once his copy is where he did it.
  struct Deed {
    double frame;
    std::function<void()> show;
  };

  template <class... Fields>
  void Send(const char* action, const Fields&... fields);
  template <class... Fields, class Act>
  void On(const char* action, Act act);
  // For what flies.
  template <class... Fields, class Act>
  void OnShot(const char* action, Act act);
  template <class Gun>
  Gun* GunInHand() const;
  template <class Gun>
  void ListenToStreamGun(const char* status, const char* place);

  void Await(double frame, std::function<void()> show);
  void ShowDeeds();
  void SendBeam();
  void HoldBeamToMuzzle() const;
  void ListenToHandshake();
  void ListenToShots();
  void ListenToSkills();
  void ListenToBeams();
  void AnswerRequest() const;
  void SwitchGun(bool isGunDefault, int id) const;
  std::vector<std::uint8_t> WriteStream() const;
  void ReadStream(std::span<const std::uint8_t> state);

  Ref<platform::NetworkView> m_netView;
  Ref<platform::NetworkFollower> follower_;
  std::deque<Deed> deeds_;
  Ref<PlayerMain> targetPlayer;
  Ref<CoOpPlayerMainAnimationControl> playerAnimationControl;
  PlayerMainOnlineAnimation nextOnlineAnimationTrack0{};
  PlayerMainOnlineAnimation nextOnlineAnimationTrack1{};
  Vec2 nextTfBonePos;
  bool nextFlipX = false;
  std::optional<Beam> unsentBeam_;     // it moves in every frame, but is told as often as a stream
  Vec2 beamToward_;                    // as last told
  float shotsLeft_ = 0;                // of the owner, that may be shown now
  std::vector<std::int32_t> loadout_;  // of the owner, until the level is ready for his soldier
};

}  // namespace game
