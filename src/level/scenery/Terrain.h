#pragma once

#include <boost/describe/class.hpp>
#include <optional>
#include <vector>

#include "core/Game.h"
#include "engine/draw/Painter.h"

namespace game {

// A bank of earth: the line that one walks on, from left to right, makes the ground below it, the
// grass on it, its steep sides and everything solid.
class Terrain : public Component {
 public:
  std::vector<Vec2> path;
  float bottom = -8;  // how far down it is drawn, at the least
  Asset<Sprite> earth;
  Asset<Sprite> grass;
  Asset<Sprite> side;  // along whatever is steep

  Terrain();
  ~Terrain() override;

  // In the level.
  Vec2 LeftEnd() const;
  Vec2 RightEnd() const;
  std::optional<float> HeightAt(float x) const;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Terrain, (), (path, bottom, earth, grass, side), (), ())

 private:
  SceneObject& AddPart(std::string_view name);
  void AddBand(float depth);
  void AddStrips(const std::vector<Vec2>& outline);
  void AddSide(std::vector<Vec2> points);
  void AddGrass(std::vector<Vec2> points);
};

std::optional<float> GroundAt(float x);  // the highest bank there

}  // namespace game
