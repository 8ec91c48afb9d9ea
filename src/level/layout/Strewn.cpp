/*
 * Walks along a Terrain once per kind and creates a template at each spot that passes the tests,
 * then hands it to the MapGroup. Cheap tests on ground, neighbours and surroundings come first;
 * the test against placed pictures needs the finished object, which is destroyed if it fails.
 * Random draws depend on which spots pass, so a changed test shifts what follows it.
 */
#include "level/layout/Strewn.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <vector>

#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/SpriteRenderer.h"
#include "level/layout/Indoors.h"
#include "level/scenery/MapGroup.h"
#include "level/scenery/Terrain.h"

namespace game {
namespace {

constexpr float kMostTilt = 0.25f;   // units that one side may stand above the other
constexpr float kClearance = 0.42f;  // of two widths together: things may overlap a little
constexpr float kSizeSpread = 0.12f;
constexpr float kCore = 0.7f;  // of a picture: its rim may lie over others
constexpr float kTall = 0.7f;  // units
constexpr int kOrdersBack = 20;

struct Spot {
  float x, width;
};

// The lower side, so that nothing floats.
std::optional<float> Footing(const Terrain& bank, Spot spot) {
  // Both edges must have ground. Heights 1.0 and 1.2 give 1.0; 1.0 and 1.3 differ by more than
  // 0.25 and give nothing.
  const auto left = bank.HeightAt(spot.x - spot.width / 2);
  const auto right = bank.HeightAt(spot.x + spot.width / 2);
  if (!left || !right || std::abs(*left - *right) > kMostTilt) return std::nullopt;
  return std::min(*left, *right);
}

// What the designer has put up: landmarks, ledges, traps, props.
std::vector<Rect> PlacedPictures() {
  std::vector<Rect> pictures;
  for (const Ref<SpriteRenderer>& picture : World::Current().FindAll<SpriteRenderer>())
    if (picture->sprite && picture->sortingLayer != "Background" && picture->blend != Blend::Add)
      pictures.push_back(picture->Bounds());
  return pictures;
}

bool Covers(const SceneObject& thing, const std::vector<Rect>& pictures) {
  const Rect whole = thing.Find<SpriteRenderer>()->Bounds();
  const Rect core = Rect::Around(whole.Center(), whole.Size() * kCore);
  return std::ranges::any_of(pictures, [core](Rect other) { return other.Overlaps(core); });
}

// What is tall must hide neither a ledge nor a boss.
void SetBackIfTall(SceneObject& thing) {
  // The same shift for each part keeps their order among themselves.
  if (thing.Find<SpriteRenderer>()->Bounds().max.y - thing.position().y < kTall) return;
  for (const Ref<Drawable>& part : thing.FindAllInChildren<Drawable>())
    part->sortingOrder -= kOrdersBack;
}

bool Suits(Strewn::Where where, Vec2 place) {
  // Inside needs true from IsIndoors and Outside needs false; Anywhere never asks.
  return where == Strewn::Anywhere || IsIndoors(place) == (where == Strewn::Inside);
}

}  // namespace

void Strewn::AtStart() {
  const Ref<MapGroup>& scenery = MapGroup::Instance();
  if (!scenery || density <= 0) return;
  const Terrain& bank = *object().Find<Terrain>();
  const float from = bank.LeftEnd().x, to = bank.RightEnd().x;
  // The absolute value matters: casting a negative float to an unsigned type is undefined.
  Random random(static_cast<std::uint64_t>(std::abs(from * 31 + to * 977)) + seed);
  // Gathered before the loop, so this bank's own pieces are missing from it; `taken` keeps those
  // apart.
  const std::vector<Rect> placed = PlacedPictures();
  std::vector<Spot> taken;

  for (const Kind& kind : kinds) {
    // With every = 4 and density = 2 the step is 2, and gaps run from 1 to 3. A high density
    // cannot push the step below the width.
    const float step = std::max(kind.every / density, kind.width);
    for (float x = from + random.Real(0, step); x < to; x += step * random.Real(0.5f, 1.5f)) {
      const Spot spot{x, kind.width};
      // Two things of width 1 need 0.84 between their centres.
      const auto isInTheWay = [spot](Spot other) {
        return std::abs(other.x - spot.x) < kClearance * (other.width + spot.width);
      };
      const std::optional<float> y = Footing(bank, spot);
      if (!y || std::ranges::any_of(taken, isInTheWay) || !Suits(kind.where, {x, *y})) continue;

      SceneObject& thing = *CreateFromTemplate(kind.what);
      const float size = 1 + random.Real(-kSizeSpread, kSizeSpread);
      thing.SetPosition({x, *y});
      thing.SetLocalScale(Scaled(thing.localScale(), {random.Below(0, 2) ? size : -size, size}));
      // Bounds depend on position and scale, so this must follow both. A rejected spot stays free
      // for later kinds.
      if (Covers(thing, placed)) {
        thing.Destroy();
        continue;
      }
      taken.push_back(spot);
      SetBackIfTall(thing);
      scenery->Adopt(thing);
    }
  }
}

}  // namespace game
