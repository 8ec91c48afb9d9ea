/*
 * Picks the soldier whose number the settings hold, passes him the weapon to show, and supplies
 * what he fires. The Create functions take a copy from its own Copies, put it at a place under
 * shots or effects, and then start it with its own figures. EachPhysicsStep moves the shells,
 * fires, clouds and bullets that are in use, and the soldier after them.
 */
#include "menus/preview/PreviewWeapon.h"

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "fx/FxFire.h"
#include "fx/FxNo_Spine.h"
#include "menus/preview/PreviewBullet.h"
#include "menus/preview/PreviewBulletCt.h"
#include "menus/preview/PreviewBulletFc.h"
#include "menus/preview/PreviewEffect.h"
#include "menus/preview/PreviewGrenade.h"
#include "menus/preview/PreviewKorrin.h"

namespace game {

// The number is read from the settings on each call, so a change of soldier needs no notice here.
// A number with no entry in korrin throws.
PreviewKorrin& PreviewWeapon::Soldier() const {
  return *korrin.at(ProfileManager::settingProfile->IDChar);
}

// This runs at creation and again at each OnShow, so OnInit must bear being called more than once
// on the same soldier.
void PreviewWeapon::ShowSoldier() {
  for (const Ref<PreviewKorrin>& one : korrin) one->object().Switch(one == &Soldier());
  Soldier().OnInit();
}

void PreviewWeapon::OnShow(ETypeWeapon type, int id, int Level, int RankUpeed) {
  // The soldier in use may have changed since the last weapon was shown, so he is switched on and
  // initialised before he gets the weapon.
  ShowSoldier();
  Soldier().OnShow(type, id, Level, RankUpeed);
  const auto hide = [](Component& effect) { effect.object().Switch(false); };
  fires_.ForEachInUse(hide);
  clouds_.ForEachInUse(hide);
  namedEffects_.ForEachInUse(hide);
  OffItemSpecial();
  // All items were switched off just before, so at most one lies on the stage.
  if (type == ETypeWeapon::SPECIAL) itemSpecialGun.at(id)->Switch(true);
}

void PreviewWeapon::OffItemSpecial() {
  for (const Ref<SceneObject>& item : itemSpecialGun) item->Switch(false);
}

void PreviewWeapon::EachPhysicsStep() {
  const auto step = [](auto& thing) { thing.OnUpdate(kPhysicsStep); };
  ctShells_.ForEachInUse(step);
  fcShells_.ForEachInUse(step);
  clouds_.ForEachInUse(step);
  fires_.ForEachInUse(step);
  bullets_.ForEachInUse(step);
  // The soldier comes last, so a bullet he makes in this step first moves in the next one.
  step(Soldier());
}

PreviewBullet& PreviewWeapon::CreateBullet(Vec2 pos, ETypeWeapon type, int rank, int IDWeapon,
                                           Vec2 direction, float offsetRotationZ) {
  PreviewBullet& bullet = bullets_.Take("Menus/Preview/Bullet", *shots, pos);
  bullet.OnShoot(type, rank, IDWeapon, direction, offsetRotationZ);
  return bullet;
}

PreviewBulletCt& PreviewWeapon::CreateBulletCt(int rank, Vec2 pos, Vec2 direction) {
  PreviewBulletCt& shell = ctShells_.Take("Menus/Preview/BulletCt", *shots, pos);
  shell.OnInit(rank, direction);
  return shell;
}

PreviewBulletFc& PreviewWeapon::CreateBulletFc(int rank, Vec2 pos, Vec2 direction, float angle,
                                               float scale, bool isMain, Ref<Collider> ignoreColl) {
  PreviewBulletFc& shell = fcShells_.Take("Menus/Preview/BulletFc", *effects, pos);
  shell.OnInit(rank, direction, angle, scale, isMain, std::move(ignoreColl));
  return shell;
}

void PreviewWeapon::CreateGrenade(Vec2 pos, int IDWeapon, int Level) {
  grenades_.Take("Menus/Preview/Grenade", *effects, pos).OnShoot(IDWeapon, Level);
}

void PreviewWeapon::CreateEffect(Vec2 pos, std::string_view name) {
  namedEffects_.Take("Menus/Preview/Effect", *effects, pos).OnShow(name);
}

// It repeats for as long as the form is open, so it is only to be seen.
Effect& PreviewWeapon::Borrow(Copies<Effect>& copies, std::string_view path, Vec2 pos) {
  // The sound is taken away once, when a copy is made, and stays away however often that copy is
  // taken.
  const auto create = [&]() -> SceneObject& {
    SceneObject& made = *CreateFromTemplate(path, *effects);
    made.Find<Effect>()->sound = nullptr;
    return made;
  };
  return copies.Take(create, *effects, pos);
}

void PreviewWeapon::CreateFxBullet(Vec2 pos) { Borrow(impacts_, "GameObject/Fx/FxBullet", pos); }

void PreviewWeapon::CreateFxNo1(Vec2 pos, float scale) {
  // The scale is set on every call, so a copy can't keep that of an earlier use.
  Borrow(blasts_, "GameObject/Fx/FxNo01", pos).object().SetLocalScale({scale, scale});
}

void PreviewWeapon::CreateFxNo2(int idAnim, int idSkin, Vec2 pos, float scale) {
  FxNo_Spine& hit = hits_.Take("GameObject/Fx/FxBullet2", *effects, pos);
  hit.object().SetLocalScale({scale, scale});
  // A random turn keeps repeated hits in one spot from looking alike.
  hit.object().SetLocalRotation(RandomBelow(0, 360));
  hit.Init(idAnim, idSkin);
}

void PreviewWeapon::CreateFxMainCt(Vec2 pos, float scale) {
  Borrow(ctBlasts_, "GameObject/Fx/FxNoMainCt", pos).object().SetLocalScale({scale, scale});
}

Effect& PreviewWeapon::CreateGrenadeBasic(Vec2 pos) {
  return Borrow(basicBursts_, "GameObject/Fx/FxGrenadeBasic", pos);
}

Effect& PreviewWeapon::CreateGrenadeIce(Vec2 pos) {
  return Borrow(iceBursts_, "GameObject/Fx/FxGrenadeIce", pos);
}

Effect& PreviewWeapon::CreateGrenadeToxic(Vec2 pos) {
  return Borrow(toxicBursts_, "GameObject/Fx/FxGrenadeToxic", pos);
}

void PreviewWeapon::CreateFire(Vec2 pos) {
  fires_.Take("GameObject/Fx/FxFire", *effects, pos).OnPreview();
}

void PreviewWeapon::CreateFire2(Vec2 pos) {
  // Clouds are FxFire too, but from another template, so they need their own Copies; a shared one
  // could hand out a fire in place of a cloud.
  clouds_.Take("GameObject/Fx/FxFire2", *effects, pos).OnPreview();
}

}  // namespace game
