#pragma once

#include <string>

#include "engine/draw/Picture.h"

namespace engine {

std::string EncodePng(const Picture& picture);  // the content of its file

}  // namespace engine
