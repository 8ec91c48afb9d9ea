#pragma once

#include "core/Game.h"
#include "engine/Routine.h"

namespace game {

class GameManager;

// Builds the level for the game manager, step by step behind a loading counter.
class LevelSetup {
 public:
  explicit LevelSetup(GameManager& game) : game_(game) {}

  // A level that was started by itself, without the menus, gets what they would have prepared.
  void LoadWhatMenusLoad();
  Routine Run();

 private:
  void ChooseLevel();
  void CreateMission();
  Routine BuildMatch();
  void InitManagers();
  void FillLevel();
  void Begin();
  bool HasDescription() const;
  Routine Build();
  void ShowAdverts();
  void ShowProgress(int percent);
  void ShowTimeLabel(bool isShown);

  GameManager& game_;
};

}  // namespace game
