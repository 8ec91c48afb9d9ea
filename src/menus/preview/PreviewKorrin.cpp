/*
 * Plays the shooter on the preview stage and turns his animation into shots. OnInit finds the gun
 * tips, OnSetSkinByRank chooses the skin, and OnShow starts the show, so they are needed in that
 * order. A special gun begins with a short run, after which StartShooting loops the shooting clip;
 * other weapons start there directly. Events in the clip reach HandleEvent, which asks
 * PreviewWeapon for bullets and grenades, while flame, laser, aim line and lightning are switched
 * by ShowStreams and kept at the gun by FollowTip.
 */
#include "menus/preview/PreviewKorrin.h"

#include "core/persistence/ProfileManager.h"
#include "fx/LightningBoltScript.h"
#include "menus/preview/PreviewBullet.h"
#include "menus/preview/PreviewWeapon.h"
#include "weapons/guns/FlameJet.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// Two tracks let the shooting clip play over the standing one.
enum Track { kLegs, kAction };

// Here and in kSpecialTips the order is that of the gun ids, since IDWeapon indexes the bones
// found.
constexpr std::string_view kMainTips[] = {"GunTip_M4A1-1",    "GunTip_Machine-1", "GunTip_Ice-1",
                                          "GunTip_Shotgun-1", "GunTip_MGL140-1",  "GunTip_Ct9-1"};
constexpr std::string_view kSpecialTips[] = {"GunTip_Frame-1",  "GunTip_Sniper-1",
                                             "GunTip_Laser-1",  "GunTip_Fc10-1",
                                             "GunTip_Rocket-4", "GunTip_Thunder-1"};
// The first is the back of the barrel, from which the rockets' angles are measured; the others
// give the directions for the dummies with the same index.
constexpr std::string_view kRocketTips[] = {"GunTip_Rocket-2", "GunTip_Rocket-3",
                                            "GunTip_Rocket-1"};

constexpr int kNoGun = -1;
constexpr Vec2 kAhead{1, 0};
constexpr Vec2 kThrowFrom{0, 1};  // units from his feet
constexpr float kRunTime = 1;     // s
constexpr float kSpread = 15;     // degrees
constexpr float kFcScale = 0.9f;
constexpr float kSecondShot = 0.1f;  // s

}  // namespace

void PreviewKorrin::OnInit() {
  // A second call would add HandleEvent to the clip events again.
  if (isInit) return;
  isInit = true;
  skeletonAnimation->clipEvent.Add(this, &PreviewKorrin::HandleEvent);
  const auto find = [this](std::string_view name) { return skeletonAnimation->FindBone(name); };
  std::ranges::transform(kMainTips, GunTipBonePrimary.begin(), find);
  std::ranges::transform(kSpecialTips, GunTipBoneSpecial.begin(), find);
  std::ranges::transform(kRocketTips, GunTipRocket.begin(), find);
  GunTipMachineGun = find("GunTip_Machine-3");
}

// Knives and grenades have no skin here, so SkinCurrent keeps its last value for them.
void PreviewKorrin::OnSetSkinByRank(ETypeWeapon type, int id, int rank) {
  rankCurrent = rank;
  if (type == ETypeWeapon::PRIMARY) SkinCurrent = SkinPrimary.at(rank).SkinGun.at(id);
  if (type == ETypeWeapon::SPECIAL) SkinCurrent = SkinSpecial.at(rank).SkinGun.at(id);
}

void PreviewKorrin::OnShow(ETypeWeapon type, int id, int Level, int RankUpped) {
  EWeapon = type;
  IDWeapon = id;
  LevelWeapon = Level;
  rankCurrent = RankUpped;
  // Ends the streams of the weapon shown before; a special gun gets its own only after the run.
  ShowStreams(kNoGun);
  if (type == ETypeWeapon::SPECIAL) {
    StartRunning();
  } else {
    StartShooting();
  }
}

// Knives have a clip for each id, grenades share one, and guns have one for each id and rank.
const std::string& PreviewKorrin::ShootClip() const {
  if (EWeapon == ETypeWeapon::KNIFE) return AnimKnife.at(IDWeapon);
  if (EWeapon == ETypeWeapon::GRENADE) return AnimGrenade;
  const auto& guns = EWeapon == ETypeWeapon::PRIMARY ? AnimPrimaryShoot : AnimSpecialShoot;
  return guns.at(IDWeapon).Anim.at(rankCurrent);
}

void PreviewKorrin::StartRunning() {
  // During the run he carries the player's current rifle at its own rank, not the gun on show.
  const int gun = *ProfileManager::rifleGunCurrentId;
  skeletonAnimation->skin =
      SkinPrimary.at(ProfileManager::weaponsRifle.at(gun)->GetRankUpped()).SkinGun.at(gun);
  // Stops the previous shooting clip, whose events would otherwise fire shots during the run.
  skeletonAnimation->Clear(kAction);
  skeletonAnimation->Play(kLegs, animRun, true);
  isMoving = true;
  timeMoving = 0;
  StandAt(startRunPosX);
}

void PreviewKorrin::StartShooting() {
  // Also cancels a run still going when another weapon is chosen; Run would otherwise finish it
  // and show streams for the new weapon's id.
  isMoving = false;
  skeletonAnimation->skin = SkinCurrent;
  skeletonAnimation->Play(kLegs, animStand, true);
  skeletonAnimation->Play(kAction, ShootClip(), true);
  StandAt(defaultPosX);
}

void PreviewKorrin::StandAt(float x) { object().SetLocalPosition({x, object().localPosition().y}); }

void PreviewKorrin::OnUpdate(float deltaTime) {
  if (isMoving) Run(deltaTime);
  // Checked after Run, so that streams switched on at the end of the run are placed at the tip in
  // the same update.
  if (!isMoving && EWeapon == ETypeWeapon::SPECIAL) FollowTip();
}

void PreviewKorrin::Run(float deltaTime) {
  timeMoving += deltaTime;
  // After 0.25 s he has covered a quarter of the way; StartShooting then puts him exactly at the
  // end.
  if (timeMoving < kRunTime) return StandAt(Lerp(startRunPosX, defaultPosX, timeMoving / kRunTime));
  PreviewWeapon::Instance()->OffItemSpecial();
  StartShooting();
  ShowStreams(IDWeapon);
}

// What comes out of a gun all the time.
void PreviewKorrin::ShowStreams(int specialGun) {
  objFireGun->Find<FlameJet>()->ShowRank(rankCurrent);
  // Only ids are compared, and main and special guns both count from 0, so a main gun's id must
  // not be passed in.
  objFireGun->Switch(specialGun == EWeaponProfile::FLAME);
  objLaser->Switch(specialGun == EWeaponProfile::LASER);
  objAimLine->Switch(specialGun == EWeaponProfile::SNIPER);
  for (const auto* bolts : {&thunderGun, &thunderConnect}) {
    for (const Ref<LightningBoltScript>& bolt : *bolts) {
      bolt->object().Switch(false);
      if (specialGun == EWeaponProfile::THUNDER) bolt->OnInit(nullptr);
    }
  }
}

void PreviewKorrin::FollowTip() {
  const Vec2 tip = GunTipBoneSpecial.at(IDWeapon).position();
  for (const Ref<SceneObject>& stream : {objFireGun, objLaser, objAimLine})
    stream->SetPosition(tip);
  if (IDWeapon != EWeaponProfile::THUNDER) return;
  // Lightning runs from the gun to the first dummy and from there to the others. Bolt i ends at
  // dummy i + 1, so tfEnemy needs one entry more than thunderGun.
  const Vec2 first = tfEnemy[0]->position();
  for (size_t i = 0; i < thunderGun.size(); ++i) {
    thunderGun[i]->SetEnds(tip, first);
    thunderConnect[i]->SetEnds(first, tfEnemy[i + 1]->position());
  }
}

void PreviewKorrin::HandleEvent(TrackEntry&, const std::string& event) {
  if (event == "thown")
    PreviewWeapon::Instance()->CreateGrenade(object().position() + kThrowFrom, IDWeapon,
                                             LevelWeapon);
  if (event == "Shoot2") Fire(GunTipMachineGun.position());
  // A weapon that is neither a main nor a special gun passes through Shoot without effect.
  if (event == "Shoot") Shoot();
}

void PreviewKorrin::Shoot() {
  PreviewWeapon& stage = *PreviewWeapon::Instance();
  if (EWeapon == ETypeWeapon::PRIMARY) {
    const Vec2 tip = GunTipBonePrimary.at(IDWeapon).position();
    if (IDWeapon == EWeaponProfile::CT9) {
      stage.CreateBulletCt(rankCurrent, tip, kAhead);
    } else if (IDWeapon == EWeaponProfile::SPREAD_GUN) {
      // Three bullets leave at -15, 0 and 15 degrees.
      for (const float degrees : {-kSpread, 0.0f, kSpread}) Fire(tip, degrees);
    } else {
      Fire(tip);
    }
  } else if (EWeapon == ETypeWeapon::SPECIAL) {
    const Vec2 tip = GunTipBoneSpecial.at(IDWeapon).position();
    // Flame, laser and thunder fire no bullets here; their streams run all the time.
    if (IDWeapon == EWeaponProfile::SNIPER) Fire(tip);
    if (IDWeapon == EWeaponProfile::FC10)
      stage.CreateBulletFc(rankCurrent, tip, kAhead, 0, kFcScale, true, nullptr);
    if (IDWeapon == EWeaponProfile::ROCKET) ShootRockets();
  }
}

// One for each dummy, fanning out from the back of the barrel.
void PreviewKorrin::ShootRockets() {
  const Vec2 tip = GunTipBoneSpecial[EWeaponProfile::ROCKET].position();
  for (size_t i = 0; i < tfEnemy.size(); ++i) {
    const Vec2 toward = i == 0 ? tip : GunTipRocket[i].position();
    // All rockets start at the tip and differ only in angle. The target is set on the bullet that
    // Fire returns, as OnShoot clears it.
    Fire(tip, AngleOf(toward - GunTipRocket[0].position())).SetTarget(*tfEnemy[i]);
  }
}

// Since kAhead points along the x axis, degrees is the heading itself.
PreviewBullet& PreviewKorrin::Fire(Vec2 from, float degrees) const {
  return PreviewWeapon::Instance()->CreateBullet(from, EWeapon, rankCurrent, IDWeapon, kAhead,
                                                 degrees);
}

// The points are passed by value and so outlast the wait. The second shot leaves from pos2 as
// given, but with whatever weapon and rank are current by then.
Routine PreviewKorrin::CreateBulletMachineGun(Vec2 pos1, Vec2 pos2) {
  Fire(pos1);
  co_await Seconds(kSecondShot);
  Fire(pos2);
}

}  // namespace game
