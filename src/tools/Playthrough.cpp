/*
 * Runs a level frame by frame and records how it went. Start clears the score and loads the scene,
 * each Frame advances the world and then reads the score from the game's state, and Play repeats
 * this until Frame returns false. When the scene has been left, Frame stops before reading, so the
 * score keeps its last values.
 */
#include "tools/Playthrough.h"

#include <algorithm>
#include <stdexcept>

#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/LayerSettings.h"
#include "gameplay/GameState.h"
#include "player/PlayerMain.h"
#include "progression/quests/Mission.h"

namespace game {
namespace {

constexpr float kLongest = 600;  // s until a level counts as one without an end

Services MakeServices(std::uint64_t seed, std::shared_ptr<InputSource> player, Vec2 screen) {
  Services services{.device = std::make_shared<SizedDevice>(screen),
                    .input = std::move(player),
                    .content = OpenContent(),
                    .seed = seed};
  // SceneFiles is built from the content, which must therefore be set first.
  services.scenes = std::make_shared<SceneFiles>(services.content);
  return services;
}

}  // namespace

const char* NameOf(EGamePlay result) {
  return result == EGamePlay::WIN ? "won" : result == EGamePlay::LOST ? "lost" : "stuck";
}

Playthrough::Playthrough(std::uint64_t seed, std::shared_ptr<InputSource> player, Vec2 screen)
    : world_(MakeServices(seed, std::move(player), screen)) {
  LoadLayers(world_);
}

// This body runs before the members are destroyed, so world_ still exists during the shutdown.
Playthrough::~Playthrough() { ProfileManager::shutdown(); }

void Playthrough::Start(const std::string& level) {
  score_ = {};
  foes_ = {};
  // Starting from zero makes the first health reading a gain, which counts neither as damage nor
  // as a death.
  health_ = 0;
  level_ = level;
  world_.LoadScene(level);
  world_.Frame();  // the scene takes over at its end
  if (world_.sceneName().empty()) throw std::runtime_error(Text("there is no scene ", level));
}

bool Playthrough::Frame() {
  if (beforeFrame) beforeFrame();
  world_.Frame();
  if (world_.sceneName() != level_ || !GameManager::Instance()) return false;
  KeepScore();
  const bool isOver = score_.state == EGamePlay::WIN || score_.state == EGamePlay::LOST;
  // Running out of time leaves the state neither WIN nor LOST, which NameOf calls "stuck".
  return !isOver && world_.levelTime() < kLongest;
}

const Playthrough::Score& Playthrough::Play(const std::string& level) {
  Start(level);
  while (Frame()) {
  }
  return score_;
}

void Playthrough::KeepScore() {
  const GameManager& game = Game();
  if (!game.player || !game.mMission) return;
  score_.state = GameState();
  score_.seconds = game.mMission->TimeGamePlay;
  score_.kills = game.TotalEnemyKilled;
  score_.coins = game.COIN_COLLECTED;
  score_.place = game.player->GetPosition();
  const float before = std::exchange(health_, game.player->HP);
  // Only losses add up: health of 100, 70, 90 and 60 gives 60. A death counts once, in the frame
  // in which health drops to zero.
  score_.damage += std::max(before - health_, 0.0f);
  score_.deaths += before > 0 && health_ <= 0;
  foes_.Count();
  if (score_.state == EGamePlay::WIN) score_.stars = game.mMission->Calculator();
}

}  // namespace game
