/*
 * Declares a component whose fields fall into three groups: settings, the results that a run of
 * the tests fills, and the window that shows them. The results belong to the run in progress, so
 * they are incomplete until it concludes.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/KeyNames.h"
#include "engine/SceneObject.h"

namespace game {

// Checks on the device that numbers are written and read alike in every region.
class CultureRuntimeTest : public Component {
 public:
  bool runTestOnStart = true;
  bool showDebugUI = true;
  Key testHotkey = Key::F12;
  // Set to true when a run begins, so it tells something only after the last check.
  bool allTestsPassed = false;
  std::vector<std::string> failedTests;
  std::vector<std::string> passedTests;
  bool showTestWindow = false;
  std::string testStatus;
  std::vector<std::string> criticalCultures{"fa-IR", "tr-TR", "ar-SA", "fr-FR", "de-DE"};

  void AtStart() override;
  void EachFrame() override;

  // The settings alone are described; the results cannot be reached by name through this.
  BOOST_DESCRIBE_CLASS(CultureRuntimeTest, (),
                       (runTestOnStart, showDebugUI, testHotkey, criticalCultures), (), ())

 private:
  Routine RunTests();
  void Note(bool hasPassed, const std::string& pass, const std::string& failure);
  void CheckProfileValues();
  void CheckNumbers();
  void CheckVectors();
  void Simulate(const std::string& culture);
  void Conclude();
  void MakeWindow();
  void FillWindow();

  Ref<SceneObject> window_;
};

}  // namespace game
