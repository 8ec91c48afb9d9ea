#pragma once

namespace engine {

void AddSoundComponents();

}  // namespace engine
