/*
 * Finds with rays what lies below or above a platform and draws supports of the length found.
 * AtStart does nothing for a platform that rests on something, and otherwise chooses for each end
 * by itself: where AddChain declines, AddPost takes over. Both leave the drawing to Add, which
 * lets a picture hang down from its top.
 */
#include "level/layout/Propped.h"

#include "core/data/LayerInt.h"
#include "engine/Layers.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "level/layout/Indoors.h"
#include "level/scenery/Terrain.h"

namespace game {
namespace {

constexpr float kHighest = 5;         // units above the ground for a platform on posts
constexpr float kLongest = 20;        // units
constexpr float kBelowFloor = 0.25f;  // units that both of its ends are hidden
constexpr float kCrack = 0.05f;       // units below a platform that lies on something
constexpr int kOrderOfPosts = -40;
constexpr LayerMask kBears =
    LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE, LayerInt::TRANSPARENT_FX);

}  // namespace

std::optional<float> Propped::FindSupport(Vec2 from, Vec2 direction, float length) {
  const auto hit = world().Get<Physics>().CastRay(from, direction, length, kBears);
  return hit ? std::optional(hit->distance) : std::nullopt;
}

void Propped::AtStart() {
  const Rect floor = object().Find<BoxCollider>()->bounds();
  if (FindSupport({floor.Center().x, floor.min.y - kCrack}, {0, -1}, kCrack)) return;
  // Where there is no ground, as over a pit, the height comes out as 0 and the platform gets
  // posts.
  const bool isHigh = floor.max.y - GroundAt(floor.Center().x).value_or(floor.max.y) > kHighest;
  const auto prop = [&](Vec2 place) {
    if (!chain || !isHigh || !AddChain(place)) AddPost(place);
  };
  prop({floor.min.x + inset, floor.max.y});
  // A second support needs room beside the first: with an inset of 0.55 and a post 0.5 wide, the
  // platform must be longer than 1.6.
  if (floor.Size().x > 2 * inset + post->size.x) prop({floor.max.x - inset, floor.max.y});
}

// Its whole foot stands on something.
void Propped::AddPost(Vec2 top) {
  float length = 0;
  // The longer of the two rays counts, so that no corner hangs in the air. If it measures 3, the
  // post is 3.25 long and starts 0.125 below the platform's top, which leaves 0.125 for the floor
  // to hide.
  for (const float side : {-0.5f, 0.5f}) {
    const Vec2 from = top + Vec2{side * post->size.x, -kBelowFloor};
    length =
        std::max(length, FindSupport(from, {0, -1}, kLongest).value_or(kLongest) + kBelowFloor);
  }
  Add(post, top - Vec2{0, kBelowFloor / 2}, length);
}

// Not from the open sky.
bool Propped::AddChain(Vec2 bottom) {
  const auto hook = FindSupport(bottom + Vec2{0, kBelowFloor}, {0, 1}, kLongest);
  if (!hook && !IsIndoors(bottom)) return false;
  // The ray starts 0.25 above the platform's top, hence twice that: the chain overlaps both the
  // hook and the platform by 0.125. Indoors with no hook in reach it simply goes up 20 units.
  const float length = hook ? *hook + 2 * kBelowFloor : kLongest;
  Add(chain, bottom + Vec2{0, length - kBelowFloor / 2}, length);
  return true;
}

void Propped::Add(const Asset<Sprite>& picture, Vec2 top, float length) {
  const float width = picture->size.x;
  world().Build([&] {
    // Made beside the platform and not below it, or it would turn and fall with it.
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
