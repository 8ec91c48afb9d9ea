#pragma once

#include <boost/describe/enum.hpp>
#include <functional>
#include <string>
#include <utility>

#include "progression/popups/PopupBase.h"

namespace game {

// Offers to bring a backup into the saved game.
class DialogWarningOldData : public PopupBase {
 public:
  enum TypeData { Device, Facebook };  // under whose id it was saved
  BOOST_DESCRIBE_NESTED_ENUM(TypeData, Device, Facebook)

  Ref<SceneObject> objChild;  // the two choices
  int version = 0;            // of the backup

  static void Open(int version, std::function<void()> closed = {});  // in a menu
  static void OpenIfServerHasNewer();

  void Show() override;
  void OnRestore(TypeData typeData);
  void OnRestoreWithID(const std::string& id);

  BOOST_DESCRIBE_CLASS(DialogWarningOldData, (PopupBase), (objChild, OnRestore), (), ())

 private:
  void TellOfFailure(Localization0 content, Localization0 title);
  void TellOfSuccess();
};

namespace UIManager::Popup {

// The same, for an opener who keeps it and is told whenever it goes.
class DialogWarningOldData : public game::DialogWarningOldData {
 public:
  void OnShow(int backupVersion, std::function<void()> onCompleted);
  void WhenSwitchedOff() override;

 private:
  std::function<void()> onCompleted_;
};

}  // namespace UIManager::Popup

}  // namespace game
