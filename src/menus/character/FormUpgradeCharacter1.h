/*
 * Declares the form that shows the soldiers and sells their unlocking, levels and ranks. It
 * extends FormGrowth, which calls for the panels to be filled through the private overrides, and
 * adds what is particular to soldiers: cards, skills, star conditions and the saved choice. Public
 * handlers answer the buttons; the private helpers redraw from the profile that Chosen returns.
 */
#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "engine/skeleton/Skeleton.h"
#include "menus/growth/FormGrowth.h"
#include "menus/growth/Standing.h"

namespace game {

// A declaration is enough for the references below; code that uses a card's members needs
// CardChar.h.
class CardChar;
class KorrinProfile;

// The three soldiers. Choosing one that the player owns makes him the one who fights.
class FormUpgradeCharacter1 final : public FormGrowth {
 public:
  // What a soldier's special skill shows on the form; demo is the number handed to
  // DemoSpecialSkillManager when BtnSkill plays it.
  struct Skill {
    Asset<Sprite> icon;
    Localization0 name{}, description{};
    int demo = 0;
    BOOST_DESCRIBE_CLASS(Skill, (), (icon, name, description, demo), (), ())
  };

  // The soldier on view, who may not be owned. The one who fights is kept in the settings as
  // IDChar.
  int indexCharSelected = 0;
  // Ordered as the profiles are; AtCreation numbers the cards by their place here.
  std::array<Ref<CardChar>, 3> listCardChar;
  Ref<UiRect> rect_Left, rect_Right;
  std::array<Skill, 3> skills;
  Ref<Image> img_Skill;
  Ref<Label> txt_SkillName, txt_Skill;
  Ref<Label> txt_Passive1, txt_Passive2;
  Color color_Enable;              // of a rank that he has
  Ref<Label> txt_ConditionUnlock;  // the stars that are needed
  Ref<SceneObject> obj_Frag;
  Ref<Label> txt_CostFrag;
  Ref<Image> img_ProcessFrag;
  Ref<Skeleton> obj_EffectRankUpChar;

  FormUpgradeCharacter1() : FormGrowth(TutorialUIManager::Tut_UpgradeCharacter) {}

  void Show() override;
  void FitScreen() override;
  void OnClose() override;
  void ReturnFromShop() override;

  void BtnCharacter(const CardChar& card);
  // Does the choosing without the click of BtnCharacter, so that code can call it too, as after a
  // purchase or a return from the shop.
  void ClickToCharacter(const CardChar& card);
  void ShowAvatarCharacters();
  void ShowInforChar();
  void CheckTips();
  void BtnSkill();
  // Named in the description below, so it has to remain a member as long as that list has it.
  void BtnPassive(int /*index*/) {}

  void BtnUpgradeCharacter();
  void BtnRankUpCharacter();
  void BtnUnlockCharByGem();
  void BtnUnlockCharByGold();  // with fragments
  Routine EffectButtonUpgrade(float time, Ref<SceneObject> button);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(FormUpgradeCharacter1, (FormGrowth),
                       (listCardChar, rect_Left, rect_Right, skills, img_Skill, txt_SkillName,
                        txt_Skill, txt_Passive1, txt_Passive2, color_Enable, txt_ConditionUnlock,
                        obj_Frag, txt_CostFrag, img_ProcessFrag, obj_EffectRankUpChar, BtnSkill,
                        BtnPassive),
                       (), ())

 private:
  // Const for the form, yet the profile can be changed through it, as it belongs to
  // ProfileManager.
  KorrinProfile& Chosen() const;
  // Shows a soldier without saving him as the one who fights.
  void Select(int soldier);
  void Redraw();
  void ShowAttributes();
  void ShowSkills();
  void ShowOffers();
  void Enlist(std::string_view location);
  bool LacksStars() const;
  MoneyUpgrade GemsOfRankUp() const;

  void FillUpgradePanel() override;
  void FillRankUpPanel() override;
  // For unlocking while he is not owned, for the next rank after that.
  MoneyUpgrade FragmentsWanted() const override;
};

}  // namespace game
