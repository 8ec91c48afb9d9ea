#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "tools/designer/Authoring.h"

namespace game {

// An entry of each list for each enemy level.
struct ArrayDataEVL {
  std::vector<float> HP, Speed, MaxVision, Damage, TimeReload;
};
BOOST_DESCRIBE_STRUCT(ArrayDataEVL, (), (HP, Speed, MaxVision, Damage, TimeReload))

// Makes the DataEVL at `data` from the table at `txt`.
class SentJsonToDataEVL : public Authoring {
 public:
  bool isArrayJson = false;  // the table is an ArrayDataEVL, not an EnemyCharactor
  std::string txt;
  std::string data;
  bool sentData = false;
  bool lv2 = false;  // takes the second attack

  void WhenChanged() override;
  Json Inspect() const override { return AllFields(*this); }

  BOOST_DESCRIBE_CLASS(SentJsonToDataEVL, (), (isArrayJson, txt, data, sentData, lv2), (), ())
};

}  // namespace game
