#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "tools/ScriptedPlayer.h"
#include "tools/match/Contestant.h"
#include "tools/match/Rival.h"
#include "tools/pictures/FormPictures.h"

namespace game {
namespace {

void Meet(Session& session, Rival& rival, bool isCoOp) {
  rival.Accompany(session);
  Contestant::Prepare();
  session.Start("Menu");
  Contestant::AskForMatch(session, isCoOp);
  session.Wait(2);
  rival.Seek(isCoOp);
}

void Fight(Session& session, Rival& rival, bool isCoOp) {
  Meet(session, rival, isCoOp);
  session.WaitUntil([] { return *PvP_LocalPlayer::Instance().LoadedScene; });
  rival.ReportLoaded();
  if (isCoOp) rival.BringSoldier();
  session.HandOver(std::make_shared<ScriptedPlayer>());
  session.Wait(14);
}

}  // namespace

void MatchPictures(const std::filesystem::path& folder, std::string_view only) {
  ShootForm(folder, only, "Lobby", [](Session& session) {
    session.Start("UIPvp");
    session.Wait(2.5f);
  });
  // Each outlives its session, whose line leads to him.
  std::optional<Rival> rival;
  ShootForm(folder, only, "LobbyVersus", [&](Session& session) {
    Meet(session, rival.emplace(), /*isCoOp=*/false);
    session.Wait(2);
  });
  ShootForm(folder, only, "MatchCoOp",
            [&](Session& session) { Fight(session, rival.emplace(), /*isCoOp=*/true); });
  ShootForm(folder, only, "MatchRace",
            [&](Session& session) { Fight(session, rival.emplace(), /*isCoOp=*/false); });
  ShootForm(folder, only, "MatchResult", [&](Session& session) {
    Fight(session, rival.emplace(), /*isCoOp=*/false);
    rival->client->Disconnect();
    session.Wait(9);
  });
}

}  // namespace game
