#pragma once

namespace game {

// What kind of game is played. The menus choose it, and it lasts until they choose again.
class GameMode {
 public:
  enum ModePlay { Campaign, Boss_Mode, Endless, Special_Campaign, PvpMode, CoOpMode };
  enum Mode { NORMAL, HARD, SUPER_HARD, TUTORIAL };
  enum GameStyle { SinglPlayer, MultiPlayer };

  ModePlay modePlay = Campaign;
  Mode modeBossMode = NORMAL;  // the difficulty of boss mode
  Mode MODE = NORMAL;          // that of the campaign; TUTORIAL in the tutorial's level
  GameStyle Style = SinglPlayer;

  static GameMode& Instance();

  int EMode() const;  // the difficulty that holds now, as a Mode
  bool IsCampaign() const { return modePlay == Campaign || modePlay == Special_Campaign; }
  bool IsSingle() const { return Style == SinglPlayer; }
  bool IsTutorial() const { return MODE == TUTORIAL; }

  // Factor of the enemies' health and damage.
  static float GetMode();
  // A map that is finished opens with the next difficulty.
  static void CheckUnlockDifficulty();
};

}  // namespace game
