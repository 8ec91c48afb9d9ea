#include "level/layout/Propped.h"

#include "core/data/LayerInt.h"
#include "engine/Layers.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "level/scenery/Terrain.h"

namespace game {
namespace {

constexpr float kHighest = 5;         // units above the ground for a platform on posts
constexpr float kLongest = 20;        // units
constexpr float kBelowFloor = 0.25f;  // units that both of its ends are hidden
constexpr int kOrderOfPosts = -40;
constexpr LayerMask kBears = LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE);

}  // namespace

void Propped::AtStart() {
  const Rect floor = object().Find<BoxCollider>()->bounds();
  const bool isHigh = floor.max.y - GroundAt(floor.Center().x).value_or(floor.max.y) > kHighest;
  const auto support = chain && isHigh ? &Propped::AddChain : &Propped::AddPost;
  (this->*support)({floor.min.x + inset, floor.max.y});
  if (floor.Size().x > 2 * inset + post->size.x)
    (this->*support)({floor.max.x - inset, floor.max.y});
}

// Its whole foot stands on something.
void Propped::AddPost(Vec2 top) {
  float length = 0;
  for (const float side : {-0.5f, 0.5f}) {
    const Vec2 from = top + Vec2{side * post->size.x, -kBelowFloor};
    const auto foot = world().Get<Physics>().CastRay(from, {0, -1}, kLongest, kBears);
    length = std::max(length, foot ? foot->distance + kBelowFloor : kLongest);
  }
  Add(post, top - Vec2{0, kBelowFloor / 2}, length);
}

void Propped::AddChain(Vec2 bottom) {
  const Vec2 from = bottom + Vec2{0, kBelowFloor};
  const auto hook = world().Get<Physics>().CastRay(from, {0, 1}, kLongest, kBears);
  const float length = hook ? hook->distance + 2 * kBelowFloor : kLongest;
  Add(chain, bottom + Vec2{0, length - kBelowFloor / 2}, length);
}

void Propped::Add(const Asset<Sprite>& picture, Vec2 top, float length) {
  const float width = picture->size.x;
  world().Build([&] {
    SceneObject& part = world().Create("Support", object().parent());
    part.SetPosition(top - Vec2{width / 2, 0});
    MeshRenderer& mesh = part.Add<MeshRenderer>();
    mesh.outline = {{0, 0}, {width, 0}, {width, -length}, {0, -length}};
    mesh.material.texture = picture;
    mesh.sortingLayer = "Forceground";
    mesh.sortingOrder = kOrderOfPosts;
  });
}

}  // namespace game
