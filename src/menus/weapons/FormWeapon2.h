/*
 * Holds the state of the form that shows, equips, unlocks and improves weapons. Its methods are
 * driven by the opening of the form and by clicks on tabs, cards and buttons. They work on copies
 * in data_, which are read again after a change is saved. The chosen weapon is given by two static
 * indices, so it is one choice for all instances.
 */
#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/ScrollView.h"
#include "menus/growth/FormGrowth.h"
#include "menus/weapons/InforWeapon.h"

namespace game {

class CardBase;
class CardWeapon;
class EffectUnlock;
class PreviewWeapon;

// The player's weapons in four tabs. Choosing one that he owns equips it.
class FormWeapon2 final : public FormGrowth {
 public:
  // One for each ETypeWeapon, since a tab's index is cast to that type.
  static constexpr int kTabs = 4;
  static inline int indexTab = 0;     // an ETypeWeapon
  static inline int indexWeapon = 0;  // within the tab

  std::array<Ref<CardBase>, kTabs> cardsTab;
  std::vector<Ref<CardWeapon>> cardsWeapon;
  Ref<ScrollView> scrollbarWepon;
  // Total ranks 0 to 4 have an entry; the lookup throws for others.
  std::array<std::string, 5> aniRank{"", "", "capa", "caps", "capss"};  // by total rank
  Ref<PreviewWeapon> preview;
  Ref<EffectUnlock> effUnlock;
  Ref<SceneObject> obj_Passives;

  FormWeapon2() : FormGrowth(TutorialUIManager::Tut_UpgradeWeapon) {}

  void Show() override;
  void OnClose() override;
  void ClosePopup(SceneObject& popup) override;
  void ReturnFromShop() override;

  void ReloadDataAll();
  void ReloadData(int tab, int weapon);
  void GetMaxProperty();
  // A reference from here is good until ReloadDataAll clears the tab.
  const std::vector<InforWeapon>& GetArrayData(int tab) const { return data_.at(tab); }
  const InforWeapon& GetData(int tab, int weapon) const { return data_.at(tab).at(weapon); }

  void BtnTab(int index);
  void ChangeTab(int index);
  void BtnWeapon(const CardWeapon& card);
  void ClickToWeapon(const CardWeapon& card);
  void EquipWeapon(int indexWeaponNew);
  void LoadTableInfor();
  void CheckTipsAll();
  bool CheckTipsListWeapon(int indexTabCheck);
  bool CheckTipsUnlockOrUpgrade(int indexTabCheck, int indexWeaponCheck);
  Routine ScrollListCardWeapon();
  void BtnInforPassive(int index);

  // Buying, in FormWeapon2Buying.cpp
  void OpenUnlockOrUpgrade();
  void BtnUnlock(bool isGem);
  void BtnUpgrade();
  void BtnRankUp();
  // Saves a new state of the chosen weapon. The rank is the total one.
  void SetData(bool isUnlock, int levelUpgrade, int rankUpgrade, int amountBullet);
  Routine ShowEffGun(float time, Ref<SceneObject> offButton);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(FormWeapon2, (FormGrowth),
                       (cardsTab, cardsWeapon, scrollbarWepon, aniRank, preview, effUnlock,
                        obj_Passives, BtnInforPassive),
                       (), ())

 private:
  static ETypeWeapon Tab() { return static_cast<ETypeWeapon>(indexTab); }
  static bool IsGunTab() { return Tab() == ETypeWeapon::PRIMARY || Tab() == ETypeWeapon::SPECIAL; }
  const InforWeapon& Chosen() const { return GetData(indexTab, indexWeapon); }
  void ShowCard(int weapon);
  void ShowRankEffect(CardWeapon& card, int rank) const;
  void ShowChosen();
  void ShowOnStage();

  void FillUpgradePanel() override;
  void FillRankUpPanel() override;
  MoneyUpgrade FragmentsWanted() const override;
  MoneyUpgrade GemsOfRankUp() const;
  // Returns whether the level may be granted. The action ends the location's name and also helps
  // decide whether the purchase counts for a quest.
  bool PayForLevel(std::string_view action);
  // For an object named Form, "_Upgrade" gives "Form_Upgrade".
  std::string Location(std::string_view action) const { return Text(object().name, action); }

  // By tab, then by weapon id.
  std::array<std::vector<InforWeapon>, kTabs> data_;
  // Empty when the form opens, which makes ShowOnStage give the soldier his rifle first.
  std::optional<std::array<int, 3>> onStage_;  // tab, weapon and rank
};

}  // namespace game
