/*
 * Mirrors a soldier from his owner's machine onto the copies elsewhere. The owner sends his acts
 * as calls and his pose as a regular stream. A copy first asks for the loadout, and takes no acts
 * or poses until EachFrame has set it up with that. From then on, both kinds of news wait in one
 * queue, deeds_, until the follower has shown the frame they belong to, and then change the copy
 * in order of arrival. Beam positions change too often to be sent singly, so the latest is held
 * back and goes out once per stream interval, or ahead of the next act.
 */
#include "multiplayer/sync/SyncKorrinState.h"

#include <algorithm>
#include <tuple>
#include <utility>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "fx/LightningBoltScript.h"
#include "gameplay/GameState.h"
#include "multiplayer/Room.h"
#include "multiplayer/match/CoOpManager.h"
#include "multiplayer/match/CoOpPlayerHUD.h"
#include "multiplayer/sync/CoOpPlayerMainAnimationControl.h"
#include "multiplayer/sync/NetworkReader.h"
#include "multiplayer/sync/NetworkWriter.h"
#include "platform/rooms/NetworkFollower.h"
#include "platform/rooms/NetworkView.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSkill.h"
#include "player/PlayerSpine.h"
#include "player/SkillManager.h"
#include "weapons/guns/FlameGunPlayer.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/LaserGunPlayer.h"
#include "weapons/guns/ThunderGunPlayer.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using platform::NetworkView;
using Code = PlayerMainOnlineAnimation;

// Only an upper bound: the copy is made visible again by the owner's next call, which normally
// comes long before this runs out.
constexpr float kUntilTold = 100;  // s of invisibility
// Must equal the count of numbers that AnswerRequest sends, since a loadout of another length is
// ignored.
constexpr size_t kLoadoutSize = 6;
constexpr float kMostShots = 40;  // a second. No soldier has so many; a cheat's hold us up.
// Bounds the queue of a copy whose follower makes no progress. Beyond it new entries are dropped,
// poses as well as acts.
constexpr size_t kMostDeeds = 200;

std::string CallOf(const char* action) { return Text("RemotePlayer_", action); }

void Put(NetworkWriter& out, Vec2 value) { out.CompressVector2(value); }
void Put(NetworkWriter& out, float value) { out.WriteHalf(value); }
void Put(NetworkWriter& out, bool value) { out.Write(value); }
void Put(NetworkWriter& out, int value) { out.WritePackedUInt32(value); }

template <class Field>
Field Take(NetworkReader& in) {
  if constexpr (std::is_same_v<Field, Vec2>) return in.DecompressVector2();
  if constexpr (std::is_same_v<Field, float>) return in.ReadHalf();
  if constexpr (std::is_same_v<Field, bool>) return in.ReadBoolean();
  if constexpr (std::is_same_v<Field, int>) return in.ReadInt32();
}

}  // namespace

// The fold writes the fields from left to right with no type or name beside them, so the types
// given to On for the same action must match in number and order. An action without fields sends
// an empty value.
template <class... Fields>
void SyncKorrinState::Send(const char* action, const Fields&... fields) {
  SendBeam();  // what follows may end it
  NetworkWriter out;
  (Put(out, fields), ...);
  m_netView->Call(CallOf(action), sizeof...(Fields) > 0 ? out.AsArray() : platform::Value());
}

// Registers a listener whose act runs later, from ShowDeeds, and not when the call comes in. The
// fields are therefore read at once and kept by value in the closure.
template <class... Fields, class Act>
void SyncKorrinState::On(const char* action, Act act) {
  m_netView->Listen(CallOf(action), NetworkView::From::Owner, [this, act](const auto& argument) {
    [[maybe_unused]] NetworkReader in = NetworkReader::Of(argument);
    // Acts that come before the copy has its loadout are lost and not kept for later, as there is
    // no gun or skin yet to show them with.
    if (!IsInit) return;
    // The braces around Take matter: they fix the order of reading from left to right, which the
    // arguments of an ordinary function call would not.
    Await(follower_->FrameOfNews(),
          [act, fields = std::tuple<Fields...>{Take<Fields>(in)...}] { std::apply(act, fields); });
  });
}

// Word of what happened comes with the next stream, so on average it is half of one's time old;
// and his copy takes its next step in this frame still.
void SyncKorrinState::Await(double frame, std::function<void()> show) {
  // If a stream went out every 6 frames, this would be 4, and an act with news of frame 100 would
  // be due once frame 96 is shown.
  constexpr double kAge = NetworkView::kFramesPerStream / 2 + 1;
  if (deeds_.size() < kMostDeeds) deeds_.push_back({frame - kAge, std::move(show)});
}

// Stops at the first entry that is not due, even if a later one is. That keeps a gun switch ahead
// of the shots that followed it.
void SyncKorrinState::ShowDeeds() {
  while (!deeds_.empty() && follower_->HasShown(deeds_.front().frame)) {
    // Taken out of the queue before it runs, because pop_front destroys the entry that front()
    // refers to.
    const std::function<void()> show = std::move(deeds_.front().show);
    deeds_.pop_front();
    show();
  }
}

// The allowance is spent when the shot is shown, not when it arrives, so a burst that waited in
// the queue is counted in the frame that releases it. A shot with less than 1 left is dropped for
// good. EachFrame refills the allowance.
template <class... Fields, class Act>
void SyncKorrinState::OnShot(const char* action, Act act) {
  On<Fields...>(action, [this, act](const Fields&... fields) {
    if (shotsLeft_ < 1) return;
    --shotsLeft_;
    act(fields...);
  });
}

void SyncKorrinState::SendBeam() {
  // The beam is cleared before it is sent. Send calls SendBeam again, and would go round without
  // end if the beam were still there.
  if (const auto beam = std::exchange(unsentBeam_, {}))
    Send(beam->action, beam->from, beam->toward);
}

void SyncKorrinState::SendRpc_CreateM4A1(Vec2 pos, Vec2 direction) {
  Send("CreateM4A1", pos, direction);
}

void SyncKorrinState::SendRpc_CreateMachine(Vec2 pos, Vec2 direction) {
  Send("CreateMachine", pos, direction);
}

void SyncKorrinState::SendRpc_CreateICE(Vec2 pos, Vec2 direction) {
  Send("CreateICE", pos, direction);
}

void SyncKorrinState::SendRpc_CreateSpread(Vec2 pos, Vec2 direction, float offsetAngle) {
  Send("CreateSpread", pos, direction, offsetAngle);
}

void SyncKorrinState::SendRpc_CreateMGL140(Vec2 pos, Vec2 direction) {
  Send("CreateMGL140", pos, direction);
}

void SyncKorrinState::SendRpc_CreateBulletCt9(Vec2 pos, Vec2 direction) {
  Send("CreateBulletCt9", pos, direction);
}

void SyncKorrinState::SendRpc_CreateBulletFc(Vec2 pos, Vec2 direction) {
  Send("CreateBulletFc", pos, direction);
}

void SyncKorrinState::SendRpc_CreateSniper(Vec2 pos, Vec2 direction) {
  Send("CreateSniper", pos, direction);
}

void SyncKorrinState::SendRpc_ThrowGrendeBasic(Vec2 pos, bool flipX) {
  Send("ThrowGrendeBasic", pos, flipX);
}

void SyncKorrinState::SendRpc_ThrowGrendeIce(Vec2 pos, bool flipX) {
  Send("ThrowGrendeIce", pos, flipX);
}

void SyncKorrinState::SendRpc_ThrowGrendeFire(Vec2 pos, bool flipX) {
  Send("ThrowGrendeFire", pos, flipX);
}

void SyncKorrinState::SendRpc_ThrowGrendeSmoke(Vec2 pos, bool flipX) {
  Send("ThrowGrendeSmoke", pos, flipX);
}

void SyncKorrinState::SendRpc_SwitchGun(bool isGunDefault, int id) {
  Send("SwitchGun", isGunDefault, id);
}

void SyncKorrinState::SendRpc_OnInvisible() { Send("OnInvisible"); }

// The name on the wire is spelled as the listener in ListenToSkills has it; change both or
// neither.
void SyncKorrinState::SendRpc_OnVisible() { Send("OnVsible"); }

void SyncKorrinState::SendRpc_CallEyeBotSupport() { Send("CallEyeBotSupport"); }

void SyncKorrinState::SendRpc_CreateRainBomb(Vec2 pos) { Send("CreateRainBomb", pos); }

void SyncKorrinState::SendRpc_FlameGun_ChangeFireActiveStatus(bool isActive) {
  Send("FlameGun_ChangeFireActiveStatus", isActive);
}

void SyncKorrinState::SendRpc_FlameGun_ChangeFirePos(Vec2 pos, Vec2 direction) {
  // Only stored, so a later position in the same interval replaces it and just the newest is sent.
  // One slot serves all three beam guns, as a single gun is in hand at a time.
  unsentBeam_ = Beam{"FlameGun_ChangeFirePos", pos, direction};
}

void SyncKorrinState::SendRpc_LaserGun_ChangeFireActiveStatus(bool isActive) {
  Send("LaserGun_ChangeFireActiveStatus", isActive);
}

void SyncKorrinState::SendRpc_LaserGun_ChangeFirePos(Vec2 pos, Vec2 direction) {
  unsentBeam_ = Beam{"LaserGun_ChangeFirePos", pos, direction};
}

void SyncKorrinState::SendRpc_ThunderGun_OnCreateBullet(Vec2 start, Vec2 end) {
  unsentBeam_ = Beam{"ThunderGun_OnCreateBullet", start, end};
}

void SyncKorrinState::SendRpc_ThunderGun_OnRelease() { Send("ThunderGun_OnRelease"); }

// Runs on the owner and on the copies alike. The references are found first, since the listeners
// and IsRemotePlayer depend on them.
void SyncKorrinState::AtCreation() {
  m_netView = object().Find<NetworkView>();
  follower_ = object().Find<platform::NetworkFollower>();
  playerAnimationControl = object().Find<CoOpPlayerMainAnimationControl>();
  targetPlayer = object().Find<PlayerMain>();
  targetPlayer->syncKorrinState = *this;
  targetPlayer->IsRemotePlayer = !m_netView->IsMine();
  nextOnlineAnimationTrack0 = nextOnlineAnimationTrack1 = Code::NONE;
  m_netView->Observe({[this] { return WriteStream(); }, [this](auto state) { ReadStream(state); }});
  ListenToHandshake();
  ListenToShots();
  ListenToSkills();
  ListenToBeams();
}

// The owner has his profile at hand and is ready here. A copy can only ask, and stays without
// IsInit until the answer has come and EachFrame has used it.
void SyncKorrinState::AtStart() {
  if (targetPlayer->IsRemotePlayer)
    return m_netView->Call("RequestInitPlayer", {}, NetworkView::Target::OthersBuffered);
  targetPlayer->OnInit(ProfileManager::settingProfile->IDChar, m_netView->Owner(), 0, 0);
  IsInit = true;
}

void SyncKorrinState::ListenToHandshake() {
  m_netView->Listen("RequestInitPlayer", NetworkView::From::Anybody,
                    [this](const platform::Value&) { AnswerRequest(); });
  m_netView->Listen("InitRemotePlayer", NetworkView::From::Owner, [this](const auto& argument) {
    const auto* loadout = std::get_if<platform::Numbers>(&argument);
    // Kept rather than applied, because the level may not be ready yet. A later valid answer
    // overwrites an earlier one.
    if (loadout && loadout->size() == kLoadoutSize) loadout_ = *loadout;
  });
}

// Answers only for the owner's own soldier, and only after AtStart, because the gun in hand and
// the player data are read here. EachFrame picks the numbers by position: 0 character, 1 gun, 2
// rank, 3 knife, 4 grenades. The last one is not used there.
void SyncKorrinState::AnswerRequest() const {
  if (targetPlayer->IsRemotePlayer || !IsInit) return;
  const int rank = targetPlayer->GunCurrent->WeaponCurrent().cacheGunProfile->RankUpgrade();
  const PlayerData& data = *targetPlayer->_PlayerData;
  m_netView->Call("InitRemotePlayer",
                  platform::Numbers{targetPlayer->IDChar, data.IDGUN1, rank, data.IDKnife,
                                    data.IDGrenades, targetPlayer->actorNumber},
                  NetworkView::Target::OthersBuffered);
}

// Shots and throws of the same signature share a table of member pointers, so a new kind needs one
// row here and a SendRpc_ method with the same name. All pass hasDamage as false: the copy's
// projectiles are for show. The spread stands apart because of its extra angle.
void SyncKorrinState::ListenToShots() {
  using Shoot = void (BulletManager::*)(PlayerMain&, Vec2, Vec2, bool);
  static constexpr std::pair<const char*, Shoot> kShots[] = {
      {"CreateM4A1", &BulletManager::CreateM4A1},
      {"CreateMachine", &BulletManager::CreateMachine},
      {"CreateICE", &BulletManager::CreateICE},
      {"CreateMGL140", &BulletManager::CreateMGL140},
      {"CreateSniper", &BulletManager::CreateSniper},
      {"CreateBulletCt9", &BulletManager::CreateBulletCt9},
      {"CreateBulletFc", &BulletManager::CreateBulletFc}};
  for (const auto& [action, shoot] : kShots)
    OnShot<Vec2, Vec2>(action, [this, shoot](Vec2 pos, Vec2 direction) {
      ((*Game().bulletManager).*shoot)(*targetPlayer, pos, direction, /*hasDamage=*/false);
    });
  OnShot<Vec2, Vec2, float>("CreateSpread", [this](Vec2 pos, Vec2 direction, float offsetAngle) {
    Game().bulletManager->CreateSpread(*targetPlayer, pos, direction, offsetAngle,
                                       /*hasDamage=*/false);
  });

  using Throw = void (BombManager::*)(PlayerMain&, Vec2, bool, bool);
  static constexpr std::pair<const char*, Throw> kThrows[] = {
      {"ThrowGrendeBasic", &BombManager::ThrowGrendeBasic},
      {"ThrowGrendeIce", &BombManager::ThrowGrendeIce},
      {"ThrowGrendeFire", &BombManager::ThrowGrendeFire},
      {"ThrowGrendeSmoke", &BombManager::ThrowGrendeSmoke}};
  for (const auto& [action, toss] : kThrows)
    OnShot<Vec2, bool>(action, [this, toss](Vec2 pos, bool flipX) {
      ((*Game().bombManager).*toss)(*targetPlayer, pos, flipX, /*hasDamage=*/false);
    });
  On<bool, int>("SwitchGun", [this](bool isGunDefault, int id) { SwitchGun(isGunDefault, id); });
}

void SyncKorrinState::SwitchGun(bool isGunDefault, int id) const {
  // An id that the second slot does not hold is ignored before anything changes, so the gun in
  // hand stays as it was. For the default gun the id is not looked at.
  if (!isGunDefault && !targetPlayer->Guns.at(1)->Has(id)) return;
  // The gun in hand is found by its id, so it is put away before that changes.
  targetPlayer->GunCurrent->WeaponCurrent().OnRelease();
  if (!isGunDefault) targetPlayer->_PlayerData->IDGUN2 = id;
  targetPlayer->_PlayerInput->SwitchGun(isGunDefault);
  targetPlayer->_PlayerSpine->Reskin();  // a copy never feels the ground, for which that would wait
}

// The rain of bombs counts against the shot allowance, the other skills do not.
void SyncKorrinState::ListenToSkills() {
  OnShot<Vec2>("CreateRainBomb",
               [](Vec2 pos) { Game().skillManager->CreateRainBomb(pos, /*hasDamage=*/false); });
  On("OnInvisible", [this] { targetPlayer->_PlayerSkill->OnInvisible(kUntilTold); });
  On("OnVsible", [this] { targetPlayer->_PlayerSkill->OnVisible(); });
  On("CallEyeBotSupport",
     [this] { Game().skillManager->ShowSkill(*targetPlayer, SkillManager::EYE_BOT); });
}

// Gives null when the weapon in hand is of another class. The callers test for that, so word of a
// beam that no longer fits the gun does nothing.
template <class Gun>
Gun* SyncKorrinState::GunInHand() const {
  return dynamic_cast<Gun*>(&targetPlayer->GunCurrent->WeaponCurrent());
}

template <class Gun>
void SyncKorrinState::ListenToStreamGun(const char* status, const char* place) {
  On<bool>(status, [this](bool isActive) {
    if (Gun* gun = GunInHand<Gun>()) gun->ChangeFireActiveStatus(isActive);
  });
  On<Vec2, Vec2>(place, [this](Vec2 pos, Vec2 direction) {
    // The direction is also remembered, because HoldBeamToMuzzle draws the beam again from the
    // copy's own muzzle between two messages.
    if (Gun* gun = GunInHand<Gun>()) gun->ChangeFirePos(pos, beamToward_ = direction);
  });
}

void SyncKorrinState::ListenToBeams() {
  ListenToStreamGun<FlameGunPlayer>("FlameGun_ChangeFireActiveStatus", "FlameGun_ChangeFirePos");
  ListenToStreamGun<LaserGunPlayer>("LaserGun_ChangeFireActiveStatus", "LaserGun_ChangeFirePos");
  On<Vec2, Vec2>("ThunderGun_OnCreateBullet", [this](Vec2 start, Vec2 end) {
    // For this gun beamToward_ holds the end point of the bolt and not a direction.
    if (auto* gun = GunInHand<ThunderGunPlayer>()) gun->SetLightningLine(start, beamToward_ = end);
  });
  On("ThunderGun_OnRelease", [this] {
    if (auto* gun = GunInHand<ThunderGunPlayer>()) gun->ReleaseGun();
  });
}

// Empty until the soldier is set up. The order of the four fields is the format that ReadStream
// expects: both animation tracks, position, flip.
platform::Bytes SyncKorrinState::WriteStream() const {
  if (!IsInit) return {};
  NetworkWriter out;
  out.WritePackedUInt32(
      static_cast<std::uint32_t>(playerAnimationControl->GetOnlineAnimationTrack0()));
  out.WritePackedUInt32(
      static_cast<std::uint32_t>(playerAnimationControl->GetOnlineAnimationTrack1()));
  out.CompressVector2(targetPlayer->tfBone->position());
  out.Write(targetPlayer->_PlayerSpine->FlipX());
  return out.AsArray();
}

void SyncKorrinState::ReadStream(std::span<const std::uint8_t> state) {
  if (!IsInit) return;
  NetworkReader in(state);
  // Braces again, so that the four reads happen in the order of writing.
  const std::tuple news{Code{in.ReadPackedUInt32()}, Code{in.ReadPackedUInt32()},
                        in.DecompressVector2(), in.ReadBoolean()};
  // Marked one stream interval earlier than an act with the same news: with 6 frames per stream
  // and news of frame 100, a pose is due at 90 and an act at 96. It still waits behind whatever
  // came before it.
  Await(follower_->FrameOfNews() - NetworkView::kFramesPerStream, [this, news] {
    std::tie(nextOnlineAnimationTrack0, nextOnlineAnimationTrack1, nextTfBonePos, nextFlipX) = news;
  });
}

void SyncKorrinState::EachFrame() {
  if (!targetPlayer->IsRemotePlayer) return;
  // Grows by 40 a second and stops at 40. At 60 frames a second that is about 0.67 a frame, so
  // steady fire gets two shots through in three frames, and a quiet second saves up a burst of 40.
  shotsLeft_ = std::min(shotsLeft_ + kMostShots * FrameTime(), kMostShots);
  if (!IsInit && !loadout_.empty() && Game().isInit) {
    // His actor number is the one that the service knows, whatever he says.
    targetPlayer->OnInitOnline(loadout_[0], loadout_[1], loadout_[3], loadout_[4],
                               m_netView->Owner(), loadout_[2]);
    IsInit = true;
    CoOpManager::Instance()->remoteHUD->ShowName(targetPlayer->object(), m_netView->Owner());
  }
  if (!IsInit) return;
  // Goes before the lines below, so that a pose falling due in this frame is also shown in it.
  // With nothing due, the last pose is set again.
  ShowDeeds();
  targetPlayer->_PlayerSpine->SetFlipX(nextFlipX);
  playerAnimationControl->SetOnlineAnimationTrack0(nextOnlineAnimationTrack0);
  playerAnimationControl->SetOnlineAnimationTrack1(nextOnlineAnimationTrack1);
  if (nextOnlineAnimationTrack0 == Code::DIE) targetPlayer->SetDead();
  targetPlayer->tfBone->SetPosition(nextTfBonePos);
}

// The copy's beam is attached here because EachFrame moves the bone, and a muzzle read before that
// would be out of date. The owner sends his held beam only on frames divisible by the stream
// interval.
void SyncKorrinState::AfterUpdates() {
  if (!IsInit) return;
  if (targetPlayer->IsRemotePlayer) return HoldBeamToMuzzle();
  if (world().frameNumber() % NetworkView::kFramesPerStream == 0) SendBeam();
}

// A copy stays a little behind its owner, so a beam at the place that was told would float.
void SyncKorrinState::HoldBeamToMuzzle() const {
  if (auto* gun = GunInHand<StreamGun>()) gun->ChangeFirePos(gun->Muzzle(), beamToward_);
  // The bolt is only redrawn while its script is active, so one that has been released is left
  // alone.
  if (auto* gun = GunInHand<ThunderGunPlayer>(); gun && gun->lightningScript->isActive())
    gun->SetLightningLine(gun->Muzzle(), beamToward_);
}

}  // namespace game
