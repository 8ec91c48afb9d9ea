/*
 * Enters eight component classes of the menus in the Catalogue with a single call; CardTutorial
 * has no include of its own here, as it comes in through TutorialUI.h.
 */
#include "menus/shell/ShellComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/shell/FormBase.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ReadingOrder.h"
#include "menus/shell/TopBar.h"
#include "menus/tutorial/TutorialUI.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "menus/unused/FormMenu.h"

namespace game {

void AddShellComponents() {
  Catalogue::Add<CardTutorial, FormBase, FormMenu, MenuManager, ReadingOrder, TopBar, TutorialUI,
                 TutorialUIManager>();
}

}  // namespace game
