#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/InScene.h"
#include "engine/Event.h"
#include "engine/camera/CameraCinematic.h"

namespace game {

// The end of a level: between two lines the player runs on by himself, into the victory or to the
// boss. The second child is the last line; it tells how long the level is.
class PreGameOver : public Component, public InScene<PreGameOver> {
 public:
  bool isStart = false;  // he is running
  bool isinit = false;
  bool hasBoss = false;
  bool isPreviewCamera = false;  // the boss is shown before he gets there
  Ref<CameraCinematic> cinematics;
  std::function<void()> skipPreviewEvent;  // of a boss that has more to skip
  Event<> OnStarted;
  Event<> OnEnded;

  void OnInit();
  void StopPreviewCamera();
  void EndMap();
  bool IsRunning() const;  // by himself, and not before a boss was shown

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PreGameOver, (), (hasBoss, isPreviewCamera, cinematics, EndMap), (), ())

 private:
  void StartRun();
  void ShowBoss();
  void EndRun();
  void BeginFight();
};

}  // namespace game
