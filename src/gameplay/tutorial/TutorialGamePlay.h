#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "rtl_text/TextLocalization.h"

namespace engine {
class CameraCinematic;
class SoundClip;
class WorldLabel;
}  // namespace engine

namespace game {

class BaseEnemy;
class BaseTrigger;
class Boss_Ultron;
struct EnemyDataInfo;
namespace SpawnEnemy {
class AutoSpawnEnemies;
}

// The script of the tutorial level: a chain of zones, each with a lesson, and a boss at its end.
class TutorialGamePlay : public Component {
 public:
  enum Lesson { MOVE, JUMP, FIRE, ALL };
  static inline int Step = MOVE;  // the controls appear as it grows
  // Outside the tutorial everything has been taught.
  static bool HasTaught(Lesson lesson);

  Ref<SceneObject> objGroundStart;  // appears when he has landed
  Ref<BaseTrigger> triggerJump, triggerPreAttack;
  std::vector<Ref<SceneObject>> tfPosTanker, tfPosGrenade;  // snipers, and grenade throwers
  int MAX_ENEMY_TURN_1 = 4;                                 // still to be beaten
  Ref<BaseTrigger> triggerBlockEndMap, triggerBlockEndMap2, triggerBlockEndMap3;
  Ref<SpawnEnemy::AutoSpawnEnemies> autoSpawnEnemies;
  Ref<Boss_Ultron> Boss_Ultron_;
  Ref<CameraCinematic> cinematicBoss;

  Ref<SceneObject> popupFakePause, popupFakePauseChild;
  Ref<Label> txtTimeDelay;
  Asset<SoundClip> audioClick;
  std::vector<TextLocalization> listTextLocalization;
  std::array<Ref<WorldLabel>, 4> txtMesh;  // hints, by lesson
  Ref<SceneObject> objTutOnlyAndroid;      // the last of them, for the layout with two sticks

  bool isInit = false;
  std::function<void()> OnClearEnemiesTurn1;

  void CreateCharacter();
  void OnReady();  // the soldier has landed
  void CreateEnemiesTurn1();
  void CreateEnemyGrenades(Vec2 place, bool ismove);
  void CreateEnemySniper(Vec2 place, bool ismove);
  void IWin();

  // Its own pause stops time and leaves the state of the game alone.
  void OnPause();
  void OnContinue();
  void OnLoadMenu();

  void RefreshFonts() { UpdateFontsForCurrentLanguage(); }
  void UpdateFontsForCurrentLanguage();

  void AtCreation() override;
  void AtStart() override;
  void EachFrame() override;
  void WhenDestroyed() override;

  BOOST_DESCRIBE_CLASS(TutorialGamePlay, (),
                       (objGroundStart, triggerJump, triggerPreAttack, tfPosTanker, tfPosGrenade,
                        MAX_ENEMY_TURN_1, triggerBlockEndMap, triggerBlockEndMap2,
                        triggerBlockEndMap3, autoSpawnEnemies, Boss_Ultron_, cinematicBoss,
                        popupFakePause, popupFakePauseChild, txtTimeDelay, audioClick,
                        listTextLocalization, txtMesh, objTutOnlyAndroid, OnPause, OnContinue,
                        OnLoadMenu, RefreshFonts),
                       (), ())

 private:
  void WireScript();
  void OnFirstEntry(BaseTrigger& zone, std::function<void()> step);
  void Teach(Lesson lesson);
  void OpenWayTo(BaseTrigger& zone);
  void SendIntoFirstTurn(const EnemyDataInfo& record);
  void ShowBoss();
  void BeginBossFight();
  void FollowInputDevice();
  void WriteHints();
  Routine CountDown();

  bool usesKeys_ = true;
  RoutineHandle countDown_;
};

}  // namespace game
