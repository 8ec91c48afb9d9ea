/*
 * Declares a tool that edits one rank as a record and moves it to and from its table when a button
 * field is set. RankInfor is the full record, and RankInfor0 the part that getNameNExp reads.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "tools/designer/Authoring.h"

namespace game {

namespace RankInfoTool {

struct RankInfor {
  int IdName = 0;
  int Exp = 0;
  int Level = 0;
  int Gold = 0;
  int Gem = 0;
  int Gacha_C = 0;
  int Gacha_B = 0;
  int Gacha_A = 0;
  int Lucky_C = 0;
  int Lucky_B = 0;
  int Lucky_A = 0;
  // The whole table as last loaded. It is not among the described fields below.
  Json kept;
};
BOOST_DESCRIBE_STRUCT(RankInfor, (),
                      (IdName, Exp, Level, Gold, Gem, Gacha_C, Gacha_B, Gacha_A, Lucky_C, Lucky_B,
                       Lucky_A))

struct RankInfor0 {
  int IdName = 0;
  int Exp = 0;
};
BOOST_DESCRIBE_STRUCT(RankInfor0, (), (IdName, Exp))

}  // namespace RankInfoTool

// A rank of the account, and what reaching it pays.
class CreateRankInfoTool : public Authoring {
 public:
  // Chooses the table, and is copied into rankInfor.Level at each change.
  int Level = 0;
  bool save = false;
  bool load = false;
  bool getNameNExp = false;  // loads it without its rewards
  RankInfoTool::RankInfor rankInfor;

  void WhenChanged() override;
  Json Inspect() const override { return AllFields(*this); }

  BOOST_DESCRIBE_CLASS(CreateRankInfoTool, (), (Level, save, load, getNameNExp, rankInfor), (), ())
};

}  // namespace game
