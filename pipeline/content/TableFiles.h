#pragma once

#include <string>

#include "core/Game.h"
#include "core/data/SPaths.h"
#include "engine/FileStore.h"
#include "engine/data/Fields.h"
#include "rtl_text/Localization0.h"

namespace game {

// Tables as they will lie below assets/.
class TableFiles : public MemoryFiles {
 public:
  template <class Row>
  void Add(const TablePath& path, std::string_view baseName, int index, const Row& row) {
    AddAsset(Text(path.Decrypt, baseName, index), row);
  }
  template <class Row>
  void Add(const TablePath& path, std::string_view baseName, const Row& row) {
    AddAsset(Text(path.Decrypt, baseName), row);
  }
  // One that is never enciphered.
  template <class Row>
  void AddAsset(const std::string& name, const Row& row) {
    Json json;
    WriteValue(json, row);
    files["tables/" + name + ".json"] = Layout(json);
  }

 private:
  // A line for each entry that has no entries of its own, and for each list of them.
  static std::string Layout(const Json& json);
};

// A text within another, as `GetText` takes it.
inline std::string TextOf(Localization0 id) { return Text("id:", static_cast<int>(id)); }

// Each adds the tables of its kind. The power that levels ask for needs the others loaded.
void AddArms(TableFiles& files);
void AddEnemies(TableFiles& files);
void AddStarMissions(TableFiles& files);
void AddAchievements(TableFiles& files);
void AddDailyQuests(TableFiles& files);
void AddRewards(TableFiles& files);
void AddAskedPower(TableFiles& files);

// All of them, for the levels and texts of `assets`. Tells what the campaign then asks and pays.
std::string MakeTables(const std::shared_ptr<TableFiles>& files, const FileStore& assets);

}  // namespace game
