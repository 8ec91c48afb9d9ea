/*
 * Fills a list of labels with the release notes and sends the player to the update page.
 */
#include "progression/popups/PopupWarningUpdateGame.h"

#include "core/data/GameConfig.h"
#include "online/backend/FirebaseDatabaseManager.h"

namespace game {

void PopupWarningUpdateGame::Show() {
  PopupBase::Show();
  std::vector<std::string> lines = FirebaseDatabaseManager::Instance().version.ReleaseNotes;
  // A blank note would get a label of its own. Only this copy is changed.
  std::erase(lines, "");
  notes->CreateObj(static_cast<int>(lines.size()));
  for (size_t i = 0; i < lines.size(); ++i) notes->listObjs[i]->Find<Label>()->text = lines[i];
}

void PopupWarningUpdateGame::UpdateGame() {
  OnClose();
  GameConfig::OpenUpdateURL();
}

}  // namespace game
