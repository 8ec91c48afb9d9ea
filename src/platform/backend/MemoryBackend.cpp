/*
 * Answers a game's requests from maps in memory. Reads look up their reply and pass it to `Send`,
 * the one place where `fails` and `isLate` shape an answer. Requests that alter something go
 * through `Change` first, so a failing server leaves the maps as they were.
 */
#include "platform/backend/MemoryBackend.h"

#include <algorithm>
#include <utility>

namespace platform {

template <class T>
void MemoryBackend::Send(Answer<T> answer, Reply<T> reply) {
  // Failure is settled when the request is made; a late answer keeps the reply it was given here.
  if (fails) reply = {.error = "the server fails"};
  if (!isLate) return answer(std::move(reply));
  waiting_.push_back([answer = std::move(answer), reply = std::move(reply)] { answer(reply); });
}

void MemoryBackend::Change(const std::function<void()>& change, Answer<Done> answer) {
  // Runs at once even if the answer is late, so a read may see the change before its sender hears
  // of it.
  if (!fails) change();
  Send(std::move(answer), {Done{}});
}

void MemoryBackend::AnswerWaiting() {
  // The list is emptied before the calls. A request made inside an answer joins the new list and
  // waits for the next round, instead of growing the vector being walked.
  for (const auto& answer : std::exchange(waiting_, {})) answer();
}

void MemoryBackend::GetTime(Answer<engine::UtcTime> answer) { Send(std::move(answer), {time}); }

void MemoryBackend::GetCountry(Answer<std::string> answer) {
  // An unknown id gets an empty player here, so the answer is an empty text and no error.
  Send(std::move(answer), {players[playerId].country});
}

void MemoryBackend::GetLeaderboard(const LeaderboardQuery& query, Answer<Entries> answer) {
  Entries entries;
  for (const auto& [id, player] : players) {
    const auto score = player.statistics.find(query.statistic);
    if (score == player.statistics.end()) continue;
    if (query.isFriendsOnly && !player.isFriend && id != playerId) continue;
    entries.push_back({0, score->second, id, player.name, player.avatarUrl, player.country});
  }
  // Equal scores keep the order of the map, by id: "a" and "b" with 50 each take positions 0 and
  // 1.
  std::ranges::stable_sort(entries, std::greater(), &LeaderboardEntry::statValue);
  int start = query.start;
  for (int i = 0; i < std::ssize(entries); ++i) {
    entries[i].position = i;
    // The window begins at the player himself: at position 4 with a count of 3 he gets 4 to 6. If
    // he has no score, `query.start` stands.
    if (query.isAroundPlayer && entries[i].playerId == playerId) start = i;
  }
  std::erase_if(entries, [&](const LeaderboardEntry& entry) {
    return entry.position < start || entry.position >= start + query.count;
  });
  Send(std::move(answer), {std::move(entries)});
}

void MemoryBackend::SetStatistic(const std::string& name, int value, Answer<Done> answer) {
  Change([&] { players[playerId].statistics[name] = value; }, std::move(answer));
}

void MemoryBackend::GetPlayerData(const std::string& id, Answer<PlayerData> answer) {
  if (players[id].isDataLost) return Send(std::move(answer), {.error = "his data is lost"});
  Send(std::move(answer), {players[id].data});
}

void MemoryBackend::PublishPlayerData(const PlayerData& data, Answer<Done> answer) {
  Change([&] { players[playerId].data = data; }, std::move(answer));
}

void MemoryBackend::SetDisplayName(const std::string& name, Answer<Done> answer) {
  Change([&] { players[playerId].name = name; }, std::move(answer));
}

void MemoryBackend::SetAvatarUrl(const std::string& address, Answer<Done> answer) {
  Change([&] { players[playerId].avatarUrl = address; }, std::move(answer));
}

void MemoryBackend::Write(const std::string& table, const std::string& id, const std::string& json,
                          Answer<Done> answer) {
  Change([&] { records[table + '/' + id] = json; }, std::move(answer));
}

void MemoryBackend::Read(const std::string& table, const std::string& id,
                         Answer<std::string> answer) {
  const auto found = records.find(table + '/' + id);
  Send(std::move(answer),
       found == records.end() ? Reply<std::string>{} : Reply<std::string>{found->second});
}

}  // namespace platform
