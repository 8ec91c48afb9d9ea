#pragma once

namespace game {

// The place that he keeps before a boss, who takes better aim at him the longer he stays there.
class PlayerPost {
 public:
  void Follow(float x, float deltaTime);
  float Exposure() const;  // how many times as much a blow costs him

 private:
  float x_ = 0;
  float seconds_ = 0;
};

}  // namespace game
