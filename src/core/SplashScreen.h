#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/World.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"

namespace game {

// Loads the saved game and the tables while the title is shown, then opens the menu.
class SplashScreen : public Component {
 public:
  // For those who work on the game
  bool isLoadResourceDecrypt = false;  // reads the plain tables
  bool ClearData = false;              // forgets the saved game
  bool unlockAll = false;
  bool CheatCoin = false;         // each visit to the menu makes rich
  bool isBuildMarketing = false;  // for films of the game
  bool isTesting = false;

  std::string version = ThisVersion;
  Ref<Label> txtVersion;
  Ref<SceneObject> objLoading;  // until the menu is near, it is hidden
  Ref<Label> txtLoading;
  Ref<Slider> barLoading;

  bool isDone = false;  // the menu may appear

  // What the rest of the game asks for
  static inline bool isCheckFirstOpen = false;  // the menu has not been open since the start
  static inline std::string ThisVersion = "1.0.4";
  static inline bool _CheatCoin = false;
  static inline bool _isBuildMarketing = false;
  static inline bool _isTesting = false;
  static inline bool _isLoadResourceDecrypt = false;

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(SplashScreen, (),
                       (isLoadResourceDecrypt, ClearData, unlockAll, CheatCoin, isBuildMarketing,
                        isTesting, version, txtVersion, objLoading, txtLoading, barLoading),
                       (), ())

 private:
  Routine LoadData2();
  Routine LoadMenuPages();
  // The first one to decide stops the other.
  Routine WaitingForNextScene();   // for the server's time
  Routine WaitingForNextScene2();  // no longer than that

  Ref<SceneLoad> sync_;  // of the menu
  std::vector<Asset<Sprite>> menuArt_;
  RoutineHandle waiting_;
  RoutineHandle waiting2_;
};

}  // namespace game
