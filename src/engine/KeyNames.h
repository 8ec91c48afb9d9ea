/*
 * Gives keys their names as text by way of Boost.Describe.
 */
#pragma once

#include <boost/describe/enum.hpp>
#include <boost/describe/enum_to_string.hpp>

#include "engine/Input.h"

namespace engine {

// Must list the keys of the enum: one left out gets only the fallback.
BOOST_DESCRIBE_ENUM(Key, Back, Space, Enter, Left, Right, Up, Down, A, B, C, D, E, F, G, H, I, J, K,
                    L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, F1, F2, F3, F4, F5, F6, F7, F8, F9,
                    F10, F11, F12)

inline const char* NameOfKey(Key key) { return boost::describe::enum_to_string(key, ""); }

}  // namespace engine
