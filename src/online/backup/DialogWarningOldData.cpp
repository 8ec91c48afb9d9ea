/*
 * Lets the player restore a backup, found either by the device's id or by the account's. The
 * choices are hidden while a restore runs. A failure brings them back once its message is
 * answered, and a success reloads the menu scene. The restore itself is done by
 * FirebaseDatabaseManager, and its answer may come after this dialog is gone.
 */
#include "online/backup/DialogWarningOldData.h"

#include "core/data/DataLoader.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/UiRect.h"
#include "menus/shell/MenuManager.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game {

void DialogWarningOldData::Open(int version, std::function<void()> closed) {
  MenuManager& menu = *MenuManager::Instance();
  const Ref<SceneObject> made = CreateFromTemplate("Popup/DialogWarningOldData", menu.popupCanvas);
  menu.listPopup.push_back(made);
  DialogWarningOldData& dialog = *made->Find<DialogWarningOldData>();
  // The version and the callback are set before Show, so that they are in place when the dialog
  // appears.
  dialog.version = version;
  dialog.OnClosed = std::move(closed);
  dialog.Show();
}

void DialogWarningOldData::OpenIfServerHasNewer() {
  FirebaseDatabaseManager::Instance().CheckVersionFB([](int version) { Open(version); });
}

void DialogWarningOldData::Show() {
  PopupBase::Show();
  objChild->Switch(true);
}

void DialogWarningOldData::OnRestore(TypeData typeData) {
  // Hidden first, so that no second choice can be made while this one runs. Each path that fails
  // has to go through TellOfFailure, which shows the choices again.
  objChild->Switch(false);
  if (typeData == Device) return OnRestoreWithID(world().services.device->Id());
  if (!FirebaseDatabaseManager::Instance().isLoginFB)
    return TellOfFailure(Localization0::You_must_login_first, Localization0::Login);
  OnRestoreWithID(QOX::FBAndPlayfabMgr::Instance().PlayFabUserId);
}

void DialogWarningOldData::OnRestoreWithID(const std::string& id) {
  // Shown before the request, because the answer can come inside the call, for instance when the
  // id is empty. In the other order the loading sign would be closed first and then stay up.
  PopupManager::Instance()->ShowMiniLoading();
  DataLoader::LoadData();
  DataLoader::LoadDataBossMode();
  DataLoader::LoadDataCampaign();
  DataLoader::LoadDataEndlessMode();
  FirebaseDatabaseManager::Instance().DoRestoreDataWithID(id, [self = Ref(*this)](bool isRestored) {
    // Closed before the check of the dialog, so the loading sign goes away even if the dialog was
    // destroyed meanwhile. The data has been restored by then in either case.
    PopupManager::Instance()->CloseMiniLoading();
    if (!self) return;
    if (isRestored) return self->TellOfSuccess();
    self->TellOfFailure(Localization0::Cannot_connect_to_Server, Localization0::Error);
  });
}

void DialogWarningOldData::TellOfFailure(Localization0 content, Localization0 title) {
  // Captures the choices and not the dialog, and shows them whatever the answer to the message is.
  PopupManager::Instance()->ShowDialog([choices = objChild](bool) { choices->Switch(true); },
                                       Dialog2::kMessage, GetText(content), GetText(title));
}

void DialogWarningOldData::TellOfSuccess() {
  MenuManager::Instance()->tutorial->CloseTutorial();
  // Scaled to nothing and not switched off, so the dialog is out of sight while the message is
  // shown.
  object().SetLocalScale({0, 0});
  // Copies the version, so the callback doesn't depend on this dialog still being there when the
  // message is answered.
  const auto reload = [version = version](bool) {
    MenuManager::Instance()->LoadScene(SceneString::MENU);
    // Replaces the number that the restore took from the backup with the one this dialog was
    // opened with.
    ProfileManager::versionProfile->setValue(version);
  };
  PopupManager::Instance()->ShowDialog(reload, Dialog2::kMessage,
                                       GetText(Localization0::Sync_Data_Success),
                                       GetText(Localization0::Congratulations));
}

void UIManager::Popup::DialogWarningOldData::OnShow(int backupVersion,
                                                    std::function<void()> onCompleted) {
  version = backupVersion;
  onCompleted_ = std::move(onCompleted);
  // Scale and position are set anew at each showing, since an earlier use may have left the object
  // scaled to nothing.
  object().SetLocalScale({1, 1});
  UiRect::Of(object()).SetAnchoredPosition({});
  object().PutLast();
  Show();
}

void UIManager::Popup::DialogWarningOldData::WhenSwitchedOff() {
  // Switching off also happens while the world is torn down, and then the callback must not run,
  // as what it uses may be gone. It is kept after the call, so it runs at each switching off until
  // OnShow replaces it.
  if (onCompleted_ && !world().isClosing()) onCompleted_();
}

}  // namespace game
