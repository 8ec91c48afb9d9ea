#pragma once

namespace game {

// What a toxic cloud slows down, by a fraction of its speed.
class IToxic {
 public:
  virtual void HitToxic(float fraction) = 0;
  virtual void ReleaseToxic(float fraction) = 0;

 protected:
  ~IToxic() = default;
};

}  // namespace game
