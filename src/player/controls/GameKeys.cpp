#include "player/controls/GameKeys.h"

#include <initializer_list>

namespace game {

using engine::Key;

// Either hand may walk: the left one on A and D with the right one on H, J and K, or the right one
// on the arrows with the left one on X, C and the space bar.
std::span<const Key> KeysFor(GameKey action) {
  static constexpr std::initializer_list<Key> kKeys[] = {{Key::A, Key::Left},
                                                         {Key::D, Key::Right},
                                                         {Key::S, Key::Down},
                                                         {Key::J, Key::W, Key::Space, Key::Up},
                                                         {Key::H, Key::X},
                                                         {Key::K, Key::C},
                                                         {Key::E},
                                                         {Key::Q},
                                                         {Key::L, Key::F}};
  return kKeys[static_cast<size_t>(action)];
}

std::string LettersFor(GameKey action) {
  std::string letters;
  for (const Key key : KeysFor(action)) {
    if (key < Key::A || key > Key::Z) continue;
    if (!letters.empty()) letters += "/";
    letters += static_cast<char>('A' + static_cast<int>(key) - static_cast<int>(Key::A));
  }
  return letters;
}

}  // namespace game
