#pragma once

#include <array>
#include <memory>
#include <optional>
#include <vector>

#include "engine/Layers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/World.h"
#include "engine/physics/Contacts.h"
#include "engine/physics/Found.h"

class b2DynamicTree;
class b2World;

namespace engine {

class Body;
class Collider;
struct Figure;

struct RayHit {
  Ref<Collider> collider;
  Vec2 point;
  Vec2 normal;
  float distance = 0;  // 0 for a collider that the ray starts in
};

// Moves bodies, tells what touches, and answers questions about what is where. Queries see the
// scene as it is at that moment, triggers included; a layer mask keeps out what is not asked for.
class Physics final : public System {
 public:
  static constexpr Place kPlace = Place::Bodies;
  static constexpr float kGravity = -9.81f;  // units per second, each second

  explicit Physics(World& world);
  ~Physics() override;
  void Step(float seconds) override;

  // The direction may have any length.
  std::optional<RayHit> CastRay(Vec2 from, Vec2 direction, float length,
                                LayerMask mask = LayerMask::All());
  // Everything along the ray, nearest first, each collider once.
  Found<RayHit> CastRayThrough(Vec2 from, Vec2 direction, float length,
                               LayerMask mask = LayerMask::All());
  // The same for a ray with a width. A hit's point is where the circle's centre is at that moment.
  Found<RayHit> CastCircleThrough(Vec2 from, float radius, Vec2 direction, float length,
                                  LayerMask mask = LayerMask::All());

  Found<Ref<Collider>> FindAt(Vec2 point, LayerMask mask = LayerMask::All());
  Found<Ref<Collider>> FindInCircle(Vec2 center, float radius, LayerMask mask = LayerMask::All());
  Found<Ref<Collider>> FindInBox(Vec2 center, Vec2 size, float degrees = 0,
                                 LayerMask mask = LayerMask::All());
  Found<Ref<Collider>> FindTouching(const Collider& collider, LayerMask mask = LayerMask::All());

 private:
  friend class Body;
  friend class Collider;
  class Solids;

  void Add(Body& body);
  void Remove(Body& body);
  void Add(Collider& collider);
  void Remove(Collider& collider);
  void Forget(Collider& collider) { contacts_.Forget(collider); }
  bool Touch(const Collider& a, const Collider& b);

  void Renew(Collider& collider);

  // Before a step: what the scene has changed.
  void Sync();
  void Attach(Collider& collider);
  void TakePose(Body& body);
  void TakePose(Collider& collider);
  void TakeLayers();
  void TakeFields(Body& body);
  void TakeFields(Collider& collider);
  void Reshape(Collider& collider);
  void Place(Collider& collider);
  void SetSolid(Collider& collider, bool isSolid);
  void Weigh(Body& body);
  // After it: what became of it.
  void Fly(Body& body, float seconds);
  void GiveBack(Body& body);
  void FindCollisions();
  void FindOverlaps(Collider& collider);

  static Figure FigureOf(const Collider& collider);
  Found<Ref<Collider>> FindIn(const Figure& figure, LayerMask mask);

  World& world_;
  std::unique_ptr<Solids> solids_;
  std::unique_ptr<b2DynamicTree> tree_;  // every active collider, triggers too
  Contacts contacts_;
  std::vector<Body*> bodies_;
  std::vector<Collider*> colliders_;
  std::vector<Collider*> newcomers_;  // their bodies may still come
  std::vector<Ref<SceneObject>> moved_;
  std::array<LayerMask, Layers::kCount> touching_{};  // the layer matrix that Box2D works with
  int lastId_ = 0;
};

}  // namespace engine
