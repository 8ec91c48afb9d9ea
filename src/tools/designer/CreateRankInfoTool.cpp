/*
 * Writes the edited rank to the table that Level names, or loads it from there, whole or with
 * IdName and Exp alone.
 */
#include "tools/designer/CreateRankInfoTool.h"

#include <string>

#include "core/data/SPaths.h"

namespace game {

void CreateRankInfoTool::WhenChanged() {
  const std::string path = Text(SPaths::PathRank.Decrypt, "Rank", Level);
  rankInfor.Level = Level;
  if (Pressed(save)) WriteTable(path, AllFields(rankInfor));
  if (Pressed(load)) {
    const std::string text = ReadTable(path);
    rankInfor = ReadRecord<RankInfoTool::RankInfor>(text, path);
    // Set after the record, whose assignment replaces kept too.
    rankInfor.kept = Json::parse(text);
  }
  if (Pressed(getNameNExp)) {
    const std::string text = ReadTable(path);
    const auto rankOld = ReadRecord<RankInfoTool::RankInfor0>(text, path);
    // Gold and the other rewards go back to 0.
    rankInfor = {.IdName = rankOld.IdName, .Exp = rankOld.Exp, .Level = rankInfor.Level};
    rankInfor.kept = Json::parse(text);
  }
}

}  // namespace game
