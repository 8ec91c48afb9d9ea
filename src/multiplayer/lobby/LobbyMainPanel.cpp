/*
 * Finds or makes a room, fills it and starts the match. The wanted room lies in PvP_RoomProperty,
 * which SetRoomProperty must fill before a search; searching, creating and checking for a full
 * room all read it. Failed searches widen the range of scores, then ignore it, and at last a room
 * is created. When the room is full, the master raises an event after a short wait, and each
 * client that receives it loads the match. One left alone in a race gets bots after a while, if
 * they are allowed.
 */
#include "multiplayer/lobby/LobbyMainPanel.h"

#include <boost/describe/enum_to_string.hpp>

#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameMode.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "multiplayer/lobby/FormPVP.h"
#include "multiplayer/lobby/PvP_FakePlayer.h"
#include "multiplayer/lobby/PvP_FakePlayerManager.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "multiplayer/match/PVPManager.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

using Wanted = PvP_RoomProperty;

constexpr int kWidening = 5;                          // points of score for each further search
constexpr int kShortestWait = 15, kLongestWait = 19;  // s alone, until bots come

void ShowBackButton(bool isShown) { MenuManager::Instance()->topUI->obj_BtnBack->Switch(isShown); }

// While a room is held, the stake must stay in the purse.
void ShowShopButtons(bool areShown) { MenuManager::Instance()->topUI->ShowShopButtons(areShown); }

bool CanPayStake() {
  const Wanted& wanted = Wanted::Instance();
  return PopupManager::Owned(wanted.Currency()) >= wanted.BettingAmount;
}

bool IsAlone() { return Room().players().size() == 1; }

// Players who dropped out but keep their seat do not count, so the match does not start without
// them.
bool IsFull() {
  const std::vector<RoomPlayer> players = Room().players();
  return std::count_if(players.begin(), players.end(), [](const RoomPlayer& player) {
           return !player->isInactive;
         }) == Wanted::Instance().MaxPlayer;
}

// What a room must have in common with the wanted one.
Properties Terms(const Wanted& wanted) {
  // CreatRoomWithProperty writes the same terms into a new room, so what one player creates is
  // what another with equal wishes looks for.
  return {{Wanted::MAX_PLAYER, wanted.MaxPlayer},
          {Wanted::BETTING_AMOUNT, wanted.BettingAmount},
          {Wanted::BETTING_TYPE, static_cast<int>(wanted.BettingType)},
          {Wanted::ONLINE_MODE, static_cast<int>(wanted.OnlineMode)}};
}

// The window spans from the own score to that score moved by the win streak, widened at both ends.
// Score 100, delta 5 and streak 3 give moved = 110; with a widening of 10 the window is 90 to 120.
// Without a streak it reaches down instead, from 95 to 100 with no widening.
std::string ScoreWindow(const Wanted& wanted, int widening) {
  const int streak = ProfileManager::pvpProfile->WinStreak();
  const int moved = std::max(wanted.PvpScore + wanted.DeltaScore * (streak - 1), 0);
  return Text(" AND C3 >= ", std::min(moved, wanted.PvpScore) - widening,
              " AND C3 <= ", std::max(moved, wanted.PvpScore) + widening);
}

// The remainder gives 0 to count - 1: a draw of 57 with count 4 gives 1. The count must lie
// between 1 and 100, as beyond that the highest values could not come up.
int DrawOneOf(int count) { return RandomUpTo(0, 99) % count; }

}  // namespace

void LobbyMainPanel::AtStart() {
  platform::RoomClient& room = Room();
  room.mayWriteForOthers = [](int, std::string_view) { return false; };
  room.connected.Add(this, &LobbyMainPanel::OnConnectedToMaster);
  room.createFailed.Add(this, [this](const std::string&) { OnCreateOrJoinRandomFailedCallBack(); });
  room.joinRandomFailed.Add(this, &LobbyMainPanel::OnJoinRandomFailed);
  room.joinFailed.Add(this, [](const std::string&) { MenuManager::Instance()->BackForm(); });
  room.joined.Add(this, &LobbyMainPanel::OnJoinedRoom);
  room.playerEntered.Add(this, &LobbyMainPanel::OnPlayerEnteredRoom);
  room.playerLeft.Add(this, &LobbyMainPanel::OnPlayerLeftRoom);
  // Only the master runs the start sequence, so a new master must check whether it now falls to
  // him.
  room.masterSwitched.Add(this, &LobbyMainPanel::CheckStart);
  room.left.Add(this, &LobbyMainPanel::OnLeftRoom);
  room.disconnected.Add(this, &LobbyMainPanel::OnDisconnected);
  room.eventReceived.Add(this, &LobbyMainPanel::OnEvent);
}

// Who leaves for another form holds no seat.
void LobbyMainPanel::WhenDestroyed() {
  // Once the start was heard, the match needs the room, so the line must outlast this panel.
  if (!isStartButtonClicked) Rooms::HangUp();
}

void LobbyMainPanel::LoginAndConnect() {
  if (Room().InRoom())
    return Log::Warning("++++++++++ Player still in room and can't login and connect");
  ShowBackButton(true);
  // With the line already up no event would come, so the next step is called directly.
  if (Room().IsConnectedAndReady()) {
    Log::Info("+++++++++++++++ Already login");
    return OnConnectedToMaster();
  }
  PvP_FakePlayerManager::Instance().RemoveAllFakePlayer();
  Rooms::Instance().backgroundTime = 0;
  Room().Connect();
}

void LobbyMainPanel::OnConnectedToMaster() {
  // Each new search begins with the narrowest window.
  currentJoinRoomTryTime = 0;
  OnConnectedToMasterCallBack();
}

void LobbyMainPanel::SetRoomProperty(Wanted::RoomOnlineMode OnlineMode, std::uint8_t maxPlayer,
                                     int bettingAmount, Wanted::RoomBettingType bettingType,
                                     int pvpScore, int deltaScore, std::string lobbyName,
                                     std::string roomName) {
  Wanted& wanted = Wanted::Instance();
  wanted.OnlineMode = OnlineMode;
  wanted.MaxPlayer = maxPlayer;
  wanted.BettingAmount = bettingAmount;
  wanted.BettingType = bettingType;
  wanted.PvpScore = pvpScore;
  wanted.DeltaScore = deltaScore;
  wanted.LobbyName = std::move(lobbyName);
  wanted.RoomName = std::move(roomName);
}

// Sends one search; its result comes back as an event. If it cannot even be sent, the failure is
// reported at once, as no event would follow.
void LobbyMainPanel::JoinRandomRoomWithProperty(bool ignorePvpScore, int increaseRange,
                                                std::string lobbyName) {
  const Wanted& wanted = Wanted::Instance();
  std::string filter = Text("C0 == ", int{wanted.MaxPlayer}, " AND C1 == ", wanted.BettingAmount,
                            " AND C2 == ", static_cast<int>(wanted.BettingType));
  if (!ignorePvpScore) filter += ScoreWindow(wanted, increaseRange);
  Log::Info(filter);
  if (!Room().JoinRandomRoom({std::move(lobbyName), wanted.MaxPlayer, Terms(wanted), filter}))
    OnCreateOrJoinRandomFailedCallBack();
}

// Each failure leads to the next try. If joinRoomTryTime were 3, the first three failures would
// search again with a widening of 5, 10 and 15, the fourth would ignore the score, and the fifth
// would create a room.
void LobbyMainPanel::OnJoinRandomFailed(const std::string& reason) {
  Log::Info("+++++++++++++++ OnJoinRandomFailed ", reason);
  if (currentJoinRoomTryTime > joinRoomTryTime) {
    Log::Info("+++++++++++++++ Try to create new room");
    return CreatRoomWithProperty("", "");
  }
  const bool ignoresScore = currentJoinRoomTryTime++ == joinRoomTryTime;
  Log::Info("+++++++++++++++ Try to rejoin room ",
            ignoresScore ? "ignore pvp score" : Text(currentJoinRoomTryTime));
  JoinRandomRoomWithProperty(ignoresScore, kWidening * currentJoinRoomTryTime, "");
}

void LobbyMainPanel::CreatRoomWithProperty(std::string lobbyName, std::string roomName) {
  const Wanted& wanted = Wanted::Instance();
  const bool isRace = wanted.OnlineMode == Wanted::PVP;
  // Only in a race is a seat kept for a while for one whose line drops; co-op gives it up at once.
  platform::RoomOptions options{std::move(lobbyName), std::move(roomName),
                                wanted.MaxPlayer,     isRace ? playerTimeToLive : 0,
                                emptyRoomTimeToLive,  Terms(wanted)};
  options.properties[Wanted::PVP_SCORE] = wanted.PvpScore;
  // Listed before the maps are added, so the lobby sees the terms and the score but not the maps.
  for (const auto& [key, value] : options.properties) options.visibleInLobby.push_back(key);
  if (isRace) {
    platform::Numbers maps(Wanted::PVP_MAP_NUM);
    // The creator draws a variant for each map and stores them in the room, so all its players
    // race over the same ones.
    for (int& variant : maps) variant = DrawOneOf(Wanted::TotalType);
    options.properties[Wanted::PVP_MAPS] = maps;
  } else {
    options.properties[Wanted::COOP_MAP_INDEX] = DrawOneOf(Wanted::COOP_MAP_NUM);
  }
  if (!Room().CreateRoom(options)) OnCreateOrJoinRandomFailedCallBack();
}

void LobbyMainPanel::OnLeaveGameButtonClicked() { Room().LeaveRoom(/*keepsSeat=*/false); }

void LobbyMainPanel::OnJoinedRoom() {
  PvP_LocalPlayer::Instance().Init();
  // A new room starts without bots; OnTimerEnd sets this again when they are to come.
  Wanted::Instance().IsFakePlayerMode = false;
  ShowShopButtons(false);
  OnJoinedRoomCallBack();
  // The newcomer may be the one who fills the room. If he is alone instead, StartTimer begins the
  // wait for bots.
  CheckStart();
  StartTimer();
}

void LobbyMainPanel::OnPlayerEnteredRoom(const RoomPlayer& player) {
  PlayerFacts newcomer(player);
  // A bot needs both its own mark and a room that OnTimerEnd has taken offline.
  if (newcomer.IsFakePlayer && Room().isOffline()) {
    Log::Info("++++++++++++ Fake player entered room");
    PvP_FakePlayer& bot = world().Create("PvP_FakePlayer").Add<PvP_FakePlayer>();
    bot.player = player;
    bot.Init();
    // The bot must still be there when the match scene has replaced this one.
    bot.object().OutliveScenes();
    PvP_FakePlayerManager::Instance().AddFakePlayer(bot);
  }
  newcomer.ConstActorNumber = player->actor;
  OnPlayerEnteredRoomCallBack();
  CheckStart();
  CancelTimer();
}

void LobbyMainPanel::OnPlayerLeftRoom(const RoomPlayer&) {
  // The room is no longer full, so a start under way is called off before the form hears of it.
  starting_.Stop();
  OnPlayerLeftdRoomCallBack();
  StartTimer();
  ShowBackButton(true);
}

void LobbyMainPanel::OnLeftRoom() {
  StopWaiting();
  PvP_LocalPlayer::Instance().Init();
}

void LobbyMainPanel::OnDisconnected(platform::DisconnectCause cause) {
  Log::Info("+++++++++++++++ Lobby OnDisconnected: ", boost::describe::enum_to_string(cause, ""));
  StopWaiting();
  MenuManager::Instance()->ChangeTab(0);
  OnDisconnectedCallBack();
}

// Undoes whatever waiting has set going: timer, bots and start. The buttons hidden in the room
// come back. Leaving and losing the line both end here, and stopping what does not run does no
// harm.
void LobbyMainPanel::StopWaiting() {
  CancelTimer();
  filling_.Stop();
  starting_.Stop();
  PvP_FakePlayerManager::Instance().RemoveAllFakePlayer();
  ShowBackButton(true);
  ShowShopButtons(true);
}

// Called at each change that may complete the room, so it must bear being repeated: a sequence
// already running is not started twice.
void LobbyMainPanel::CheckStart() {
  if (!IsFull()) return;
  // The purse may have changed since the bet was made, so the stake is checked again before the
  // match.
  if (!CanPayStake()) return Room().Disconnect();
  ShowBackButton(false);
  if (Room().IsMaster() && !starting_.IsRunning()) starting_ = StartRoutine(StartSequence());
}

// Leaves 0.5 + 2.5 = 3 s between the full room and the start, in which a leaver can still stop it
// through OnPlayerLeftRoom.
Routine LobbyMainPanel::StartSequence() {
  co_await Seconds(0.5f);
  if (formPvP && Wanted::Instance().MaxPlayer == 2) formPvP->EffectVS();
  co_await Seconds(2.5f);
  // Sent to all, the master included, so he loads the match in OnEvent just like the others.
  PVPManager::RaiseEvent(PVPManager::START_BUTTON_CLICKED, {}, platform::Receivers::All);
}

// All hear of one who left before they hear this, so all agree whether the room is still full.
void LobbyMainPanel::OnEvent(const platform::message::Event& event) {
  if (event.code != PVPManager::START_BUTTON_CLICKED || event.sender != Room().master()) return;
  Log::Info("++++++++++++++ receive event START_BUTTON_CLICKED");
  MenuManager& menu = *MenuManager::Instance();
  // Someone may have left since the event was raised, and a scene already loading must not be
  // loaded twice.
  if (!IsFull() || menu.async) return;
  menu.objLoading->Switch(true);
  Room().SetDoor(/*isOpen=*/false, /*isVisible=*/false);
  const bool isRace = Wanted::Instance().OnlineMode == Wanted::PVP;
  menu.async = Rooms::Instance().LoadScene(isRace ? "PvpPlay" : "CoOpPlay");
  // From here on WhenDestroyed keeps the line, and ApplicationPaused knows that it must lead back
  // to the menu.
  isStartButtonClicked = true;
}

// Does nothing in co-op or in company. The wait is drawn anew each time, between 15 and 19 s.
void LobbyMainPanel::StartTimer() {
  timer_.Stop();
  if (Wanted::Instance().OnlineMode != Wanted::PVP || !IsAlone()) return;
  Log::Info("++++++ StartTimer");
  const auto wait = static_cast<float>(RandomUpTo(kShortestWait, kLongestWait));
  timer_ = After(wait, [this] { OnTimerEnd(); });
}

void LobbyMainPanel::CancelTimer() {
  if (timer_.IsRunning()) Log::Info("++++++ CancelTimer");
  timer_.Stop();
}

void LobbyMainPanel::OnTimerEnd() {
  timer_.Stop();
  // Checked only now, as the timer also runs where bots are not allowed.
  if (!IsAlone() || !EnableCreateFakePlayer) return;
  Log::Info("+++++++++ Create fake player");
  // The room is closed to strangers first and only then marked offline; after that
  // OnPlayerEnteredRoom accepts bots. The routine is kept so that StopWaiting can end it halfway.
  Room().SetDoor(/*isOpen=*/false, /*isVisible=*/false);
  Room().MarkOffline();
  Wanted& wanted = Wanted::Instance();
  wanted.IsFakePlayerMode = true;
  PvP_FakePlayerManager& bots = PvP_FakePlayerManager::Instance();
  bots.Init();
  filling_ = StartRoutine(bots.StartCreateFakePlayer(wanted.Opponents()));
}

// Going to the background gives up the room, except in single play or without a ready line. If the
// match had begun, the menu is loaded; with the flag cleared, WhenDestroyed will hang up too.
void LobbyMainPanel::ApplicationPaused(bool paused) {
  if (!paused || GameMode::Instance().IsSingle() || !Room().IsConnectedAndReady()) return;
  Room().Disconnect();
  if (std::exchange(isStartButtonClicked, false)) world().LoadScene(SceneString::MENU);
}

}  // namespace game
