#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <vector>

#include "engine/Component.h"
#include "engine/Math.h"

class b2Body;
class b2Fixture;
class b2Shape;

namespace engine {

class Body;

// A shape that meets others: solid, or a trigger that only tells. It belongs to the nearest Body on
// its object or above; without one it stands where its object stands. An object may have several.
// Changed fields count from the next physics step on.
class Collider : public Component {
 public:
  ~Collider() override;

  bool isTrigger = false;
  bool isOneWay = false;  // stops only what comes down on it

  Rect bounds() const;  // in the world
  Ref<Body> body() const { return body_; }
  bool Touches(const Collider& other) const;

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;
  void WhenDestroyed() override;

  BOOST_DESCRIBE_CLASS(Collider, (), (isTrigger, isOneWay), (), ())

 protected:
  enum class Form { Convex, Round, Chain };
  explicit Collider(Form form);
  // The points of the shape in the space of its object; for a round one its centre and a point on
  // the rim.
  virtual void AddPoints(std::vector<Vec2>& points) const = 0;

 private:
  friend class Contacts;
  friend class Physics;

  bool TakePoints();  // true if they changed
  void BuildShape();

  // What physics knows of this collider. The shape stands in the space of the body's object, or of
  // its own, without that object's scale.
  const Form form_;
  int id_ = 0;  // in order of appearance
  bool isAttached_ = false;
  Ref<Body> body_;
  std::vector<Vec2> points_;
  Affine fit_{{0, 0}, {0, 0}, {0, 0}};  // from this object's space to that of the shape
  std::unique_ptr<b2Shape> shape_;
  bool hasExtent_ = false;  // false for a shape scaled down to nothing, which meets nobody
  Vec2 position_;
  float rotation_ = 0;
  Vec2 axis_{1, 0};
  Rect bounds_;
  int layer_ = 0;
  int proxy_ = -1;                // its place in the tree
  b2Body* ground_ = nullptr;      // holds a solid shape that has no body
  b2Fixture* fixture_ = nullptr;  // there while it is solid
};

class BoxCollider final : public Collider {
 public:
  BoxCollider() : Collider(Form::Convex) {}
  Vec2 offset;
  Vec2 size{1, 1};
  BOOST_DESCRIBE_CLASS(BoxCollider, (Collider), (offset, size), (), ())

 private:
  void AddPoints(std::vector<Vec2>& points) const override;
};

class CircleCollider final : public Collider {
 public:
  CircleCollider() : Collider(Form::Round) {}
  Vec2 offset;
  float radius = 0.5f;
  BOOST_DESCRIBE_CLASS(CircleCollider, (Collider), (offset, radius), (), ())

 private:
  void AddPoints(std::vector<Vec2>& points) const override;
};

// A convex shape with three to eight corners.
class PolygonCollider final : public Collider {
 public:
  PolygonCollider() : Collider(Form::Convex) {}
  std::vector<Vec2> path;
  BOOST_DESCRIBE_CLASS(PolygonCollider, (Collider), (path), (), ())

 private:
  void AddPoints(std::vector<Vec2>& points) const override;
};

// A line of ground without seams. It is solid on the right-hand side as one walks along the path:
// drawn from left to right it carries what stands on it. A path that ends where it began is closed.
class EdgeCollider final : public Collider {
 public:
  EdgeCollider() : Collider(Form::Chain) {}
  std::vector<Vec2> path;
  BOOST_DESCRIBE_CLASS(EdgeCollider, (Collider), (path), (), ())

 private:
  void AddPoints(std::vector<Vec2>& points) const override;
};

}  // namespace engine
