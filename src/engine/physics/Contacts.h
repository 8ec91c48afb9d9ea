#pragma once

#include <array>
#include <compare>
#include <vector>

#include "engine/Math.h"

namespace engine {

class Collider;
class World;

// Remembers what touches, and tells both sides of every pair what is new. Handlers may do anything:
// they run after the physics step, over a list that only the next step changes.
class Contacts {
 public:
  explicit Contacts(World& world) : world_(world) {}

  // In each step: every pair that touches now, in any order, then `Tell`.
  void AddOverlap(Collider& a, Collider& b);
  // The normal points from `b` to `a`.
  void AddCollision(Collider& a, Collider& b, Vec2 point, Vec2 normal, float speed);
  void Tell();

  // Its contacts end. Those it touched hear of it after the next step, or before it is destroyed.
  void SwitchOff(const Collider& collider);
  void Forget(const Collider& collider);

 private:
  struct Pair {
    int first = 0;
    int second = 0;
    bool isSolid = false;
    auto operator<=>(const Pair&) const = default;
  };
  enum class State { Begins, Lasts, Ends, Over };
  struct Contact {
    Pair pair;
    State state = State::Begins;
    std::array<Collider*, 2> sides{};
    std::array<bool, 2> hears{true, true};
    Vec2 point;
    Vec2 normal;  // toward the first side
    float speed = 0;
  };

  void Add(Contact contact);
  void Compare();
  void Tell(Contact& contact);
  void Tell(const Contact& contact, int side, State state);

  World& world_;
  std::vector<Contact> contacts_;  // in the order of their pairs
  std::vector<Contact> found_;
  std::vector<Contact> next_;
};

}  // namespace engine
