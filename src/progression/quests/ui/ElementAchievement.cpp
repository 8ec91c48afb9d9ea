/*
 * Draws one achievement at its current tier and pays out that tier when it is claimed. Show binds
 * the row to an achievement and stores the callbacks; Refresh redraws from the loaded table and
 * the saved progress. Claim clears the tier, saves the rewards and reports the change, upon which
 * the list refreshes its rows.
 */
#include "progression/quests/ui/ElementAchievement.h"

#include "core/data/DataLoader.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/AchievementManager.h"
#include "progression/quests/AchievementProfile.h"
#include "progression/rewards/VipData.h"
#include "progression/rewards/VipManager.h"

namespace game {
namespace {

constexpr std::string_view kNumerals[] = {"I",   "II",   "III", "IV", "V",  "VI",
                                          "VII", "VIII", "IX",  "X",  "XI", "XII"};

std::vector<InforReward> RewardsOf(const InforAchievement& tier) {
  const VipReward& vip = VipManager::Benefits();
  std::vector<InforReward> lines{{Item::Exp, tier.Exp}, {Item::Gem, tier.MS}};
  if (vip.isX2Achievement)
    for (InforReward& line : lines) line = VipManager::Doubled(line);
  // Added after the doubling, so the bonus itself is not doubled: 10 gems with a bonus of 5 give
  // lines of 20 and 5.
  if (vip.GemBonusAchievement > 0)
    lines.push_back({Item::Gem, vip.GemBonusAchievement, VipManager::LevelCurrent() - 1});
  return lines;
}

}  // namespace

void ElementAchievement::Show(int index, std::function<void(bool)> callback,
                              std::function<void(bool)> callbackRank) {
  this->index = index;
  callback_ = std::move(callback);
  callbackRank_ = std::move(callbackRank);
  txt_Claim->text = GetText(Localization0::Claim);
  const size_t tier = DataLoader::achievement.at(index).LevelCurrent();
  // Tiers count from 0: 0 is "I", 11 is "XII", and from 12 on there are only dots.
  number_ = tier < std::size(kNumerals) ? kNumerals[tier] : "...";
  Refresh();
}

// Redraws all but the tier's number, which only Show and Claim work out, so number_ must be up to
// date beforehand.
void ElementAchievement::Refresh() {
  const AchievementData& record = DataLoader::achievement[index];
  const InforAchievement& tier = record.Current();
  const AchievementProfile::Tier& saved = record.profile->Current();
  imgIcon->sprite = world().resources.Load<Sprite>(tier.Image);
  txtIconValue->text = tier.ValueIcon;
  txtName->text = Text(GetText(tier.IdName, tier.ValueName), ' ', number_);
  description->text = GetText(tier.IdDesc, tier.ValueDesc);
  txtCoin->text = Text(tier.MS);
  txtExp->text = Text(tier.Exp);
  txtValueSlider->text = Text(saved.Total.Data(), '/', tier.TotalRequirement);
  slide->fillAmount = PartOf(saved.Total, tier.TotalRequirement);

  // While the quest runs, the slider and the reward show; once done, the claim button replaces the
  // slider; once cleared, only the completed mark is left.
  objSlide->Switch(saved.State == AchievementProfile::DOING);
  objClaim->Switch(saved.State == AchievementProfile::DONE);
  objReward->Switch(saved.State != AchievementProfile::CLEAR);
  objCompleted->Switch(saved.State == AchievementProfile::CLEAR);
}

void ElementAchievement::Claim() {
  const AchievementData& record = DataLoader::achievement[index];
  if (record.profile->Current().State != AchievementProfile::DONE) return;
  PopupManager::Click();
  // Read before ClearTier, which may move the achievement on, so that the player gets the rewards
  // of the tier he claimed.
  const std::vector<InforReward> lines = RewardsOf(record.Current());
  AchievementManager::ClearTier(index);
  PopupManager::Instance()->ShowCongratulation(lines, true);
  for (const InforReward& line : lines)
    PopupManager::SaveReward(line.item, line.amount, "_Achievement", callbackRank_);
  number_ = Text(record.LevelCurrent() + 1);
  // In the achievement tab this ends in a refresh of this row too, so the tier has to be cleared
  // and number_ set by now.
  callback_(true);
  RefreshTopBar();
}

}  // namespace game
