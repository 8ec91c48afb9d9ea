/*
 * Moves the missions of one level between the tool's record and the table chosen by mode and
 * level. It also reads an ELevel from JSON, accepting only values in the two ranges of levels.
 */
#include "tools/designer/ToolCreateMission.h"

#include "core/data/SPaths.h"

namespace game {

void ReadJson(const Json& json, ELevel& level, FieldContext&) {
  for (const auto& [first, last] : {std::pair{ELevel::LEVEL_1, ELevel::LEVEL_60},
                                    std::pair{ELevel::LEVEL_S0, ELevel::LEVEL_S10}}) {
    for (int number = static_cast<int>(first); number <= static_cast<int>(last); ++number) {
      // Either form will do, the number or the enumerator's name. Values between the two ranges
      // match nothing and reach the throw.
      if (json != number && json != NameOf(static_cast<ELevel>(number))) continue;
      level = static_cast<ELevel>(number);
      return;
    }
  }
  throw DataError(Text("there is no level ", json.dump()));
}

void ToolCreateMission::WhenChanged() {
  constexpr TablePath kFolders[] = {SPaths::PathMissionNormal, SPaths::PathMissionHard,
                                    SPaths::PathMissionCrazy};
  missionRoot.missionDataLevel.Level = static_cast<int>(level);
  const bool writes = Pressed(write);
  const bool reads = Pressed(read);
  // kFolders has no entry for TUTORIAL, so this must come before the lookup below.
  if (mode == GameMode::TUTORIAL) return;
  const std::string path = Text(kFolders[mode].Decrypt, "Level", static_cast<int>(level));
  // Writing comes first, so with both buttons pressed the tool reads back what it has just
  // written.
  if (writes) WriteTable(path, AllFields(missionRoot));
  if (!reads) return;
  const std::string text = ReadTable(path);
  missionRoot = ReadRecord<CreateMissionTool::MissionRoot>(text, path);
  missionRoot.kept = Json::parse(text);
}

}  // namespace game
