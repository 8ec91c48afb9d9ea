#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/app/InputChange.h"

namespace engine {

// Plays what a file says as if a player did it. Each line is a time in seconds, a control, and its
// state from then on:
//
//   # comment
//   0.5  Right    down
//   2    Right    up
//   2    touch    640,360      the mouse is pressed, or moves there; pixels from the bottom left
//   2.1  touch    up
//   3    touch2   100,80       a finger; more have higher numbers
//
// Keys have the names of `Key`. Lines stand in the order of their times.
class InputScript : public InputSource {
 public:
  // Throws, naming the line, if the text cannot be understood.
  explicit InputScript(std::string_view text);
  void Poll(Input& input) override;

 private:
  struct Entry {
    float time = 0;  // s
    InputChange change;
  };
  static Entry Parse(const std::string& line);

  std::vector<Entry> entries_;
  size_t next_ = 0;
  long frame_ = 0;
};

}  // namespace engine
