/*
 * Lets callers set and read a speed factor without knowing its owner.
 */
#pragma once

namespace game {

class ISpeed {
 public:
  virtual void NormalSpeed() = 0;
  // 0.3 leaves 0.7 of the speed.
  virtual void DownSpeed(float down_percent) = 0;  // 0 to 1
  virtual void UpSpeed(float up_percent) = 0;
  virtual float GetSpeedScale() const = 0;

 protected:
  ~ISpeed() = default;
};

}  // namespace game
