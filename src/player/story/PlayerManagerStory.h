#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>

#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/Math.h"

namespace game {

class PlayerSetupGameBegin;
class PlayerSetupGameOver;
class StoryPlane;

// Brings the soldier into a level, and out of it again.
class PlayerManagerStory : public Component, public InScene<PlayerManagerStory> {
 public:
  enum class TypeBegin { RUN, JUMP };
  BOOST_DESCRIBE_NESTED_ENUM(TypeBegin, RUN, JUMP)

  TypeBegin typeBegin = TypeBegin::JUMP;
  int typeGameEnd = 0;  // 0: the level has no closing scene
  Ref<StoryPlane> plane;
  Ref<PlayerSetupGameBegin> playerRun;
  Vec2 posPlayerStart;
  Ref<PlayerSetupGameOver> playerGameOver;
  Ref<SceneObject> objSkip;  // the button that ends the closing scene

  bool isPreGameOver = false;  // the level is done, but not yet won
  Event<> OnAirPlainStartGameEnded;

  void StartAirPlain();
  void SetPosEffectAir(Vec2 position);
  void OnRunGameOver();
  // What every intro ends with.
  static void StartPlay();

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PlayerManagerStory, (),
                       (typeBegin, typeGameEnd, plane, playerRun, posPlayerStart, playerGameOver,
                        objSkip),
                       (), ())

 private:
  Routine Begin();
  void RunIn();
  void DropPlayer(Vec2 door);
  Routine FollowPlayer();
  void PlayEnd();
  bool HasClosingScene() const;
  void Complete();
};

}  // namespace game
