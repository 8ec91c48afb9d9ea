#pragma once

#include <boost/describe.hpp>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"

namespace game {

class Terrain;

// Makes a pit of the gap between two banks in which it stands: what fills it, the zone that takes
// whoever falls in, markers at which enemies turn, and a revival place on each side and on each
// ledge that leads across.
class Pit : public Component {
 public:
  std::string liquid;   // a template; without one the pit is dry
  std::string raft;     // a template
  int rafts = 0;        // afloat, evenly spread
  float depth = 1.05f;  // units from the lower edge to the surface

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Pit, (), (liquid, raft, rafts, depth), (), ())

 private:
  SceneObject& Put(std::string_view path, Vec2 place, Vec2 scale = {1, 1});
  void Darken(Vec2 surface, float width);
  void Fill(Vec2 surface, float width);
  void AddEarth(const Terrain& bank, Vec2 surface, float width);
  void ReviveOnLedges(Vec2 from, Vec2 to);
  void Guard(const Terrain& bank, Vec2 edge, float landward);
};

}  // namespace game
