#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "enemies/IHealth.h"
#include "engine/Layers.h"
#include "player/BaseKorrin.h"

namespace engine {
class BoxCollider;
class CharacterController;
class Collider;
class SoundClip;
struct RayHit;
}  // namespace engine

namespace game {

class BaseEnemy;
class GunPlayer;
class Knife;
class NPC_FakeControl;
class PlayAnMau;
class PlayerAim;
class PlayerBooster;
class PlayerData;
class PlayerHit;
class PlayerHoiSinh;
class PlayerInput;
class PlayerJetpack;
class PlayerMovement;
class PlayerShield;
class PlayerSkill;
class PlayerSpine;
class SyncKorrinState;
class KnifeSword;

// A soldier: the player's own, the copy of a remote player's, or one that the computer drives.
class PlayerMain : public BaseKorrin, public IHealth {
 public:
  PlayerMain();
  ~PlayerMain() override;

  // Slot 0 holds the main guns, slot 1 the special ones.
  std::vector<Ref<GunPlayer>> Guns;
  Ref<GunPlayer> GunCurrent;
  bool isGunDefault = true;

  // There from OnInit on
  std::unique_ptr<PlayerSpine> _PlayerSpine;
  std::unique_ptr<PlayerInput> _PlayerInput;
  std::unique_ptr<PlayerData> _PlayerData;
  std::unique_ptr<PlayerBooster> _PlayerBooster;
  std::unique_ptr<PlayerJetpack> _PlayerJetpack;
  std::unique_ptr<PlayerSkill> _PlayerSkill;
  std::unique_ptr<PlayerMovement> _PlayerMovement;
  std::unique_ptr<PlayerAim> _PlayerAim;

  Ref<CharacterController> _controller;
  Ref<BoxCollider> boxMain;
  Ref<KnifeSword> objKnifeSword;
  Ref<Knife> objKnife;

  Ref<SceneObject> tfBone;       // what the arms aim at
  Vec2 DirectionJoystick;        // from the soldier to what he aims at
  bool isLockDirection = false;  // he aims by hand
  LayerMask layerTarget;         // what stops his rockets
  LayerMask layerAttackOnlyEnemy;

  bool isBatTu = false;     // cannot be hurt at all
  bool IsProteced = false;  // after a revive
  bool isFirtTouchGround = false;
  bool isAutoRun = false;  // a cut-scene moves him
  Vec2 LastPosIsGrounded;

  std::vector<std::string> SlotJetpack;
  std::vector<std::string> AttachmentJetpack;
  std::string SlotBag;
  std::string AttachmentBag;
  Ref<PlayerHoiSinh> effHoiSinh;
  Ref<PlayerShield> effShield;
  Ref<PlayAnMau> effHoiMau;
  Ref<PlayerHit> effHit;
  Asset<SoundClip> _audioGoGo;
  Asset<SoundClip> _audioDead;
  Asset<SoundClip> _audioVictory;
  Asset<SoundClip> _audioJump;
  Asset<SoundClip> _audioLand;
  std::vector<Asset<SoundClip>> _audioSteps;

  int IDChar = 0;
  int actorNumber = 0;
  bool IsRemotePlayer = false;
  Ref<SyncKorrinState> syncKorrinState;  // absent without a network
  bool isNPC = false;
  Ref<NPC_FakeControl> npcFakeControl;

  // A second call only takes the new actor number.
  void OnInit(int IDChar, int actorNumber, int NPC_Level, int Gun1_Level);
  void OnInitOnline(int IDChar, int idgun1, int IDKnife, int IDGrenades, int actorNumber,
                    int rankUpgrade);
  void OnInitNPC(int IDChar, int gun1, int knife, int grenades, int NPC_Level, int Gun1_Level);
  bool IsInit() const { return isInit_; }
  void LoadProfile();
  // The one in front of the screen: HUD, controls, stars and the saved game are his alone.
  bool IsLocal() const { return !IsRemotePlayer && !isNPC; }
  // What tells the other players of his deeds. Absent without a network, and for a partner's copy.
  Ref<SyncKorrinState> Sender() const;

  void AddHealthPoint(float hp, EWeapon lastWeapon) override;
  float PercentHP() const;
  void OnRevive(float ratehp);
  void OnReviveTutorial();
  void OnMovement(int EMovement);  // one frame
  bool CheckKnife() const;         // an enemy stands in reach of the blade
  void OnCreateGrenade();
  void CollisionWithGulft();
  void TouchGround();  // after a jump or a fall
  // How far he has fallen since he died in a pit. The view stays, or it would leave the level.
  float DepthInPit() const { return sunkAt_ ? *sunkAt_ - GetPosition().y : 0; }

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PlayerMain, (BaseKorrin),
                       (Guns, _controller, boxMain, objKnifeSword, objKnife, tfBone, layerTarget,
                        layerAttackOnlyEnemy, SlotJetpack, AttachmentJetpack, SlotBag,
                        AttachmentBag, effHoiSinh, effShield, effHoiMau, effHit, _audioGoGo,
                        _audioDead, _audioVictory, _audioJump, _audioLand, _audioSteps),
                       (), ())

 private:
  struct Loadout {
    int gun1, knife, grenades;
  };

  void Enlist(int IDChar, int profile, int level);
  void LoadOnlineProfile(const Loadout& loadout, bool useOptionLevel, int Gun1_Level,
                         int rankUpgrade);
  void SetInit();
  bool MayAct() const;
  bool IsUnderParachute() const;
  bool RestsInPit() const;

  float Damage(float hp) const;
  void Die();
  void PublishHP() const;
  void Protect();
  void ComeBack(Vec2 place);
  void AppearAgain();

  void onControllerCollider(const RayHit&);
  void onTriggerEnterEvent(Collider& other);

  bool isInit_ = false;
  bool isAppearing_ = false;  // after a revive
  float time_protected_ = 0;  // level time at which the protection began
  // The height at which he died in a pit.
  std::optional<float> sunkAt_;
  Loadout NPC_{};
};

}  // namespace game
