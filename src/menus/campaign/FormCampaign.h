#pragma once

#include <array>

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "menus/shell/FormBase.h"

namespace engine {
class PresetTween;
}

namespace game {

class CardBase;
class CardCampaign;
class CardDifficultMode;
class CardReward;
class EffSelectLevel;
class LevelWorldMap;
class PowerGauge;
struct MissionDataLevel;

// Where the player chooses a map, a difficulty and a level, and opens the chests of his stars.
class FormCampaign : public FormBase {
 public:
  static inline bool isCampaignContinue = false;  // it opens at the level that is next

  std::vector<Ref<CardCampaign>> cardsCampaign;
  Ref<UiRect> rect_ListMap, rect_Top, rect_Difficult;
  Ref<Label> txt_MapSelect;  // the map's name, where there is room for it
  Ref<Image> img_Around;
  Ref<EffSelectLevel> effSelectLevel;
  Ref<SceneObject> obj_Lock;  // over a closed map
  Asset<Sprite> sprite_LevelBossUnlock, sprite_LevelBossLock;

  Ref<CardDifficultMode> myCardDifficultMode;
  std::array<Ref<CardDifficultMode>, 3> cardsDifficultMode;
  Ref<SceneObject> popupDifficultMode;

  // The chosen level
  Ref<SceneObject> popupActiveLevel;  // at its marker
  Ref<PresetTween> twn_Infor, twn_Infor2;
  Ref<Label> txtLevelTitle;
  Ref<PowerGauge> power;
  std::array<Ref<CardBase>, 2> listReward;  // gold, gems
  std::array<Ref<CardBase>, 3> starInfor;
  Asset<Sprite> sprite_StarShow, sprite_StarHide;
  Ref<SceneObject> obj_BtnStartActive;

  // The chests
  Ref<Label> txtStarGift;
  std::array<Ref<CardBase>, 3> inforStarGift;
  Asset<Sprite> sprite_GiftNotDone, sprite_GiftClaim, sprite_GiftDone;
  Ref<SceneObject> obj_PopupRewardStar;
  Ref<Label> txt_RewardStar;
  Ref<Image> imgLineStarReward;
  std::vector<Ref<CardReward>> listRewards;

  void Show() override;
  void FitScreen() override;
  void OnClose() override;
  void ClosePopup(SceneObject& popup) override;

  void BtnMap(CardCampaign& card);
  void BtnLevel(LevelWorldMap& marker);
  void BtnDifficultMode(int difficulty);
  void BtnPopupDifficult();
  void BtnStart();

  void ChangeSelectMap(CardCampaign& card);
  void ChangeDifficultMode(int difficulty);
  void ChangeDifficult();  // opens or closes the chooser
  void ChangeSelectLevel(LevelWorldMap& marker);
  void EffectSelectLevelLast(int map);
  void ShowTableInfor(bool turnOnEffect);
  void ShowStarInfor(const MissionDataLevel& missions);
  void ClosePopupActiveLevel();
  void OnStart();
  void ContinueToLoadOut();
  void GoLoadOut() { ContinueToLoadOut(); }

  // In StarChests.cpp
  void LoadStarGift();
  void CheckClaimStarReward(int chest);
  void OpenPopupStarGift(int chest, int difficulty);
  void BtnClaimStarGift(CardBase& card);
  void BtnRewardStar(CardBase& card);
  void BtnCloseRewardStar();

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(FormCampaign, (FormBase),
                       (cardsCampaign, rect_ListMap, rect_Top, rect_Difficult, txt_MapSelect,
                        img_Around, effSelectLevel, obj_Lock, sprite_LevelBossUnlock,
                        sprite_LevelBossLock, myCardDifficultMode, cardsDifficultMode,
                        popupDifficultMode, popupActiveLevel, twn_Infor, twn_Infor2, txtLevelTitle,
                        power, listReward, starInfor, sprite_StarShow, sprite_StarHide,
                        obj_BtnStartActive, txtStarGift, inforStarGift, sprite_GiftNotDone,
                        sprite_GiftClaim, sprite_GiftDone, obj_PopupRewardStar, txt_RewardStar,
                        imgLineStarReward, listRewards, BtnDifficultMode, BtnPopupDifficult,
                        BtnStart, ClosePopupActiveLevel, BtnCloseRewardStar),
                       (), ())

 private:
  CardCampaign& SelectedMap() const;
  void LayOutMap(int map);
  int ShowMapCards();  // gives the last open one
  void Select(int map, int difficulty);
  void SelectWhatCameLast(int lastOpenMap);
  void StartTutorials();
  void CheckNextLevel();
  void ShowChooser(bool isShown);

  Ref<LevelWorldMap> marker_;  // chosen on this map
  bool isFirst_ = false;       // while it is being shown
};

}  // namespace game
