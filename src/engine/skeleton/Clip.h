#pragma once

#include <string>
#include <vector>

namespace engine {

// A number that changes during a clip: cubic pieces between keys.
class ClipCurve {
 public:
  struct Key {
    // How it goes on to the next key.
    enum class Way { Smooth, Linear, In, Out, Step };
    float time = 0;  // s
    float value = 0;
    Way way = Way::Smooth;
  };

  // A smooth curve is flat at every top and bottom. Where the last value is the first again, it
  // runs through the seam without a corner.
  explicit ClipCurve(const std::vector<Key>& keys);
  float At(float time) const;

 private:
  struct Piece {
    float start;
    float a, b, c, d;  // ((a t + b) t + c) t + d, with t seconds after the start
  };
  std::vector<Piece> pieces_;
};

// A named movement of a skeleton. It changes only what it has keys for.
struct Clip {
  struct Event {
    float time;  // s
    std::string name;
  };
  struct Change {
    int value;  // its place in the pose
    ClipCurve curve;
  };
  struct Attachments {
    struct Key {
      float time;  // s
      int attachment;
    };
    int slot;
    std::vector<Key> keys;
  };

  std::string name;
  float seconds = 0;
  float mix = 0;  // s until it has taken over from what was seen before
  // Moves what lies below it further, and at once, instead of taking its place.
  bool adds = false;
  // Stays in its last pose after its end; else it lets go.
  bool holds = true;
  std::vector<Event> events;  // by time
  std::vector<Change> changes;
  std::vector<Attachments> attachments;
};

}  // namespace engine
