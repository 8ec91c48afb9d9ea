#include "tools/levels/CampaignCheck.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>
#include <set>
#include <sstream>
#include <string>
#include <string_view>
#include <vector>

#include "bosses/BossKinds.h"
#include "core/data/GameConfig.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/EnemyKinds.h"
#include "enemies/waves/Enemy.h"
#include "engine/Text.h"

namespace game {
namespace {

constexpr std::string_view kKitFolders[] = {"Lifts", "Props", "Ships", "Stages", "Traps", "Zones"};
constexpr std::string_view kMadeByPits[] = {"Zones/FoundGulf", "Zones/Gulf"};
constexpr std::string_view kAlsoWanted[] = {"GameObject/Ending",
                                            "GameObject/Enemies/ZoneChoSoi",
                                            "GameObject/Support/Ally",
                                            "Map/Map1/Path2",
                                            "ROCKET_JETPACK",
                                            "THUYEN_2",
                                            "runsIn"};

using Words = std::set<std::string, std::less<>>;

// The first word of everything that stands in quotes: keys, templates, the kinds of enemies' lines.
void Collect(const FileStore& content, const std::string& file, Words& words) {
  std::istringstream text(content.Read(file).value_or(""));
  for (std::string between, quoted; std::getline(text, between, '"');) {
    std::getline(text, quoted, '"');
    const std::string word = quoted.substr(0, quoted.find(' '));
    if (words.insert(word).second && word.find('/') != std::string::npos && word.front() != '.')
      Collect(content, Text("templates/", word, ".json"), words);
  }
}

// What a level may place; the inner folders hold parts of that.
std::vector<std::string> Kit(const FileStore& content) {
  std::vector<std::string> kit;
  for (const std::string_view folder : kKitFolders) {
    for (const std::string& file : content.List(Text("templates/", folder))) {
      const size_t from = file.find('/') + 1;
      const std::string path = file.substr(from, file.rfind('.') - from);
      if (std::ranges::count(path, '/') == 1 && std::ranges::count(kMadeByPits, path) == 0)
        kit.push_back(path);
    }
  }
  return kit;
}

}  // namespace

std::vector<std::string> UnusedInCampaign(const FileStore& content) {
  Words used;
  for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level) {
    Collect(content, Text("scenes/Level ", level, ".json"), used);
    Collect(content, Text("tables/Map/Decrypt/Level", level, ".json"), used);
  }
  std::vector<std::string> wanted = Kit(content);
  wanted.insert(wanted.end(), std::begin(kAlsoWanted), std::end(kAlsoWanted));
  for (const EnemyKind& kind : EnemyKinds())
    wanted.emplace_back(boost::describe::enum_to_string(kind.type, ""));
  for (const EnemyKind& kind : PlacedEnemyKinds()) wanted.emplace_back(kind.path);
  for (const BossKind& kind : BossKinds()) wanted.emplace_back(kind.Title());
  std::erase_if(wanted, [&used](const std::string& word) { return used.contains(word); });
  return wanted;
}

}  // namespace game
