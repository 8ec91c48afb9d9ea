/*
 * Runs the settings popup: music, sound, controls, language, the social account, cloud saves and
 * the support links. Show and OpenTab refresh the widgets from the saved profile and the login
 * state, and each click handler changes the state first and then redraws its own part. A cloud
 * save passes through a chain of a daily count, a network check, a question, the save and a
 * message. Routines started here belong to the popup and end when it is closed.
 */
#include "menus/settings/PopupSetting.h"

#include <cctype>

#include "core/SplashScreen.h"
#include "core/data/DataLoader.h"
#include "core/data/ReadAsset.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/Utf8.h"
#include "menus/settings/SettingController.h"
#include "menus/shell/MenuManager.h"
#include "online/OnlineServices.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/backend/PlayfabManager.h"
#include "online/backup/UserSaveToFirebase.h"
#include "online/device/OpenPage.h"
#include "online/promotion/WyNetworkUtils.h"
#include "platform/system/ThisSystem.h"
#include "player/controls/ControllerSetting.h"
#include "progression/daily/SavedDay.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"

namespace game {
namespace {

// The refusal text in OnSaveData names the number 3 itself, so it must change along with this.
constexpr int kSavesPerDay = 3;
constexpr Color kOn{0.37254903f, 0.80784315f, 0.5411765f, 1};
constexpr Color kOff{0.5882353f, 0.5882353f, 0.5882353f, 1};

// A page that opens in the social network's application, where that is installed.
struct SocialLink {
  std::string app;
  std::string web;
};
BOOST_DESCRIBE_STRUCT(SocialLink, (), (app, web))

struct Support {
  std::string mail;
  std::string socialPackage;
  SocialLink group, page;
};
BOOST_DESCRIBE_STRUCT(Support, (), (mail, socialPackage, group, page))

Support ReadSupport() {
  const Asset<Support> support = ReadAsset<Support>(World::Current(), "settings/support.json");
  // If the file can't be read, all the fields are empty strings.
  return support ? *support : Support{};
}

void Open(const std::string& link) {
  PopupManager::Click();
  OpenPage(link);
}

void Open(SocialLink Support::*which) {
  // The copy must stay alive here, since link refers into it.
  const Support support = ReadSupport();
  const SocialLink& link = support.*which;
  // The app link is only used when the network's own application is on the device; otherwise the
  // web page opens.
  Open(PopupSetting::checkPackageAppIsPresent(support.socialPackage) ? link.app : link.web);
}

void Tell(Localization0 content, std::string title) {
  PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kMessage, GetText(content),
                                       std::move(title));
}

void Ask(Localization0 content, Localization0 title, std::function<void()> yes) {
  // A "no" just closes the question, and nothing is called.
  const auto answered = [yes = std::move(yes)](bool isYes) {
    if (isYes) yes();
  };
  PopupManager::Instance()->ShowDialog(answered, Dialog2::kQuestion, GetText(content),
                                       GetText(title));
}

int SavesLeft() {
  // Before the first save nothing is stored, and the full count applies.
  return World::Current().preferences.GetInt(PopupSetting::countBackupData, kSavesPerDay);
}
void SetSavesLeft(int count) {
  World::Current().preferences.Set(PopupSetting::countBackupData, count);
}

// It is called from Show, so a popup left open past the change of day gets its new count the next
// time it is shown.
void RenewSavesDaily() {
  SavedDay saveToday(PopupSetting::dayResetCountBackupData);
  if (!saveToday.IsNewDay()) return;
  saveToday.Set();
  SetSavesLeft(kSavesPerDay);
}

void TellOfSave(bool isSaved) {
  PopupManager::Instance()->CloseMiniLoading();
  if (!isSaved) return Tell(Localization0::Cannot_connect_to_Server, GetText(Localization0::Error));
  // Only a save that succeeded is counted: from 3 left it goes to 2, while a failure leaves 3.
  SetSavesLeft(SavesLeft() - 1);
  Tell(Localization0::Save_data_successfully, GetText(Localization0::Congratulations));
}

void SaveToCloud() {
  DataLoader::LoadDataBossMode();
  DataLoader::LoadDataCampaign();
  DataLoader::LoadDataEndlessMode();
  PopupManager::Instance()->ShowMiniLoading();
  FirebaseDatabaseManager& database = FirebaseDatabaseManager::Instance();
  Database::Backup::UserSaveToFirebase backup;
  backup.isLoginFB = database.isLoginFB;
  // The callback holds its own copy of the backup, since it runs after this function may have
  // returned. It is mutable because the flag in that copy is cleared.
  database.DoSaveData(database.IDPlayFab, backup, [backup](bool isSaved) mutable {
    TellOfSave(isSaved);
    // For a logged-in player a second save goes under the device's id, with the flag now false. It
    // has no callback, so it is neither announced nor counted.
    if (isSaved && std::exchange(backup.isLoginFB, false))
      FirebaseDatabaseManager::Instance().DoSaveData(backup.idDevice, backup);
  });
}

// Takes the result of the network check, so it also serves directly as that check's callback.
void AskToSave(bool isOnline) {
  if (!isOnline)
    return Tell(Localization0::Please_check_your_network_connection_and_try_again,
                GetText(Localization0::Warning));
  Ask(Localization0::This_action_helps_you_save_your_game_progress_on_the_server,
      Localization0::Save_Data, SaveToCloud);
}

}  // namespace

void PopupSetting::Show() {
  PopupBase::Show();
  OpenTab(indexTabSelected);
  SetMusic();
  SetSound();
  SetControl();
  RenewSavesDaily();
  txtVersion->text = "v " + SplashScreen::ThisVersion;
}

void PopupSetting::OnClose() {
  // Routines stop even when only the control panel is closed below, so a pending network check
  // can't bring up its question afterwards.
  StopRoutines();
  // With the control panel open, the first close hides just that panel, and the popup itself needs
  // another.
  if (settingControl->isActive()) return settingControl->Hide();
  PopupBase::OnClose();
}

void PopupSetting::OpenTab(int indexTab) {
  PopupManager::Click();
  ShowOnly(obj_TabObj, indexTab);
  ShowOnly(obj_TabActive, indexTab);
  // Changing tabs also closes the language list, and a tick that was not confirmed has no effect.
  objLangSetting->Switch(false);
  txtLangauge->text = kLanguageNames[static_cast<int>(PopupManager::language)];
  if (FirebaseDatabaseManager::Instance().isLoginFB) {
    OnFBLoginSuccess();
  } else {
    OnFBLogoutSuccess();
  }
  ShowIDUser();
}

void PopupSetting::Switch::Show(bool isOn) const {
  ground->color = isOn ? kOn : kOff;
  icon->sprite = isOn ? spriteOn : spriteOff;
  state->text = UpperCase(GetText(isOn ? Localization0::On : Localization0::Off));
}

void PopupSetting::SetMusic() { toggle_Music.Show(ProfileManager::settingProfile->IsMusic); }
void PopupSetting::SetSound() { toggle_Sound.Show(ProfileManager::settingProfile->IsSound); }

void PopupSetting::SetControl() {
  // Type 0 is A, 1 is B and 2 is C. The letter is read straight by index, so a new control type
  // needs a letter here.
  const char letter = "ABC"[ProfileManager::settingProfile->TypeControl.Data()];
  txt_Control->text = Text(GetText(Localization0::Control), ' ', letter);
}

void PopupSetting::OnClickMusic() {
  SettingController::SwitchMusic();
  SetMusic();
}

void PopupSetting::OnClickSound() {
  SettingController::SwitchSound();
  SetSound();
}

void PopupSetting::OnClickControl() {
  PopupManager::Click();
  // The label is redrawn through the callback, as the choice is made later in the other panel.
  settingControl->Show([this] { SetControl(); });
}

void PopupSetting::ShowLangSetting() {
  // The tick goes back to the language in use before the list appears, which drops a choice left
  // unconfirmed.
  ShowTick(static_cast<int>(PopupManager::language));
  objLangSetting->Switch(true);
}

void PopupSetting::ShowTick(int id) { ShowOnly(objTickLangauge, id); }

void PopupSetting::OnComfirmLang() {
  // The ticks themselves hold the choice. Their index is stored as the Language value, so they
  // must stand in the order of that enum.
  for (int i = 0; i < std::ssize(objTickLangauge); ++i) {
    if (!objTickLangauge[i]->isSwitchedOn()) continue;
    PopupManager::language = static_cast<Language>(i);
    world().preferences.Set(PopupManager::SaveLanguage, i);
  }
  // Loading the menu again builds its texts in the new language.
  MenuManager::Instance()->LoadScene(SceneString::MENU);
}

void PopupSetting::ShowIDUser() {
  const std::string& id = FirebaseDatabaseManager::Instance().IDPlayFab;
  // The id comes from the login, so an empty one is told to the player as a lost connection.
  txtIDUser->text = id.empty() ? GetText(Localization0::You_Lost_Internet) : "ID: " + id;
}

void PopupSetting::OnFBLoginSuccess() {
  using Social = QOX::FBAndPlayfabMgr;
  // Name and picture may arrive late and in either order, so each has its own routine and the
  // button changes without waiting for them.
  StartRoutine(Social::WaitForPicture(
      [this](Asset<Sprite> picture) { imgAvatarFB->sprite = std::move(picture); }));
  StartRoutine(Social::WaitForName(
      [this](const std::string& name) { txtNameFB->text = WithoutMarkup(name); }));
  ShowOnly(buttonsFB, 1);
}

void PopupSetting::OnFBLogoutSuccess() {
  imgAvatarFB->sprite = spriteIconDefault.at(ProfileManager::settingProfile->IDChar);
  txtNameFB->text = GetText(Localization0::Anonymous_User);
  ShowOnly(buttonsFB, 0);
}

void PopupSetting::OnLoginFB() { PopupManager::Click(); }

// loggedOut runs only after a "yes", and after the logout itself.
void PopupSetting::AskToLogOut(std::function<void()> loggedOut) {
  Ask(Localization0::Do_you_want_to_logout_facebook, Localization0::Logout, [loggedOut] {
    QOX::FBAndPlayfabMgr::Instance().LogOutFacebook();
    loggedOut();
  });
}

void PopupSetting::OnLogoutFB() {
  AskToLogOut([self = Ref(*this)] {
    FirebaseDatabaseManager::Instance().isLoginFB = false;
    self->OnFBLogoutSuccess();
    // A new login without the social account follows, and the id on show is refreshed when it is
    // done.
    PlayfabManager::Instance()->LoginToPlayfab([self] {
      // The popup may be gone by the time the login ends, so the reference is tested first.
      if (self) self->ShowIDUser();
    });
  });
}

void PopupSetting::OnSaveData() {
  // The count is checked before the network, so a player with none left sees 0/3 at once.
  if (SavesLeft() <= 0)
    return Tell(Localization0::You_can_only_save_data_3_times_per_day,
                Text(GetText(Localization0::Save_Data), SavesLeft(), '/', kSavesPerDay));
  // With nothing to try the network on, it is not blamed.
  if (OnlineServices::Instance().settings.reachability.empty()) return AskToSave(true);
  // An earlier check is stopped first, or two quick taps could ask the question twice.
  checkingNetwork_.Stop();
  checkingNetwork_ = StartRoutine(WyNetworkUtils::CheckInternetConnection(AskToSave));
}

void PopupSetting::OnEmailUs() {
  const std::string mail = ReadSupport().mail;
  if (mail.empty()) return Open(mail);
  const std::string body = Text(
      "Please Enter your message here\n\n\n\n________\n\nPlease Do Not Modify This",
      "\n\nVersion: ", SplashScreen::ThisVersion, "\n\nModel: ", platform::ThisSystem::Model(),
      "\n\nID: ", txtIDUser->text, "\n\nOS: ", platform::ThisSystem::Description(), "\n\n________");
  // Subject and body hold spaces, slashes and line breaks, which would break the link if they were
  // not escaped.
  Open(Text("mailto:", mail, "?subject=", MyEscapeURL("FEEDBACK/SUGGESTION"),
            "&body=", MyEscapeURL(body)));
}

void PopupSetting::OnJoinGroup() { Open(&Support::group); }
void PopupSetting::OnFBPage() { Open(&Support::page); }

std::string PopupSetting::MyEscapeURL(std::string_view url) {
  constexpr std::string_view kDigits = "0123456789ABCDEF";
  std::string escaped;
  // The byte must be unsigned: a negative char is not allowed in isalnum and would give a wrong
  // index into kDigits.
  for (const unsigned char byte : url) {
    if (std::isalnum(byte) || byte == '-' || byte == '_' || byte == '.') {
      escaped += static_cast<char>(byte);
    } else {
      // A space is 32, so 32 / 16 = 2 and 32 % 16 = 0 give %20, and a slash, 47, gives %2F. A
      // UTF-8 letter of two bytes becomes two such groups.
      escaped += {'%', kDigits[byte / 16], kDigits[byte % 16]};
    }
  }
  return escaped;
}

bool PopupSetting::checkPackageAppIsPresent(const std::string& package) {
  return platform::ThisSystem::HasApplication(package);
}

}  // namespace game
