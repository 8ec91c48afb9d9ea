#pragma once

#include <boost/describe.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/ui/CanvasLayer.h"

namespace game {

class CardTutorial;
class TutorialUI;

// Leads through the menus, card by card. A card dims the screen except for its target. The forms
// start a tutorial and move it on; it goes on in the next scene when the form there moves it on.
class TutorialUIManager : public Component {
 public:
  enum TutorialID {
    None,
    Tut_FormMainMenu_1,
    Tut_FormCampaign_1,
    Tut_FormLoadout_1,
    Tut_FormBossMode_1,
    Tut_UpgradeWeapon,
    Tut_UpgradeCharacter,
    Tut_RewardStar,
    Tut_UnlockDifficult,
    Tut_UnlockMap,
    Tut_Endless,
    Tut_RewardQuest,
    Tut_LevelUpVip,
  };

  std::vector<Ref<TutorialUI>> listTutorialUI;  // by their id; some are absent
  std::function<void()> OnSkipTut;

  static inline TutorialID tutorialIDCurrent = None;
  static inline int indexStepTutorial = 0;
  static inline bool isFirstTutorial = false;   // one has started since the main menu opened
  static inline Ref<CanvasLayer> canvasTarget;  // lifts the target out of the dark

  static bool IsRunning(TutorialID id) { return tutorialIDCurrent == id; }
  bool IsDone(TutorialID id) const;
  void MarkDone(TutorialID id);
  bool IsDue(TutorialID id) const { return IsRunning(None) && !IsDone(id); }
  bool StartIfDue(TutorialID id);
  // Shows card `step` if that tutorial runs and stands at the card before it.
  void Advance(TutorialID id, int step);

  void StartTutorial(TutorialID id);
  void NextTutorial(int indexStepCurrent);
  void CloseTutorial();
  void LoadTarget(int IDTutorial, int IDStep);
  void LoadRewardQuest();  // card 1 points at the button of the quest that can be claimed
  void ResizeIphoneX();

  BOOST_DESCRIBE_CLASS(TutorialUIManager, (), (listTutorialUI, CloseTutorial), (), ())

 private:
  CardTutorial& ShownCard() const;
  void ShowCard();
  void End();
  static void Highlight(const Ref<SceneObject>& target, bool takesTouches);
};

}  // namespace game
