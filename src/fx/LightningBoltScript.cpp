/*
 * Draws a jagged line that changes shape whenever its timer runs out. OnInit shows it and picks
 * the line for the gun's rank, SetEnds places both ends, and EachFrame calls Trigger for new
 * points and a texture cell. Between shapes SetEnds moves just the first and last point, so the
 * ends follow their targets while the bends stay. Switching off clears points, ends and timer.
 */
#include "fx/LightningBoltScript.h"

#include "engine/World.h"
#include "engine/draw/LineRenderer.h"
#include "engine/sound/SoundSource.h"
#include "fx/FxManager.h"
#include "fx/SoundSettings.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

constexpr int kLeastGenerations = 2;
constexpr int kMostGenerations = 8;
constexpr float kLeastChaos = 0.08f;
constexpr float kMostChaos = 0.25f;

void ShowAt(const Ref<SceneObject>& effect, Vec2 position) {
  if (!effect) return;
  effect->SetPosition(position);
  effect->Switch(true);
}

}  // namespace

// A bolt that shows already keeps its shape: emptied each frame, it would be dark most of the time.
void LightningBoltScript::OnInit(const Ref<PlayerMain>& player) {
  object().Switch(true);
  if (mSound) mSound->volume = IsSoundOn() ? 1 : 0;
  if (IsPreview) return;
  const int rank = player->GunCurrent->WeaponCurrent().cacheGunProfile->RankUpgrade();
  const Ref<LineRenderer>& look = lineRenderers.at(rank);
  if (lineRenderer != look) lineRenderer->points.clear();
  lineRenderer = look;
}

void LightningBoltScript::SetEnds(Vec2 start, Vec2 end) {
  StartPosition = start;
  EndPosition = end;
  ShowAt(StartEffect, start);
  ShowAt(EndEffect, end);
  if (lineRenderer->points.empty()) return;
  lineRenderer->points.front() = Start();
  lineRenderer->points.back() = End();
}

void LightningBoltScript::ClearEffect() {
  if (IsPreview) return;
  if (StartEffect) StartEffect->Switch(false);
  if (EndEffect) EndEffect->Switch(false);
}

Vec2 LightningBoltScript::Start() const {
  return StartObject ? StartObject->position() + StartPosition : StartPosition;
}

Vec2 LightningBoltScript::End() const {
  return EndObject ? EndObject->position() + EndPosition : EndPosition;
}

void LightningBoltScript::EachFrame() {
  // In manual mode a shape lasts for one Duration after Trigger, then the line is emptied.
  if (timer <= 0 && ManualMode) {
    timer = Duration;
    lineRenderer->points.clear();
  } else if (timer <= 0) {
    Trigger();
  }
  timer -= FrameTime();
  if (!IsPreview) FitShapeToLength();
}

// A long bolt has more bends, and strays less for its length.
void LightningBoltScript::FitShapeToLength() {
  const float length = Distance(Start(), End());
  // Length 13 gives 13 / 2 = 6 halvings, and 1 / 13 = 0.077 is raised to 0.08. Length 0 divides to
  // infinity and is held at 0.25.
  Generations = std::clamp(static_cast<int>(length) / 2, kLeastGenerations, kMostGenerations);
  ChaosFactor = std::clamp(1 / length, kLeastChaos, kMostChaos);
}

void LightningBoltScript::Trigger() {
  // An overrun shortens the next shape: with Duration 0.05 and the timer at -0.01, 0.04 is left.
  timer = Duration + std::min(timer, 0.0f);
  Generate(lineRenderer->points);
  const int cell = NextCell();
  const Vec2 size{1.0f / Columns, 1.0f / Rows};
  for (Material& material : lineRenderer->materials) {
    material.tiling = size;
    // Cells are counted row by row: with 4 columns and 2 rows, cell 5 lies at (0.25, 0.5).
    material.offset = {size.x * (cell % Columns), size.y * (cell / Columns)};
  }
}

// Every piece is halved and its middle pushed aside, by half as much from generation to generation.
void LightningBoltScript::Generate(std::vector<Vec2>& points) {
  if (Generations < 0 || Generations > kMostGenerations) return points.clear();
  const size_t pieces = size_t{1} << Generations;
  // Room for the 257 points of the longest bolt, so later shapes need no new memory.
  points.reserve((1 << kMostGenerations) + 1);
  points.resize(pieces + 1);
  points.front() = Start();
  points.back() = End();
  float offset = Distance(Start(), End()) * ChaosFactor;
  // With 2 generations there are 4 pieces and 5 points: point 2 is set first, then 1 and 3 between
  // their finished neighbours.
  for (size_t span = pieces; span > 1; span /= 2, offset /= 2) {
    for (size_t i = 0; i < pieces; i += span) {
      const Vec2 way = points[i + span] - points[i];
      const Vec2 aside = Vec2{-way.y, way.x}.Normalized() * RandomGenerator.Real(-offset, offset);
      points[i + span / 2] = points[i] + way / 2 + aside;
    }
  }
}

int LightningBoltScript::NextCell() {
  const int cells = Rows * Columns;
  const int step = shapesDrawn_++;
  if (cells <= 1) return 0;
  switch (AnimationMode) {
    case LightningBoltAnimationMode::Random:
      return RandomGenerator.Below(0, cells);
    case LightningBoltAnimationMode::Loop:
      return step % cells;
    case LightningBoltAnimationMode::PingPong:
      return static_cast<int>(PingPong(step, cells - 1));
    case LightningBoltAnimationMode::None:
      break;
  }
  return 0;
}

void LightningBoltScript::WhenSwitchedOff() {
  if (mSound) mSound->Stop();
  ClearEffect();
  StartPosition = EndPosition = {};
  timer = 0;
  if (lineRenderer) lineRenderer->points.clear();
  if (!IsMainCharacter || IsPreview) return;
  const Ref<GameManager>& game = GameManager::Instance();
  if (game && game->fxManager) game->fxManager->ReleaseEffectLighting();
}

}  // namespace game
