/*
 * Builds a pit from the gap around its object. AtStart finds the nearest bank on each side, takes
 * the edges, the width and the surface from them, and hands these to helpers that add the parts,
 * most of them through Put. Whether `liquid` is empty decides the depth of the zone, the filling
 * and the earth alike, so these choices must stay in step.
 */
#include "level/layout/Pit.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/physics/Body.h"
#include "level/layout/Propped.h"
#include "level/scenery/Terrain.h"

namespace game {
namespace {

constexpr float kLiquidHeight = 1.6f;
constexpr float kLiquidTile = 2.56f;
constexpr float kGulfBelow = 1.9f;    // units from the surface to the middle of the zone, so that
constexpr float kGulfInWater = 1.3f;  // he is out of view, or behind a splash
constexpr float kFreeboard = 0.1f;
constexpr float kTurnBefore = 0.5f;  // units from the edge
constexpr float kReviveBefore = 1.6f;
constexpr float kLowLedge = 2.4f;  // units above the edge
constexpr Color kInShadow{0.5f, 0.49f, 0.56f, 1};
constexpr int kOrderOfBed = -14;
constexpr int kOrderOfFarSide = -41;

}  // namespace

void Pit::AtStart() {
  const float x = object().position().x;
  Ref<Terrain> left, right;
  for (const Ref<Terrain>& bank : world().FindAll<Terrain>()) {
    if (bank->RightEnd().x <= x && (!left || bank->RightEnd().x > left->RightEnd().x)) left = bank;
    if (bank->LeftEnd().x >= x && (!right || bank->LeftEnd().x < right->LeftEnd().x)) right = bank;
  }
  // A bank that spans x counts as neither left nor right, so the ground at x has to be asked for
  // as well.
  if (!left || !right || GroundAt(x))
    return Log::Error("the pit at ", x, " is not between two banks");

  const Vec2 from = left->RightEnd(), to = right->LeftEnd();
  const float width = to.x - from.x;
  // Edges at 3 and 2 with the default depth put the surface at 2 - 1.05 = 0.95.
  const Vec2 surface{from.x + width / 2, std::min(from.y, to.y) - depth};
  Put("Zones/Gulf", surface - Vec2{0, liquid.empty() ? kGulfBelow : kGulfInWater}, {width, 1});
  Guard(*left, from, -1);
  Guard(*right, to, 1);
  ReviveOnLedges(from, to);
  AddEarth(*left, surface, width);
  if (liquid.empty()) {
    Darken(surface, width);
  } else {
    Fill(surface, width);
  }
  // Two rafts in a gap of 9 units float 3 and 6 from its left edge.
  for (int i = 1; i <= rafts; ++i)
    Put(raft, {from.x + width * static_cast<float>(i) / static_cast<float>(rafts + 1),
               surface.y + kFreeboard});
}

// The place is one in the level, but the scale is local to this object: widths come out right only
// if the pit itself is not scaled.
SceneObject& Pit::Put(std::string_view path, Vec2 place, Vec2 scale) {
  SceneObject& part = *CreateFromTemplate(path, object());
  part.SetPosition(place);
  part.SetLocalScale(scale);
  return part;
}

void Pit::Darken(Vec2 surface, float width) { Put("Zones/Parts/Abyss", surface, {width, 1}); }

void Pit::Fill(Vec2 surface, float width) {
  SceneObject& stream = Put(liquid, surface - Vec2{0, kLiquidHeight / 2}, {width, kLiquidHeight});
  // Whole tiles, so that the picture is not cut off at a bank: 10 units take round(3.9) = 4, and a
  // narrow pit still gets one.
  stream.Find<MeshRenderer>()->material.tiling.x = std::max(1.0f, std::round(width / kLiquidTile));
}

// The far side of a dry pit, behind the posts of its ledges; of any other the bed, where they end.
void Pit::AddEarth(const Terrain& bank, Vec2 surface, float width) {
  world().Build([&] {
    SceneObject& part = world().Create("Earth", object());
    part.SetPosition(surface);
    const float half = width / 2, floor = bank.bottom - surface.y;
    // Counted from the surface. In a dry pit the earth rises to the lower edge; under a liquid it
    // begins 0.8 below the surface, behind the liquid's lower half.
    const float top = liquid.empty() ? depth : -kLiquidHeight / 2;
    MeshRenderer& earth = part.Add<MeshRenderer>();
    earth.outline = {{-half, top}, {half, top}, {half, floor}, {-half, floor}};
    earth.material = {.texture = bank.earth, .tint = kInShadow};
    earth.sortingLayer = "Forceground";
    earth.sortingOrder = liquid.empty() ? kOrderOfFarSide : kOrderOfBed;
  });
}

void Pit::ReviveOnLedges(Vec2 from, Vec2 to) {
  for (const Ref<Propped>& ledge : world().FindAll<Propped>()) {
    if (ledge->object().Find<Body>()) continue;  // it gives way
    const Vec2 place = ledge->object().position();
    // With edges at 2 and 3, ledges below 5.4 count. The search covers the whole level, so those
    // outside the gap are left out here.
    if (place.x > from.x && place.x < to.x && place.y < std::max(from.y, to.y) + kLowLedge)
      Put("Zones/Revival", place);
  }
}

// `landward` is -1 for the left bank and 1 for the right, so that the same distances lead away
// from the pit on both.
void Pit::Guard(const Terrain& bank, Vec2 edge, float landward) {
  const auto inland = [&](float distance) {
    const float x = edge.x + landward * distance;
    return Vec2{x, bank.HeightAt(x).value_or(edge.y)};
  };
  const float length = bank.RightEnd().x - bank.LeftEnd().x;
  Put("Zones/FoundGulf", inland(kTurnBefore));
  // On a bank only 2 units long he revives in its middle, 1 unit from the edge, rather than 1.6
  // and nearly off its other end.
  Put("Zones/Revival", inland(std::min(kReviveBefore, length / 2)));
}

}  // namespace game
