#pragma once

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/motion/Tweens.h"
#include "gameplay/EGamePlay.h"

namespace game {

class InforGamePlay;
class PopupRescue;
class PopupWinLost;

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
  void SetGameRescue();
  void SetGameLost();
  void SetGameWin();
  void SetWaitingBoss();
  void SetPreview();
  void ShowPopup();
};

}  // namespace game
