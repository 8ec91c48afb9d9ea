#pragma once

namespace game {

class ISkill {
 public:
  // Enemies and their bullets spare whoever they cannot see.
  virtual bool IsInVisible() const = 0;

 protected:
  ~ISkill() = default;
};

}  // namespace game
