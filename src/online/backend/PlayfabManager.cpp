/*
 * Carries out what follows a login to the game's server: it notes the player's id, asks for the
 * top of the star leaderboard, and then fetches the time and the country. A login arrives either
 * through OnLoginSuccess or through WaitForPlayFabLogin, which polls the account object each
 * frame. Both end in GetProfileUser, which waits for the saved game because the replies write into
 * its profiles.
 */
#include "online/backend/PlayfabManager.h"

#include "core/Calendar.h"
#include "core/persistence/ProfileManager.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/OnlineServices.h"
#include "online/backend/Countries.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/leaderboard/LeaderboardRank.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr std::pair<std::string_view, Language> kLanguageOfCountry[] = {
    {"VN", Language::TiengViet}, {"ID", Language::Indonesia}, {"PT", Language::BoDaoNha},
    {"ES", Language::TayBanNha}, {"TH", Language::ThaiLan},   {"RU", Language::Nga}};

// The country code is stored at each login, but the language is chosen only while none is saved,
// so a player's own choice is kept. For example, VN gives TiengViet. A country outside the table
// saves nothing, and the next login looks again.
void SettleIn(const std::string& country) {
  ProfileManager::pvpProfile->SetCountryCode(CountryNumber(country));
  Preferences& saved = World::Current().preferences;
  if (saved.GetInt(PopupManager::SaveLanguage, -1) != -1) return;
  for (const auto& [code, language] : kLanguageOfCountry) {
    if (code != country) continue;
    PopupManager::language = language;
    saved.Set(PopupManager::SaveLanguage, static_cast<int>(language));
  }
}

}  // namespace

void PlayfabManager::AtStart() {
  Log::Info("PlayfabManager starts");
  // A title id that is already set is kept, and the one from the settings only fills the gap.
  if (Server().titleId.empty()) Server().titleId = OnlineServices::Instance().settings.titleId;
}

LeaderboardRank& PlayfabManager::GetLeaderBoard(bool isPvp) {
  // A reference to the slot itself, so that the board made below stays there and later calls
  // return the same one.
  std::shared_ptr<LeaderboardRank>& board = leaderBoard[isPvp ? PVP : RANK];
  if (!board)
    board = std::make_shared<LeaderboardRank>(*this, isPvp ? "LeaderboardPvp" : "LeaderboardStar");
  return *board;
}

void PlayfabManager::OnLoginSuccess(const std::string& playerId) {
  isLoggedIn = true;
  // The id is stored before the callback runs, so the callback can already use it for requests to
  // the database.
  FirebaseDatabaseManager::Instance().IDPlayFab = playerId;
  if (callbackCustomSuccess) callbackCustomSuccess();
  GetLeaderBoard(false).GetTopPlayer();
  StartRoutine(GetProfileUser());
}

Routine PlayfabManager::WaitForPlayFabLogin() {
  const QOX::FBAndPlayfabMgr& account = QOX::FBAndPlayfabMgr::Instance();
  while (!account.IsLoggedOnPlayFab) co_await NextFrame();
  FirebaseDatabaseManager::Instance().IDPlayFab = account.PlayFabUserId;
  isLoggedIn = true;
  GetLeaderBoard(false).GetTopPlayer();
  // Guarded so that a failure here doesn't keep the profile routine below from starting.
  Guarded("The player's own row", [this] { GetLeaderBoard(false).GetMyProfile(); });
  StartRoutine(GetProfileUser());
}

Routine PlayfabManager::GetProfileUser() {
  while (!ProfileManager::isInit) co_await NextFrame();
  GetTimeOnServer();
  Server().GetCountry(OnlineServices::Expect<std::string>([](const auto& reply) {
    if (reply.value) SettleIn(*reply.value);
  }));
}

void PlayfabManager::GetTimeOnServer() {
  Server().GetTime(OnlineServices::Expect<UtcTime>([self = Ref(*this)](const auto& reply) {
    // A reply with neither a value nor an error text leaves the day unchecked. With an error text,
    // the device's own time is used instead.
    if (!reply.value && reply.error.empty()) return;
    self->isTimeReady = true;
    // The server answers in UTC, while the day is checked in local time, so the device's offset is
    // added first.
    const auto offset = self->world().services.clock->OffsetFromUtc();
    ProfileManager::dailyGiftProfile->CheckDay(
        reply.value ? LocalTime((*reply.value + offset).time_since_epoch()) : LocalNow());
  }));
}

}  // namespace game
