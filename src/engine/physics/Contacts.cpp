/*
 * Turns the pairs found in a physics step into calls on the components of both sides. Add puts the
 * lower id first, so that a pair looks the same in each step; Tell compares the sorted finds with
 * the contacts kept from before, then calls the handlers. The pairs of a step must all be added
 * before Tell, since a kept pair that is missing counts as ended. SwitchOff and Forget change
 * states but never the list itself, so a handler may cause them while Tell walks it.
 */
#include "engine/physics/Contacts.h"

#include <algorithm>
#include <utility>

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"

namespace engine {

void Contacts::AddOverlap(Collider& a, Collider& b) { Add({.sides = {&a, &b}}); }

void Contacts::AddCollision(Collider& a, Collider& b, Vec2 point, Vec2 normal, float speed) {
  Add({.pair = {.isSolid = true},
       .sides = {&a, &b},
       .point = point,
       .normal = normal,
       .speed = speed});
}

void Contacts::Add(Contact contact) {
  if (contact.sides[0]->id_ > contact.sides[1]->id_) {
    std::swap(contact.sides[0], contact.sides[1]);
    contact.normal = -contact.normal;
  }
  contact.pair.first = contact.sides[0]->id_;
  contact.pair.second = contact.sides[1]->id_;
  found_.push_back(contact);
}

// Brings the contacts of the last step and those found now together.
void Contacts::Compare() {
  std::sort(found_.begin(), found_.end(),
            [](const Contact& a, const Contact& b) { return a.pair < b.pair; });
  const auto end =
      std::unique(found_.begin(), found_.end(), [](const Contact& a, const Contact& b) {
        return a.pair == b.pair;  // a line of ground touches with several of its edges
      });
  next_.clear();
  auto now = found_.begin();
  // Kept (1, 2), (3, 4) and found (2, 3), (3, 4) become (1, 2) ending, (2, 3) beginning and (3, 4)
  // lasting.
  for (const Contact& old : contacts_) {
    if (old.state == State::Over) continue;
    for (; now != end && now->pair < old.pair; ++now) next_.push_back(*now);
    next_.push_back(old);
    // A pair that SwitchOff has marked as ending does end, even if it is found again; the find
    // then follows it as a new beginning.
    if (old.state == State::Lasts && now != end && now->pair == old.pair) {
      ++now;
    } else {
      next_.back().state = State::Ends;
    }
  }
  next_.insert(next_.end(), now, end);
  contacts_.swap(next_);
  found_.clear();
}

void Contacts::Tell() {
  Compare();
  for (Contact& contact : contacts_) Tell(contact);
}

void Contacts::Tell(Contact& contact) {
  const State state = contact.state;
  if (state == State::Over) return;
  // Moved on before the handlers run: if one of them switches a collider off, SwitchOff sees a
  // contact that was announced, and its end will be told too.
  contact.state = state == State::Ends ? State::Over : State::Lasts;
  for (int side : {0, 1})
    if (contact.hears[side]) Tell(contact, side, state);
}

void Contacts::Tell(const Contact& contact, int side, State state) {
  const Collider& self = *contact.sides[side];
  Collider& other = *contact.sides[1 - side];
  const auto call = [&](Component& component) {
    if (contact.pair.isSolid) {
      if (state == State::Ends) return component.CollisionEnded(other);
      if (state == State::Lasts) return;
      component.Collided(
          {other, contact.point, side == 0 ? contact.normal : -contact.normal, contact.speed});
    } else {
      if (state == State::Begins) return component.TriggerEntered(other);
      if (state == State::Lasts) return component.TriggerHeld(other);
      component.TriggerLeft(other);
    }
  };
  const auto tell = [&](const SceneObject& object) {
    for (size_t i = 0; i < object.components().size(); ++i) {
      Component& component = *object.components()[i];
      // An end is told even with a collider off, since switching off may be what caused it.
      const bool counts = state == State::Ends || (self.isActive() && other.isActive());
      if (!counts || !component.isActive()) continue;
      CallGuarded(component, "contact", [&] { call(component); });
    }
  };
  const Ref<Body> body = self.body();
  tell(self.object());
  if (body && &body->object() != &self.object()) tell(body->object());
}

void Contacts::SwitchOff(const Collider& collider) {
  for (Contact& contact : contacts_) {
    for (int side : {0, 1}) {
      if (contact.state == State::Over || contact.sides[side] != &collider) continue;
      // What was never announced does not end either.
      contact.state = contact.state == State::Begins ? State::Over : State::Ends;
      if (!collider.object().isActive()) contact.hears[side] = false;
    }
  }
}

void Contacts::Forget(const Collider& collider) {
  for (Contact& contact : contacts_) {
    if (contact.sides[0] != &collider && contact.sides[1] != &collider) continue;
    // The last chance to tell of the end while the collider still exists.
    if (contact.state == State::Ends && !world_.isClosing()) Tell(contact);
    contact.state = State::Over;
  }
}

}  // namespace engine
