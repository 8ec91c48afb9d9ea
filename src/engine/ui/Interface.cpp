#include "engine/ui/Interface.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"

namespace engine {

// Handlers may switch labels on and off, so no iterator is kept.
void Interface::Step(float) {
  for (size_t i = 0; i < labels_.size(); ++i) labels_[i]->Notice();
  for (size_t i = 0; i < canvases_.size(); ++i) canvases_[i]->Arrange();
}

}  // namespace engine
