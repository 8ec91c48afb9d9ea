#pragma once

#include <concepts>
#include <list>
#include <string_view>
#include <utility>

#include "core/Copies.h"
#include "enemies/BaseEnemy.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// What a boss sends out and steps itself: projectiles and minions. They stand apart from the boss,
// so that they do not move with it; one that is switched off is free for the next use.
class BossParts {
 public:
  // A copy of a template, in place and switched on. The path must outlive the boss.
  template <class T>
  T& Take(std::string_view path, Vec2 position) {
    return dynamic_cast<T&>(CopiesOf(KindsOf<T>(), path).Take(path, Group(), position));
  }
  // Those that are switched on.
  template <class T, class Call>
  void ForEach(const Call& call) {
    ForEachOf(KindsOf<T>(), [&call](auto& part) {
      if (T* wanted = dynamic_cast<T*>(&part)) call(*wanted);
    });
  }

  void Step(float deltaTime);  // those with `isInit`
  void Pause(bool pause);
  void Clear();  // minions burst, projectiles vanish
  static void Burst(BaseEnemy& minion);

 private:
  template <class Base>
  using Kinds =
      std::list<std::pair<std::string_view, Copies<Base>>>;  // may grow while it is walked

  template <class T>
  auto& KindsOf() {
    if constexpr (std::derived_from<T, BaseEnemy>) {
      return minions_;
    } else {
      return projectiles_;
    }
  }
  template <class Base>
  static Copies<Base>& CopiesOf(Kinds<Base>& kinds, std::string_view path) {
    for (auto& [known, copies] : kinds)
      if (known == path) return copies;
    return kinds.emplace_back(path, Copies<Base>()).second;
  }
  template <class Base, class Call>
  static void ForEachOf(Kinds<Base>& kinds, const Call& call) {
    for (auto& [path, copies] : kinds) copies.ForEachInUse(call);
  }
  SceneObject& Group();

  Kinds<Projectile> projectiles_;
  Kinds<BaseEnemy> minions_;
  Ref<SceneObject> group_;
};

}  // namespace game
