#pragma once

namespace engine {

// Since the program began, whoever read the log meanwhile.
inline int loggedErrors = 0;

}  // namespace engine
