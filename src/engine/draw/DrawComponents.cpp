/*
 * Adds the camera and the components that draw to the `Catalogue` in one call, so that a caller
 * needs none of their headers.
 */
#include "engine/draw/DrawComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/draw/Camera.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TrailRenderer.h"

namespace engine {

void AddDrawComponents() {
  Catalogue::Add<Camera, LineRenderer, MeshRenderer, ParticleSystem, SpriteRenderer,
                 TrailRenderer>();
}

}  // namespace engine
