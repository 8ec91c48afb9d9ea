/*
 * Keeps a list of particles that is moved, refilled and tested against colliders once a frame in
 * `AfterUpdates`, then read by `Draw` and `Bounds`. Positions are in the world, or in the object's
 * space if `isLocal`; `Space` gives the pose that leads from there to the world, and whatever
 * reads positions for use outside must apply it. `time_` and `due_` carry the emission from frame
 * to frame, while the public controls act on the whole family of systems.
 */
#include "engine/draw/ParticleSystem.h"

#include <algorithm>
#include <cmath>

#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

namespace engine {
namespace {

// The value at `t` of a list that is spread evenly from 0 to 1; 1 or white for an empty one.
template <class T>
T Along(const std::vector<T>& list, float t, T whenEmpty) {
  if (list.empty()) return whenEmpty;
  const float place = t * static_cast<float>(list.size() - 1);
  // With three values, `t` = 0.75 gives place 1.5, halfway between the second and the third. At
  // `t` = 1 the place is the last index, and the limit on `after` prevents a read past the end.
  const size_t before = static_cast<size_t>(place);
  const size_t after = std::min(before + 1, list.size() - 1);
  return Lerp(list[before], list[after], place - static_cast<float>(before));
}

}  // namespace

template <class Call>
void ParticleSystem::ForEachSystem(const Call& call) const {
  object().ForEachInFamily([&](const SceneObject& part) {
    if (const Ref<ParticleSystem> system = part.Find<ParticleSystem>()) call(*system);
  });
}

void ParticleSystem::Play() {
  ForEachSystem([](ParticleSystem& system) {
    // Particles of an earlier run are not cleared; they fly on beside the new ones.
    system.time_ = system.due_ = 0;
    system.isEmitting_ = true;
    system.isPaused_ = false;
  });
}

void ParticleSystem::Stop() {
  ForEachSystem([](ParticleSystem& system) { system.isEmitting_ = false; });
}

void ParticleSystem::Pause(bool paused) {
  ForEachSystem([paused](ParticleSystem& system) { system.isPaused_ = paused; });
}

bool ParticleSystem::HasStopped() const {
  bool hasStopped = true;
  ForEachSystem([&](const ParticleSystem& system) {
    if (system.isEmitting_ || !system.particles_.empty()) hasStopped = false;
  });
  return hasStopped;
}

void ParticleSystem::WhenSwitchedOn() {
  particles_.reserve(static_cast<size_t>(mostParticles));
  if (playsAtOnce) Play();
}

void ParticleSystem::WhenSwitchedOff() {
  particles_.clear();
  isEmitting_ = false;
}

void ParticleSystem::AfterUpdates() {
  if (isPaused_ || object().IsHeld()) return;
  const float seconds = world().frameTime();
  // Moving comes before emitting, so that new particles are first drawn at age 0 where they start.
  // The touch test comes last and includes them.
  Move(seconds);
  if (isEmitting_) Emit(seconds);
  if (touches.bits != 0) FindTouched();
}

void ParticleSystem::Emit(float seconds) {
  const float end = std::min(time_ + seconds, duration);
  if (emits) {
    // The fraction is kept for later frames: at 45 a second and 60 frames a second, 0.75 is due
    // after the first frame and none starts; after the second it is 1.5, so one starts and 0.5
    // remains.
    due_ += rate * (end - time_);
    // The span includes its start but not its end, so a burst on the border between two frames
    // counts once. One set exactly at `duration` does not fire.
    for (const Burst& burst : bursts)
      if (burst.time >= time_ && burst.time < end) due_ += static_cast<float>(burst.count);
    Start(static_cast<int>(due_));
    due_ -= std::floor(due_);
  }
  time_ = end;
  if (time_ < duration) return;
  time_ = 0;
  isEmitting_ = loops;
}

void ParticleSystem::Start(int count) {
  // World particles take the object's pose at birth and are then free of it. Local ones are stored
  // unposed, as `Space` adds the pose later; posing them here too would apply it twice.
  const Affine pose = isLocal ? Affine() : object().pose();
  const float scale = pose.up.Length();
  // Particles beyond the limit are dropped, not put off. A negative result, after `mostParticles`
  // was lowered, starts none.
  count = std::min(count, mostParticles - static_cast<int>(particles_.size()));
  for (int i = 0; i < count; ++i) {
    const Vec2 offset{Pick({-area.x / 2, area.x / 2}), Pick({-area.y / 2, area.y / 2})};
    const Vec2 direction = DirectionOf(Pick({-spread, spread}));
    particles_.push_back({pose.Point(offset), pose.Direction(direction) * Pick(speed), 0,
                          Pick(lifetime), Pick(size) * scale, Pick(turn), Pick(spin)});
  }
}

void ParticleSystem::Move(float seconds) {
  // What stays has an age below its lifetime, which keeps `t` in `Draw` under 1.
  std::erase_if(particles_, [seconds](Particle& particle) {
    return (particle.age += seconds) >= particle.lifetime;
  });
  // The power makes drag independent of the frame rate: with a drag of 0.5, two steps of half a
  // second keep 0.71 each, together 0.5.
  const float kept = std::pow(1 - Clamp01(drag), seconds);
  for (Particle& particle : particles_) {
    particle.velocity = particle.velocity * kept + pull * seconds;
    particle.position += particle.velocity * seconds;
    particle.rotation += particle.spin * seconds;
  }
}

void ParticleSystem::FindTouched() {
  const Affine space = Space();
  const float radius = sprite ? sprite->size.y / 4 : 0;  // the edges of smoke and flames are thin
  // Gathers first and tells afterwards, so that callbacks cannot disturb the loop over the
  // particles, and a collider hit by many of them is listed once.
  touched_.clear();
  for (const Particle& particle : particles_)
    for (const Ref<Collider>& collider : world().Get<Physics>().FindInCircle(
             space.Point(particle.position), radius * particle.size, touches))
      if (!collider->isTrigger &&
          std::find(touched_.begin(), touched_.end(), collider) == touched_.end())
        touched_.push_back(collider);
  const auto tell = [this](const SceneObject& object) {
    for (size_t i = 0; i < object.components().size(); ++i)
      if (Component& component = *object.components()[i]; component.isActive())
        CallGuarded(component, "particles touched", [&] { component.ParticlesTouched(*this); });
  };
  for (const Ref<Collider>& collider : touched_) {
    // An earlier callback may have destroyed this collider. For the same reason its body and
    // object are fetched before anyone is told.
    if (!collider) continue;
    const Ref<Body> body = collider->body();
    const Ref<SceneObject> object = &collider->object();
    tell(*object);
    // A body on the collider's own object has already been told by the line above.
    if (body && object != &body->object()) tell(body->object());
  }
}

Affine ParticleSystem::Space() const { return isLocal ? object().pose() : Affine(); }

void ParticleSystem::Draw(Painter& painter) {
  if (!sprite) return;
  const Affine space = Space();
  for (const Particle& particle : particles_) {
    const float t = particle.age / particle.lifetime;
    const float size = particle.size * Along(sizes, t, 1.0f);
    // Follows the present velocity, so a picture tips over as `pull` bends its path; its own
    // rotation is added on top.
    const float ahead = pointsAhead ? AngleOf(particle.velocity) : 0;
    painter.DrawSprite(
        *sprite, space * Affine::Of(particle.position, ahead + particle.rotation, {size, size}),
        startColor * Along(colors, t, Color()), blend);
  }
}

Rect ParticleSystem::Bounds() const {
  const Affine space = Space();
  const Vec2 here = object().position();
  // Without particles the box is just the object's position.
  Rect bounds{here, here};
  // The whole diagonal, because a picture with its pivot in a corner reaches that far when turned.
  const float reach = sprite ? sprite->size.Length() : 0;
  for (const Particle& particle : particles_) {
    const Vec2 center = space.Point(particle.position);
    const Vec2 around = Vec2{reach, reach} * particle.size;
    bounds = bounds.With(center - around).With(center + around);
  }
  return bounds;
}

}  // namespace engine
