#include "engine/draw/DrawComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"

namespace engine {

void AddDrawComponents() { Catalogue::Add<Camera, SpriteRenderer>(); }

}  // namespace engine
