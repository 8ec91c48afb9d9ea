/*
 * Arranges the canvases in the order they were added, by index, so the list may grow meanwhile.
 */
#include "engine/ui/Interface.h"

#include "engine/ui/Canvas.h"

namespace engine {

void Interface::Step(float) {
  for (size_t i = 0; i < canvases_.size(); ++i) canvases_[i]->Arrange();
}

}  // namespace engine
