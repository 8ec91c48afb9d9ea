#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/Random.h"
#include "tools/ScriptedPlayer.h"

namespace game {

// What keeps a person from playing like a machine.
struct Limits {
  std::string_view name;
  float reaction, deviation;  // s until he acts on what he has noticed
  float edgeError;            // s by which he jumps too early or too late
  float notices;              // the chance that he sees a danger, each second
  size_t follows;             // dangers at once
  float wrongWay;             // the chance that he evades into the danger at first
  float halts;                // the chance that he stays until those who came into view are dead
  float standsEvery;          // s, on average
  float grenade;              // the chance that he thinks of it
  float medkitBelow;          // of all health
};
const Limits& LimitsOf(std::string_view name);  // "beginner", "average" or "good"

// Plays on the scripted player's way-finding and foresight, but with human eyes, head and fingers.
class Person : public ScriptedPlayer {
 public:
  // With each earlier try at a level he overlooks less.
  Person(const Limits& limits, std::uint64_t seed, int earlierTries = 0);
  void Poll(Input& input) override;

 protected:
  Dodger::Move Wish(const PlayerMain& player, const Ref<BaseEnemy>& boss) override;
  void Press(Input& input, Key key, bool isDown) override;

 private:
  struct Sight {
    const SceneObject* danger;
    long lastSeen;   // frames, as all here
    long nextLook;   // at which he may notice it
    long knownFrom;  // or never
  };

  Dodger::Move React(Dodger::Move wish, Dodger::Move evasion) override;
  bool Knows(const SceneObject& danger);
  bool Stays(const PlayerMain& player);
  bool Chance(float share) { return random_.Real(0, 1) < share; }
  float AroundZero(float deviation);
  long ReactionFrames();

  const Limits& limits_;
  const float notices_;
  Random random_;
  std::vector<Sight> sights_;
  Dodger::Move decision_;
  long frame_ = 0;
  long decidesAt_ = 0;
  long errsUntil_ = 0;    // into the danger
  long staysUntil_ = 0;   // to shoot those in view
  long standsUntil_ = 0;  // lost in thought
  bool isEvading_ = false;
  bool hasCompany_ = false;  // in view
  std::array<long, static_cast<int>(Key::Count)> pressedAt_{};
};

// Without limits the scripted player himself.
std::shared_ptr<InputSource> MakePlayer(const Limits* person, std::uint64_t seed,
                                        int earlierTries = 0);

}  // namespace game
