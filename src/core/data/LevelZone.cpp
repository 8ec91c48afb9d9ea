#include "core/data/LevelZone.h"

#include <boost/describe.hpp>
#include <limits>
#include <optional>
#include <sstream>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/data/LevelData.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/waves/Enemy.h"
#include "engine/Math.h"
#include "engine/Text.h"
#include "engine/data/Fields.h"

namespace game {
namespace {

constexpr float kUsualTop = 9;

struct ShortDescription {
  int level = 0;
  std::vector<LevelZone> zones;
};
BOOST_DESCRIBE_STRUCT(ShortDescription, (), (level, zones))

std::optional<float> NumberIn(const std::string& word) {
  std::istringstream text(word);
  float number = 0;
  return text >> number && text.eof() ? std::optional(number) : std::nullopt;
}

}  // namespace

EnemyLine ReadEnemyLine(const std::string& line, int level) {
  const auto mistake = [&line](std::string_view what) {
    return DataError(Text('"', line, "\": ", what));
  };
  std::istringstream words(line);
  std::string word;
  ETypeEnemy type{};
  EnemyLine read{{.level = level, .pos_y = std::numeric_limits<float>::quiet_NaN()}};
  EnemyDataInfo& record = read.record;
  if (!(words >> word) || !boost::describe::enum_from_string(word.c_str(), type))
    throw mistake("there is no such kind of enemy");
  record.type = static_cast<int>(type);
  if (!(words >> record.pos_x)) throw mistake("its x is missing");

  while (words >> word) {
    if (const std::optional<float> y = NumberIn(word)) {
      record.pos_y = *y;
    } else if (word == "moves") {
      record.ismove = true;
    } else if (word == "drops") {
      read.drops = true;
    } else if (word == "gift" || word == "fuel") {
      record.gift = true;
      record.gift_value = word == "fuel";
    } else if (word != "level" || !(words >> record.level)) {
      throw mistake(Text("cannot read ", word));
    }
  }
  return read;
}

LevelData DescriptionOf(const std::vector<LevelZone>& zones, int level) {
  LevelData description{.isReaded = true};
  Vec2 checkpoint{0, kUsualTop};
  for (const LevelZone& zone : zones) {
    checkpoint = {zone.x.value_or(checkpoint.x), zone.y.value_or(checkpoint.y)};
    Points point{.checkpoint_pos_x = checkpoint.x,
                 .checkpoint_pos_y = checkpoint.y,
                 .isUnlocked = description.points.empty(),
                 .totalEnemy = static_cast<int>(zone.enemies.size())};
    for (const std::string& line : zone.enemies) {
      const EnemyLine enemy = ReadEnemyLine(line, level);
      if (enemy.drops) throw DataError(Text('"', line, "\": only those of a wave drop"));
      point.enemyData.enemyDataInfo.push_back(enemy.record);
    }
    description.points.push_back(std::move(point));
  }
  return description;
}

LevelData ReadLevelData(std::string_view text, const std::string& place) {
  const auto written = ReadRecord<ShortDescription>(text, place);
  if (!written.zones.empty()) return DescriptionOf(written.zones, written.level);
  auto description = ReadRecord<LevelData>(text, place);
  for (Points& point : description.points)
    point.totalEnemy = static_cast<int>(point.enemyData.enemyDataInfo.size());
  return description;
}

}  // namespace game
