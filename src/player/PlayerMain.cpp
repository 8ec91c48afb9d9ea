/*
 * Runs one soldier, be it the player, an ally or the copy of a remote player, from setup through
 * death to revival. Each way of setting him up passes through Enlist, which builds the parts that
 * the other methods use, and ends in SetInit; until then EachFrame does nothing. EachFrame chooses
 * between parachute, rest, plain fall and full update. Hits go through AddHealthPoint to Die, and
 * OnRevive leads through an effect to AppearAgain. These paths share isAppearing_, sunkAt_ and
 * IsProteced, which decide what is updated and whether a hit counts.
 */
#include "player/PlayerMain.h"

#include "core/EventDispatcher.h"
#include "core/SplashScreen.h"
#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "enemies/BaseEnemy.h"
#include "engine/camera/CameraRig.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/ui/Canvas.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "level/camera/CameraController.h"
#include "level/scripts/PreGameOver.h"
#include "level/traps/JetpackManager.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/KorrinProfile.h"
#include "player/PlayerAim.h"
#include "player/PlayerBooster.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMovement.h"
#include "player/PlayerSkill.h"
#include "player/PlayerSpine.h"
#include "player/Recovery.h"
#include "player/controls/ControlManager.h"
#include "player/effects/PlayAnMau.h"
#include "player/effects/PlayerHit.h"
#include "player/effects/PlayerHoiSinh.h"
#include "player/effects/PlayerShield.h"
#include "player/story/PlayerManagerStory.h"
#include "player/support/NPC_FakeControl.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/Knife.h"
#include "weapons/guns/KnifeSword.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/projectiles/Blast.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr Vec2 kParkingPlace{0, 999};  // until the intro brings him in
constexpr float kProtectionTime = 5;   // s after a revive
constexpr float kBlastRadius = 3;      // units around a revived soldier
constexpr float kBlastDamage = 500;
constexpr float kFallDamage = 300;  // HP
constexpr float kTutorialDamage = 5;
constexpr float kArmor = 0.3f;             // part of a hit that it takes away
constexpr float kBladeReach = 0.499f;      // units
constexpr float kTutorialReviveTime = 1;   // s
constexpr float kParachuteGravity = 0.7f;  // of his own
constexpr float kPlayZoom = 3.6f;
constexpr float kLandVolume = 0.5f;
constexpr float kZoomTime = 2;        // s
constexpr float kViewLeavesAlly = 1;  // s

bool IsTutorial() { return GameMode::Instance().IsTutorial(); }

}  // namespace

PlayerMain::PlayerMain() = default;
PlayerMain::~PlayerMain() = default;

void PlayerMain::OnInit(int IDChar, int actorNumber, int NPC_Level, int Gun1_Level) {
  this->actorNumber = actorNumber;
  // A repeated call only renews the actor number. Going on would build the parts anew and enter
  // him in ListKorrin a second time.
  if (isInit_) return;
  if (!isNPC) object().SetPosition(kParkingPlace);
  // An ally, too, has the health and the legs of the soldier whom the player has chosen.
  const int chosen = ProfileManager::settingProfile->IDChar;
  // An ally gets his level from the caller, the player from the upgrades saved for the chosen
  // soldier.
  Enlist(IDChar, chosen, isNPC ? NPC_Level : ProfileManager::korrins.at(chosen)->LevelUpgrade);
  if (isNPC) {
    LoadOnlineProfile(NPC_, true, Gun1_Level, 0);
  } else {
    LoadProfile();
  }
  SetInit();
}

void PlayerMain::OnInitOnline(int IDChar, int idgun1, int IDKnife, int IDGrenades, int actorNumber,
                              int rankUpgrade) {
  this->actorNumber = actorNumber;
  if (isInit_) return;
  // Both flags must stand before Enlist, which hands IsRemotePlayer to the spine and, through
  // PublishHP, would otherwise write the copy's health over that of the local player. isBatTu
  // makes AddHealthPoint return at once.
  IsRemotePlayer = isBatTu = true;
  // PlayerData looks the profile up by this number, so one from outside the range is moved to the
  // nearest end.
  IDChar = std::clamp(IDChar, 0, ProfileManager::CHARACTER_MAX - 1);
  Enlist(IDChar, IDChar, 0);
  LoadOnlineProfile({idgun1, IDKnife, IDGrenades}, false, 0, rankUpgrade);
  SetInit();
}

void PlayerMain::OnInitNPC(int IDChar, int gun1, int knife, int grenades, int NPC_Level,
                           int Gun1_Level) {
  NPC_ = {gun1, knife, grenades};
  // OnInit branches on isNPC and reads NPC_, so both are set before it. With isFirtTouchGround
  // true from the start, IsUnderParachute is false for an ally and he skips the landing scene.
  isNPC = isFirtTouchGround = true;
  OnInit(IDChar, 0, NPC_Level, Gun1_Level);
  npcFakeControl = object().Find<NPC_FakeControl>();
  GameManager& game = Game();
  game.NPC = object();
  game.isRescue = true;
  CameraRig& view = *LevelCamera().rig;
  view.AddTarget(object());
  // Where the player runs on by himself, the view waits for nobody.
  if (const Ref<PreGameOver>& ending = PreGameOver::Instance())
    ending->OnStarted.Add(this, [this, &view] { view.RemoveTarget(object(), kViewLeavesAlly); });
}

// IDChar is who he is, while profile says whose health, speed and jump he gets; for an ally the
// two can differ. The guns are loaded by the caller afterwards, because that needs the parts made
// here.
void PlayerMain::Enlist(int IDChar, int profile, int level) {
  object().Switch(true);
  this->IDChar = IDChar;
  Game().ListKorrin.push_back(*this);
  _controller->touchedSolid.Add(this, &PlayerMain::onControllerCollider);
  _controller->enteredTrigger.Add(this, &PlayerMain::onTriggerEnterEvent);

  _PlayerSpine = std::make_unique<PlayerSpine>(*this, IsRemotePlayer);
  _PlayerInput = std::make_unique<PlayerInput>(*this);
  _PlayerData = std::make_unique<PlayerData>(*this, profile, level);
  _PlayerBooster = std::make_unique<PlayerBooster>();
  _PlayerJetpack = std::make_unique<PlayerJetpack>(*this);
  _PlayerSkill = std::make_unique<PlayerSkill>(*this);
  _PlayerMovement = std::make_unique<PlayerMovement>(*this);
  _PlayerAim = std::make_unique<PlayerAim>(*this);
  // Has to wait for _PlayerData, which has just read the maximum for his level.
  HP = _PlayerData->HPMax();
  PublishHP();
  if (!effHit)
    effHit = CreateFromTemplate("Popup/Blood", Game().mCanvas->object())->Find<PlayerHit>();
}

// Boosters come first: the guns count them in when they are set up.
void PlayerMain::LoadProfile() {
  _PlayerBooster->LoadProfile();
  _PlayerData->LoadProfile();
  _PlayerSpine->Reskin();
  Game().bulletManager->LoadAndCreateBullet(*this);
  _PlayerSpine->OnInit();
}

void PlayerMain::LoadOnlineProfile(const Loadout& loadout, bool useOptionLevel, int Gun1_Level,
                                   int rankUpgrade) {
  _PlayerData->LoadOnlineProfile(loadout.gun1, loadout.knife, loadout.grenades, useOptionLevel,
                                 Gun1_Level);
  // Only 0 to 2 get through: a rank of 5 is shown as 2.
  _PlayerSpine->Reskin(std::clamp(rankUpgrade, 0, 2));
  _PlayerSpine->OnInit();
}

void PlayerMain::SetInit() {
  isInit_ = true;
  if (IsLocal() && !GameMode::Instance().IsSingle()) PvP_LocalPlayer::Instance().IsInit = true;
}

// Null for a remote copy, so that what it repeats here is not sent out again. Callers have to test
// the result.
Ref<SyncKorrinState> PlayerMain::Sender() const {
  return IsRemotePlayer ? nullptr : syncKorrinState;
}

void PlayerMain::EachFrame() {
  if (IsRemotePlayer || !isInit_ || object().IsHeld()) return;
  if (IsUnderParachute()) return _PlayerMovement->Fall(kParachuteGravity);
  // Has to come before the fall below, or a dead man whom RestsInPit holds would sink further.
  if (!MayAct() || RestsInPit()) return;
  // The dead and those who are still appearing obey gravity and nothing else. As the rest is
  // skipped, protection does not run out meanwhile.
  if (IsDead() || isAppearing_) return _PlayerMovement->Fall(1);

  const float deltaTime = FrameTime();
  objKnifeSword->OnUpdate(deltaTime);
  objKnife->OnUpdate(deltaTime);
  _PlayerSpine->OnUpdate(deltaTime);
  if (isNPC) {
    npcFakeControl->OnUpdate(deltaTime);
  } else {
    _PlayerInput->OnUpdate(deltaTime);
  }
  _PlayerSkill->OnUpdate(deltaTime);
  _PlayerJetpack->OnUpdate(deltaTime);
  GunCurrent->WeaponCurrent().OnUpdate(deltaTime);
  // Comes after the input, so that a direction steered in this frame already moves him in it.
  if (!isAutoRun) OnMovement(GetState());
  if (IsGameRunning()) _PlayerAim->OnUpdateTarget();
  if (LevelTime() - time_protected_ > kProtectionTime) IsProteced = false;
}

bool PlayerMain::MayAct() const {
  using enum EGamePlay;
  const EGamePlay state = GameState();
  // LOST and WIN belong here so that a fall or an animation goes on after the game is decided.
  return state == RUNNING || state == LOST || state == WIN || state == PREVIEW;
}

bool PlayerMain::IsUnderParachute() const {
  return !isFirtTouchGround && GameState() == EGamePlay::BEGIN && _PlayerSpine->hasParachute();
}

// Water holds the dead. In a dry pit they fall on, out of view.
bool PlayerMain::RestsInPit() const {
  constexpr LayerMask kWater = LayerMask::Of(LayerInt::WATER);
  // sunkAt_ is set when he is dead in a pit and cleared by ComeBack. Once it is set, he is held as
  // soon as he is out of view or his box touches water; until then he keeps falling.
  return sunkAt_ && (!skeletonAnimation->isVisible() ||
                     !world().Get<Physics>().FindTouching(*boxMain, kWater).empty());
}

void PlayerMain::OnMovement(int EMovement) {
  if (!IsDead()) _PlayerMovement->Move(EMovement);
}

void PlayerMain::AddHealthPoint(float hp, EWeapon /*lastWeapon*/) {
  if (isBatTu || IsRemotePlayer || SplashScreen::_isBuildMarketing) return;
  if (!IsGameRunning() || IsDead()) return;
  // Protection turns away losses only; healing still gets through.
  if (hp < 0 && IsProteced) return;
  // Losses are negative. Zero counts as a hit as well and shows its effects, though Damage makes
  // nothing of it.
  const bool isHit = hp <= 0;
  if (isHit) {
    if (IsLocal()) effHit->OnShow();
    _PlayerSpine->OnHit();
  } else {
    effHoiMau->OnPlay();
  }
  const float change = IsTutorial() ? -kTutorialDamage : isHit ? Damage(hp) : hp;
  // Healing by 30 at 90 of 100 HP stops at 100, and a loss of 80 at 50 HP stops at 0, which leads
  // to Die. As the dead are turned away above, one death is not handled twice.
  HP = std::clamp(HP + change, 0.0f, _PlayerData->HPMax());
  PublishHP();
  if (HP <= 0) Die();
  EventDispatcher::PostEvent(EventID::HP_VALUE_CHANGE, MyMessage{});
}

// A hit costs its value twice, and more from a weak player.
float PlayerMain::Damage(float hp) const {
  // With a RatePower of 0.5, a hit of -10 costs 10 + 5 + 10 = 25 HP. Armor lightens the last part
  // only: 10 + 5 + 7 = 22.
  const float rate = Game().RatePower;
  return hp + hp * rate + hp * (_PlayerBooster->IsArmor ? 1 - kArmor : 1);
}

float PlayerMain::PercentHP() const { return HP / _PlayerData->HPMax(); }

void PlayerMain::Die() {
  GunCurrent->WeaponCurrent().OnRelease();
  if (const Ref<JetpackManager>& flight = JetpackManager::Instance(); flight && flight->ObjFly)
    flight->ObjFly->Switch(false);
  _PlayerSpine->OnDie();
  SetDead();
  AudioController::Instance().PlaySound_P(_audioDead, 1);
  // In other modes nothing more happens here, and he stays dead until OnRevive is called.
  if (IsTutorial()) {
    After(kTutorialReviveTime, [this] { OnReviveTutorial(); });
  } else if (GameMode::Instance().IsSingle()) {
    EventDispatcher::PostEvent(EventID::LOST_GAME);
  }
}

void PlayerMain::PublishHP() const {
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  // Health is shared in these two modes only. A remote copy must keep out, as the record belongs
  // to the local player.
  if (IsRemotePlayer || (mode != GameMode::PvpMode && mode != GameMode::CoOpMode)) return;
  PvP_LocalPlayer::Instance().HP = HP;
}

void PlayerMain::OnRevive(float ratehp) {
  // Until the effect ends and calls AppearAgain, this keeps EachFrame to a plain fall, while the
  // alpha of 0 hides him.
  isAppearing_ = true;
  skeletonAnimation->color.a = 0;
  _PlayerSpine->Stand();  // so that nobody sees him get up
  // Also clears sunkAt_; otherwise RestsInPit could go on holding him after he is alive again.
  ComeBack(Recovery::AfterDeath(*this));
  // The rate is a part of the maximum: 0.5 of 200 HP gives 100.
  HP = _PlayerData->HPMax() * ratehp;
  PublishHP();
  StandUp();
  LevelCamera().Shake(CameraController::GrenadePlayer);
  // Covers him while the effect plays. AppearAgain starts the time anew, so that he has the full 5
  // s once he can be seen.
  Protect();
  effHoiSinh->OnPlay([this] { AppearAgain(); });
  EventDispatcher::PostEvent(EventID::HP_VALUE_CHANGE, MyMessage{});
}

void PlayerMain::OnReviveTutorial() { OnRevive(1); }

void PlayerMain::AppearAgain() {
  isAppearing_ = false;
  skeletonAnimation->color.a = 1;
  effShield->OnPlay();
  Protect();
  // Clears the place around him: enemies within 3 units are hit for 500. What FindTargetInView
  // yields no target for is passed over.
  ForEachInBlast(object().position(), kBlastRadius, layerAttackOnlyEnemy, [](SceneObject& reached) {
    if (const Ref<IHealth> victim = FindTargetInView(reached))
      victim->AddHealthPoint(-kBlastDamage, EWeapon::NONE);
  });
}

void PlayerMain::Protect() {
  IsProteced = true;
  time_protected_ = LevelTime();
}

bool PlayerMain::CheckKnife() const {
  if (!_controller->isGrounded()) return false;
  const Vec2 facing{_PlayerSpine->FlipX() ? -1.0f : 1.0f, 0};
  // Goes through all that the ray meets within about half a unit, not just the first, so that
  // another object on these layers does not hide the enemy behind it.
  for (const RayHit& hit :
       world().Get<Physics>().CastRayThrough(Origin(), facing, kBladeReach, layerAttackOnlyEnemy))
    if (TagOf(*hit.collider) == TagString::ENEMY) return true;
  return false;
}

void PlayerMain::OnCreateGrenade() {
  const Vec2 start = _controller->isGrounded() ? GunCurrent->GetHandPos() : Origin();
  const bool flipX = _PlayerSpine->FlipX();
  using Throw = void (BombManager::*)(PlayerMain&, Vec2, bool, bool);
  using Tell = void (SyncKorrinState::*)(Vec2, bool);
  struct Kind {
    Throw toss;
    Tell tell;
    Item item;
  };
  // The order is that of IDGrenades, which is used as an index without a check. A new kind of
  // grenade needs its row here, at the place of its number.
  static constexpr Kind kKinds[] = {
      {&BombManager::ThrowGrendeBasic, &SyncKorrinState::SendRpc_ThrowGrendeBasic,
       Item::M61_Grenades},
      {&BombManager::ThrowGrendeIce, &SyncKorrinState::SendRpc_ThrowGrendeIce, Item::Ice_Grenades},
      {&BombManager::ThrowGrendeFire, &SyncKorrinState::SendRpc_ThrowGrendeFire, Item::Molotov},
      {&BombManager::ThrowGrendeSmoke, &SyncKorrinState::SendRpc_ThrowGrendeSmoke, Item::Chemical},
  };
  const Kind& kind = kKinds[_PlayerData->IDGrenades];
  if (const Ref<SyncKorrinState> others = Sender()) ((*others).*kind.tell)(start, flipX);
  ((*Game().bombManager).*kind.toss)(*this, start, flipX, !IsRemotePlayer);
  // From here on it is about the player's own stock, mission and buttons, which a grenade thrown
  // by anybody else must not touch.
  if (!IsLocal()) return;
  PopupManager::SaveReward(kind.item, -1);
  if (const auto& mission = Game().mMission) mission->isDontUseGrenades = false;
  if (const Ref<ControlManager>& controls = ControlManager::Instance()) controls->BombValueChange();
}

// Walls do not count: he may touch one while he falls into a pit. Nor does its bottom, where only
// the dead arrive; on a lift, they ride on.
void PlayerMain::onControllerCollider(const RayHit&) {
  constexpr float kDeep = 2;  // units
  const Vec2 place = object().position();
  // If he last stood at a height of 1, a body that lands at -1.5 is below 1 - 2 = -1 and leaves
  // the remembered place alone. One at 0 still moves it.
  const bool liesInPit = IsDead() && place.y < LastPosIsGrounded.y - kDeep;
  if (IsGameRunning() && _controller->isGrounded() && !liesInPit) LastPosIsGrounded = place;
}

void PlayerMain::onTriggerEnterEvent(Collider& other) {
  const std::string& tag = other.object().tag;
  if (tag == TagString::GULF) CollisionWithGulft();
  if (tag == TagString::GOLD) Game().fxManager->OnShowFxEarnGold(object().position());
}

void PlayerMain::CollisionWithGulft() {
  // Without armor and with a RatePower of 0, -150 becomes the full -300. Under protection it costs
  // nothing, but he is still brought back below.
  if (!IsDead()) AddHealthPoint(-kFallDamage / 2, EWeapon::NONE);  // a hit counts twice
  // Asked again because the fall itself may have killed him. The dead are not brought back here;
  // sunkAt_ lets RestsInPit take over.
  if (IsDead()) return void(sunkAt_ = GetPosition().y);
  ComeBack(Recovery::AfterFall(*this));
  // During a revive this effect already plays with AppearAgain as its end, so it is not started
  // over with an empty one.
  if (!isAppearing_) effHoiSinh->OnPlay({});
}

void PlayerMain::ComeBack(Vec2 place) {
  sunkAt_.reset();
  _PlayerMovement->PlaceAt(place);
  if (Game().isJetpackMode) JetpackManager::Instance()->Refuel(*this);
}

void PlayerMain::TouchGround() {
  AudioController::Instance().PlaySound_P(_audioLand, kLandVolume);
  // If he fires while he lands, his aim is set again at once.
  if (_PlayerInput->IsShooting()) _PlayerSpine->SetAim();
  if (!IsUnderParachute()) return;
  // Set only after the test above, which reads it. From now on IsUnderParachute is false, so later
  // landings end at that test and this scene plays once.
  isFirtTouchGround = true;
  CameraController& camera = LevelCamera();
  camera.Shake(CameraController::Explosion);
  AudioController::Instance().PlaySound_P(_audioGoGo, 1);
  PlayerManagerStory::StartPlay();
  const GameMode& mode = GameMode::Instance();
  if (mode.modePlay != GameMode::Boss_Mode && mode.IsSingle())
    camera.rig->ZoomTo(kPlayZoom, kZoomTime);
  if (IsTutorial()) Game().TutorialManager->OnReady();
}

}  // namespace game
