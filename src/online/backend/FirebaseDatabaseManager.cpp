/*
 * Keeps JSON records in a cloud database, one per table and id, and uses them for backups of the
 * saved game and for the notice of a newer version. Saving goes through PushJson, and both reading
 * paths go through Pull, which turns a missing record or a failed request into an empty optional.
 * Init must come first, because until then requests are answered with a failure before the call
 * returns.
 */
#include "online/backend/FirebaseDatabaseManager.h"

#include "core/ParseText.h"
#include "core/SplashScreen.h"
#include "core/persistence/ProfileManager.h"
#include "online/OnlineServices.h"
#include "online/backup/UserSaveToFirebase.h"
#include "online/promotion/WyJsonUtil.h"

namespace game {
namespace {

using Database::Backup::UserSaveToFirebase;

// FromJson checks the whole text before anything is written, so a malformed backup throws while
// the local profile is still untouched. The version is set last, after the values it belongs to.
// The try block spans the whole function and turns any standard exception into false.
bool Restore(const std::string& json) try {
  const UserSaveToFirebase backup = UserSaveToFirebase::FromJson(json);
  backup.UpdateLocalProfile();
  ProfileManager::versionProfile->setValue(backup.versionBackup);
  return true;
} catch (const std::exception& failure) {
  Log::Warning("The backup is refused: ", failure.what());
  return false;
}

}  // namespace

void FirebaseDatabaseManager::Init() {
  // The flag is raised only after the database has been opened, so if opening throws, a later call
  // tries again. Once it is raised, further calls do nothing.
  if (!isInit) InitializeFirebase(OnlineServices::Instance().settings.databaseURL);
  isInit = true;
}

void FirebaseDatabaseManager::InitializeFirebase(const std::string& databaseURL) {
  Server().OpenDatabase(databaseURL);
}

void FirebaseDatabaseManager::DoSaveData(const std::string& id, const UserSaveToFirebase& userdata,
                                         Completed onCompleted) {
  PushJson(userdata.ToJson(), TableUserProfile, id, std::move(onCompleted));
}

void FirebaseDatabaseManager::PushJson(const std::string& json, const std::string& table,
                                       const std::string& id, Completed onCompleted) {
  // Calling an empty std::function throws, so a caller that wants no answer gets a callback that
  // does nothing.
  if (!onCompleted) onCompleted = [](bool) {};
  if (!isInit || id.empty()) return onCompleted(false);
  const auto written = [onCompleted](const auto& reply) { onCompleted(reply.value.has_value()); };
  Server().Write(table, id, json, OnlineServices::Expect<platform::Done>(written));
}

void FirebaseDatabaseManager::DoRestoreDataWithID(const std::string& id, Completed onCompleted) {
  // False covers three cases: no answer, no such record, and a record that Restore refuses.
  Pull(TableUserProfile, id,
       [onCompleted](std::optional<std::string> json) { onCompleted(json && Restore(*json)); });
}

void FirebaseDatabaseManager::GetVersionUpdate() {
  Pull(TableVersionUpdateAndroid, "VersionUpdate",
       [self = Ref(*this)](std::optional<std::string> json) {
         if (!json) return;
         const auto newest = WyJsonUtil::JsonToObject<VersionUpdate>(*json);
         // With 1.0.4 installed, a server version of 1.0.5 compares 104 with 105 and raises the
         // flag. Text that is no number counts as 0 and so asks for no update.
         if (GetVersion(SplashScreen::ThisVersion) >= GetVersion(newest.VersionCurrent)) return;
         self->version = newest;
         self->isRequireUpdateGame = true;
       });
}

int FirebaseDatabaseManager::GetVersion(std::string version) {
  std::erase(version, '.');
  return ParseNumber<std::int32_t>(version).value_or(0);
}

void FirebaseDatabaseManager::Pull(const std::string& table, const std::string& id,
                                   std::function<void(std::optional<std::string>)> onComplete) {
  // The answer comes inside the call here, so callers must have their own state ready before they
  // ask.
  if (!isInit || id.empty()) return onComplete(std::nullopt);
  const auto read = [onComplete](const auto& reply) { onComplete(reply.value); };
  Server().Read(table, id, OnlineServices::Expect<std::string>(read));
}

void FirebaseDatabaseManager::Pull(const std::string& table, const std::string& id,
                                   std::function<void(std::vector<std::string>)> onComplete,
                                   int amount) {
  Pull(table, id, [onComplete, amount](std::optional<std::string> json) {
    std::vector<std::string> records;
    // A missing record is read as an empty list, so the caller can't tell the two apart. Parsing
    // is guarded and the answer is given after it, outside the guard.
    Guarded("A list from the database", [&] {
      for (const Json& record : WyJsonUtil::Parse(json.value_or("[]")))
        if (std::ssize(records) < amount) records.push_back(record.dump());
    });
    onComplete(std::move(records));
  });
}

}  // namespace game
