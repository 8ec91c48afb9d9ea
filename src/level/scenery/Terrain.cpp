#include "level/scenery/Terrain.h"

#include "engine/World.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr Color kOutline{0.106f, 0.102f, 0.141f, 1};
constexpr float kOutlineWidth = 0.04f;
constexpr float kSteepest = 1.2f;  // rise for each unit along; nothing grows where it is steeper
constexpr float kLeastDepth = 6;
constexpr int kOrderOfEarth = -10;

bool IsSteep(Vec2 from, Vec2 to) { return std::abs(to.y - from.y) > kSteepest * (to.x - from.x); }

template <class T>
T& AddDrawn(SceneObject& object, int order) {
  T& drawn = object.Add<T>();
  drawn.sortingLayer = "Forceground";
  drawn.sortingOrder = order;
  return drawn;
}

}  // namespace

std::optional<float> GroundAt(float x) {
  std::optional<float> highest;
  for (const Ref<Terrain>& bank : World::Current().FindAll<Terrain>())
    highest = std::max(highest, bank->HeightAt(x));
  return highest;
}

Vec2 Terrain::LeftEnd() const { return object().position() + path.front(); }
Vec2 Terrain::RightEnd() const { return object().position() + path.back(); }

std::optional<float> Terrain::HeightAt(float x) const {
  std::optional<float> height;
  for (size_t i = 1; i < path.size(); ++i) {
    const Vec2 from = object().position() + path[i - 1], to = object().position() + path[i];
    if (x >= from.x && x <= to.x && from.x < to.x)
      height = std::max(height, std::optional(Lerp(from.y, to.y, (x - from.x) / (to.x - from.x))));
  }
  return height;
}

void Terrain::AtCreation() {
  for (const Vec2 point : path) bottom = std::min(bottom, point.y - kLeastDepth);
  std::vector<Vec2> outline = path;
  outline.insert(outline.begin(), {path.front().x, bottom});
  outline.push_back({path.back().x, bottom});
  object().Add<EdgeCollider>().path = outline;
  world().Build([&] {
    MeshRenderer& mesh = AddDrawn<MeshRenderer>(AddPart("Earth"), kOrderOfEarth);
    mesh.outline = outline;
    mesh.material.texture = earth;
    AddSides(outline);
    AddGrass();
  });
}

SceneObject& Terrain::AddPart(std::string_view name) {
  return world().Create(std::string(name), object());
}

void Terrain::AddSides(const std::vector<Vec2>& outline) {
  LineRenderer& line = AddDrawn<LineRenderer>(AddPart("Sides"), kOrderOfEarth + 1);
  line.points = outline;
  line.isLocal = true;
  line.width = kOutlineWidth;
  line.startColor = line.endColor = kOutline;
}

void Terrain::AddGrass() {
  std::vector<Vec2> meadow{path.front()};
  for (size_t i = 1; i < path.size(); ++i) {
    if (IsSteep(path[i - 1], path[i])) AddGrass(std::exchange(meadow, {}));
    meadow.push_back(path[i]);
  }
  AddGrass(std::move(meadow));
}

void Terrain::AddGrass(std::vector<Vec2> points) {
  if (points.size() < 2) return;
  float length = 0;
  for (size_t i = 1; i < points.size(); ++i) length += Distance(points[i - 1], points[i]);
  LineRenderer& line = AddDrawn<LineRenderer>(AddPart("Grass"), kOrderOfEarth + 2);
  line.points = std::move(points);
  line.isLocal = true;
  line.width = grass->size.y;
  line.materials.front().texture = grass;
  line.materials.front().tiling.x = std::max(1.0f, std::round(length / grass->size.x));
}

}  // namespace game
