/*
 * Declares the records of a level's missions and the tool that edits them. MissionRoot mirrors the
 * table: one Mission, which holds three entries of MissionDataTest. The tool keeps one such root
 * and moves it to or from disk when write or read is set.
 */
#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "core/data/ELevel.h"
#include "gameplay/GameMode.h"
#include "tools/designer/Authoring.h"

namespace game {

BOOST_DESCRIBE_ENUM(GameMode::Mode, NORMAL, HARD, SUPER_HARD, TUTORIAL)
void ReadJson(const Json& json, ELevel& level, FieldContext& context);  // its name or number

namespace CreateMissionTool {

struct MissionDataTest {
  int idDesc = 0;
  std::vector<std::string> valueDesc;
  int gold = 0;
  int Exp = 0;
  int MS = 0;
  int type = 0;
  std::string require;
};
BOOST_DESCRIBE_STRUCT(MissionDataTest, (), (idDesc, valueDesc, gold, Exp, MS, type, require))

struct Mission {
  // Overwritten with the tool's level at each change, before any write.
  int Level = 0;
  int idBoss = -1;
  int Coin_Earn = 0;
  std::array<MissionDataTest, 3> missionData;
};
BOOST_DESCRIBE_STRUCT(Mission, (), (Level, idBoss, Coin_Earn, missionData))

struct MissionRoot {
  Mission missionDataLevel;
  // The whole table as last read, set apart from the described fields.
  Json kept;
};
BOOST_DESCRIBE_STRUCT(MissionRoot, (), (missionDataLevel))

}  // namespace CreateMissionTool

// The three stars of a level at one difficulty.
class ToolCreateMission : public Authoring {
 public:
  // Picks the folder of the table. With TUTORIAL nothing is read or written.
  GameMode::Mode mode = GameMode::NORMAL;
  ELevel level{};
  CreateMissionTool::MissionRoot missionRoot;
  bool write = false;
  bool read = false;

  void WhenChanged() override;
  Json Inspect() const override { return AllFields(*this); }

  BOOST_DESCRIBE_CLASS(ToolCreateMission, (), (mode, level, missionRoot, write, read), (), ())
};

}  // namespace game
