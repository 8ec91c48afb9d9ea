#pragma once

namespace game {

// What must be done before any form or level can work. The splash screen takes its time over the
// steps; a scene that is started alone does them at once.
struct Bootstrap {
  static void LoadSave();          // with the tables, and the objects that stay through all scenes
  static void StartServices();     // settings, quests, sales
  static void TrustDeviceClock();  // unless the server has told the time

  static void CatchUp();  // does nothing where the splash screen has come before
};

}  // namespace game
