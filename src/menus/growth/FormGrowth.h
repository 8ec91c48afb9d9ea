#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "menus/shell/FormBase.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "weapons/profiles/MoneyUpgrade.h"

namespace game {

class CardAttributeWeapon;
class EffectUpgrade;
class GrowthButtons;
class RankUpPanel;
class UpgradePanel;
struct Standing;

// What the forms of weapons and of soldiers share: a plate with the chosen one's name, a table of
// his values, the buttons that make him better, and the two panels that ask before they do.
class FormGrowth : public FormBase {
 public:
  Ref<Label> txt_Name, txt_Power;
  Ref<Image> img_Rank, img_BGName;
  std::vector<Ref<CardAttributeWeapon>> attributes;
  Ref<GrowthButtons> buttons;
  Ref<Button> inforFrag;
  Ref<UpgradePanel> popUpUpgrade;
  Ref<RankUpPanel> popUpRankUp;
  Ref<EffectUpgrade> effUpgrade;

  void BtnPopupUpgrade();
  void BtnPopupRankUp();
  void ClosePopupUpgrade();
  void ClosePopupRankUp();
  void BtnInforFrag();

  void AtCreation() override;
  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(FormGrowth, (FormBase),
                       (txt_Name, txt_Power, img_Rank, img_BGName, attributes, buttons, inforFrag,
                        popUpUpgrade, popUpRankUp, effUpgrade),
                       (), ())

 protected:
  explicit FormGrowth(TutorialUIManager::TutorialID tutorial) : tutorial_(tutorial) {}

  virtual void FillUpgradePanel() = 0;
  virtual void FillRankUpPanel() = 0;
  virtual MoneyUpgrade FragmentsWanted() const = 0;  // for the unlock or the next rank

  void ShowPlate(const Standing& chosen) const;
  void RefillPanels();
  // Starts the tutorial if it is due and the first of the list could be upgraded, or goes on with
  // it.
  void LeadToUpgrade(bool isFirstAffordable, MoneyUpgrade priceOfChosen);
  void AfterUpgrade(float pause);

 private:
  const TutorialUIManager::TutorialID tutorial_;
};

}  // namespace game
