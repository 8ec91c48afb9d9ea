/*
 * Collects the game's tables as JSON text, then lets the game load them and play its campaign, and
 * returns a description of the outcome. The tables made by hand are copied first, and the Add
 * functions write theirs beside them. A World is then begun on these same files, so the loader
 * reads what was just written. Print lays out each table, breaking it into lines only where it
 * grows long.
 */
#include "pipeline/content/TableFiles.h"

#include "core/data/DataLoader.h"
#include "core/data/ReadTable.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "pipeline/content/Economy.h"

namespace game {
namespace {

constexpr size_t kLongestLine = 100;  // letters

// `start` and `end` stand inside the brackets, `separator` between two entries.
template <class PrintEntry>
std::string Join(const Json& json, const std::string& start, const std::string& separator,
                 const std::string& end, const PrintEntry& print) {
  std::string text;
  for (const auto& [key, entry] : json.items()) {
    text += text.empty() ? start : separator;
    if (json.is_object()) text += "\"" + key + "\": ";
    text += print(entry);
  }
  text += end;
  return json.is_object() ? "{" + text + "}" : "[" + text + "]";
}

std::string PrintInLine(const Json& json) {
  return json.is_structured() ? Join(json, "", ", ", "", PrintInLine) : json.dump();
}

std::string Print(const Json& json, const std::string& lineStart = "\n") {
  const std::string line = PrintInLine(json);
  const bool isRow = std::ranges::none_of(json, &Json::is_structured);
  // Short values stay on one line, and so does a list of plain values however long it is. Anything
  // else gets a line for each entry, two spaces further in.
  if (line.size() < kLongestLine || (json.is_array() && isRow)) return line;
  const std::string inner = lineStart + "  ";
  return Join(json, inner, "," + inner, lineStart,
              [&inner](const Json& entry) { return Print(entry, inner); });
}

}  // namespace

std::string TableFiles::Layout(const Json& json) { return Print(json) + "\n"; }

std::string MakeTables(const std::shared_ptr<TableFiles>& files, const FileStore& assets) {
  std::vector<std::string> byHand = assets.List("tables/Map/Decrypt");
  byHand.push_back("tables/GUI/Localization.json");
  for (const std::string& path : byHand) files->files[path] = assets.Read(path).value();
  AddArms(*files);
  AddEnemies(*files);
  AddStarMissions(*files);
  AddAchievements(*files);
  AddDailyQuests(*files);
  AddRewards(*files);

  // The rest is counted by the game itself, as a new player begins it.
  World world({.content = files});
  // The tables were written as plain text to the Decrypt paths, so the loader is switched to those
  // for this run.
  const bool usual = std::exchange(Tables::isLoadResourceDecrypt, true);
  ProfileManager::init(CipherSettings::Read(assets));
  DataLoader::LoadData();
  // Needs the tables loaded just before, and has to write its own before the campaign is loaded.
  AddAskedPower(*files);
  DataLoader::LoadDataCampaign();
  const std::string campaign = Describe(PlayCampaign());
  ProfileManager::shutdown();
  Tables::isLoadResourceDecrypt = usual;
  return campaign;
}

}  // namespace game
