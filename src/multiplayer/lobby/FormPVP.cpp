/*
 * Runs the lobby form, from the choice of a stake to the cards of a filling room. A stake or the
 * co-op button sets the mode, the bet and buttonClicked, then connects; once the line is up,
 * OnConnectedToMaster uses up that flag and hands the wishes to LobbyMainPanel, which searches.
 * Its callbacks then lead back here to switch tabs, refill the cards or report a lost line.
 * Pictures come late and are kept by address, so each arrival fills the cards again.
 */
#include "multiplayer/lobby/FormPVP.h"

#include "core/data/AtLevel.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameMode.h"
#include "menus/cards/CardPvp.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "multiplayer/lobby/LobbyMainPanel.h"
#include "multiplayer/lobby/PvP_PlayerProperty.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/backend/Countries.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "online/leaderboard/LeaderboardRank.h"
#include "online/leaderboard/PopupLeaderboard.h"
#include "progression/Prices.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/shop/InappPopup.h"

namespace game {
namespace {

using enum Localization0;

constexpr float kLonelyTime = 8;  // s without a partner, until he hears that no bot will come
constexpr Color kOwnCard{103 / 255.0f, 172 / 255.0f, 249 / 255.0f, 1};
constexpr Color kOtherCard{234 / 255.0f, 102 / 255.0f, 111 / 255.0f, 1};
constexpr Color kDimmed{0.55f, 0.55f, 0.6f, 1};
// LobbyMainPanel shifts its window of accepted scores by this much for each win in a streak after
// the first.
constexpr int kDeltaScore = 5;
constexpr int kNoCountry = -1;
constexpr size_t kMostPictures = 64;   // however many come and go
constexpr int kMostPicturesOfOne = 3;  // however often a stranger changes his
constexpr float kVersusSpeed = 0.7f;   // of the bolt's length, a second
// The core image fills up to this share, in about 0.5 / 0.7 = 0.71 s; then the second image
// appears.
constexpr float kVersusMeets = 0.5f;

bool IsCoOp() { return GameMode::Instance().modePlay == GameMode::CoOpMode; }

void Tell(std::string content, std::string title) {
  PopupManager::Instance()->ShowDialog({}, Dialog2::kMessage, std::move(content), std::move(title));
}

// The shop opens only on a yes, and the purse in the top bar is redrawn when it reports back.
void OfferShop(bool isGold) {
  const auto openShop = [isGold](bool isWanted) {
    if (!isWanted) return;
    PopupManager::Instance()->ShowInapp(isGold ? INAPP_TYPE::COINS : INAPP_TYPE::MS,
                                        [](bool) { MenuManager::Instance()->topUI->ShowCoin(); });
  };
  const std::string content = Text(GetText(Not_enough), ' ', GetText(isGold ? Gold : Gem), ". \n ",
                                   GetText(Would_you_like_to_get_more));
  PopupManager::Instance()->ShowDialog(openShop, Dialog2::kQuestion, content, GetText(Warning));
}

// Three requests in a row: the list, then the own score, then the own place, with the list read
// again only if the score was taken. The score is posted whatever the first answer is. The
// callbacks hold the board by reference, so it must outlive them.
void PostScore() {
  LeaderboardRank& board = PlayfabManager::Instance()->GetLeaderBoard(/*isPvp=*/true);
  board.GetTopPlayer([&board](bool) {
    board.PostMyScore(ProfileManager::pvpProfile->Score, [&board](bool isPosted) {
      Log::Info("result_", isPosted ? "True" : "False");
      board.GetMyProfile();
      if (isPosted) board.GetTopPlayer();
    });
  });
}

// A number not known yet shows as dots: "Winrate: ..." becomes "Winrate: 55%" once 55 has come.
std::string Line(Localization0 name, const std::optional<int>& number, const char* unit = "") {
  return Text(GetText(name), ": ", number ? Text(*number, unit) : "...");
}

}  // namespace

// The handlers must be in place before a button can start a connection, as the lobby reports its
// results only through them.
void FormPVP::AtStart() {
  PostScore();
  LobbyMainPanel& lobby = *lobbyMainPanel;
  // Bots may come only if the remote value is exactly 1.
  lobby.EnableCreateFakePlayer = RemoteConfigFirebase::Instance()->GetLongValue(
                                     RemoteConfigFirebase::MULTIPLAYER_FAKEPLAYER, 1) == 1;
  lobby.OnConnectedToMasterCallBack.Add(this, &FormPVP::OnConnectedToMaster);
  // Hanging up brings the player back through OnDisconnected, which also tells him that it failed.
  lobby.OnCreateOrJoinRandomFailedCallBack.Add(this, [] {
    Log::Info("No room could be joined or made");
    Room().Disconnect();
  });
  lobby.OnJoinedRoomCallBack.Add(this, &FormPVP::OnJoinedRoom);
  lobby.OnPlayerEnteredRoomCallBack.Add(this, &FormPVP::UpdateAllCards);
  lobby.OnPlayerLeftdRoomCallBack.Add(this, &FormPVP::OnPlayerLeftRoom);
  lobby.OnDisconnectedCallBack.Add(this, &FormPVP::OnDisconnected);
  // A newcomer tells who he is only once he is in.
  Room().playerChanged.Add(this, [this](const auto&, const auto&) { UpdateAllCards(); });

  // Each handler holds its own copy of the Ref, not the loop's variable.
  for (const Ref<CardBase>& card : cardsGold)
    card->button->clicked.Add([this, card] { BtnGold(*card); });
  for (const Ref<CardBase>& card : cardsGem)
    card->button->clicked.Add([this, card] { BtnGem(*card); });
  StartRoutine(ShowLoading());
}

// Bright are those that he can pay.
void FormPVP::ShowStakes() {
  // Only cards under obj_SoloStakes are open; the others show "locked" instead of a price. Bet
  // reads isOn, so this must have run before a card is clicked. An open card that is too dear is
  // dimmed and its price takes the colour for lacking money.
  const auto show = [this](CardBase& card, Item money) {
    card.isOn = card.object().parent() == obj_SoloStakes;
    const bool canPay = CanAfford({money, card.value});
    card.txt_Amount->text = card.isOn ? Text(card.value) : GetText(Locked);
    card.txt_Amount->color = card.isOn && !canPay ? kLacking : Color();
    card.img_Main->color = card.img_BG->color = card.isOn && canPay ? Color() : kDimmed;
  };
  for (const Ref<CardBase>& card : cardsGold) show(*card, Item::Gold);
  for (const Ref<CardBase>& card : cardsGem) show(*card, Item::Gem);
}

// Nothing is loaded here: the cover stays for two steps of one second each and then goes.
Routine FormPVP::ShowLoading() {
  objFakeLoading->Switch(true);
  for (const char* progress : {"97%", "98%"}) {
    txtLoading->text = progress;
    co_await Seconds(1);
  }
  txtLoading->text = "100%";
  objFakeLoading->Switch(false);
}

void FormPVP::Show() {
  FormBase::Show();
  // Static, so it outlives this form and the match can find its way back to the right lobby.
  lobby = idForm == FormUI::UICoOp ? SceneString::UICoOp : SceneString::UIPVP;
  ShowStakes();
  MenuManager::Instance()->ChangeTab(0);
}

// The stake is only compared with the purse here, not taken; LobbyMainPanel checks it again when
// the room is full. Both refusals come before PlayMatch, so a refused bet leaves the game mode as
// it was.
void FormPVP::Bet(const CardBase& card, PvP_RoomProperty::RoomBettingType type) {
  PopupManager::Click();
  isSolo = card.isOn;
  if (!isSolo)
    return Tell(GetText(PvP_1vs3_is_under_maintenance_Please_try_it_again_later),
                GetText(Maintenance));
  const bool isGold = type == PvP_RoomProperty::GOLD;
  if (PopupManager::Owned(isGold ? Item::Gold : Item::Gem) < card.value) return OfferShop(isGold);
  GameMode::Instance().PlayMatch(GameMode::PvpMode);
  ShowNote(Winner_Takes_The_Stakes);
  bettingAmount = card.value;
  bettingType = type;
  // Must be set before Connect: if the line is already up, OnConnectedToMaster runs within that
  // call and would find no wish to search.
  buttonClicked = true;
  Connect();
}

void FormPVP::BtnCoOp() {
  GameMode::Instance().PlayMatch(GameMode::CoOpMode);
  objIfYouWinPvP->Switch(false);
  // Co-op has no stake, but amount and type still go into the search, so they need fixed values or
  // partners would not find each other.
  bettingAmount = 0;
  bettingType = PvP_RoomProperty::GOLD;
  buttonClicked = true;
  Connect();
}

void FormPVP::BtnLeaderboard() { MenuManager::Instance()->popupLeaderboard->Show(); }

void FormPVP::BtnShowHelp(bool is1vs1) {
  PopupManager::Click();
  Tell(GetText(Each_type_of_PvP_requires_a_certain_amount_of_Gold_or_Gem, {is1vs1 ? "x2" : "x4"}),
       Text(GetText(PVP), ' ', GetText(is1vs1 ? Play_1_Vs_1 : Play_1_Vs_3)));
}

void FormPVP::ShowNote(Localization0 text) {
  constexpr auto kAll = SceneObject::Reach::All;
  objIfYouWinPvP->FindInChildren<Label>(kAll)->text = GetText(text);
  objIfYouWinPvP->Switch(true);
}

// The OpenPVP and OpenCoOp entries come here without setting buttonClicked, so they bring up the
// line but start no search.
void FormPVP::Connect() {
  if (Room().InRoom()) return;
  PopupManager::Instance()->ShowMiniLoading();
  lobbyMainPanel->LoginAndConnect();
}

// Co-op is for two, whatever isSolo was left at by the last bet.
bool FormPVP::HasTwoSeats() const { return IsCoOp() || isSolo; }

void FormPVP::OnConnectedToMaster() {
  // The flag is used up at once, so a later connection does not start a search by itself.
  if (!std::exchange(buttonClicked, false)) {
    if (PopupManager::Instance()->IsMiniLoading()) PopupManager::Instance()->CloseMiniLoading();
    return;
  }
  // The wishes must be stored before the search, which reads them. The first search takes the
  // score into account, without widening.
  lobbyMainPanel->SetRoomProperty(IsCoOp() ? PvP_RoomProperty::COOP : PvP_RoomProperty::PVP,
                                  HasTwoSeats() ? 2 : 4, bettingAmount, bettingType,
                                  ProfileManager::pvpProfile->Score, kDeltaScore, "", "");
  lobbyMainPanel->JoinRandomRoomWithProperty(/*ignorePvpScore=*/false, 0, "");
}

void FormPVP::OnDisconnected() {
  GameMode::Instance().BackToMenus();
  // The wish ends with the line, so the next connection does not act on an old click.
  buttonClicked = false;
  if (PopupManager::Instance()->IsMiniLoading()) PopupManager::Instance()->CloseMiniLoading();
  Tell(GetText(IsCoOp() ? Cannot_connect_to_your_teammate : Cannot_connect_to_your_opponent),
       GetText(Warning));
}

void FormPVP::OnJoinedRoom() {
  picturesAsked_.clear();  // seats are numbered anew in each room
  PopupManager::Instance()->CloseMiniLoading();
  MenuManager::Instance()->ChangeTab(1);
  // Closing the room's tab gives up the seat.
  OnTabClosed = [this] {
    GameMode::Instance().BackToMenus();
    lobbyMainPanel->OnLeaveGameButtonClicked();
  };
  obj_1VS1->Switch(HasTwoSeats());
  obj_1VS3->Switch(!HasTwoSeats());
  explaining_.Stop();
  // Co-op gets no bots, so a lonely player is told that he needs a partner. The count is taken
  // when the time is up, as someone may have come by then.
  if (IsCoOp())
    explaining_ = After(kLonelyTime, [this] {
      if (Room().players().size() == 1) ShowNote(CoOp_Needs_A_Partner);
    });
  UpdateAllCards();
}

// Whoever came while the room was full waits in one of his own. Where no bot comes, both would wait
// for ever.
void FormPVP::OnPlayerLeftRoom() {
  UpdateAllCards();
  // In a race with bots allowed he stays, as LobbyMainPanel starts its timer for them right after
  // this callback.
  if (!IsCoOp() && lobbyMainPanel->EnableCreateFakePlayer) return;
  // While the match scene loads, a leaver must not send the others searching again.
  const bool isStarting = static_cast<bool>(MenuManager::Instance()->async);
  if (isStarting || !Room().InRoom() || Room().players().size() > 1) return;
  // Cleared first, as leaving is not the player's wish here: a closing tab must not end the mode.
  // The flag makes the next OnConnectedToMaster search again with the same stake.
  OnTabClosed = nullptr;
  buttonClicked = true;
  lobbyMainPanel->OnLeaveGameButtonClicked();
}

// Fills the cards from scratch, the own player first. Each card is reset before it is filled, so
// nothing of a former player stays when a fact is missing or a seat is empty.
void FormPVP::UpdateAllCards() {
  std::vector<RoomPlayer> players = Room().players();
  // One whose line dropped may still hold his seat, but his card is shown empty.
  std::erase_if(players, [](const RoomPlayer& player) { return player->isInactive; });
  players = LocalPlayerFirst(std::move(players));
  const std::vector<Ref<CardPvp>>& cards = HasTwoSeats() ? card1vs1Pvp : card1vs3Pvp;
  for (size_t i = 0; i < cards.size(); ++i) {
    ResetCard(*cards[i]);
    if (i < players.size()) FillCard(*cards[i], PlayerFacts(players[i]));
  }
  if (players.size() == cards.size()) {
    if (IsCoOp()) objIfYouWinPvP->Switch(false);
    return;
  }
  // With a seat free again, a versus effect already running is taken back.
  img_EffectCoreVS->object().Switch(false);
  img_EffectVS->object().Switch(false);
}

void FormPVP::ResetCard(CardPvp& card) {
  card.txt_Name->text.clear();
  card.img_Main->sprite = DefaultAvatar;
  card.img_BG->color = kOtherCard;
  card.obj_Lock->Switch(true);
  card.img_Rank->sprite = PopupManager::Instance()->sprite_RankAccount.front();
  card.txt_Rank->text = Line(Score, {});
  card.txt_Power->text = Line(Power, {});
  card.txt_Winrate->text = Line(Winrate, {});
  ShowCountry(card, kNoCountry);
}

// Expects a card fresh from ResetCard: what the player has not told stays as dots, and without a
// picture the default avatar remains.
void FormPVP::FillCard(CardPvp& card, const PlayerFacts& player) {
  card.txt_Name->text = ShownName(player.player);
  card.obj_Lock->Switch(false);
  if (player.IsLocal()) card.img_BG->color = kOwnCard;
  card.img_Rank->sprite = AtLevel(PopupManager::Instance()->sprite_RankAccount, player.RankLevel);
  card.txt_Rank->text = Line(Score, player.PvpScore.Find());
  card.txt_Power->text = Line(Power, player.Power.Find());
  card.txt_Winrate->text = Line(Winrate, player.WinRate.Find(), "%");
  if (const Asset<Sprite> avatar = PictureOf(player)) card.img_Main->sprite = avatar;
  ShowCountry(card, player.CountryCode.Find().value_or(kNoCountry));
}

// Shows the flag if its picture is here, or else the country's code; with neither, both are
// hidden.
void FormPVP::ShowCountry(CardPvp& card, int country) {
  const Asset<Sprite> flag = PictureAt(FlagAddress(country));
  if (flag) card.CountryFlag->sprite = QOX::FBAndPlayfabMgr::FlagIn(*flag);
  card.CountryFlag->object().Switch(flag != nullptr);
  card.txt_Country->text = CountryCodeOf(country);
  card.txt_Country->object().parent()->Switch(!flag && !card.txt_Country->text.empty());
}

// Only addresses not yet in pictures_ count against a player. His fourth raises the count to 4,
// above the limit of 3, and is refused, so the default avatar stays.
Asset<Sprite> FormPVP::PictureOf(const PlayerFacts& player) {
  const std::string address = player.AvatarUrl;
  const bool isNew = !address.empty() && !pictures_.contains(address);
  if (isNew && ++picturesAsked_[player.player->actor] > kMostPicturesOfOne) return nullptr;
  return PictureAt(address);
}

// Cards are filled anew at every change in the room, but each address is asked only once.
Asset<Sprite> FormPVP::PictureAt(const std::string& address) {
  // A known address may still hold an empty picture while its request runs; that is also returned,
  // without asking again.
  if (const auto known = pictures_.find(address); known != pictures_.end()) return known->second;
  if (pictures_.size() >= kMostPictures) return nullptr;
  // The empty entry goes in before the request, so cards filled again in the meantime do not ask a
  // second time.
  pictures_[address] = nullptr;
  StartRoutine(QOX::FBAndPlayfabMgr::GetProfilePic(address, [this, address](Asset<Sprite> picture) {
    pictures_[address] = std::move(picture);
    // The cards find the new picture in pictures_ when they are filled again; outside a room there
    // are none to fill.
    if (Room().InRoom()) UpdateAllCards();
  }));
  return nullptr;
}

// Only sets the start; EachFrame does the rest while the core image is active.
void FormPVP::EffectVS() {
  img_EffectCoreVS->fillAmount = 0;
  img_EffectCoreVS->object().Switch(true);
}

void FormPVP::EachFrame() {
  if (!img_EffectCoreVS->isActive()) return;
  // At 60 frames a second each adds 0.7 / 60 = 0.0117, so the limit is passed after 43 frames.
  // From then on the fill stands still.
  if (img_EffectCoreVS->fillAmount <= kVersusMeets) {
    img_EffectCoreVS->fillAmount += kVersusSpeed * FrameTime();
  } else {
    img_EffectVS->object().Switch(true);
  }
}

}  // namespace game
