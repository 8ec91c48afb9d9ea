#include "level/layout/Propped.h"

#include "core/data/LayerInt.h"
#include "engine/Layers.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

namespace game {
namespace {

constexpr float kLongestPost = 20;    // units
constexpr float kBelowFloor = 0.25f;  // units that both of its ends are hidden
constexpr int kOrderOfPosts = -40;
constexpr LayerMask kBearsPosts = LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE);

}  // namespace

void Propped::AtStart() {
  const Rect floor = object().Find<BoxCollider>()->bounds();
  AddPost({floor.min.x + inset, floor.max.y});
  if (floor.Size().x > 2 * inset + post->size.x) AddPost({floor.max.x - inset, floor.max.y});
}

void Propped::AddPost(Vec2 top) {
  const auto foot = world().Get<Physics>().CastRay(top - Vec2{0, kBelowFloor}, {0, -1},
                                                   kLongestPost, kBearsPosts);
  const float length = foot ? foot->distance + kBelowFloor : kLongestPost;
  const float width = post->size.x;
  world().Build([&] {
    SceneObject& part = world().Create("Post", object().parent());
    part.SetPosition(top - Vec2{width / 2, kBelowFloor / 2});
    MeshRenderer& mesh = part.Add<MeshRenderer>();
    mesh.outline = {{0, 0}, {width, 0}, {width, -length}, {0, -length}};
    mesh.material.texture = post;
    mesh.sortingLayer = "Forceground";
    mesh.sortingOrder = kOrderOfPosts;
  });
}

}  // namespace game
