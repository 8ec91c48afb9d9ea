#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/CachingComponent.h"

namespace game {

// A box that falls out of a beaten enemy or a broken prop and helps whoever takes it.
class Gift : public CachingComponent {
 public:
  enum ETYPE { HP, BINH_XANG };  // health, jetpack fuel

  int eType = HP;
  std::vector<Ref<SceneObject>> objItem;  // by kind

  void Show(int eType);

  void EachFrame() override;
  void TriggerEntered(Collider& other) override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(Gift, (), (objItem, eType), (), ())

 private:
  void PickUp(const Collider& other);
};

}  // namespace game
