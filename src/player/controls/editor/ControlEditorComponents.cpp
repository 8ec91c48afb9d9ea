/*
 * Registers the component types of the control editor with the Catalogue in a single call.
 */
#include "player/controls/editor/ControlEditorComponents.h"

#include "engine/data/Catalogue.h"
#include "player/controls/editor/ControlCustom.h"
#include "player/controls/editor/ControlOptionValue.h"
#include "player/controls/editor/CustomPosControl.h"
#include "player/controls/editor/PopupCustomControl.h"
#include "player/unused/CustomController.h"
#include "player/unused/UIDrag.h"
#include "player/unused/UIPosition.h"

namespace game {

void AddControlEditorComponents() {
  // ControlOptionValue belongs to game itself and the others to CustomControl, which is why it
  // alone goes without the prefix.
  Catalogue::Add<CustomControl::ControlCustom, ControlOptionValue, CustomControl::CustomController,
                 CustomControl::CustomPosControl, CustomControl::PopupCustomControl,
                 CustomControl::UIDrag, CustomControl::UIPosition>();
}

}  // namespace game
