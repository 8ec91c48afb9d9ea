/*
 * Turns the text of a level into its zones and their enemies. The text is read in the short form
 * first; if that gives no zones, the same text is read again in the long form. Either way the
 * enemies of a zone are counted here, whatever the text says. In the short form a line is taken
 * apart word by word into one record, which may then grow into a squad.
 */
#include "core/data/LevelZone.h"

#include <boost/describe.hpp>
#include <cmath>
#include <cstdint>
#include <limits>
#include <optional>
#include <sstream>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/ParseText.h"
#include "core/data/LevelData.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/waves/Enemy.h"
#include "engine/Math.h"
#include "engine/Text.h"
#include "engine/data/Fields.h"

namespace game {
namespace {

constexpr float kUsualTop = 10.6f;
constexpr int kLargestSquad = 6;
constexpr float kInSquad = 0.9f;  // units from one to the next

// The word must be a number to its end: "2.9" is one, "2.9m" is not, as text is left over.
std::optional<float> NumberIn(const std::string& word) {
  std::istringstream text(word);
  float number = 0;
  return text >> number && text.eof() ? std::optional(number) : std::nullopt;
}

// "x3"
std::optional<int> SquadIn(const std::string& word) {
  return word.starts_with('x') ? ParseNumber<std::int32_t>(word.substr(1)) : std::nullopt;
}

// Each stands farther out than the one before him, and only the first may hold his place.
std::vector<EnemyDataInfo> SquadOf(EnemyDataInfo leader, int size) {
  std::vector<EnemyDataInfo> squad{leader};
  // The first is in the list already, so this changes only those who follow: all of them move, and
  // the gift is not multiplied.
  leader.ismove = true;
  leader.gift = false;
  while (std::ssize(squad) < size) {
    // The step goes away from 0 on either side: "x3" at 6 gives 6, 6.9 and 7.8, and at -6 it gives
    // -6, -6.9 and -7.8.
    leader.pos_x += std::copysign(kInSquad, leader.pos_x);
    squad.push_back(leader);
  }
  return squad;
}

}  // namespace

std::vector<EnemyDataInfo> ReadEnemyLine(const std::string& line, int level) {
  const auto mistake = [&line](std::string_view what) {
    return DataError(Text('"', line, "\": ", what));
  };
  std::istringstream words(line);
  std::string word;
  ETypeEnemy type{};
  // NaN means that no height was given yet. `setHeight` relies on it to refuse a second one, and
  // it stays if the line has none.
  EnemyDataInfo record{.level = level, .pos_y = std::numeric_limits<float>::quiet_NaN()};
  int size = 1;
  const auto setHeight = [&](float y) {
    if (!std::isnan(record.pos_y)) throw mistake("a height, drops and behind exclude each other");
    record.pos_y = y;
  };
  if (!(words >> word) || !boost::describe::enum_from_string(word.c_str(), type))
    throw mistake("there is no such kind of enemy");
  record.type = static_cast<int>(type);
  if (!(words >> record.pos_x)) throw mistake("its x is missing");

  while (words >> word) {
    if (const std::optional<float> y = NumberIn(word)) {
      setHeight(*y);
    } else if (word == "moves") {
      record.ismove = true;
    } else if (word == "drops") {
      setHeight(kFromAbove);
    } else if (word == "behind") {
      setHeight(kFromBehind);
      record.ismove = true;
    } else if (const std::optional<int> squad = SquadIn(word)) {
      if (*squad < 2 || *squad > kLargestSquad)
        throw mistake(Text("a squad has x2 to x", kLargestSquad));
      size = *squad;
    } else if (word == "gift" || word == "fuel") {
      record.gift = true;
      // This is 1 for "fuel" and 0 for "gift".
      record.gift_value = word == "fuel";
    } else if (word != "level" || !(words >> record.level)) {
      // Reached by an unknown word, and by "level" without a number after it, since the condition
      // above reads that number itself.
      throw mistake(Text("cannot read ", word));
    }
  }
  return SquadOf(record, size);
}

LevelData DescriptionOf(const std::vector<LevelZone>& zones, int level) {
  LevelData description{.isReaded = true, .level = level};
  Vec2 checkpoint{0, kUsualTop};
  for (const LevelZone& zone : zones) {
    // What a zone leaves out comes from the one before: x 22 and then x 46, both without y, give
    // checkpoints at 22 and 46, each 10.6 high.
    checkpoint = {zone.x.value_or(checkpoint.x), zone.y.value_or(checkpoint.y)};
    Points point{.checkpoint_pos_x = checkpoint.x,
                 .checkpoint_pos_y = checkpoint.y,
                 .isUnlocked = description.points.empty()};
    std::vector<EnemyDataInfo>& enemies = point.enemyData.enemyDataInfo;
    for (const std::string& line : zone.enemies) {
      // Who names no level keeps `kAsTheLevel`, so the level's own number stands only in the
      // description.
      const std::vector<EnemyDataInfo> squad = ReadEnemyLine(line, kAsTheLevel);
      enemies.insert(enemies.end(), squad.begin(), squad.end());
    }
    point.totalEnemy = static_cast<int>(enemies.size());
    description.points.push_back(std::move(point));
  }
  return description;
}

LevelData ReadLevelData(std::string_view text, const std::string& place) {
  const auto written = ReadRecord<LevelZones>(text, place);
  if (!written.zones.empty()) return DescriptionOf(written.zones, written.level);
  auto description = ReadRecord<LevelData>(text, place);
  for (Points& point : description.points)
    point.totalEnemy = static_cast<int>(point.enemyData.enemyDataInfo.size());
  return description;
}

}  // namespace game
