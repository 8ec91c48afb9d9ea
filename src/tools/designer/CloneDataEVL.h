/*
 * Copies the table named by fileData over the one named by fileDataClone when run is pressed.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "core/data/DataEVL.h"
#include "tools/designer/Authoring.h"

namespace game {

// Gives one kind of enemy the values of another.
class CloneDataEVL : public Authoring {
 public:
  std::string fileData;
  std::string fileDataClone;
  bool run = false;

  void WhenChanged() override {
    // Pressed also resets the flag, so one press makes one copy.
    if (!Pressed(run)) return;
    if (fileDataClone.empty()) throw DataError("fileDataClone is not set");
    const auto values = ReadRecord<DataEVL>(ReadTable(fileData), fileData);
    // Checked before writing, so an empty source cannot replace the target's values.
    if (values.datas.empty()) throw DataError(Text(fileData, " has no enemy's values"));
    WriteTable(fileDataClone, AllFields(values));
  }
  Json Inspect() const override { return AllFields(*this); }

  BOOST_DESCRIBE_CLASS(CloneDataEVL, (), (fileData, fileDataClone, run), (), ())
};

}  // namespace game
