/*
 * Hands out visual effects from pools of copies and sets their place, scale, turn and sound. The
 * numbered kinds go through Show, which takes a copy of the kind's template and scales it; fires,
 * toxic clouds, jumps and gold have pools of their own, and their copies are started by a call of
 * their own. OnInit fills the pools ahead and lets OnUpdate pass time to the burning areas. The
 * lightning bolts are not pooled: they are made once, kept in ListLignting, and switched on or off
 * as the chain of a struck enemy changes.
 */
#include "fx/FxManager.h"

#include "core/data/SPaths.h"
#include "enemies/BaseEnemy.h"
#include "engine/SceneObject.h"
#include "fx/AudioController.h"
#include "fx/AudioManager.h"
#include "fx/FxFire.h"
#include "fx/FxNo_Spine.h"
#include "fx/LightningBoltScript.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "player/effects/PlayerAnGold.h"
#include "player/effects/PlayerEffectJump.h"

namespace game {
namespace {

constexpr std::string_view kFire = "GameObject/Fx/FxFire";
constexpr std::string_view kToxicCloud = "GameObject/Fx/FxFire2";
constexpr std::string_view kJump = "GameObject/Fx/FxJump";
constexpr std::string_view kEarnGold = "GameObject/Fx/FxEarnGold";
constexpr size_t kReady = 3;  // copies of each effect that exist before the first one is needed

struct Explosion {
  float height = 0;  // units above the place that is named
  bool isLoud = true;
};
// The index is the type given to ShowEffect. Type 1 called at y = 2 appears at y = 2.7, type 2
// exactly where it is called.
constexpr std::array<Explosion, 9> kExplosions{
    {{1}, {0.7f}, {}, {.isLoud = false}, {}, {}, {}, {}, {.isLoud = false}}};

// Deep as it is, it comes from nowhere in particular.
void PlayBoom() {
  if (const Ref<AudioManager>& audio = Game().audioManager) audio->PlayBoom();
}

// Only where it is seen: a stray shot that strikes somewhere else would sound like a hit.
void PlayImpact(Vec2 place) {
  const Ref<CameraController>& camera = CameraController::Instance();
  // Without a camera nothing can be ruled out as unseen, so the sound is played.
  if (camera && !camera->viewPos.Meets({place.x, place.y, place.x, place.y})) return;
  if (const Ref<AudioManager>& audio = Game().audioManager) audio->PlayImpact(PanOf(place));
}

}  // namespace

// The order must follow Kind, since a kind is the index here and in copies_. kNo01 is 9 and finds
// FxNo01 after the nine explosions; a path put in between without a matching enumerator would
// shift all those behind it.
constexpr std::array<std::string_view, FxManager::kKinds> FxManager::kTemplates{{
    "GameObject/Fx/EffectExplosion0",
    "GameObject/Fx/EffectExplosion1",
    "GameObject/Fx/EffectExplosion2",
    "GameObject/Fx/EffectExplosion3",
    "GameObject/Fx/EffectExplosion4",
    "GameObject/Fx/EffectExplosion5",
    "GameObject/Fx/EffectExplosion6",
    "GameObject/Fx/EffectExplosion7",
    "GameObject/Fx/EffectExplosion8",
    "GameObject/Fx/FxNo01",
    SPaths::FX_BOOSTER_CRITICAL,
    "GameObject/Fx/FxBullet",
    "GameObject/Fx/ExplosionSpine1",
    "GameObject/Fx/ExplosionSpine2",
    "GameObject/Fx/ExplosionParticles",
    "GameObject/Fx/EffNo02",
    "GameObject/Fx/EffNoBulletLightning",
    "GameObject/Fx/FxNoSpine01_0",
    "GameObject/Fx/FxNoSpine01_1",
    "GameObject/Fx/FxBullet2",
    "GameObject/Fx/FxCase",
    "GameObject/Fx/FxFlash",
    "GameObject/Fx/FxNoMainCt",
    "GameObject/Fx/FxCreateEnemy",
    "GameObject/Fx/FxFlame01",
    "GameObject/Fx/FxFlame01_Toxic",
    "GameObject/Fx/FxIce",
    "GameObject/Fx/FxGrenadeBasic",
    "GameObject/Fx/FxGrenadeIce",
    "GameObject/Fx/FxGrenadeToxic",
    "GameObject/Fx/Fx_Warning",
    "GameObject/Fx/FxSplash",
    "GameObject/Fx/FxSplashLava",
}};

void FxManager::OnInit() {
  isInit = true;
  // The critical marks are left out of the loop because LoadAndCreateFxBooster prepares them
  // below, and it can also be called by itself.
  for (int kind = 0; kind < kKinds; ++kind)
    if (kind != kCritical) copies_[kind].Prepare(kReady, kTemplates[kind], object());
  fires_.Prepare(kReady, kFire, object());
  toxicClouds_.Prepare(kReady, kToxicCloud, object());
  jumps_.Prepare(kReady, kJump, object());
  golds_.Prepare(kReady, kEarnGold, object());
  LoadAndCreateFxBooster();
}

void FxManager::LoadAndCreateFxBooster() {
  copies_[kCritical].Prepare(kReady, kTemplates[kCritical], object());
}

// The scale is set on every call, so a copy that is used again does not keep the one from its last
// use. A kind outside the table throws at the first at().
Effect& FxManager::Show(int kind, Vec2 pos, Vec2 scale) {
  Effect& effect = copies_.at(kind).Take(kTemplates.at(kind), object(), pos);
  effect.object().SetLocalScale(scale);
  return effect;
}

void FxManager::OnUpdate(float deltaTime) {
  if (!isInit) return;
  // Fires and clouds get their time from here, and only those in use; before OnInit has run
  // nothing moves.
  for (Copies<FxFire>* areas : {&toxicClouds_, &fires_})
    areas->ForEachInUse([=](FxFire& area) { area.OnUpdate(deltaTime); });
}

void FxManager::DestroyAll() {
  const auto hide = [](Component& effect) { effect.object().Switch(false); };
  for (int kind = 0; kind < kKinds; ++kind)
    if (kind < kExplosionSpine || kind >= kFlame) copies_[kind].ForEachInUse(hide);
  fires_.ForEachInUse(hide);
  toxicClouds_.ForEachInUse(hide);
  jumps_.ForEachInUse(hide);
  golds_.ForEachInUse(hide);
}

void FxManager::ShowEffect(int type, Vec2 pos, Vec2 vtScale, bool isShake, bool isPlaySound) {
  const Explosion& explosion = kExplosions.at(type);
  Show(kExplosion + type, pos + Vec2{0, explosion.height}, vtScale);
  // A quiet type leaves here, so isShake and isPlaySound have no effect on it.
  if (!explosion.isLoud) return;
  if (isShake && !Game().StateManager->IsOver()) LevelCamera().Shake(CameraController::Explosion);
  if (isPlaySound) PlayBoom();
}

void FxManager::ShowExplosionSpine(Vec2 pos, bool isSecond) {
  Show(isSecond ? kExplosionSpineSecond : kExplosionSpine, pos);
  PlayBoom();
}

void FxManager::ShowExplosion1(Vec2 pos) { Show(kExplosion1, pos); }

void FxManager::ShowFxNo01(Vec2 pos, float scale) { Show(kNo01, pos, {scale, scale}); }

void FxManager::ShowEffNo02(Vec2 pos, Vec2 scale) { Show(kNo02, pos, scale); }

void FxManager::ShowEffNoBulletLightning(Vec2 pos, Vec2 scale) {
  Show(kBulletLightning, pos, scale);
}

// idAnim must be 0 or 1, because it is added to the kind and 2 would already be kBullet2. The
// random turn keeps repeated hits from looking alike.
void FxManager::ShowFxNoSpine01(int idAnim, Vec2 pos, Vec2 scale) {
  Show(kNoSpine01 + idAnim, pos, scale).object().SetRotation(random_.Real(0, 360));
}

void FxManager::CreateCritical(Vec2 pos) { Show(kCritical, pos); }

void FxManager::CreateFxBullet(Vec2 pos) {
  Show(kBullet, pos);
  PlayImpact(pos);
}

void FxManager::CreateFxBullet2(int skin, Vec2 pos, int anim, float scale, bool randomRotation) {
  // The cast is not checked at run time, so the template of kBullet2 must carry an FxNo_Spine.
  auto& hit = static_cast<FxNo_Spine&>(Show(kBullet2, pos, {scale, scale}));
  hit.Init(anim == 0 ? 0 : random_.UpTo(1, 2), skin);
  if (randomRotation) hit.object().SetRotation(random_.Real(0, 360));
  PlayImpact(pos);
}

void FxManager::CreateCase(Vec2 pos, bool fliesLeft) {
  Show(kCase, pos, {fliesLeft ? -1.0f : 1.0f, 1});
}

void FxManager::CreateFlash(Vec2 pos, Vec2 direction) {
  Show(kFlash, pos).object().SetRotation(AngleOf(direction));
}

void FxManager::CreateFxNoMainCt(Vec2 pos, float scale) { Show(kNoMainCt, pos, {scale, scale}); }

void FxManager::CreateFxCreateEnemy(int type, Vec2 pos, float scale) {
  static_cast<FxNo_Spine&>(Show(kCreateEnemy, pos, {scale, scale})).Init(type, 0);
}

// Both kinds of flame are searched for one that already hangs on this parent. If one is found it
// is only prolonged and keeps its own kind and scale: a target in toxic flames that is then hit by
// fire goes on burning toxic.
void FxManager::CreateFxFlame01(int type, const Ref<SceneObject>& parent, float scale) {
  Effect* burning = nullptr;
  for (int kind = kFlame; kind <= kFlame + 1; ++kind)
    copies_[kind].ForEachInUse([&](Effect& flame) {
      if (flame.object().parent() == parent) burning = &flame;
    });
  if (burning) return burning->Prolong();
  SceneObject& flame = Show(type == 0 ? kFlame : kFlame + 1, parent->position()).object();
  flame.SetParent(parent, SceneObject::Pose::KeepLocal);
  // Place and scale are set after the parent because they are local: the flame then sits at the
  // parent's origin and moves along with it.
  flame.SetLocalPosition({});
  flame.SetLocalScale({scale, scale});
}

// The bool counts as 0 or 1 and so picks the second splash, the one for lava.
void FxManager::CreateSplash(Vec2 pos, bool isLava) { Show(kSplash + isLava, pos); }

void FxManager::CreateIce(Vec2 pos) { Show(kIce, pos); }

void FxManager::CreateFire(Vec2 pos, bool hasDamage) {
  fires_.Take(kFire, object(), pos).OnInit(hasDamage);
}

void FxManager::CreateFire2(Vec2 pos, bool hasDamage) {
  toxicClouds_.Take(kToxicCloud, object(), pos).OnInit(hasDamage);
}

Ref<SceneObject> FxManager::CreateGrenadeBasic(Vec2 pos) {
  return Show(kGrenadeBasic, pos).object();
}

Ref<SceneObject> FxManager::CreateGrenadeIce(Vec2 pos) { return Show(kGrenadeIce, pos).object(); }

Ref<SceneObject> FxManager::CreateGrenadeToxic(Vec2 pos) {
  return Show(kGrenadeToxic, pos).object();
}

// A side that is already marked drops the new call altogether, without prolonging the old mark.
// ANYWHERE is exempt, so several of those can show at once.
void FxManager::ShowFxWarning(float time, Vec2 pos, Fx_Warning::CameraLock camLock, int side,
                              const Ref<SceneObject>& parent) {
  bool isShown = false;
  copies_[kWarning].ForEachInUse(
      [&](Effect& other) { isShown = isShown || static_cast<Fx_Warning&>(other).side == side; });
  if (isShown && side != Fx_Warning::ANYWHERE) return;
  auto& warning = static_cast<Fx_Warning&>(Show(kWarning, pos));
  warning.object().SetParent(parent ? parent : Ref<SceneObject>(object()));
  // Init comes last because it measures the distance to the camera from the place that the object
  // has by then.
  warning.Init(time, camLock, side);
}

void FxManager::OnShowFxJump(Vec2 pos) { jumps_.Take(kJump, object(), pos).OnPlay(pos); }

void FxManager::OnShowFxEarnGold(Vec2 pos) { golds_.Take(kEarnGold, object(), pos).OnPlay(pos); }

void FxManager::CreateFxLighting() {
  constexpr size_t kBolts = 3;
  // Fills the list up to three, so a second call adds nothing. As long as the list is empty,
  // ShowEffectLighting draws no bolts.
  while (ListLignting.size() < kBolts)
    ListLignting.push_back(
        CreateFromTemplate(SPaths::LIGHTING_BULLET, object())->Find<LightningBoltScript>());
}

// Bolt i belongs to chain[i], and all of them start at StartPosition. With two in the chain of
// whom the first is dead, bolt 0 is dark, bolt 1 shows and bolt 2 is dark: nobody moves up. If the
// struck enemy is inactive or out of view, all bolts go dark.
void FxManager::ShowEffectLighting(PlayerMain& player, const BaseEnemy& enemy, Vec2 StartPosition) {
  const auto& chain = enemy.ListLigntingConnected;
  const bool isSeen = enemy.isActive() && enemy.isInCamera;
  for (size_t i = 0; i < ListLignting.size(); ++i) {
    LightningBoltScript& bolt = *ListLignting[i];
    if (isSeen && i < chain.size() && chain[i] && chain[i]->HP > 0) {
      bolt.OnInit(player);
      bolt.SetEnds(StartPosition, chain[i]->Origin());
    } else {
      bolt.object().Switch(false);
    }
  }
}

void FxManager::ReleaseEffectLighting() {
  for (const Ref<LightningBoltScript>& bolt : ListLignting)
    if (bolt) bolt->object().Switch(false);
}

}  // namespace game
