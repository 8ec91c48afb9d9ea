#pragma once

#include <memory>
#include <string>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// Stands in for an editor: it holds a tool, and changes it step by step. No time passes on it.
class Workbench {
 public:
  static constexpr const char* kSteps =
      "  FIELD=VALUE    sets a field; A.B.0.C reaches into records and lists\n"
      "  BUTTON         presses a button\n"
      "  at=[X,Y]       moves the object in the world\n"
      "  on=PATH        chooses an object below the tool: Point_1, or Point_1/0 for its first "
      "child\n"
      "  on=            chooses the tool again\n"
      "  add, remove    adds a checkpoint or an enemy below the object and chooses it, or removes "
      "it\n"
      "  show           tells the fields of the object and of all below it\n";

  explicit Workbench(std::shared_ptr<FileStore> content);
  ~Workbench();

  void OpenScene(const std::string& name);
  // All of these throw if anything goes wrong, or is logged as an error.
  void OpenTemplate(const std::string& path);
  void Take(const std::string& toolClass);  // the one that is there, or a new one
  void Do(const std::string& step);

  World& world() { return world_; }

 private:
  void Choose(const std::string& path);
  void Add();
  void Set(const std::string& field, const std::string& value);

  World world_;
  Ref<SceneObject> tool_;
  Ref<SceneObject> chosen_;
};

}  // namespace game
