#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/Game.h"
#include "gameplay/GameMode.h"
#include "player/EControl.h"
#include "tools/Screens.h"

namespace engine {
class InputSource;
}

namespace game {

class Playthrough;
struct BossKind;
struct GunKind;

// The scenes of the campaign in their order, and then the samples that show designers what there
// is.
std::vector<std::string> LevelScenes();
std::vector<std::string> CampaignScenes();
// "10-19" and "10" are levels of the campaign, which is all meant without a word. Others are names.
std::vector<std::string> ChosenScenes(const std::string& choice);

// Upgrades the soldier as far as the first gun, and to so many times his first health at least.
void KeepUpWithGun(float factor = 1);

// Chooses a level as the menus would, for a player with the power that it asks for, and with a
// soldier who has kept up with his gun, or is as much tougher as the difficulty hits harder. What
// is left to do is to start its scene. Who comes back is some levels ahead: behind the last one
// follows the next difficulty.
void PrepareLevel(const std::string& scene, GameMode::Mode mode = GameMode::NORMAL, int ahead = 0);

void HealSoldier();  // while he lives and the game runs
// Pays for a revive if one is offered. Where none would be, he is healed. To be called each frame.
void KeepSoldierGoing();

struct Conditions {
  GameMode::Mode mode = GameMode::NORMAL;
  Vec2 screen = kScreens[0];
  const GunKind* gun = nullptr;  // always in his hands, as good as the first one would be
  bool hasMishaps = false;
  int grenades = 0;                  // that he takes along
  int ahead = 0;                     // levels by which his power is beyond the one that is played
  std::optional<EControl> thumbsOn;  // with two thumbs on these controls, in place of keys
};
std::unique_ptr<Playthrough> StartLevel(const std::string& scene, int seed,
                                        std::shared_ptr<InputSource> player,
                                        const Conditions& conditions);
// Where the boss is fought alone, with the first gun.
std::unique_ptr<Playthrough> StartBoss(const BossKind& kind, int seed,
                                       std::shared_ptr<InputSource> player,
                                       const Conditions& conditions);

}  // namespace game
