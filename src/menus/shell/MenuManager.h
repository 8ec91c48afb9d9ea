#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string_view>
#include <vector>

#include "core/InScene.h"
#include "engine/sound/SoundClip.h"
#include "engine/ui/Label.h"
#include "menus/shell/FormUI.h"
#include "menus/weapons/ETypeWeapon.h"

namespace game {

enum class Localization0 : std::int32_t;
class BestSaleCalculator;
class FormBase;
class FormMainMenu;
class NV_UI;
class PopupBuy;
class PopupDailyGift;
class PopupDailySale;
class PopupGift;
class PopupInformation;
class PopupLeaderboard;
class PopupLuckySpin;
class PopupQuest;
class PopupStarterPack;
class PopupWarningUpgrade;
class TopBar;
class TutorialUIManager;

// Runs a menu scene: starts its form, answers the back key and leads to other forms.
class MenuManager : public Component, public InScene<MenuManager> {
 public:
  static constexpr int kOrder = 1;  // forms start before they are shown

  Ref<SceneObject> popupCanvas;
  Ref<SceneObject> formCanvas;
  Ref<SceneObject> objLoading;
  Ref<Label> txtPercentLoading;
  Asset<SoundClip> bgMenu;
  Ref<TopBar> topUI;
  Ref<SceneObject> obj_Characters;
  Ref<TutorialUIManager> tutorial;
  std::vector<Ref<SceneObject>> listPopup;  // the back key closes the one in front
  Ref<Label> txt_NameForm;

  // Found in the scene; absent where it has none
  Ref<FormBase> formCurrent;
  Ref<FormMainMenu> formMainMenu;
  std::vector<Ref<NV_UI>> MainCharacters;  // below `obj_Characters`, by the soldier's number
  Ref<PopupInformation> popupInformation;
  Ref<PopupBuy> popupBuy;
  Ref<PopupLeaderboard> popupLeaderboard;
  Ref<PopupWarningUpgrade> popupWarningUpgrade;

  // Absent until someone needs them
  Ref<PopupDailyGift> popupDailyGift;
  Ref<PopupLuckySpin> popupLuckySpin;
  Ref<PopupGift> popupGift;
  Ref<PopupQuest> popupQuest;
  Ref<PopupStarterPack> popupStarterPack;
  Ref<PopupDailySale> popupDailySale;
  Ref<BestSaleCalculator> popupSaleFromServer;

  template <class Popup>
  Popup& Need(Ref<Popup>& popup) {
    if (!popup) popup = AddPopup(Popup::kTemplate).template Find<Popup>();
    return *popup;
  }

  Ref<SceneLoad> async;  // of the next scene

  // What the next form must know
  static inline FormUI formLast = FormUI::None;
  static inline std::array<FormUI, kFormCount> backFormSpec{};  // where back leads from each form
  static inline int IDMapSelect = 0;
  static inline int IDLevelSelect = 0;  // within the map
  static inline int IDDifficultSelect = 0;
  static inline ETypeWeapon indexTabSpecial{};  // on which the weapon form opens
  // Forgets all that forms and tutorials keep between scenes, as the end of the program does.
  static void ForgetRun();

  // `FormUI::None` asks whether to quit.
  void ChangeForm(FormUI formNext, FormUI backformSpec = FormUI::None);
  void BackForm();
  void HomeForm();
  bool ChangeTab(int index);
  void ClearPopUpStack();
  bool CloseFormPopup();                   // false: none was open
  void LoadScene(std::string_view scene);  // behind the loading panel
  NV_UI& ShowSoldier();                    // the one in use, and no other
  static std::string_view GetNameForm(FormUI formUI);

  void AtCreation() override;
  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(MenuManager, (),
                       (popupCanvas, formCanvas, objLoading, txtPercentLoading, bgMenu, topUI,
                        obj_Characters, tutorial, listPopup, txt_NameForm, BackForm, HomeForm,
                        ChangeTab),
                       (), ())

 private:
  void FollowScreen();
  SceneObject& AddPopup(std::string_view path);
  bool IsBusy() const;
  void AnswerBackKey();
  bool CloseTopPopup();
  void AskToQuit(Localization0 title);

  Vec2 screen_;  // pixels, for which the form is laid out
};

inline MenuManager& Menu() { return *MenuManager::Instance(); }

}  // namespace game
