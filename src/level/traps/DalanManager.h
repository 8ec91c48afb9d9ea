#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// Lets a stone roll every few seconds, between a zone that starts it and one that stops it.
class DalanManager : public Component {
 public:
  Ref<SceneObject> tfNguonPhat;  // where they appear
  bool isbegin = false;
  float timeCounter = 0;  // s since the last one

  void OnBegin();
  void OnStop() { isbegin = false; }
  void OnUpdate(float deltaTime);

  BOOST_DESCRIBE_CLASS(DalanManager, (), (tfNguonPhat, OnBegin, OnStop), (), ())
};

}  // namespace game
