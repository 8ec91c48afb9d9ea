// The power that levels and boss fights ask for, as the player's own is counted.
#include <boost/describe/enum_to_string.hpp>
#include <limits>
#include <span>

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

int PowerWithGunAt(int level) {
  WeaponProfile& gun = *ProfileManager::weaponsRifle[0];
  gun.SetLevelUpgrade(level);
  const int power = PowerManager::TotalPower();
  gun.SetLevelUpgrade(0);
  return power;
}

// Of a player who has the first gun at the level that the campaign level asks for, and never more
// than that gun gives at its last one.
int AskedPower(int campaignLevel, float factor, float room = kRoom,
               int lastGunLevel = balance::kLastLevel) {
  const int gunLevel = balance::AskedGunLevel(campaignLevel, factor);
  const float power = static_cast<float>(PowerWithGunAt(gunLevel)) * room;
  return static_cast<int>(std::min(power, static_cast<float>(PowerWithGunAt(lastGunLevel))) / 10) *
         10;
}

// How much of that power each difficulty asks for at some campaign levels, with even steps between
// them, and the gun level whose power is the most that it asks for. On normal it is a little less
// than what the poorest players have; the others begin before a player can pay for all that they
// take, and end when their enemies hardly grow any more.
struct Room {
  float campaignLevel, room;
};
constexpr Room kOnNormal[] = {{0, 0.97f},  {5, 0.98f},  {12, 1.18f},
                              {16, 1.18f}, {40, 0.97f}, {60, 0.95f}};
constexpr Room kBeyondNormal[] = {{0, 0.77f}, {16, 0.97f}, {60, 0.97f}};
constexpr struct {
  std::span<const Room> rooms;
  int lastGunLevel;
} kAsked[] = {{kOnNormal, balance::kLastLevel}, {kBeyondNormal, 23}, {kBeyondNormal, 27}};

int AskedPowerOn(int difficulty, int campaignLevel) {
  const auto& [rooms, lastGunLevel] = kAsked[difficulty];
  const auto level = static_cast<float>(campaignLevel);
  const Room* next = &rooms[1];
  while (next->campaignLevel < level) ++next;
  const auto& [from, room] = next[-1];
  const float way = (level - from) / (next->campaignLevel - from);
  return AskedPower(campaignLevel, CampaignFactor(difficulty, campaignLevel),
                    std::lerp(room, next->room, way), lastGunLevel);
}

// A line for each campaign level: its number and the power, which never falls. Who has less fights
// at half of his strength, so a rank that he cannot pay yet must not be asked for all at once.
std::string TableOf(int difficulty) {
  constexpr float kMostGrowth = 1.05f;  // from one level to the next
  std::string lines;
  int power = 0;
  int most = std::numeric_limits<int>::max();
  for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level) {
    power = std::clamp(AskedPowerOn(difficulty, level), power, most);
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
  // On super nobody beats him with what the first of his levels asks. The second is Level 16.
  bosses.boss[static_cast<int>(EBoss::War_Bunker)].power[2] = AskedPower(16, BossModeStep(2));
  files.Add(SPaths::PathGUIBossmode, "", bosses);
}

}  // namespace game
