#include "engine/physics/Physics.h"

#include <box2d/b2_distance.h>
#include <box2d/box2d.h>

#include <algorithm>
#include <cstdint>
#include <utility>

#include "engine/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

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

Rect BoundsOf(const b2Shape& shape, const b2Transform& place) {
  b2AABB bounds;
  shape.ComputeAABB(&bounds, place, 0);
  for (int part = 1; part < shape.GetChildCount(); ++part) {
    b2AABB more;
    shape.ComputeAABB(&more, place, part);
    bounds.Combine(more);
  }
  return {FromBox2D(bounds.lowerBound), FromBox2D(bounds.upperBound)};
}

}  // namespace

// A shape where it stands.
struct Physics::Figure {
  const b2Shape& shape;
  const b2Transform place;
  const Rect bounds = BoundsOf(shape, place);
};

namespace {

// Visits the parts of a figure that come near to an area. Only a line of ground has several.
template <class Figure, class Visit>
void ForEachPartNear(const Rect& area, const Figure& figure, const Visit& visit) {
  if (figure.shape.GetType() != b2Shape::e_chain) return visit(0);
  const auto& line = static_cast<const b2ChainShape&>(figure.shape);
  const b2Vec2 corner = b2MulT(figure.place, ToBox2D(area.min));
  Rect near{FromBox2D(corner), FromBox2D(corner)};
  for (const Vec2 other : {area.max, Vec2{area.min.x, area.max.y}, Vec2{area.max.x, area.min.y}})
    near = near.With(FromBox2D(b2MulT(figure.place, ToBox2D(other))));
  const Vec2 margin{line.m_radius, line.m_radius};
  near = {near.min - margin, near.max + margin};
  // On which sides of the area a point lies; a part is far if both its ends lie on the same side.
  const auto sides = [&near](const b2Vec2& point) {
    return (point.x < near.min.x) | (point.x > near.max.x) << 1 | (point.y < near.min.y) << 2 |
           (point.y > near.max.y) << 3;
  };
  int start = sides(line.m_vertices[0]);
  for (int part = 0; part + 1 < line.m_count; ++part) {
    const int end = sides(line.m_vertices[part + 1]);
    if (!(start & end)) visit(part);
    start = end;
  }
}

template <class Figure>
bool Overlap(const Figure& a, const Figure& b) {
  if (!a.bounds.Overlaps(b.bounds)) return false;
  bool isFound = false;
  ForEachPartNear(b.bounds, a, [&](int partOfA) {
    ForEachPartNear(a.bounds, b, [&](int partOfB) {
      isFound = isFound || b2TestOverlap(&a.shape, partOfA, &b.shape, partOfB, a.place, b.place);
    });
  });
  return isFound;
}

template <class Figure>
std::optional<b2RayCastOutput> Meet(const b2RayCastInput& ray, const Figure& figure) {
  if (figure.shape.TestPoint(figure.place, ray.p1)) {
    b2Vec2 back = ray.p1 - ray.p2;
    back.Normalize();
    return b2RayCastOutput{back, 0};
  }
  std::optional<b2RayCastOutput> first;
  const Vec2 start = FromBox2D(ray.p1);
  ForEachPartNear(Rect{start, start}.With(FromBox2D(ray.p2)), figure, [&](int part) {
    b2RayCastOutput hit;
    if (figure.shape.RayCast(&hit, ray, figure.place, part) &&
        (!first || hit.fraction < first->fraction))
      first = hit;
  });
  return first;
}

// Where a circle that moves by `way` first touches a figure.
template <class Figure>
std::optional<b2RayCastOutput> Sweep(const Figure& circle, Vec2 way, const Rect& passed,
                                     const Figure& figure) {
  if (Overlap(circle, figure)) return b2RayCastOutput{ToBox2D(-way.Normalized()), 0};
  std::optional<b2RayCastOutput> first;
  ForEachPartNear(passed, figure, [&](int part) {
    b2ShapeCastInput cast;
    cast.proxyA.Set(&figure.shape, part);
    cast.proxyB.Set(&circle.shape, 0);
    cast.transformA = figure.place;
    cast.transformB = circle.place;
    cast.translationB = ToBox2D(way);
    b2ShapeCastOutput hit;
    if (b2ShapeCast(&hit, &cast) && (!first || hit.lambda < first->fraction))
      first = b2RayCastOutput{hit.normal, hit.lambda};
  });
  return first;
}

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

// Box2D's tree calls this with every proxy that a search comes across.
template <class Visit>
struct Visitor {
  const Visit& visit;
  bool QueryCallback(int32 proxy) const {
    visit(proxy);
    return true;
  }
  // Returns the part of the ray that is still of interest.
  float RayCastCallback(const b2RayCastInput& ray, int32 proxy) const { return visit(proxy, ray); }
};

Collider& ColliderOf(const b2DynamicTree& tree, int32 proxy) {
  return *static_cast<Collider*>(tree.GetUserData(proxy));
}

Collider& ColliderOf(b2Fixture& fixture) {
  return *reinterpret_cast<Collider*>(fixture.GetUserData().pointer);
}

Vec2 VelocityOf(const Collider& collider) {
  const Ref<Body> body = collider.body();
  return body ? body->velocity : Vec2{};
}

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
    const Vec2 up = FromBox2D(a.isOneWay ? manifold.normal : -manifold.normal);
    const Vec2 approach =
        a.isOneWay ? VelocityOf(a) - VelocityOf(b) : VelocityOf(b) - VelocityOf(a);
    const float fall = std::max(Dot(approach, up), 0.0f) * kPhysicsStep;
    const int points = contact->GetManifold()->pointCount;
    const float depth = -*std::min_element(manifold.separations, manifold.separations + points);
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
  for (Collider* collider : colliders_) TakeFields(*collider);
  for (Body* body : bodies_) TakeFields(*body);
  solids_->Step(seconds, kVelocityRounds, kPositionRounds);
  FindCollisions();
  for (Body* body : bodies_) {
    if (!body->solid_->IsEnabled()) Fly(*body, seconds);
    GiveBack(*body);
  }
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

void Physics::Remove(Body& body) {
  while (!body.colliders_.empty()) Renew(*body.colliders_.back());
  solids_->DestroyBody(std::exchange(body.solid_, nullptr));
  Drop(bodies_, body);
}

void Physics::Add(Collider& collider) { newcomers_.push_back(&collider); }

void Physics::Remove(Collider& collider) {
  if (!collider.isAttached_) return Drop(newcomers_, collider);
  contacts_.SwitchOff(collider);
  collider.isAttached_ = false;
  Drop(colliders_, collider);
  if (collider.body_) Drop(collider.body_->colliders_, collider);
  SetSolid(collider, false);
  if (collider.ground_) solids_->DestroyBody(std::exchange(collider.ground_, nullptr));
  if (collider.proxy_ >= 0) tree_->DestroyProxy(std::exchange(collider.proxy_, -1));
}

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
  for (Collider* collider : newcomers_) Attach(*collider);
  newcomers_.clear();
}

void Physics::Attach(Collider& collider) {
  if (collider.id_ == 0) collider.id_ = ++lastId_;
  collider.isAttached_ = true;
  collider.body_ = FindBody(collider.object());
  colliders_.push_back(&collider);
  if (collider.body_) {
    collider.body_->colliders_.push_back(&collider);
    collider.body_->mustBeWeighed_ = true;
  }
  const bool hasNewPoints = collider.TakePoints();
  TakePose(collider);
  if (hasNewPoints) Reshape(collider);
  TakeFields(collider);
}

void Physics::TakePose(Body& body) {
  const Vec2 position = body.object().position();
  const float rotation = body.object().rotation();
  if (!body.solid_ || (position == body.position_ && rotation == body.rotation_)) return;
  body.position_ = position;
  body.rotation_ = rotation;
  body.solid_->SetTransform(ToBox2D(position), rotation * kDegrees);
}

void Physics::TakePose(Collider& collider) {
  if (!collider.isAttached_) return;
  const SceneObject& own = collider.object();
  const Ref<Body> body = collider.body_;
  if (body ? !IsWithin(own, body->object()) : bool(FindBody(own))) return Renew(collider);

  const SceneObject& frame = body ? body->object() : own;
  collider.position_ = frame.position();
  collider.rotation_ = frame.rotation();
  collider.axis_ = DirectionOf(collider.rotation_);
  const Affine fit =
      Affine::Of(collider.position_, collider.rotation_, {1, 1}).Inverse() * own.pose();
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
  const bool isSolid = !collider.isTrigger && collider.hasExtent_;
  if (isSolid != (collider.fixture_ != nullptr)) SetSolid(collider, isSolid);
}

void Physics::Reshape(Collider& collider) {
  collider.BuildShape();
  SetSolid(collider, !collider.isTrigger && collider.hasExtent_);
  if (collider.body_) collider.body_->mustBeWeighed_ = true;
  Place(collider);
}

Physics::Figure Physics::FigureOf(const Collider& collider) {
  b2Transform place;
  place.p = ToBox2D(collider.position_);
  place.q.c = collider.axis_.x;
  place.q.s = collider.axis_.y;
  return {*collider.shape_, place, collider.bounds_};
}

// Where the shape stands; its place in the tree, or none for a shape without extent.
void Physics::Place(Collider& collider) {
  if (!collider.hasExtent_) {
    if (collider.proxy_ >= 0) tree_->DestroyProxy(std::exchange(collider.proxy_, -1));
    return;
  }
  const Rect before = collider.bounds_;
  const Figure figure = FigureOf(collider);
  collider.bounds_ = BoundsOf(figure.shape, figure.place);
  if (collider.proxy_ < 0) {
    collider.proxy_ = tree_->CreateProxy(ToBox2D(collider.bounds_), &collider);
  } else {
    tree_->MoveProxy(collider.proxy_, ToBox2D(collider.bounds_),
                     ToBox2D(collider.bounds_.min - before.min));
  }
  if (collider.ground_)
    collider.ground_->SetTransform(ToBox2D(collider.position_), collider.rotation_ * kDegrees);
}

void Physics::SetSolid(Collider& collider, bool isSolid) {
  Body* body = collider.body_.get();
  b2Body*& holder = body ? body->solid_ : collider.ground_;
  if (collider.fixture_) holder->DestroyFixture(std::exchange(collider.fixture_, nullptr));
  if (!isSolid) return;
  if (!holder) {
    b2BodyDef definition;
    definition.position = ToBox2D(collider.position_);
    definition.angle = collider.rotation_ * kDegrees;
    holder = solids_->CreateBody(&definition);
  }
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
    solid.SetType(type);
    solid.SetFixedRotation(body.isRotationFrozen);
    Weigh(body);
  }
  solid.SetGravityScale(body.gravityScale);
  solid.SetLinearVelocity(ToBox2D(body.velocity));
  solid.SetAngularVelocity(body.isRotationFrozen ? 0 : body.spin * kDegrees);
  solid.ApplyAngularImpulse(std::exchange(body.spinImpulse_, 0.0f), true);
  bool isSolid = false;
  for (Collider* collider : body.colliders_) {
    if (!collider->fixture_) continue;
    collider->fixture_->SetRestitution(body.bounce);
    isSolid = true;
  }
  solid.SetEnabled(isSolid);
}

// Box2D spends much on each body. Bullets and others that nothing stops need none of it.
void Physics::Fly(Body& body, float seconds) {
  b2Body& solid = *body.solid_;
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
  if ((position - body.position_).SquaredLength() > kRounding * kRounding) {
    body.object().SetPosition(position);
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
    if (!contact->IsTouching() || !contact->IsEnabled()) continue;
    Collider& a = ColliderOf(*contact->GetFixtureA());
    Collider& b = ColliderOf(*contact->GetFixtureB());
    b2WorldManifold manifold;
    contact->GetWorldManifold(&manifold);
    const Vec2 normal = -FromBox2D(manifold.normal);
    contacts_.AddCollision(a, b, FromBox2D(manifold.points[0]), normal,
                           std::abs(Dot(VelocityOf(a) - VelocityOf(b), normal)));
  }
}

// Box2D tells nothing of bodies that are moved by position, so triggers are looked up here.
void Physics::FindOverlaps(Collider& collider) {
  if (collider.proxy_ < 0) return;
  const Figure figure = FigureOf(collider);
  const LayerMask touched = world_.layers.TouchedBy(collider.layer_);
  const auto visit = [&](int32 proxy) {
    Collider& other = ColliderOf(*tree_, proxy);
    if (!collider.isTrigger && !other.isTrigger) return;
    if (!touched.Has(other.layer_)) return;
    // Two colliders with bodies find each other; one time is enough.
    if (other.body_ == collider.body_ || (other.body_ && other.id_ < collider.id_)) return;
    if (Overlap(figure, FigureOf(other))) contacts_.AddOverlap(collider, other);
  };
  Visitor<decltype(visit)> visitor{visit};
  tree_->Query(&visitor, ToBox2D(collider.bounds_));
}

std::optional<RayHit> Physics::CastRay(Vec2 from, Vec2 direction, float length, LayerMask mask) {
  Found<RayHit> hits = CastRayThrough(from, direction, length, mask);
  return hits.empty() ? std::nullopt : std::optional(hits[0]);
}

Found<RayHit> Physics::CastRayThrough(Vec2 from, Vec2 direction, float length, LayerMask mask) {
  Sync();
  Found<RayHit> hits;
  const b2RayCastInput ray = RayOf(from, direction, length);
  const b2Vec2 way = ray.p2 - ray.p1;
  const auto visit = [&](int32 proxy, const b2RayCastInput&) {
    Collider& collider = ColliderOf(*tree_, proxy);
    if (world_.layers.Sees(mask, collider.layer_))
      if (const auto hit = Meet(ray, FigureOf(collider)))
        hits.Add({collider, FromBox2D(ray.p1 + hit->fraction * way), FromBox2D(hit->normal),
                  hit->fraction * way.Length()});
    return 1.0f;
  };
  Visitor<decltype(visit)> visitor{visit};
  tree_->RayCast(&visitor, ray);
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
  const Figure circle{shape, b2Transform(ToBox2D(from), b2Rot(0))};
  const Vec2 way = direction.Normalized() * length;
  const Rect passed = circle.bounds.With(circle.bounds.min + way).With(circle.bounds.max + way);
  Found<RayHit> hits;
  const auto visit = [&](int32 proxy) {
    Collider& collider = ColliderOf(*tree_, proxy);
    if (!world_.layers.Sees(mask, collider.layer_)) return;
    if (const auto hit = Sweep(circle, way, passed, FigureOf(collider)))
      hits.Add(
          {collider, from + way * hit->fraction, FromBox2D(hit->normal), hit->fraction * length});
  };
  Visitor<decltype(visit)> visitor{visit};
  tree_->Query(&visitor, ToBox2D(passed));
  SortByDistance(hits);
  return hits;
}

Found<Ref<Collider>> Physics::FindAt(Vec2 point, LayerMask mask) {
  return FindInCircle(point, 0, mask);
}

Found<Ref<Collider>> Physics::FindInCircle(Vec2 center, float radius, LayerMask mask) {
  b2CircleShape circle;
  circle.m_radius = radius;
  return FindIn({circle, b2Transform(ToBox2D(center), b2Rot(0))}, mask);
}

Found<Ref<Collider>> Physics::FindInBox(Vec2 center, Vec2 size, float degrees, LayerMask mask) {
  b2PolygonShape box;
  box.SetAsBox(size.x / 2, size.y / 2);
  return FindIn({box, b2Transform(ToBox2D(center), b2Rot(degrees * kDegrees))}, mask);
}

Found<Ref<Collider>> Physics::FindTouching(const Collider& collider, LayerMask mask) {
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
  const auto visit = [&](int32 proxy) {
    Collider& collider = ColliderOf(*tree_, proxy);
    if (world_.layers.Sees(mask, collider.layer_) && Overlap(figure, FigureOf(collider)))
      found.Add(collider);
  };
  Visitor<decltype(visit)> visitor{visit};
  tree_->Query(&visitor, ToBox2D(figure.bounds));
  return found;
}

bool Physics::Touch(const Collider& a, const Collider& b) {
  Sync();
  return a.proxy_ >= 0 && b.proxy_ >= 0 && Overlap(FigureOf(a), FigureOf(b));
}

}  // namespace engine
