#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"
#include "gameplay/LevelSetup.h"

namespace engine {
class Canvas;
class Label;
}  // namespace engine

namespace game {

class AudioManager;
class BaseCharactor;
class BaseEnemy;
class BombManager;
class BossManager;
class BulletManager;
class CoinManager;
class FxManager;
class GameStateManager;
class GiftsManager;
class HUDManager;
class PlayerMain;
class SkillManager;
class TutorialGamePlay;
namespace StarMission {
class Mission;
}

// The hub of a play scene: it builds the level step by step, and then drives every manager of the
// scene by the state of the game.
class GameManager : public Component, public InScene<GameManager> {
 public:
  GameManager();
  ~GameManager() override;

  static inline bool isPlay = false;

  // The scene's managers; some scenes lack some of them.
  Ref<GameStateManager> StateManager;
  Ref<HUDManager> hudManager;
  Ref<BulletManager> bulletManager;
  Ref<BombManager> bombManager;
  Ref<AudioManager> audioManager;
  Ref<GiftsManager> giftManager;
  Ref<SkillManager> skillManager;
  Ref<BossManager> bossManager;
  Ref<CoinManager> coinManager;
  Ref<FxManager> fxManager;
  Ref<TutorialGamePlay> TutorialManager;
  Ref<SceneObject> FakeLoading;
  Ref<Label> textFakeLoading;
  Ref<Canvas> mCanvas;
  Ref<SceneObject> tfAutoTarget;  // marks the enemy that the player aims at

  Ref<PlayerMain> player;
  Ref<SceneObject> NPC;
  std::vector<Ref<BaseEnemy>> ListEnemy;       // alive
  std::vector<Ref<BaseCharactor>> ListKorrin;  // everybody on the player's side

  bool isInit = false;
  bool isRescue = false;  // the revive offer is used up
  int Level = 0;          // from 0; special levels from 1000
  int CheckPoint = -1;
  float RatePower = 0;  // share of damage that a weak player loses
  std::vector<Ref<SceneObject>> listRevival;
  std::unique_ptr<StarMission::Mission> mMission;
  bool isDoubleCoin = false;
  bool isDoubleExp = false;
  bool isTrapMode = false;
  bool isJetpackMode = false;
  int MAX_COIN_DROP = 0;  // what the level's enemies may still drop
  int COIN_COLLECTED = 0;
  int CountEnemyDie = 0;  // since the pause panel last opened
  int TotalEnemyKilled = 0;
  int numberGrenades = 0;  // at the start of the level
  int numberHpPack = 0;    // medkits used
  std::function<void()> OnGameBegin;

  void UpdateTime(float deltaTime);
  void ResetTime();
  void CreateKorrin();
  int NumberGrenades() const;  // thrown in this level
  void MoveKorrin(int direction);
  void TouchUpMove();

  void AtCreation() override;
  void AtStart() override;
  void EachFrame() override;
  void EachPhysicsStep() override;
  void ApplicationPaused(bool paused) override;
  void WhenSwitchedOff() override;
  void WhenDestroyed() override;

  BOOST_DESCRIBE_CLASS(GameManager, (),
                       (StateManager, hudManager, bulletManager, bombManager, audioManager,
                        giftManager, skillManager, bossManager, coinManager, fxManager,
                        TutorialManager, FakeLoading, textFakeLoading, mCanvas, tfAutoTarget),
                       (), ())

 private:
  void UpdateRunning(float deltaTime);
  void UpdateKorrins(float deltaTime);
  void HandlePauseForOnlineMode(bool paused);
  void CloseWithBackKey();
  void ResumeWithBackKey();

  LevelSetup setup_{*this};
};

// The fight that is on.
inline GameManager& Game() { return *GameManager::Instance(); }

}  // namespace game
