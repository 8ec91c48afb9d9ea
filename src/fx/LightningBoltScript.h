#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Random.h"

namespace engine {
class LineRenderer;
class SoundSource;
}  // namespace engine

namespace game {

class PlayerMain;

// How a bolt goes through the cells of its texture.
enum class LightningBoltAnimationMode { None, Random, Loop, PingPong };
BOOST_DESCRIBE_ENUM(LightningBoltAnimationMode, None, Random, Loop, PingPong)

// A jagged line between two points, which takes a new shape many times a second.
class LightningBoltScript final : public Component {
 public:
  Ref<SceneObject> StartObject;  // with an object, the position counts from it
  Vec2 StartPosition;
  Ref<SceneObject> EndObject;
  Vec2 EndPosition;
  int Generations = 6;        // times that the line is halved; above 8 nothing is drawn
  float Duration = 0.05f;     // s of one shape
  float ChaosFactor = 0.15f;  // how far it strays, as a share of its length
  bool ManualMode = false;    // only `Trigger` draws it
  int Rows = 1;               // of cells in its texture
  int Columns = 1;
  LightningBoltAnimationMode AnimationMode = LightningBoltAnimationMode::PingPong;
  Ref<LineRenderer> lineRenderer;
  std::vector<Ref<LineRenderer>> lineRenderers;  // by rank of the gun
  Ref<SceneObject> StartEffect;
  Ref<SceneObject> EndEffect;
  bool IsMainCharacter = false;  // the gun's own: the chain ends with it
  bool IsPreview = false;        // keeps the look and the shape of its template
  Ref<SoundSource> mSound;

  void OnInit(const Ref<PlayerMain>& player);  // shows it; a preview has no player
  // Stretches it between two points of the world, with the effects that it has at its ends.
  void SetEnds(Vec2 start, Vec2 end);
  void ClearEffect();
  void Trigger();  // a new shape
  const Ref<LineRenderer>& GetLineRenderer() const { return lineRenderer; }

  void EachFrame() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(LightningBoltScript, (),
                       (StartObject, StartPosition, EndObject, EndPosition, Generations, Duration,
                        ChaosFactor, ManualMode, Rows, Columns, AnimationMode, lineRenderer,
                        lineRenderers, StartEffect, EndEffect, IsMainCharacter, IsPreview, mSound),
                       (), ())

 private:
  Vec2 Start() const;
  Vec2 End() const;
  void FitShapeToLength();
  void Generate(std::vector<Vec2>& points);
  int NextCell();

  float timer = 0;  // s until the next shape
  int shapesDrawn_ = 0;
  Random RandomGenerator;  // its own: looks must not change what happens
};

}  // namespace game
