/*
 * Reads the power that each campaign level asks for from one text table per difficulty, and
 * answers lookups from memory. OnInit has to run before the lookups, since until then the tables
 * are empty and PowerCampaignFromResource gives the fallback of 1000. The same powers are also
 * kept as joined text under a key for each difficulty.
 */
#include "online/backend/RemoteConfigFirebase.h"

#include <sstream>

#include "core/ParseText.h"
#include "core/data/ReadTable.h"

namespace game {
namespace {

constexpr int kUnknownPower = 1000;

// "12 2500": the level, which the line's place tells already, and its power.
int PowerIn(const std::string& line) {
  std::istringstream fields(line);
  std::string level, power;
  fields >> level >> power;
  // A line without a readable second field, even a blank one, still yields an entry, so the levels
  // after it keep their places.
  return ParseNumber<std::int32_t>(power).value_or(kUnknownPower);
}

DataPowerDefault ReadPowers(int difficulty) {
  const std::string path = Tables::Path(SPaths::PathPowerCampaign, "Campaign", difficulty);
  std::istringstream lines(Tables::Read(path, ".txt"));
  DataPowerDefault powers;
  for (std::string line; std::getline(lines, line);) powers.push_back(PowerIn(line));
  // An empty table counts as an error, so that it can't replace powers that were read before.
  if (powers.empty()) throw DataError(path + " is empty");
  return powers;
}

}  // namespace

void RemoteConfigFirebase::OnInit() {
  defaults_notFetch.clear();
  InitCampaign();
  isInit = true;
}

void RemoteConfigFirebase::InitCampaign() {
  for (int difficulty = 0; difficulty < 3; ++difficulty) {
    // The assignment happens only after the whole table is read, so a failure leaves this
    // difficulty as it was and the loop goes on with the next.
    Guarded("The power for the campaign",
            [&] { powerCampaign_[difficulty] = ReadPowers(difficulty); });
    std::string powers;
    for (const int power : powerCampaign_[difficulty])
      powers += Text(powers.empty() ? "" : "@", power);
    defaults_notFetch[Text(POWER_CAMPAIGN, difficulty)] = powers;
  }
}

void RemoteConfigFirebase::FetchComplete(FetchTask fetchTask) {
  constexpr std::array kLines{"Fetch canceled.", "Fetch encountered an error.",
                              "Fetch completed successfully!"};
  // The lines must stand in the order of FetchTask, whose value is the index.
  Log::Info(kLines.at(static_cast<size_t>(fetchTask)));
  // Set for every outcome, so it tells that a fetch has ended and not that it succeeded.
  isFetchDataAsync = true;
}

int RemoteConfigFirebase::PowerCampaignFromResource(int difficulty, int level) const {
  // Both indexes are checked before the array is touched, so any pair of numbers may be asked for.
  const bool isKnown = difficulty >= 0 && difficulty < 3 && level >= 0 &&
                       level < static_cast<int>(powerCampaign_[difficulty].size());
  return isKnown ? powerCampaign_[difficulty][level] : kUnknownPower;
}

}  // namespace game
