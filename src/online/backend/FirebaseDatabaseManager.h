#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "core/FindOrCreate.h"

namespace game {

namespace Database::Backup {
struct UserSaveToFirebase;
}

// What the server says of the newest version.
struct VersionUpdate {
  std::string VersionCurrent;
  std::vector<std::string> ReleaseNotes;
};
BOOST_DESCRIBE_STRUCT(VersionUpdate, (), (VersionCurrent, ReleaseNotes))

// The database in the cloud. Each request answers once; before `Init`, with a failure at once.
class FirebaseDatabaseManager : public Component {
 public:
  using Completed = std::function<void(bool)>;

  static constexpr const char* TableUserProfile = "UserProfile";
  static constexpr const char* TableVersionUpdateAndroid = "GameInforAndroid";
  static constexpr const char* TableVersionUpdateIOS = "GameInforIOS";

  static FirebaseDatabaseManager& Instance() {
    static Ref<FirebaseDatabaseManager> instance;
    return FindOrCreate(instance, "FirebaseDatabaseManager");
  }

  bool isNeedRestoreNow = false;  // the main menu offers it when it first opens
  bool isLoginFB = false;
  std::string IDPlayFab;  // empty until the server has named the player
  bool isRequireUpdateGame = false;
  VersionUpdate version;

  void Init();
  virtual void InitializeFirebase(const std::string& databaseURL);

  void DoSaveData(const std::string& id, const Database::Backup::UserSaveToFirebase& userdata,
                  Completed onCompleted = {});
  void PushJson(const std::string& json, const std::string& table, const std::string& id,
                Completed onCompleted = {});
  // True when all of the backup is in the saved game; after false, nothing of it is.
  void DoRestoreDataWithID(const std::string& id, Completed onCompleted);
  void AutoSaveData() {}
  void CheckVersionFB(const std::function<void(int version)>& /*OnRestoreNow*/) {}

  void GetVersionUpdate();
  static int GetVersion(std::string version);  // "1.0.4" is 104; 0 if it is no number

  // Each gives JSON texts: of one record, and of the first ones of a list.
  void Pull(const std::string& table, const std::string& id,
            std::function<void(std::optional<std::string>)> onComplete);
  void Pull(const std::string& table, const std::string& id,
            std::function<void(std::vector<std::string>)> onComplete, int amount);

  void AtCreation() override { object().OutliveScenes(); }

  BOOST_DESCRIBE_CLASS(FirebaseDatabaseManager, (), (isNeedRestoreNow, isRequireUpdateGame), (), ())

 private:
  bool isInit = false;
};

}  // namespace game
