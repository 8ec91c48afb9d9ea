/*
 * Declares the stage on which a chosen weapon is tried out, as a component that others in the
 * scene can reach. OnShow sets up the soldier and the weapon, the Create functions then supply
 * shots and effects, and EachPhysicsStep moves them on. Copies of each template are kept apart, so
 * what is taken always fits the path asked for.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <limits>
#include <string_view>
#include <vector>

#include "core/Copies.h"
#include "core/InScene.h"
#include "menus/weapons/ETypeWeapon.h"

namespace game {

class Effect;
class FxFire;
class FxNo_Spine;
class PreviewBullet;
class PreviewBulletCt;
class PreviewBulletFc;
class PreviewEffect;
class PreviewEnemy;
class PreviewGrenade;
class PreviewKorrin;

// The stage of the weapon form, where the soldier in use fires at dummies. It owns and drives all
// that he fires. Places are those of the world.
class PreviewWeapon final : public Component, public InScene<PreviewWeapon> {
 public:
  std::vector<Ref<PreviewKorrin>> korrin;  // by the soldier's number
  std::vector<Ref<PreviewEnemy>> enemy;
  // Indexed by the id of the special gun, so the order must match those ids.
  std::vector<Ref<SceneObject>> itemSpecialGun;
  Ref<SceneObject> shots, effects;                           // parents of the copies
  // The lowest float lies so far back that the first burst can't seem recent, whatever the clock
  // shows.
  float timeCounter = std::numeric_limits<float>::lowest();  // when ice last burst

  PreviewKorrin& Soldier() const;  // the one in use
  void OnShow(ETypeWeapon type, int id, int Level, int RankUpeed);
  void OffItemSpecial();

  PreviewBullet& CreateBullet(Vec2 pos, ETypeWeapon type, int rank, int IDWeapon, Vec2 direction,
                              float offsetRotationZ);
  PreviewBulletCt& CreateBulletCt(int rank, Vec2 pos, Vec2 direction);
  PreviewBulletFc& CreateBulletFc(int rank, Vec2 pos, Vec2 direction, float angle, float scale,
                                  bool isMain, Ref<Collider> ignoreColl);
  void CreateGrenade(Vec2 pos, int IDWeapon, int Level);

  void CreateEffect(Vec2 pos, std::string_view name);
  void CreateFxBullet(Vec2 pos);
  void CreateFxNo1(Vec2 pos, float scale);
  void CreateFxNo2(int idAnim, int idSkin, Vec2 pos, float scale);
  void CreateFxMainCt(Vec2 pos, float scale);
  Effect& CreateGrenadeBasic(Vec2 pos);
  Effect& CreateGrenadeIce(Vec2 pos);
  Effect& CreateGrenadeToxic(Vec2 pos);
  void CreateFire(Vec2 pos);
  void CreateFire2(Vec2 pos);

  // A soldier thus stands on the stage before the first weapon is chosen.
  void AtCreation() override { ShowSoldier(); }
  void EachPhysicsStep() override;

  BOOST_DESCRIBE_CLASS(PreviewWeapon, (), (korrin, enemy, itemSpecialGun, shots, effects), (), ())

 private:
  void ShowSoldier();
  // The caller must pass the same copies for the same path each time, as the path only matters
  // when a new copy is made.
  Effect& Borrow(Copies<Effect>& copies, std::string_view path, Vec2 pos);

  Copies<PreviewBullet> bullets_;
  Copies<PreviewBulletCt> ctShells_;
  Copies<PreviewBulletFc> fcShells_;
  Copies<PreviewGrenade> grenades_;
  Copies<PreviewEffect> namedEffects_;
  Copies<FxNo_Spine> hits_;
  Copies<FxFire> fires_, clouds_;
  Copies<Effect> impacts_, blasts_, ctBlasts_, basicBursts_, iceBursts_, toxicBursts_;
};

}  // namespace game
