#pragma once

#include <cstdint>

namespace game {

enum class EBoss : std::int32_t;
enum class ELevel : std::int32_t;

// What kind of game is played. Whoever opens a fight calls one of the first operations, each of
// which sets all that the fight is read from; it lasts until the next one.
class GameMode {
 public:
  enum ModePlay { Campaign, Boss_Mode, Endless, Special_Campaign, PvpMode, CoOpMode };
  enum Mode : int { NORMAL, HARD, SUPER_HARD, TUTORIAL };
  enum GameStyle { SinglPlayer, MultiPlayer };

  static constexpr int kFirstBoss = 1;           // whose fall opens boss mode
  static constexpr int kLevelThatOpensPvp = 12;  // once it is won

  ModePlay modePlay = Campaign;
  Mode modeBossMode = NORMAL;  // the difficulty of boss mode
  Mode MODE = NORMAL;          // that of the campaign; TUTORIAL in the tutorial's level
  GameStyle Style = SinglPlayer;

  static GameMode& Instance();

  void PlayLevel(ELevel level, Mode difficulty);  // of the campaign, or a special one
  void PlayTutorial();
  void PlayBoss(EBoss boss, Mode difficulty);
  void PlayMatch(ModePlay mode);  // PvpMode or CoOpMode
  void BackToMenus();             // where he is alone again, and no longer a pupil

  int EMode() const;  // the difficulty that holds now, as a Mode
  bool IsCampaign() const { return modePlay == Campaign || modePlay == Special_Campaign; }
  bool IsSingle() const { return Style == SinglPlayer; }
  bool IsTutorial() const { return MODE == TUTORIAL; }

  // Factor of the enemies' health and damage.
  static float GetMode();
  static bool IsOpen(ModePlay mode);    // to this player, as the main menu offers it
  static bool IsOpen(Mode difficulty);  // in at least one level of the campaign
  // A map that is finished opens with the next difficulty.
  static void CheckUnlockDifficulty();
};

}  // namespace game
