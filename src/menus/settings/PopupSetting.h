/*
 * Declares the settings popup, which divides its content between a general and an account tab. The
 * scene's widgets are held as references, and the click handlers work on them; the music and sound
 * switches share one small type, so both show their state in the same way. The describe macros
 * make the listed members reachable by name, so renaming one also changes the name under which it
 * is found.
 */
#pragma once

#include <functional>
#include <string_view>

#include "engine/ui/Image.h"
#include "progression/popups/PopupBase.h"

namespace game {

// Only declared, as a reference member needs no more here; code that uses the object needs the
// full header.
class ControllerSetting;

// Music, sound, controls and language; the player's account; the ways to the game's makers.
class PopupSetting : public PopupBase {
 public:
  // Unscoped, so that a tab converts to the plain index which `indexTabSelected` and `OpenTab`
  // take: General is 0 and Account is 1.
  enum Tab { General, Account };

  // A switch that shows by its colour, icon and word whether it is on.
  struct Switch {
    Ref<Image> ground, icon;
    Ref<Label> state;
    Asset<Sprite> spriteOn, spriteOff;

    // Const, so it cannot replace the references or sprites held here.
    void Show(bool isOn) const;

    BOOST_DESCRIBE_CLASS(Switch, (), (ground, icon, state, spriteOn, spriteOff), (), ())
  };

  static constexpr std::string_view countBackupData =
      "com.mirodane.kelvastor2.setting.countsavedata";
  static constexpr std::string_view dayResetCountBackupData =
      "com.mirodane.kelvastor2.setting.checkday";

  int indexTabSelected = General;
  std::vector<Ref<SceneObject>> obj_TabObj, obj_TabActive;
  Switch toggle_Music, toggle_Sound;
  Ref<ControllerSetting> settingControl;
  Ref<Label> txt_Control, txtLangauge, txtVersion;
  Ref<SceneObject> objLangSetting;
  std::vector<Ref<SceneObject>> objTickLangauge;  // by language
  std::vector<Asset<Sprite>> spriteIconDefault;   // by soldier
  Ref<Image> imgAvatarFB;
  Ref<Label> txtNameFB, txtIDUser;
  std::vector<Ref<SceneObject>> buttonsFB;  // login, logout

  void Show() override;
  void OnClose() override;
  void OpenTab(int indexTab);

  void OnClickMusic();
  void OnClickSound();
  void OnClickControl();
  void SetMusic();
  void SetSound();
  void SetControl();  // names the chosen layout of the controls

  void ShowLangSetting();
  // The description below lists this method and not `ShowTick`, so a handler looked up by name
  // comes through here.
  void ShowTickLang(int id) { ShowTick(id); }
  void ShowTick(int id);
  void OnComfirmLang();

  void ShowIDUser();
  void OnFBLoginSuccess();
  void OnFBLogoutSuccess();
  void OnLoginFB();
  void OnLogoutFB();
  // Static, so the question needs no instance of this popup; the caller passes in what is to
  // follow.
  static void AskToLogOut(std::function<void()> loggedOut);
  void OnSaveData();
  void OnRestoreData() {}

  void OnEmailUs();
  void OnJoinGroup();
  void OnFBPage();
  static std::string MyEscapeURL(std::string_view url);
  static bool checkPackageAppIsPresent(const std::string& package);

  BOOST_DESCRIBE_CLASS(PopupSetting, (PopupBase),
                       (indexTabSelected, obj_TabObj, obj_TabActive, toggle_Music, toggle_Sound,
                        settingControl, txt_Control, txtLangauge, txtVersion, objLangSetting,
                        objTickLangauge, spriteIconDefault, imgAvatarFB, txtNameFB, txtIDUser,
                        buttonsFB, OpenTab, OnClickMusic, OnClickSound, OnClickControl,
                        ShowLangSetting, ShowTickLang, OnComfirmLang, OnLoginFB, OnLogoutFB,
                        OnSaveData, OnEmailUs, OnJoinGroup, OnFBPage),
                       (), ())

 private:
  // Left out of the description above, so it cannot be reached by name.
  RoutineHandle checkingNetwork_;
};

}  // namespace game
