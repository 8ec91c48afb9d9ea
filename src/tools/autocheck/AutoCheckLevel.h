#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// In a scene, it lets the game walk through every level and boss by itself, for a developer to
// watch each one load, start and end.
class AutoCheckLevelEditor : public Component {
 public:
  enum class TypeCheck { Pause, Win, Lost };  // how each level ends
  BOOST_DESCRIBE_NESTED_ENUM(TypeCheck, Pause, Win, Lost)

  TypeCheck _type = TypeCheck::Pause;
  bool isAuto = false;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(AutoCheckLevelEditor, (), (_type, isAuto), (), ())
};

// Where that walk stands. Forms and panels read it, and move on by themselves.
struct AutoCheckLevel {
  using TypeCheck = AutoCheckLevelEditor::TypeCheck;

  static inline bool isAutoCheck = false;
  static inline TypeCheck typeCheck = TypeCheck::Pause;
  static inline int LevelCampaign = 0;  // the next one
  static inline int LevelBossMode = 0;
  static inline int CheckToLevelCampaign = 60;
  static inline int CheckToLevelBossMode = 14;

  static bool EndsBy(TypeCheck type) { return isAutoCheck && typeCheck == type; }
  static void EndLevel();  // that has just begun to run
};

}  // namespace game
