#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "menus/shell/FormBase.h"

namespace engine {
class ScrollView;
}

namespace game {

struct BossKind;
class BossProfile;
class CardBase;
class CardBossMode;
class CardDifficultMode;

// Where the player chooses a boss that he has beaten, and how hard it is to be this time.
class FormBossMode final : public FormBase {
 public:
  static inline int indexCardBossActive = 0;
  static inline bool isRestartBoss = false;  // it opens at the boss that was fought last
  static inline bool isNextBoss = false;     // or at the one after it
  int indexDifficultMode = 0;

  Ref<UiRect> rect_Top;
  Ref<SceneObject> obj_cardsBossFather, tran_spritesBossFather;  // filled from the list of kinds
  std::vector<Ref<CardBossMode>> cardsBoss;
  std::array<Ref<CardDifficultMode>, 3> cardsDifficultMode;
  Ref<ScrollView> scrollbarBoss;
  Ref<Label> txt_NameBoss, txt_LevelUnlock, txt_MyPower, txt_BossPower;
  Ref<SceneObject> obj_BtnActive;
  Ref<CardBase> cardGuarantee;
  std::array<Ref<CardBase>, 3> cardBonus;  // by difficulty
  Ref<SceneObject> objGuarantee, objBonus;

  void Show() override;
  void FitScreen() override;
  void ChangeBossActive(CardBossMode& card);
  void ChangeDifficultMode(int difficulty);
  void OnBattle();
  void LoadPowerBoss();
  void CheckButtonStart();
  void LoadDropList();
  std::string ShowBossNote(int difficulty) const;

  BOOST_DESCRIBE_CLASS(FormBossMode, (FormBase),
                       (rect_Top, obj_cardsBossFather, tran_spritesBossFather, cardsDifficultMode,
                        scrollbarBoss, txt_NameBoss, txt_LevelUnlock, txt_MyPower, txt_BossPower,
                        obj_BtnActive, cardGuarantee, cardBonus, objGuarantee, objBonus,
                        ChangeDifficultMode, OnBattle),
                       (), ())

 private:
  void AddCard(const BossKind& kind);
  void Select(int card, int difficulty);
  void SelectAsLeft();
  void ScrollToSelected();
  void CheckNextBoss();
  CardBossMode& Selected() const;
  bool IsOpenAt(int difficulty) const;
  std::string HowToUnlock(int difficulty) const;
};

}  // namespace game
