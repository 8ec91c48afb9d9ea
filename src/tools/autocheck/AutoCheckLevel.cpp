/*
 * Copies a scene's settings into the static state of the walk, and ends a level by posting an
 * event. EndsBy lets at most one event pass, and none while isAutoCheck is false.
 */
#include "tools/autocheck/AutoCheckLevel.h"

#include "core/EventDispatcher.h"
#include "core/EventID.h"
#include "core/persistence/ProfileManager.h"

namespace game {

void AutoCheckLevelEditor::AtStart() {
  AutoCheckLevel::isAutoCheck = isAuto;
  if (isAuto) ProfileManager::unlockAll = true;
  AutoCheckLevel::typeCheck = _type;
}

void AutoCheckLevel::EndLevel() {
  if (EndsBy(TypeCheck::Pause)) EventDispatcher::PostEvent(EventID::PAUSE_GAME);
  if (EndsBy(TypeCheck::Win)) EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  if (EndsBy(TypeCheck::Lost)) EventDispatcher::PostEvent(EventID::LOST_GAME);
}

}  // namespace game
