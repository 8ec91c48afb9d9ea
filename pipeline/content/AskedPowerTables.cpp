// The power that levels and boss fights ask for, as the player's own is counted.
#include <boost/describe/enum_to_string.hpp>
#include <limits>

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/Difficulty.h"
#include "level/boss_mode/BossModeData.h"
#include "pipeline/content/Balance.h"
#include "pipeline/content/TableFiles.h"
#include "progression/rewards/PowerManager.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr float kRoom = 0.98f;

// Of a player who has the first gun at the level that the campaign level asks for. It never asks
// for more than that gun can give.
int AskedPower(int campaignLevel, float factor, float room = kRoom) {
  WeaponProfile& gun = *ProfileManager::weaponsRifle[0];
  gun.SetLevelUpgrade(balance::AskedGunLevel(campaignLevel, factor));
  const auto power = static_cast<float>(PowerManager::TotalPower()) * room;
  gun.SetLevelUpgrade(balance::kLastLevel);
  const auto most = static_cast<float>(PowerManager::TotalPower());
  gun.SetLevelUpgrade(0);
  return static_cast<int>(std::min(power, most) / 10) * 10;
}

// How much of that power is asked for. Players also spend on medkits and boosters, so it falls a
// little with the first levels of normal. The other difficulties can't be won with less.
float RoomAt(int campaignLevel, int difficulty) {
  constexpr float kMostRoom[] = {0.95f, 1.25f, 1.25f};
  constexpr float kMostRoomFrom = 16;  // campaign level
  return std::lerp(kRoom, kMostRoom[difficulty],
                   std::min(static_cast<float>(campaignLevel) / kMostRoomFrom, 1.0f));
}

// A line for each campaign level: its number and the power, which never falls. Who has less fights
// at half of his strength, so a rank that he cannot pay yet must not be asked for all at once.
std::string TableOf(int difficulty) {
  constexpr float kMostGrowth = 1.05f;  // from one level to the next
  std::string lines;
  int power = 0;
  int most = std::numeric_limits<int>::max();
  for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level) {
    power =
        std::clamp(AskedPower(level, CampaignFactor(difficulty, level), RoomAt(level, difficulty)),
                   power, most);
    most = static_cast<int>(static_cast<float>(power) * kMostGrowth / 10) * 10;
    lines += Text(level + 1, " ", power, "\n");
  }
  return lines;
}

BossModeData::BossModeDataChild RowOf(EBoss boss) {
  const auto* level = std::ranges::find(balance::kBossLevels, boss, &balance::BossLevel::boss);
  const int campaignLevel = level == std::end(balance::kBossLevels)
                                ? GameConfig::CAMPAIGN_LEVEL_MAX - 1  // nobody can meet it yet
                                : level->campaignLevel;
  std::string name = boost::describe::enum_to_string(boss, "");
  std::ranges::replace(name, '_', ' ');
  const auto power = [=](int mode) { return AskedPower(campaignLevel, BossModeStep(mode)); };
  return {.name = name,
          .unlockMap = campaignLevel / GameConfig::CAMPAIGN_LEVEL_MAX_INMAP + 1,
          .unlockLevel = campaignLevel % GameConfig::CAMPAIGN_LEVEL_MAX_INMAP + 1,
          .power = {power(0), power(1), power(2)},
          .timesGetGem = 3,
          .reward = {Item::Gem, 30}};
}

}  // namespace

void AddAskedPower(TableFiles& files) {
  for (int difficulty = 0; difficulty < 3; ++difficulty)
    files
        .files[Text("tables/", SPaths::PathPowerCampaign.Decrypt, "Campaign", difficulty, ".txt")] =
        TableOf(difficulty);
  BossModeData bosses;
  for (int boss = 0; boss < kBossCount; ++boss)
    bosses.boss.push_back(RowOf(static_cast<EBoss>(boss)));
  files.Add(SPaths::PathGUIBossmode, "", bosses);
}

}  // namespace game
