/*
 * Puts human limits on the scripted player by overriding its hooks. Knows filters the dangers that
 * the dodger takes into account, Wish adds misjudged jumps and pauses, React delays and spoils
 * evasions, and Press slows the keys. They all measure time in frame_, which Poll advances before
 * the base class runs. They also share random_, so an added or reordered draw changes the rest of
 * a run with the same seed.
 */
#include "tools/Person.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>

#include "bosses/frame/Omen.h"
#include "enemies/BaseEnemy.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

// clang-format off
constexpr Limits kPeople[] = {
    // name      reaction        edges   notices   wrong  halts  stands  grenade  medkit
    {"beginner", 0.40f, 0.08f,   0.090f, 0.45f, 2, 0.10f, 0.60f, 10,     0.2f,    0.25f},
    {"average",  0.32f, 0.06f,   0.055f, 0.70f, 3, 0.05f, 0.35f, 25,     0.5f,    0.35f},
    {"good",     0.25f, 0.04f,   0.030f, 0.90f, 5, 0.02f, 0.10f, 90,     0.9f,    0.45f},
};
// clang-format on

constexpr long kSecond = 60;  // frames
constexpr long kBetweenDecisions = 6;
constexpr long kBetweenPresses = 5;  // of a key
constexpr long kLongestStay = 150;
constexpr long kStands = 45;
constexpr long kNever = std::numeric_limits<long>::max();
constexpr float kLearnsPerTry = 0.15f;  // of what he overlooks
constexpr float kLearnsAtMost = 0.5f;

// Each try removes a share of what is overlooked, up to half. For "average", two tries give 1 -
// 0.30 * 0.70 = 0.79, and from the fourth on it stays at 0.85.
float NoticesAfter(int tries, const Limits& limits) {
  const float learnt = std::min(kLearnsPerTry * static_cast<float>(tries), kLearnsAtMost);
  return 1 - (1 - limits.notices) * (1 - learnt);
}

// Of a mark he sees a part, too.
bool IsInView(const SceneObject& danger) {
  const Ref<Omen> omen = danger.Find<Omen>();
  const auto [min, max] = omen ? omen->Area() : Rect{danger.position(), danger.position()};
  return LevelCamera().viewPos.Meets({min.x, min.y, max.x, max.y});
}

bool IsAnyInView() {
  return std::ranges::any_of(Game().ListEnemy, [](const Ref<BaseEnemy>& enemy) {
    return enemy && enemy->HP > 0 && enemy->isInCamera;
  });
}

}  // namespace

const Limits& LimitsOf(std::string_view name) {
  const auto person = std::ranges::find(kPeople, name, &Limits::name);
  if (person == std::end(kPeople)) throw std::invalid_argument(Text("nobody plays as ", name));
  return *person;
}

// The limits are kept by reference and must outlive the person, as the entries of kPeople do.
Person::Person(const Limits& limits, std::uint64_t seed, int earlierTries)
    : limits_(limits), notices_(NoticesAfter(earlierTries, limits)), random_(seed) {
  dodger_.knows = [this](const SceneObject& danger) { return Knows(danger); };
  dodger_.follows = limits.follows;
}

void Person::Poll(Input& input) {
  ++frame_;
  // A danger that goes unseen for a whole frame is forgotten, and must be noticed afresh when it
  // returns.
  std::erase_if(sights_, [this](const Sight& sight) { return sight.lastSeen < frame_ - 1; });
  ScriptedPlayer::Poll(input);
  Press(input, Key::Q, IsGameRunning() && LocalSoldier().PercentHP() < limits_.medkitBelow);
}

// Eyes

bool Person::Knows(const SceneObject& danger) {
  if (!IsInView(danger)) return false;
  auto sight = std::ranges::find(sights_, &danger, &Sight::danger);
  if (sight == sights_.end()) sight = sights_.insert(sight, {&danger, frame_, frame_, kNever});
  sight->lastSeen = frame_;
  // The first look comes at once, later ones every 60 frames until one succeeds. Then the reaction
  // still has to pass: 0.32 s is about 19 frames. Until a look succeeds, kNever keeps the
  // comparison below false.
  if (sight->knownFrom == kNever && frame_ >= sight->nextLook) {
    sight->nextLook = frame_ + kSecond;
    if (Chance(notices_)) sight->knownFrom = frame_ + ReactionFrames();
  }
  return frame_ >= sight->knownFrom;
}

// Head

Dodger::Move Person::Wish(const PlayerMain& player, const Ref<BaseEnemy>& boss) {
  // Drawn anew only on the ground, so that the error stays the same throughout a leap.
  if (player._controller->isGrounded() && !pathfinder_.isLeaping())
    pathfinder_.misjudgement = AroundZero(limits_.edgeError);
  const Dodger::Move wish = ScriptedPlayer::Wish(player, boss);
  return !boss && Stays(player) ? Dodger::Move{} : wish;
}

bool Person::Stays(const PlayerMain& player) {
  // The chance to halt is drawn once, when the view goes from empty to occupied. The stay ends
  // after 150 frames, or as soon as no living enemy is in view.
  const bool hadCompany = std::exchange(hasCompany_, IsAnyInView());
  if (hasCompany_ && !hadCompany && Chance(limits_.halts)) staysUntil_ = frame_ + kLongestStay;
  return hasCompany_ && frame_ < staysUntil_ && player._controller->isGrounded() &&
         !Game().isJetpackMode;
}

Dodger::Move Person::React(Dodger::Move wish, Dodger::Move evasion) {
  const bool wasEvading = std::exchange(isEvading_, evasion != wish);
  if (isEvading_ && !wasEvading && Chance(limits_.wrongWay)) errsUntil_ = frame_ + ReactionFrames();
  // The average interval is spread over the frames: with standsEvery at 10 and 60 frames a second,
  // the chance is 1 in 600 per frame.
  if (Chance(kFrameTime / limits_.standsEvery)) standsUntil_ = frame_ + kStands;
  const bool leaps = !isEvading_ && wish.jumps;  // he has seen the edge come
  // In between, the last decision is repeated, so an error or a pause takes effect only at the
  // next one.
  if (frame_ >= decidesAt_ || leaps) {
    decidesAt_ = frame_ + kBetweenDecisions;
    decision_ = evasion;
    if (frame_ < errsUntil_) decision_.way = -decision_.way;
    if (frame_ < standsUntil_) decision_ = {};
  }
  return decision_;
}

// Fingers

void Person::Press(Input& input, Key key, bool isDown) {
  long& pressedAt = pressedAt_[static_cast<int>(key)];
  // A change that comes too soon is dropped, not stored, so the caller must ask again. This holds
  // for releases, too.
  if (isDown == input.IsHeld(key) || frame_ < pressedAt + kBetweenPresses) return;
  if (key == Key::C && isDown && !Chance(limits_.grenade)) return;
  pressedAt = frame_;
  input.SetKey(key, isDown);
}

// The sum of three even draws has a standard deviation of 1 and stays within 3. So "good" reacts
// after 0.25 s, give or take at most 0.12 s, and the time cannot become negative.
float Person::AroundZero(float deviation) {
  return deviation * (random_.Real(-1, 1) + random_.Real(-1, 1) + random_.Real(-1, 1));
}

long Person::ReactionFrames() {
  return std::lround((limits_.reaction + AroundZero(limits_.deviation)) / kFrameTime);
}

std::shared_ptr<InputSource> MakePlayer(const Limits* person, std::uint64_t seed,
                                        int earlierTries) {
  if (!person) return std::make_shared<ScriptedPlayer>();
  return std::make_shared<Person>(*person, seed, earlierTries);
}

}  // namespace game
