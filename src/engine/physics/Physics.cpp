/*
 * Keeps Box2D and a tree of bounds in line with the scene, steps the bodies and answers queries.
 * Solid shapes become fixtures in Solids, while the tree holds triggers too and serves the queries
 * and the search for overlaps. Colliders that are switched on wait in newcomers_ until Sync
 * attaches them; Sync also takes over what was moved, so it comes before each step and each look
 * into the tree. A step hands the fields to Box2D, lets it move the bodies, writes the result back
 * to the objects and then tells the contacts.
 */
#include "engine/physics/Physics.h"

#include <box2d/box2d.h>

#include <algorithm>
#include <cstdint>
#include <utility>

#include "engine/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Figure.h"

namespace engine {
namespace {

constexpr float kFriction = 0.4f;
constexpr float kRounding = 1e-4f;  // units, degrees: less is no movement
constexpr float kSameFit = 1e-3f;   // units: less is no new shape
constexpr int kVelocityRounds = 8;
constexpr int kPositionRounds = 3;

b2Vec2 ToBox2D(Vec2 v) { return {v.x, v.y}; }
Vec2 FromBox2D(const b2Vec2& v) { return {v.x, v.y}; }
b2AABB ToBox2D(const Rect& rect) { return {ToBox2D(rect.min), ToBox2D(rect.max)}; }

void SortByDistance(Found<RayHit>& hits) {
  std::sort(hits.begin(), hits.end(),
            [](const RayHit& a, const RayHit& b) { return a.distance < b.distance; });
}

b2RayCastInput RayOf(Vec2 from, Vec2 direction, float length) {
  constexpr float kShortest = 1e-4f;  // a ray without direction still meets what it starts in
  Vec2 way = direction.Normalized() * length;
  if (way.Length() < kShortest) way = {kShortest, 0};
  return {ToBox2D(from), ToBox2D(from + way), 1};
}

Collider& ColliderOf(const b2DynamicTree& tree, int32 proxy) {
  return *static_cast<Collider*>(tree.GetUserData(proxy));
}

// Visits whatever has a tree box that meets the area. These boxes are wider than the bounds, so
// the visitor must test exactly, and it must not change the tree.
template <class Visit>
void ForEachNear(const b2DynamicTree& tree, const Rect& area, const Visit& visit) {
  struct {
    bool QueryCallback(int32 proxy) const {
      visit(ColliderOf(tree, proxy));
      return true;
    }
    const b2DynamicTree& tree;
    const Visit& visit;
  } query{tree, visit};
  tree.Query(&query, ToBox2D(area));
}

template <class Visit>
void ForEachAlong(const b2DynamicTree& tree, const b2RayCastInput& ray, const Visit& visit) {
  struct {
    float RayCastCallback(const b2RayCastInput&, int32 proxy) const {
      visit(ColliderOf(tree, proxy));
      return 1;  // all of the ray is still of interest
    }
    const b2DynamicTree& tree;
    const Visit& visit;
  } query{tree, visit};
  tree.RayCast(&query, ray);
}

Collider& ColliderOf(b2Fixture& fixture) {
  return *reinterpret_cast<Collider*>(fixture.GetUserData().pointer);
}

Vec2 VelocityOf(const Collider& collider) {
  const Ref<Body> body = collider.body();
  return body ? body->velocity : Vec2{};
}

// The nearest active body on the object or above it; one that is switched off is passed over.
Ref<Body> FindBody(const SceneObject& from) {
  for (const SceneObject* object = &from; object; object = object->parent().get())
    if (const Ref<Body> body = object->Find<Body>(); body && body->isActive()) return body;
  return nullptr;
}

bool IsWithin(const SceneObject& object, const SceneObject& family) {
  const SceneObject* above = &object;
  while (above && above != &family) above = above->parent().get();
  return above;
}

bool IsSameFit(const Affine& a, const Affine& b) {
  const auto isNear = [](Vec2 one, Vec2 other) {
    return std::abs(one.x - other.x) < kSameFit && std::abs(one.y - other.y) < kSameFit;
  };
  return isNear(a.right, b.right) && isNear(a.up, b.up) && isNear(a.origin, b.origin);
}

// A cast that passes quickly over the many components that physics has nothing to do with.
template <class T>
T* As(Component& component) {
  return component.type().isPhysical ? dynamic_cast<T*>(&component) : nullptr;
}

// The last item fills the gap, so the order of the list is not kept. An item that is not in it is
// ignored.
template <class T>
void Drop(std::vector<T*>& list, const T& item) {
  const auto found = std::find(list.begin(), list.end(), &item);
  if (found == list.end()) return;
  *found = list.back();
  list.pop_back();
}

}  // namespace

// Box2D's world: it holds the solid shapes and moves the bodies.
class Physics::Solids final : public b2World, b2ContactFilter, b2ContactListener {
 public:
  explicit Solids(const Layers& layers) : b2World({0, kGravity}), layers_(layers) {
    SetContactFilter(this);
    SetContactListener(this);
    SetAllowSleeping(false);  // the ground under a sleeping body may be moved away by its position
  }

 private:
  // Box2D asks this when two shapes come near and then keeps the answer. A change of layers
  // therefore counts only after Refilter, which TakePose and TakeLayers call.
  bool ShouldCollide(b2Fixture* a, b2Fixture* b) override {
    return layers_.Touch(ColliderOf(*a).object().layer(), ColliderOf(*b).object().layer());
  }

  // A one-way platform stops only what was above it one step ago.
  void PreSolve(b2Contact* contact, const b2Manifold*) override {
    constexpr float kSinking = 0.05f;  // units that feet may be inside and still stand
    const Collider& a = ColliderOf(*contact->GetFixtureA());
    const Collider& b = ColliderOf(*contact->GetFixtureB());
    if (!a.isOneWay && !b.isOneWay) return;
    b2WorldManifold manifold;
    contact->GetWorldManifold(&manifold);
    // Box2D's normal points from a to b; this one points from the platform to the other shape.
    const Vec2 up = FromBox2D(a.isOneWay ? manifold.normal : -manifold.normal);
    const Vec2 approach =
        a.isOneWay ? VelocityOf(a) - VelocityOf(b) : VelocityOf(b) - VelocityOf(a);
    // How far the two may have closed in within one step. At a relative speed of 10 and a step of
    // 0.02 seconds this would be 0.2, and a depth below 0.25 would still count as landing.
    const float fall = std::max(Dot(approach, up), 0.0f) * kPhysicsStep;
    const int points = contact->GetManifold()->pointCount;
    // Separations are negative inside: -0.02 and -0.01 give a depth of 0.02.
    const float depth = -*std::min_element(manifold.separations, manifold.separations + points);
    // Above 0.5 means within 60 degrees of upright. Box2D enables the contact again before the
    // next call, so this must be decided in each step.
    contact->SetEnabled(up.y > 0.5f && depth < kSinking + fall);
  }

  const Layers& layers_;
};

Physics::Physics(World& world)
    : world_(world),
      solids_(std::make_unique<Solids>(world.layers)),
      tree_(std::make_unique<b2DynamicTree>()),
      contacts_(world) {}

Physics::~Physics() = default;

void Physics::Step(float seconds) {
  Sync();
  TakeLayers();
  // Colliders come before bodies: they may make new fixtures, which need the body's bounce, and
  // may ask for the body to be weighed again.
  for (Collider* collider : colliders_) TakeFields(*collider);
  for (Body* body : bodies_) TakeFields(*body);
  solids_->Step(seconds, kVelocityRounds, kPositionRounds);
  // Must come before GiveBack, which overwrites the velocities that the bodies met with.
  FindCollisions();
  for (Body* body : bodies_) {
    // Box2D does not move a disabled body.
    if (!body->solid_->IsEnabled()) Fly(*body, seconds);
    GiveBack(*body);
  }
  // GiveBack has moved objects, and the tree must know their new places before overlaps are looked
  // up.
  Sync();
  for (Body* body : bodies_)
    for (Collider* collider : body->colliders_) FindOverlaps(*collider);
  contacts_.Tell();
}

void Physics::Add(Body& body) {
  body.position_ = body.object().position();
  body.rotation_ = body.object().rotation();
  b2BodyDef definition;
  definition.type = b2_dynamicBody;
  definition.position = ToBox2D(body.position_);
  definition.angle = body.rotation_ * kDegrees;
  body.solid_ = solids_->CreateBody(&definition);
  body.mustBeWeighed_ = true;
  bodies_.push_back(&body);
  // Colliders that were there before it now belong to it.
  body.object().ForEachInFamily([this](const SceneObject& object) {
    for (const auto& component : object.components())
      if (auto* collider = As<Collider>(*component)) Renew(*collider);
  });
}

// Each Renew takes the collider out of the body's list, which ends the loop. The fixtures must go
// while solid_ still exists, since SetSolid destroys them through it.
void Physics::Remove(Body& body) {
  while (!body.colliders_.empty()) Renew(*body.colliders_.back());
  solids_->DestroyBody(std::exchange(body.solid_, nullptr));
  Drop(bodies_, body);
}

void Physics::Add(Collider& collider) { newcomers_.push_back(&collider); }

void Physics::Remove(Collider& collider) {
  // It was never attached, so there is nothing else to undo.
  if (!collider.isAttached_) return Drop(newcomers_, collider);
  contacts_.SwitchOff(collider);
  collider.isAttached_ = false;
  Drop(colliders_, collider);
  if (collider.body_) Drop(collider.body_->colliders_, collider);
  SetSolid(collider, false);
  if (collider.ground_) solids_->DestroyBody(std::exchange(collider.ground_, nullptr));
  if (collider.proxy_ >= 0) tree_->DestroyProxy(std::exchange(collider.proxy_, -1));
}

// Lets the collider look for its body afresh in the next Sync. Its contacts end, and begin again
// if it still touches.
void Physics::Renew(Collider& collider) {
  if (!collider.isAttached_) return;
  Remove(collider);
  Add(collider);
}

// Brings physics up to date with the scene, before a step or a query.
void Physics::Sync() {
  world_.TakeMoved(moved_);
  for (const Ref<SceneObject>& moved : moved_) {
    if (!moved || !moved->isActive()) continue;
    moved->ForEachInFamily([this](const SceneObject& object) {
      for (const auto& component : object.components()) {
        if (auto* body = As<Body>(*component)) TakePose(*body);
        if (auto* collider = As<Collider>(*component)) TakePose(*collider);
      }
    });
  }
  // Comes after the moved objects, because TakePose may renew a collider and so add to this list.
  // Attach itself adds nothing to it: it has just looked up the body, so its TakePose finds no
  // reason to renew.
  for (Collider* collider : newcomers_) Attach(*collider);
  newcomers_.clear();
}

void Physics::Attach(Collider& collider) {
  // Given once and kept when the collider is switched off and on again; 0 means none yet.
  if (collider.id_ == 0) collider.id_ = ++lastId_;
  collider.isAttached_ = true;
  collider.body_ = FindBody(collider.object());
  colliders_.push_back(&collider);
  if (collider.body_) {
    collider.body_->colliders_.push_back(&collider);
    collider.body_->mustBeWeighed_ = true;
  }
  // The points must be there before TakePose, which may build the shape. If the fit stayed the
  // same it only places the shape, and new points need a Reshape of their own.
  const bool hasNewPoints = collider.TakePoints();
  TakePose(collider);
  if (hasNewPoints) Reshape(collider);
  TakeFields(collider);
}

void Physics::TakePose(Body& body) {
  const Vec2 position = body.object().position();
  const float rotation = body.object().rotation();
  // After a step the object stands where GiveBack put it, so only a move from elsewhere reaches
  // Box2D.
  if (!body.solid_ || (position == body.position_ && rotation == body.rotation_)) return;
  body.position_ = position;
  body.rotation_ = rotation;
  body.solid_->SetTransform(ToBox2D(position), rotation * kDegrees);
}

void Physics::TakePose(Collider& collider) {
  if (!collider.isAttached_) return;
  const SceneObject& own = collider.object();
  const Ref<Body> body = collider.body_;
  // The object has left the family of its body, or has come under one.
  if (body ? !IsWithin(own, body->object()) : bool(FindBody(own))) return Renew(collider);

  const SceneObject& frame = body ? body->object() : own;
  collider.position_ = frame.position();
  collider.rotation_ = frame.rotation();
  collider.axis_ = DirectionOf(collider.rotation_);
  // Box2D knows no scale, so the fit carries it into the shape. With the body at (10, 0) and this
  // object at (12, 0), scaled by 2, the fit has its origin at (2, 0) and doubles the points.
  const Affine fit =
      Affine::Of(collider.position_, collider.rotation_, {1, 1}).Inverse() * own.pose();
  // Compared with the fit that the shape was built with, so slow changes add up: at 0.0004 a step,
  // the third step builds it anew.
  if (!IsSameFit(fit, collider.fit_)) {
    collider.fit_ = fit;
    Reshape(collider);
  } else {
    Place(collider);
  }
  if (std::exchange(collider.layer_, own.layer()) != own.layer() && collider.fixture_)
    collider.fixture_->Refilter();
}

void Physics::TakeFields(Collider& collider) {
  if (collider.TakePoints()) Reshape(collider);
  // Triggers get no fixture; only the tree knows them.
  const bool isSolid = !collider.isTrigger && collider.hasExtent_;
  if (isSolid != (collider.fixture_ != nullptr)) SetSolid(collider, isSolid);
}

void Physics::Reshape(Collider& collider) {
  collider.BuildShape();
  // Box2D copies a shape into its fixture, so a changed shape needs a new fixture even if it was
  // solid before.
  SetSolid(collider, !collider.isTrigger && collider.hasExtent_);
  if (collider.body_) collider.body_->mustBeWeighed_ = true;
  Place(collider);
}

Figure Physics::FigureOf(const Collider& collider) {
  return {*collider.shape_, collider.position_, collider.axis_, collider.bounds_};
}

// Where the shape stands; its place in the tree, or none for a shape without extent.
void Physics::Place(Collider& collider) {
  if (!collider.hasExtent_) {
    if (collider.proxy_ >= 0) tree_->DestroyProxy(std::exchange(collider.proxy_, -1));
    return;
  }
  const Rect before = collider.bounds_;
  collider.bounds_ = Figure(*collider.shape_, collider.position_, collider.axis_).bounds;
  if (collider.proxy_ < 0) {
    collider.proxy_ = tree_->CreateProxy(ToBox2D(collider.bounds_), &collider);
  } else {
    // The movement lets the tree stretch its box ahead, so that a steady mover needs fewer
    // updates.
    tree_->MoveProxy(collider.proxy_, ToBox2D(collider.bounds_),
                     ToBox2D(collider.bounds_.min - before.min));
  }
  if (collider.ground_)
    collider.ground_->SetTransform(ToBox2D(collider.position_), collider.rotation_ * kDegrees);
}

void Physics::SetSolid(Collider& collider, bool isSolid) {
  Body* body = collider.body_.get();
  // A reference, so that a ground body made below is kept in the collider. It stays there while
  // the collider is not solid, until Remove destroys it.
  b2Body*& holder = body ? body->solid_ : collider.ground_;
  if (collider.fixture_) holder->DestroyFixture(std::exchange(collider.fixture_, nullptr));
  if (!isSolid) return;
  if (!holder) {
    b2BodyDef definition;
    definition.position = ToBox2D(collider.position_);
    definition.angle = collider.rotation_ * kDegrees;
    holder = solids_->CreateBody(&definition);
  }
  // No density is given, because Weigh sets the mass of the body.
  b2FixtureDef definition;
  definition.shape = collider.shape_.get();
  definition.friction = kFriction;
  definition.userData.pointer = reinterpret_cast<std::uintptr_t>(&collider);
  collider.fixture_ = holder->CreateFixture(&definition);
}

void Physics::TakeLayers() {
  bool isChanged = false;
  for (int layer = 0; layer < Layers::kCount; ++layer) {
    const LayerMask touched = world_.layers.TouchedBy(layer);
    // All layers are gone through even after a difference, so that touching_ is complete for the
    // next comparison.
    isChanged |= std::exchange(touching_[layer], touched).bits != touched.bits;
  }
  if (!isChanged) return;
  for (Collider* collider : colliders_)
    if (collider->fixture_) collider->fixture_->Refilter();
}

void Physics::TakeFields(Body& body) {
  constexpr b2BodyType kTypes[] = {b2_dynamicBody, b2_kinematicBody, b2_staticBody};  // as Type
  b2Body& solid = *body.solid_;
  const b2BodyType type = kTypes[static_cast<int>(body.type)];
  const bool hasNewMass = type == b2_dynamicBody && solid.GetMass() != body.mass;
  if (body.mustBeWeighed_ || hasNewMass || solid.GetType() != type ||
      solid.IsFixedRotation() != body.isRotationFrozen) {
    // Both calls make Box2D work out the mass from the fixtures, so Weigh must come after them.
    solid.SetType(type);
    solid.SetFixedRotation(body.isRotationFrozen);
    Weigh(body);
  }
  solid.SetGravityScale(body.gravityScale);
  solid.SetLinearVelocity(ToBox2D(body.velocity));
  solid.SetAngularVelocity(body.isRotationFrozen ? 0 : body.spin * kDegrees);
  // Comes after the spin is set, which would wipe it out, and after weighing, which decides how
  // much it turns the body. It is used up here.
  solid.ApplyAngularImpulse(std::exchange(body.spinImpulse_, 0.0f), true);
  bool isSolid = false;
  for (Collider* collider : body.colliders_) {
    if (!collider->fixture_) continue;
    collider->fixture_->SetRestitution(body.bounce);
    isSolid = true;
  }
  // Without a solid shape the body is left to Fly.
  solid.SetEnabled(isSolid);
}

// Box2D spends much on each body. Bullets and others that nothing stops need none of it.
void Physics::Fly(Body& body, float seconds) {
  b2Body& solid = *body.solid_;
  // Gravity changes the velocity first, and the new velocity moves the body.
  if (body.type == Body::Type::Dynamic) body.velocity.y += kGravity * body.gravityScale * seconds;
  solid.SetLinearVelocity(ToBox2D(body.velocity));
  const float spin = solid.GetAngularVelocity();
  if (body.velocity == Vec2{} && spin == 0) return;
  solid.SetTransform(solid.GetPosition() + seconds * solid.GetLinearVelocity(),
                     solid.GetAngle() + seconds * spin);
}

// Spreads the body's mass evenly over its shapes, triggers too.
void Physics::Weigh(Body& body) {
  body.mustBeWeighed_ = false;
  // Each shape is measured with density 1, so its mass is its area. Areas of 1 at x = 0 and 3 at x
  // = 4 put the centre at 12 / 4 = 3; a body of mass 2 then has its inertia scaled by 2 / 4. Lines
  // have no area: a body with nothing else has its centre at its origin and no inertia.
  b2MassData whole{0, {0, 0}, 0};
  for (const Collider* collider : body.colliders_) {
    if (!collider->hasExtent_) continue;
    b2MassData part;
    collider->shape_->ComputeMass(&part, 1);
    whole.mass += part.mass;
    whole.center += part.mass * part.center;
    whole.I += part.I;
  }
  if (whole.mass > 0) {
    whole.center *= 1 / whole.mass;
    whole.I *= body.mass / whole.mass;
  }
  whole.mass = body.mass;
  body.solid_->SetMassData(&whole);
}

void Physics::GiveBack(Body& body) {
  const b2Body& solid = *body.solid_;
  body.velocity = FromBox2D(solid.GetLinearVelocity());
  body.spin = solid.GetAngularVelocity() / kDegrees;
  const Vec2 position = FromBox2D(solid.GetPosition());
  // Less than this is not written, so that a resting body does not move its object in each step.
  // Nothing is lost: position_ stays behind, and small steps add up until they count.
  if ((position - body.position_).SquaredLength() > kRounding * kRounding) {
    body.object().SetPosition(position);
    // Read back from the object, so that the exact comparison in TakePose finds no difference.
    body.position_ = body.object().position();
  }
  const float rotation = solid.GetAngle() / kDegrees;
  if (std::abs(rotation - body.rotation_) > kRounding) {
    body.object().SetRotation(rotation);
    body.rotation_ = body.object().rotation();
  }
}

// Solid shapes that Box2D has brought together. Bodies still show the velocities they met with.
void Physics::FindCollisions() {
  for (b2Contact* contact = solids_->GetContactList(); contact; contact = contact->GetNext()) {
    // Box2D also lists pairs that are merely near, and PreSolve disables those that pass through a
    // one-way platform.
    if (!contact->IsTouching() || !contact->IsEnabled()) continue;
    Collider& a = ColliderOf(*contact->GetFixtureA());
    Collider& b = ColliderOf(*contact->GetFixtureB());
    b2WorldManifold manifold;
    contact->GetWorldManifold(&manifold);
    const Vec2 normal = -FromBox2D(manifold.normal);
    // Only the part along the normal counts: falling at {3, -4} onto a resting floor gives 4.
    contacts_.AddCollision(a, b, FromBox2D(manifold.points[0]), normal,
                           std::abs(Dot(VelocityOf(a) - VelocityOf(b), normal)));
  }
}

// Box2D tells nothing of bodies that are moved by position, so triggers are looked up here.
void Physics::FindOverlaps(Collider& collider) {
  if (collider.proxy_ < 0) return;
  const Figure figure = FigureOf(collider);
  const LayerMask touched = world_.layers.TouchedBy(collider.layer_);
  ForEachNear(*tree_, collider.bounds_, [&](Collider& other) {
    if (!collider.isTrigger && !other.isTrigger) return;
    if (!touched.Has(other.layer_)) return;
    // Two colliders with bodies find each other; one time is enough.
    if (other.body_ == collider.body_ || (other.body_ && other.id_ < collider.id_)) return;
    if (figure.Overlaps(FigureOf(other))) contacts_.AddOverlap(collider, other);
  });
}

std::optional<RayHit> Physics::CastRay(Vec2 from, Vec2 direction, float length, LayerMask mask) {
  Found<RayHit> hits = CastRayThrough(from, direction, length, mask);
  return hits.empty() ? std::nullopt : std::optional(hits[0]);
}

// Triggers are among the hits, nearest first; the caller must pass over those it does not want.
Found<RayHit> Physics::CastRayThrough(Vec2 from, Vec2 direction, float length, LayerMask mask) {
  Sync();
  Found<RayHit> hits;
  const b2RayCastInput ray = RayOf(from, direction, length);
  const b2Vec2 way = ray.p2 - ray.p1;
  ForEachAlong(*tree_, ray, [&](Collider& collider) {
    if (world_.layers.Sees(mask, collider.layer_))
      if (const auto hit = FigureOf(collider).MeetRay(ray))
        hits.Add(
            {collider, FromBox2D(ray.p1 + hit->part * way), hit->normal, hit->part * way.Length()});
  });
  SortByDistance(hits);
  return hits;
}

Found<RayHit> Physics::CastCircleThrough(Vec2 from, float radius, Vec2 direction, float length,
                                         LayerMask mask) {
  constexpr float kThinnest = 4 * b2_linearSlop;  // Box2D sweeps nothing smaller
  if (radius < kThinnest) return CastRayThrough(from, direction, length, mask);
  Sync();
  b2CircleShape shape;
  shape.m_radius = radius;
  const Figure circle(shape, from);
  const Vec2 way = direction.Normalized() * length;
  // Covers the circle from start to end: radius 1 from (0, 0) along (5, 0) gives (-1, -1) to (6,
  // 1).
  const Rect passed = circle.bounds.With(circle.bounds.min + way).With(circle.bounds.max + way);
  Found<RayHit> hits;
  ForEachNear(*tree_, passed, [&](Collider& collider) {
    if (!world_.layers.Sees(mask, collider.layer_)) return;
    // The point of the hit is where the centre of the circle is when it touches, not the place of
    // contact.
    if (const auto hit = FigureOf(collider).MeetCircle(circle, way, passed))
      hits.Add({collider, from + way * hit->part, hit->normal, hit->part * length});
  });
  SortByDistance(hits);
  return hits;
}

Found<Ref<Collider>> Physics::FindAt(Vec2 point, LayerMask mask) {
  // A circle without radius is a point.
  return FindInCircle(point, 0, mask);
}

Found<Ref<Collider>> Physics::FindInCircle(Vec2 center, float radius, LayerMask mask) {
  b2CircleShape circle;
  circle.m_radius = radius;
  return FindIn({circle, center}, mask);
}

Found<Ref<Collider>> Physics::FindInBox(Vec2 center, Vec2 size, float degrees, LayerMask mask) {
  b2PolygonShape box;
  box.SetAsBox(size.x / 2, size.y / 2);
  return FindIn({box, center, DirectionOf(degrees)}, mask);
}

Found<Ref<Collider>> Physics::FindTouching(const Collider& collider, LayerMask mask) {
  // Must come before FigureOf, which copies the place of the collider; a later Sync would leave
  // the figure behind. A collider that was just switched on also gets its proxy here.
  Sync();
  if (collider.proxy_ < 0) return {};
  Found<Ref<Collider>> found;
  for (Ref<Collider>& other : FindIn(FigureOf(collider), mask))
    if (other != &collider) found.Add(std::move(other));
  return found;
}

Found<Ref<Collider>> Physics::FindIn(const Figure& figure, LayerMask mask) {
  Sync();
  Found<Ref<Collider>> found;
  ForEachNear(*tree_, figure.bounds, [&](Collider& collider) {
    if (world_.layers.Sees(mask, collider.layer_) && figure.Overlaps(FigureOf(collider)))
      found.Add(collider);
  });
  return found;
}

// Layers play no part here. A collider that is switched off or has no extent touches nothing.
bool Physics::Touch(const Collider& a, const Collider& b) {
  Sync();
  return a.proxy_ >= 0 && b.proxy_ >= 0 && FigureOf(a).Overlaps(FigureOf(b));
}

}  // namespace engine
