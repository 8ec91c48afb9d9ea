#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/motion/Tweens.h"
#include "gameplay/EGamePlay.h"

namespace game {

class InforGamePlay;
class PopupRescue;
class PopupWinLost;
enum class EndMission;

// The state of the game, and everything that goes with a change of it.
class GameStateManager : public Component {
 public:
  EGamePlay EState = EGamePlay::NONE;
  Ref<PopupRescue> popupRescue;
  Ref<InforGamePlay> inforGamePlayPause;
  Ref<PopupWinLost> popupEndMission;
  Tween descr;  // a level script's tween, which pauses with the game

  void InitObject();
  void SetBegin();
  void SetGameRuning();
  void SetGamePause();
  void GameOver();
  void GameOverNow();
  void CallOffDefeat();  // that `GameOver` has announced
  void SetGameRescue();
  void SetGameLost();
  void SetGameWin();
  void SetWaitingBoss();
  void SetPreview();
  void ShowPopup();
  void CloseTutorial();  // everything goes on, in the state that it was in

  // Without a panel:
  void LeadSoldier() { EState = EGamePlay::PAUSE; }  // a gate or a cut-scene does, from now on
  void GoOn() { Enter(EGamePlay::RUNNING); }         // play does, after that
  void EndMatch() { EState = EGamePlay::PAUSE; }     // who won is not decided here
  void CallOff() { EState = EGamePlay::NONE; }       // the fight does not take place

  // Everything in the scene stands still while the pause panel or the revive offer is open, and
  // while an object that asked for it is active; in an online match never. PAUSE alone does not do
  // that: gates use it to walk the player on.
  void Hold(SceneObject& asker);
  void Release(const SceneObject& asker);
  bool IsHeld() const;
  bool IsOver() const { return EState == EGamePlay::WIN || EState == EGamePlay::LOST; }

  BOOST_DESCRIBE_CLASS(GameStateManager, (), (popupRescue, inforGamePlayPause, popupEndMission), (),
                       ())

 private:
  bool Enter(EGamePlay state);
  void ResumeAll();
  Routine LoseOrRevive();
  void ShowResult(EndMission outcome);

  RoutineHandle losing_;
  std::vector<Ref<SceneObject>> holders_;
};

}  // namespace game
