#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <functional>

#include "core/InScene.h"
#include "engine/Event.h"
#include "engine/skeleton/Skeleton.h"

namespace engine {
class SoundSource;
}

namespace game {

class ButtonSkipGameOver;
class PlayerSetupGameBegin;
class PlayerSetupGameOver;

// Brings the soldier into a level, and out of it again.
class PlayerManagerStory : public Component, public InScene<PlayerManagerStory> {
 public:
  enum class TypeBegin { RUN, JUMP };
  BOOST_DESCRIBE_NESTED_ENUM(TypeBegin, RUN, JUMP)

  TypeBegin typeBegin = TypeBegin::JUMP;
  int typeGameEnd = 0;  // 0: the level has no closing scene
  Ref<SceneObject> objJump;
  Ref<PlayerSetupGameBegin> playerRun;
  Ref<PlayerSetupGameOver> playerGameOver;
  Vec2 posPlayerStart;
  Ref<ButtonSkipGameOver> objSkip;
  Ref<Skeleton> skeletonAirPlane;
  Ref<Skeleton> skeletonEffectAirPlane;
  Ref<SoundSource> audioAirplane;

  bool isPreGameOver = false;  // the level is done, but not yet won
  Event<> OnAirPlainStartGameEnded;

  void StartAirPlain();
  void SetPosEffectAir(Vec2 position);
  void OnRunGameOver();
  // What every intro ends with.
  static void StartPlay();

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PlayerManagerStory, (),
                       (typeBegin, typeGameEnd, objJump, playerRun, playerGameOver, posPlayerStart,
                        objSkip, skeletonAirPlane, skeletonEffectAirPlane, audioAirplane),
                       (), ())

 private:
  Routine Begin();
  void RunIn();
  void DropPlayer();
  void PlayEnd();
  bool IsEndShown() const;
  void Complete();
};

}  // namespace game
