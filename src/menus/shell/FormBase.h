#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/SceneObject.h"
#include "menus/shell/FormUI.h"
#include "rtl_text/TextLocalization.h"

namespace game {

// What a menu scene is about. The `MenuManager` shows it when the scene starts.
class FormBase : public Component {
 public:
  FormUI idForm = FormUI::None;
  std::string nameForm;  // the title, where there is no `keyNameForm`
  Localization0 keyNameForm{};
  int tabOpen = 0;
  std::function<void()> OnTabClosed;  // once
  std::function<void()> OnClosed;     // once
  FormUI backForm = FormUI::None;     // unless whoever opened it has named another
  std::vector<Ref<SceneObject>> tabObject;
  std::vector<Ref<SceneObject>> Obj_Popup;    // the back key closes these first
  std::vector<Ref<SceneObject>> obj_ListTut;  // what tutorials point at
  std::vector<TextLocalization> listTextLocalization;

  virtual void Show();
  virtual void FitScreen() {}  // when it is shown, and when the window has another shape
  virtual void OnTabClose();
  virtual void OnClose();
  virtual void ClosePopup(SceneObject& popup) { popup.Switch(false); }  // one of `Obj_Popup`
  // The player comes back from a shop, a crate or a gift, and may own more than before.
  virtual void ReturnFromShop() {}
  void Localization();

  BOOST_DESCRIBE_CLASS(FormBase, (),
                       (idForm, nameForm, keyNameForm, tabOpen, backForm, tabObject, Obj_Popup,
                        obj_ListTut, listTextLocalization),
                       (), ())
};

}  // namespace game
