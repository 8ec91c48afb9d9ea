/*
 * Shoots the lobby and the matches played against a Rival. The helpers build on each other: Wait
 * asks for a match, Meet lets the rival look for one too, CountDown gets both sides loaded, and
 * Fight lets the scripted player play for 14 s. A picture picks the stage it needs and may add an
 * event, such as a cut line or a dead boss.
 */
#include "bosses/frame/BossFrame.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "tools/BossFight.h"
#include "tools/ScriptedPlayer.h"
#include "tools/match/Contestant.h"
#include "tools/match/Rival.h"
#include "tools/pictures/FormPictures.h"

namespace game {
namespace {

// The rival is attached to the session before the menu starts, so he is there when the match is
// asked for.
void Wait(Session& session, Rival& rival, bool isCoOp) {
  rival.Accompany(session);
  Contestant::Prepare();
  session.Start("Menu");
  Contestant::AskForMatch(session, isCoOp);
  session.Wait(2);
}

void Meet(Session& session, Rival& rival, bool isCoOp) {
  Wait(session, rival, isCoOp);
  rival.Seek(isCoOp);
}

void CountDown(Session& session, Rival& rival, bool isCoOp) {
  Meet(session, rival, isCoOp);
  // The rival reports himself loaded after the local player has loaded, so the countdown cannot
  // begin before this side has its scene.
  session.WaitUntil([] { return *PvP_LocalPlayer::Instance().LoadedScene; });
  rival.ReportLoaded();
  if (isCoOp) rival.BringSoldier();
}

void Fight(Session& session, Rival& rival, bool isCoOp) {
  CountDown(session, rival, isCoOp);
  session.HandOver(std::make_shared<ScriptedPlayer>());
  session.Wait(14);
}

}  // namespace

void MatchPictures(Album& album) {
  AddForm(album, "Lobby", [](Session& session) {
    session.Start("UIPvp");
    session.Wait(2.5f);
  });
  // Each outlives its session, whose line leads to him.
  static std::optional<Rival> rival;
  // emplace destroys the former rival and builds a new one. By then his session is gone, as it
  // lived inside the call that took its picture. Since these entries share one rival, two of them
  // must not run at once in the same process.
  AddForm(album, "LobbyWaiting",
          [](Session& session) { Wait(session, rival.emplace(), /*isCoOp=*/true); });
  AddForm(album, "LobbyVersus", [](Session& session) {
    Meet(session, rival.emplace(), /*isCoOp=*/false);
    session.Wait(2);
  });
  AddForm(album, "MatchCountdown",
          [](Session& session) { CountDown(session, rival.emplace(), /*isCoOp=*/false); });
  AddForm(album, "MatchCoOp",
          [](Session& session) { Fight(session, rival.emplace(), /*isCoOp=*/true); });
  AddForm(album, "MatchRace",
          [](Session& session) { Fight(session, rival.emplace(), /*isCoOp=*/false); });
  AddForm(album, "MatchLineLost", [](Session& session) {
    Fight(session, rival.emplace(), /*isCoOp=*/false);
    // `rival` still holds the one that was emplaced for Fight, so the line cut here is that of the
    // running match.
    rival->rooms.CutOff(Rival::kGame, true);
    session.Wait(7);
  });
  AddForm(album, "MatchResultLost", [](Session& session) {
    Fight(session, rival.emplace(), /*isCoOp=*/false);
    rival->Say({{"ENEMY_TURN_PROP", 9}});
    session.Wait(9);
  });
  AddForm(album, "MatchResultCoOp", [](Session& session) {
    Fight(session, rival.emplace(), /*isCoOp=*/true);
    // Ends the match at once, without depending on how far the scripted player got in 14 s.
    BossOfScene()->Die();
    session.Wait(12);
  });
  AddForm(album, "MatchResultWon", [](Session& session) {
    Fight(session, rival.emplace(), /*isCoOp=*/false);
    rival->client->Disconnect();
    session.Wait(9);
  });
}

}  // namespace game
