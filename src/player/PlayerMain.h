#pragma once

#include <array>
#include <memory>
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
}

namespace game {

class BaseEnemy;
class GunPlayer;
class Knife;
class NPC_FakeControl;
class PlayerAnMau;
class PlayerBooster;
class PlayerData;
class PlayerHit;
class PlayerHoiSinh;
class PlayerInput;
class PlayerJetpack;
class PlayerShield;
class PlayerSkill;
class PlayerSpine;
class SyncKorrinState;
class Sword;

// A soldier: the player's own, the copy of a remote player's, or one that the computer drives.
class PlayerMain : public BaseKorrin, public IHealth {
 public:
  PlayerMain();
  ~PlayerMain() override;

  // Slot 0 holds the main guns, slot 1 the special ones.
  std::vector<Ref<GunPlayer>> Guns;
  Ref<GunPlayer> GunCurrent;
  bool isGunDefault = true;

  std::unique_ptr<PlayerSpine> _PlayerSpine;
  std::unique_ptr<PlayerInput> _PlayerInput;
  std::unique_ptr<PlayerData> _PlayerData;
  std::unique_ptr<PlayerBooster> _PlayerBooster;
  std::unique_ptr<PlayerJetpack> _PlayerJetpack;
  std::unique_ptr<PlayerSkill> _PlayerSkill;
  Ref<CharacterController> _controller;
  Ref<BoxCollider> boxMain;
  Ref<Sword> objKnifeSword;
  Ref<Knife> objKnife;

  float normalizedHorizontalSpeed = 0;  // -1, 0 or 1
  Vec2 _velocity;                       // units a second
  Ref<SceneObject> tfBone;              // what the arms aim at
  Vec2 DirectionJoystick;               // from the soldier to what he aims at
  bool isLockDirection = false;         // aims by hand
  bool hasTarget = false;
  Ref<BaseEnemy> TargetCache;
  LayerMask layerTarget;
  LayerMask layerAttackOnlyEnemy;

  bool isBatTu = false;  // cannot be hurt at all
  bool IsProteced = false;
  float time_protected = 0;
  bool isFirtTouchGround = false;
  bool isAutoRun = false;  // a cut-scene moves him
  Vec2 LastPosIsGrounded;

  std::vector<std::string> SlotJetpack;
  std::vector<std::string> AttachmentJetpack;
  std::string SlotBag;
  std::string AttachmentBag;
  Ref<PlayerHoiSinh> effHoiSinh;
  Ref<PlayerShield> effShield;
  Ref<PlayerAnMau> effHoiMau;
  Ref<PlayerHit> effHit;

  int IDChar = 0;
  int actorNumber = 0;
  bool IsRemotePlayer = false;
  Ref<SyncKorrinState> syncKorrinState;  // absent without a network
  bool isNPC = false;
  Ref<NPC_FakeControl> npcFakeControl;

  void OnInit(int IDChar, int actorNumber, int NPC_Level, int Gun1_Level);
  void OnInitNPC(int IDChar, int gun1, int knife, int grenades, int NPC_Level, int Gun1_Level);
  bool IsInit() const { return isInit; }
  void LoadProfile();

  void AddHealthPoint(float hp, EWeapon lastWeapon) override;
  float PercentHP() const;
  void OnRevive(float ratehp);
  void OnReviveTutorial();
  void OnMovement(int EMovement);
  bool CheckKnife() const;  // an enemy stands in reach of the blade
  void OnCreateGrenade();
  void CollisionWithGulft();

  void EachFrame() override;

 private:
  bool isInit = false;
};

}  // namespace game
