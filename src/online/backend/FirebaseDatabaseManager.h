#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>
#include <vector>

#include "core/FindOrCreate.h"

namespace game {

// What the server says of the newest version.
struct VersionUpdate {
  std::string VersionCurrent;
  std::vector<std::string> ReleaseNotes;
};

// The database in the cloud.
class FirebaseDatabaseManager : public Component {
 public:
  static FirebaseDatabaseManager& Instance() {
    static Ref<FirebaseDatabaseManager> instance;
    return FindOrCreate(instance, "FirebaseDatabaseManager");
  }

  bool isLoginFB = false;
  std::string IDPlayFab;  // empty until the server has named the player
  bool isRequireUpdateGame = false;
  VersionUpdate version;

  // No database is connected, so nothing can be saved.
  void DoSaveData(const std::string& /*id*/, const std::function<void(bool)>& onCompleted) {
    onCompleted(false);
  }

  void AtCreation() override { object().OutliveScenes(); }

  BOOST_DESCRIBE_CLASS(FirebaseDatabaseManager, (), (), (), ())
};

}  // namespace game
