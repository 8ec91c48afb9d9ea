// The part of `FormCampaign` that looks after the three chests of a map and difficulty.
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/campaign/FormCampaign.h"
#include "menus/campaign/LevelWorldMap.h"
#include "menus/campaign/WorldMapProfile.h"
#include "menus/cards/CardCampaign.h"
#include "menus/cards/CardReward.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr int kStarsPerChest = 12;

// Map, difficulty and chest are checked indices, so a gift table that lacks one of them throws
// here.
const listRewardByAmountStar& ContentOf(int chest, int difficulty) {
  return DataLoader::starGift.listMap.at(MenuManager::IDMapSelect)
      .listRewardByDifficult.at(difficulty)
      .listRewardByAmountStar.at(chest);
}

// The lock shows until the stars are reached; the open and active marks show only while the chest
// waits to be claimed.
void ShowChest(CardBase& card, const Asset<Sprite>& sprite, bool isReached, bool isClaimable) {
  card.img_Main->sprite = sprite;
  card.obj_Lock->Switch(!isReached);
  card.obj_Open->Switch(isClaimable);
  card.obj_Active->Switch(isClaimable);
}

}  // namespace

// In an older save the popup, which counts stored stars, may show fewer.
void FormCampaign::LoadStarGift() {
  int stars = 0;
  // The markers hold counts only for the difficulty they were last shown in, so they must have
  // been shown in the selected one before this sum. Special levels don't count towards the chests.
  for (const Ref<LevelWorldMap>& marker : SelectedMap().levelWorldMap)
    if (marker->mode != LevelWorldMap::Special)
      stars += marker->amountStarActive.at(MenuManager::IDDifficultSelect);
  txtStarGift->text = Text(stars, " / ", kStarsPerChest * inforStarGift.size());
  for (int chest = 0; chest < std::ssize(inforStarGift); ++chest) {
    CardBase& card = *inforStarGift[chest];
    // Each chest fills over its own 12 stars. With 18 stars the first gives 1.5, clamped to 1, the
    // second 0.5, and the third -0.5, clamped to 0.
    card.img_Core->fillAmount = Clamp01(static_cast<float>(stars) / kStarsPerChest - chest);
    // Every chest is first drawn as locked, which also resets what another map or difficulty left
    // on the card; a reached one is then drawn again.
    ShowChest(card, sprite_GiftNotDone, false, false);
    if (stars >= kStarsPerChest * (chest + 1)) CheckClaimStarReward(chest);
  }
}

// Chooses only between claimed and claimable. It counts no stars, so the caller has to know that
// the chest is reached.
void FormCampaign::CheckClaimStarReward(int chest) {
  const bool isClaimed =
      SelectedMap()._mapProfile->GetClaimedGift(MenuManager::IDDifficultSelect, chest);
  ShowChest(*inforStarGift.at(chest), isClaimed ? sprite_GiftDone : sprite_GiftClaim, true,
            !isClaimed);
}

void FormCampaign::BtnClaimStarGift(CardBase& card) {
  PopupManager::Click();
  const int chest = card.idCard;
  const listRewardByAmountStar& content = ContentOf(chest, MenuManager::IDDifficultSelect);
  // The flag is stored before the chest is redrawn, because CheckClaimStarReward reads it back to
  // show the chest as done and no longer claimable.
  SelectedMap()._mapProfile->SetClaimedGift(MenuManager::IDDifficultSelect, chest, true);
  CheckClaimStarReward(chest);

  std::vector<InforReward> rewards;
  for (size_t i = 0; i < content.id.size(); ++i) {
    // The checked access to the amount comes first, so the plain index in the next statement is
    // within range.
    rewards.push_back({content.id[i], content.value.at(i)});
    PopupManager::SaveReward(content.id[i], content.value[i],
                             Text(object().name, "_ClaimStarGift_Map:", MenuManager::IDMapSelect,
                                  "_Pack:", chest, "_Id:", i));
  }
  PopupManager::Instance()->ShowCongratulation(rewards, true);

  MenuManager& menu = *MenuManager::Instance();
  menu.topUI->ShowCoin();
  menu.tutorial->Advance(TutorialUIManager::Tut_RewardStar, 1);
  menu.tutorial->MarkDone(TutorialUIManager::Tut_RewardStar);
}

// Shows progress towards one chest from stored stars, counted from zero and not from the chest
// before: 18 stars for the second chest read 18/24 and fill the line to 0.75.
void FormCampaign::OpenPopupStarGift(int chest, int difficulty) {
  const int needed = kStarsPerChest * (chest + 1);
  const int stars =
      ProfileManager::_CampaignProfile->GetTotalStarInMapMode(MenuManager::IDMapSelect, difficulty);
  txt_RewardStar->text = Text(stars, "/", needed);
  imgLineStarReward->fillAmount = Clamp01(static_cast<float>(stars) / needed);
  obj_PopupRewardStar->Switch(true);

  const listRewardByAmountStar& content = ContentOf(chest, difficulty);
  for (size_t i = 0; i < listRewards.size(); ++i) {
    // The cards are reused between chests, so those beyond this chest's items are hidden.
    listRewards[i]->object().Switch(i < content.id.size());
    if (i < content.id.size())
      PopupManager::Instance()->FillCard(*listRewards[i], content.id[i], content.value.at(i));
  }
}

void FormCampaign::BtnRewardStar(CardBase& card) {
  PopupManager::Click();
  OpenPopupStarGift(card.idCard, MenuManager::IDDifficultSelect);
}

void FormCampaign::BtnCloseRewardStar() {
  PopupManager::Click();
  obj_PopupRewardStar->Switch(false);
}

}  // namespace game
