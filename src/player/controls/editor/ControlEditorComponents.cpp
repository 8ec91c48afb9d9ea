#include "player/controls/editor/ControlEditorComponents.h"

#include "engine/data/Catalogue.h"
#include "player/controls/editor/ControlCustom.h"
#include "player/controls/editor/ControlOptionValue.h"
#include "player/controls/editor/CustomController.h"
#include "player/controls/editor/CustomPosControl.h"
#include "player/controls/editor/PopupCustomControl.h"
#include "player/controls/editor/UIDrag.h"
#include "player/controls/editor/UIPosition.h"

namespace game {

void AddControlEditorComponents() {
  Catalogue::Add<CustomControl::ControlCustom, ControlOptionValue, CustomControl::CustomController,
                 CustomControl::CustomPosControl, CustomControl::PopupCustomControl,
                 CustomControl::UIDrag, CustomControl::UIPosition>();
}

}  // namespace game
