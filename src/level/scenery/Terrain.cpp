/*
 * Builds a bank of earth out of its path and tells how high the ground is at a given x. At
 * creation the path is closed off down to the bottom, and this outline gives the collider, the
 * earth, its darker bands and the strips of grass or side along the surface. Each bank enters a
 * shared list when it is constructed and leaves it when it is destroyed; GroundAt goes through
 * that list without making one of its own.
 */
#include "level/scenery/Terrain.h"

#include <stdexcept>

#include "engine/World.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr Color kShade{0.106f, 0.102f, 0.141f, 0.32f};  // under the grass
constexpr float kShadeDepth = 0.36f;                    // units from the surface to its middle
constexpr float kShadeWidth = 0.4f;
constexpr Color kBand{0.106f, 0.102f, 0.141f, 0.16f};
constexpr float kBands[] = {1.1f, 2.4f, 4.2f};  // units below the surface
constexpr float kSlant = 0.9f;                  // units along for each unit up
constexpr float kCorners[] = {0.9f, 0.4f};  // units that a band's corners lose, one after another
constexpr float kAboveSide = 0.04f;         // units: the surface's own outline
constexpr float kFoot = kShadeDepth + kShadeWidth / 2;  // a side stands as deep in the ground below
constexpr float kSteepest = 1.2f;  // rise for each unit along; nothing grows where it is steeper
constexpr float kLeastDepth = 6;
// The parts stack up from here: earth -10, bands -9, shade -8, grass -7 and sides -6, so a side
// covers the end of the grass that it meets.
constexpr int kOrderOfEarth = -10;

// The points must go from left to right. A rise of 3 over 2 units is steep, as 3 > 2.4, and a rise
// of 2 is not. A vertical piece is steep at any height.
bool IsSteep(Vec2 from, Vec2 to) { return std::abs(to.y - from.y) > kSteepest * (to.x - from.x); }

template <class T>
T& AddDrawn(SceneObject& object, int order) {
  T& drawn = object.Add<T>();
  drawn.sortingLayer = "Forceground";
  drawn.sortingOrder = order;
  return drawn;
}

// Each inner point gives way to two, one towards either neighbour, while both ends stay. The line
// must not be empty.
std::vector<Vec2> WithoutCorners(const std::vector<Vec2>& line, float cut) {
  std::vector<Vec2> rounded{line.front()};
  for (size_t i = 1; i + 1 < line.size(); ++i)
    for (const Vec2 neighbour : {line[i - 1], line[i + 1]}) {
      // At most a third of a piece goes at either end, so cuts from both ends cannot cross. A cut
      // of 0.9 takes a tenth of a piece 9 units long, but a third of one of 2 units.
      const float share = std::min(cut / Distance(line[i], neighbour), 1 / 3.0f);
      rounded.push_back(Lerp(line[i], neighbour, share));
    }
  rounded.push_back(line.back());
  return rounded;
}

// A picture that repeats along the points as often as it fits.
void Lay(SceneObject& part, const Asset<Sprite>& picture, std::vector<Vec2> points, int order) {
  // The length is measured first, because the points are moved into the line below.
  float length = 0;
  for (size_t i = 1; i < points.size(); ++i) length += Distance(points[i - 1], points[i]);
  LineRenderer& line = AddDrawn<LineRenderer>(part, order);
  line.points = std::move(points);
  line.isLocal = true;
  line.width = picture->size.y;
  line.materials.front().texture = picture;
  // A whole number of pictures, at least one, so none is cut off at the end. A picture 2 units
  // wide on a line of 7.2 repeats 4 times, each squeezed to 1.8.
  line.materials.front().tiling.x = std::max(1.0f, std::round(length / picture->size.x));
}

// All that there are: fliers ask for the ground in the middle of a fight, where no list may be
// made.
std::vector<Terrain*> banks;

}  // namespace

std::optional<float> GroundAt(float x) {
  std::optional<float> highest;
  // An empty optional counts as less than any height, so a bank that does not reach x changes
  // nothing, and the result stays empty where there is no ground.
  for (const Terrain* bank : banks)
    if (!bank->IsDestroyed() && &bank->world() == &World::Current() &&
        bank->object().CountsAsActive())
      highest = std::max(highest, bank->HeightAt(x));
  return highest;
}

Terrain::Terrain() { banks.push_back(this); }
Terrain::~Terrain() { std::erase(banks, this); }

Vec2 Terrain::LeftEnd() const { return object().position() + path.at(0); }
Vec2 Terrain::RightEnd() const { return object().position() + path.at(path.size() - 1); }

std::optional<float> Terrain::HeightAt(float x) const {
  std::optional<float> height;
  for (size_t i = 1; i < path.size(); ++i) {
    const Vec2 from = object().position() + path[i - 1], to = object().position() + path[i];
    // Vertical pieces are left out, as they would divide by zero. At the x of a cliff the pieces
    // on both sides count and the higher one wins: with (0,0), (4,0), (4,3), (8,3), x = 4 gives 3.
    if (x >= from.x && x <= to.x && from.x < to.x)
      height = std::max(height, std::optional(Lerp(from.y, to.y, (x - from.x) / (to.x - from.x))));
  }
  return height;
}

void Terrain::AtCreation() {
  if (path.empty()) throw std::runtime_error("it needs a path");
  // The bottom lies at least 6 units below the lowest point: a path that goes down to -5 moves it
  // from -8 to -11.
  for (const Vec2 point : path) bottom = std::min(bottom, point.y - kLeastDepth);
  std::vector<Vec2> outline = path;
  // The outline starts and ends at the bottom, so its first and last pieces are vertical and
  // become sides.
  outline.insert(outline.begin(), {path.front().x, bottom});
  outline.push_back({path.back().x, bottom});
  object().Add<EdgeCollider>().path = outline;
  world().Build([&] {
    MeshRenderer& mesh = AddDrawn<MeshRenderer>(AddPart("Earth"), kOrderOfEarth);
    mesh.outline = outline;
    mesh.material.texture = earth;
    for (const float depth : kBands) AddBand(depth);
    AddStrips(outline);
  });
}

SceneObject& Terrain::AddPart(std::string_view name) {
  return world().Create(std::string(name), object());
}

// From there on, all that lies deeper is darker. Inside a cliff it rises at a slant.
void Terrain::AddBand(float depth) {
  std::vector<Vec2> edge;
  for (size_t i = 0; i < path.size(); ++i) {
    const Vec2 before = i > 0 ? path[i - 1] : path[i];
    const Vec2 after = i + 1 < path.size() ? path[i + 1] : path[i];
    float x = path[i].x;
    // Only the top of a cliff moves, inwards. With a cliff from (4,0) to (4,3), the top of the
    // band 1.1 deep comes to x = 6.7, y = 1.9.
    if (IsSteep(before, path[i])) x += std::max(path[i].y - before.y, 0.0f) * kSlant;
    if (IsSteep(path[i], after)) x -= std::max(path[i].y - after.y, 0.0f) * kSlant;
    const float from = edge.empty() ? path.front().x : edge.back().x;
    // A point never goes back behind the one before it, nor past the next point of the path if
    // that lies further on. Were the next one at x = 5, the 6.7 would become 5.
    const Vec2 point{std::clamp(x, from, std::max(from, after.x)), path[i].y - depth};
    if (edge.empty() || point != edge.back()) edge.push_back(point);
  }
  // The second, smaller cut works on the corners that the first one left, so an inner point ends
  // up as four.
  for (const float cut : kCorners) edge = WithoutCorners(edge, cut);
  // These come after the rounding, so that the lower corners stay sharp and meet the earth's.
  edge.insert(edge.begin(), {path.front().x, bottom});
  edge.push_back({path.back().x, bottom});
  MeshRenderer& band = AddDrawn<MeshRenderer>(AddPart("Band"), kOrderOfEarth + 1);
  band.outline = std::move(edge);
  band.material.tiling = {0, 0};  // plain colour needs no pieces
  band.material.tint = kBand;
}

// Cuts the outline wherever it changes between steep and walkable. A flat path gives a side, a
// strip of grass and another side.
void Terrain::AddStrips(const std::vector<Vec2>& outline) {
  std::vector<Vec2> strip{outline.front()};
  const auto add = [&](bool isSteep) {
    if (isSteep) {
      AddSide(strip);
    } else {
      AddGrass(strip);
    }
    // The next strip starts at the point where this one ended, so no gap opens, and each strip
    // that is added has at least two points.
    strip = {strip.back()};
  };
  for (size_t i = 1; i < outline.size(); ++i) {
    const bool isSteep = IsSteep(outline[i - 1], outline[i]);
    strip.push_back(outline[i]);
    if (i + 1 == outline.size() || isSteep != IsSteep(outline[i], outline[i + 1])) add(isSteep);
  }
}

void Terrain::AddSide(std::vector<Vec2> points) {
  const auto lengthen = [](Vec2& end, Vec2 next) {
    // Both ends grow outwards: an upper one by 0.04 units, a lower one by 0.56, which hides its
    // foot in the ground.
    end += (end - next).Normalized() * (end.y > next.y ? kAboveSide : kFoot);
  };
  lengthen(points.front(), points[1]);
  lengthen(points.back(), points[points.size() - 2]);
  Lay(AddPart("Side"), side, std::move(points), kOrderOfEarth + 4);
}

void Terrain::AddGrass(std::vector<Vec2> points) {
  LineRenderer& shade = AddDrawn<LineRenderer>(AddPart("Shade"), kOrderOfEarth + 2);
  shade.isLocal = true;
  shade.width = kShadeWidth;
  shade.startColor = shade.endColor = kShade;
  shade.points = points;
  // The shade is 0.4 units wide, so it reaches from 0.16 to 0.56 below the surface, just as deep
  // as the foot of a side.
  for (Vec2& point : shade.points) point.y -= kShadeDepth;
  Lay(AddPart("Grass"), grass, std::move(points), kOrderOfEarth + 3);
}

}  // namespace game
