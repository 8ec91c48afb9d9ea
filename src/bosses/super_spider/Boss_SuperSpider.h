#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "bosses/frame/BossFrame.h"
#include "engine/Layers.h"

namespace game {

class LaserHandMade;

// A giant spider that strikes up through the ground with its tail, spits fire, hatches small ones
// and rakes the ground with two guns. Switched on in a level before its fight, it keeps up with the
// view and strikes at the player, and cannot be hurt.
class Boss_SuperSpider final : public BossFrame {
 public:
  enum class EState {
    Attack_Duoi_1,  // the tail
    Attack_Duoi_2,
    Attack_Duoi_3,
    Attack_Nhen,  // small spiders
    Attack1_1,    // fire
    Attack1_2,
    Attack1_3,
    Attack4_1,  // the guns
    Attack4_2,
    Attack4_3,
    Die,
    Hit,
    Idle,
    XuatHien1,  // it climbs out of the view, and spiked balls fall
    Run,        // to the right
    Run2,       // to the left
    XuatHien2,  // it comes down in the middle
  };

  float skeletonTimeScale = 1.3f;
  float pDamDuoi = 1, pDamLua = 1, pDamNhenNho = 1, pDamGun = 1;  // of its row's
  float pSpeedLua = 1, pSpeedNhenNho = 1;
  float timeReloadAttackWhenFollowKorrin = 4;  // s
  LayerMask groundMask, korrinMask;
  Ref<SceneObject> luaTransform;  // its mouth
  Ref<SceneObject> transGunL, transGunR;
  Ref<LaserHandMade> beamL, beamR;

  Boss_SuperSpider();
  EState state() const { return EState{stateNumber()}; }
  bool fighting() const { return isInit; }
  void PauseObject(bool pause) { OnPause(pause); }

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Boss_SuperSpider, (BossFrame),
                       (skeletonTimeScale, pDamDuoi, pDamLua, pDamNhenNho, pDamGun, pSpeedLua,
                        pSpeedNhenNho, timeReloadAttackWhenFollowKorrin, groundMask, korrinMask,
                        luaTransform, transGunL, transGunR, beamL, beamR),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  Routine UpdateBeforeFighting();
  Routine CatchUp(float speed);
  Routine StrikeInPassing(float damage);
  Ref<TrackEntry> Show(EState state);

  EState ChooseState();
  EState ChangeStateToIdleOrRun();
  void RunOn(float deltaTime);
  void StrikeWithTail(Vec2 target, float damage, std::function<void()> done);
  void Rake(float deltaTime);
  void Shoot(const SceneObject& gun, LaserHandMade& beam, float side);
  void HideBeams();
  void CreateLua(float speed);
  void CreateNhen();
  void CreateBongDinh();
  float GetDamage(float ratio) const { return Whole(ratio * cacheEnemy->Damage); }
  float GetSpeed(float ratio) const { return Whole(ratio * cacheEnemy->Speed); }

  EState nextAttack_ = EState::Attack1_1;  // in its round
  bool isCrazy_ = false;
  float targetMove_ = 0;    // x
  int volleys_ = 0;         // of its guns, in this attack
  float timeToVolley_ = 0;  // s
};

}  // namespace game
