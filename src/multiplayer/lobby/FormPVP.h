#pragma once

#include <map>
#include <string>

#include "core/data/SceneString.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "menus/shell/FormBase.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"

namespace game {

class CardBase;
class CardPvp;
class LobbyMainPanel;
class PlayerFacts;

// The lobby: on its first tab the stakes and the co-op button, on its second the room filling up.
class FormPVP : public FormBase {
 public:
  static inline bool isSolo = true;  // one against one
  // From which the last match came, and to which it leads back: not everybody may race.
  static inline std::string_view lobby = SceneString::UIPVP;

  Ref<LobbyMainPanel> lobbyMainPanel;
  std::vector<Ref<CardBase>> cardsGold, cardsGem;  // the stake is their `value`
  std::vector<Ref<CardPvp>> card1vs1Pvp, card1vs3Pvp;
  Ref<SceneObject> obj_SoloStakes;  // holds those of one against one
  Ref<SceneObject> obj_1VS1, obj_1VS3;
  Asset<Sprite> DefaultAvatar;
  Ref<Image> img_EffectCoreVS, img_EffectVS;
  Ref<SceneObject> objFakeLoading;
  Ref<Label> txtLoading;
  Ref<SceneObject> objIfYouWinPvP;

  void Show() override;
  void ReturnFromShop() override { ShowStakes(); }
  void BtnGold(const CardBase& card) { Bet(card, PvP_RoomProperty::GOLD); }
  void BtnGem(const CardBase& card) { Bet(card, PvP_RoomProperty::GEM); }
  void BtnCoOp();
  void BtnLeaderboard();
  void BtnShowHelp(bool is1vs1);
  void OpenPVP() { Connect(); }
  void OpenCoOp() { Connect(); }
  void EffectVS();

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(FormPVP, (FormBase),
                       (lobbyMainPanel, cardsGold, cardsGem, obj_SoloStakes, card1vs1Pvp,
                        card1vs3Pvp, obj_1VS1, obj_1VS3, DefaultAvatar, img_EffectCoreVS,
                        img_EffectVS, objFakeLoading, txtLoading, objIfYouWinPvP, BtnCoOp,
                        BtnLeaderboard, BtnShowHelp, OpenPVP, OpenCoOp),
                       (), ())

 private:
  Routine ShowLoading();
  void ShowStakes();
  void Bet(const CardBase& card, PvP_RoomProperty::RoomBettingType type);
  void Connect();
  void ShowNote(Localization0 text);
  bool HasTwoSeats() const;

  void OnConnectedToMaster();
  void OnJoinedRoom();
  void OnPlayerLeftRoom();
  void OnDisconnected();
  void UpdateAllCards();
  void ResetCard(CardPvp& card);
  void FillCard(CardPvp& card, const PlayerFacts& player);
  void ShowCountry(CardPvp& card, int country);
  Asset<Sprite> PictureOf(const PlayerFacts& player);
  Asset<Sprite> PictureAt(const std::string& address);  // absent until it has come

  int bettingAmount = 0;
  PvP_RoomProperty::RoomBettingType bettingType = PvP_RoomProperty::GOLD;
  RoutineHandle explaining_;
  bool buttonClicked = false;                      // a room is sought once the line is up
  std::map<std::string, Asset<Sprite>> pictures_;  // by address
  std::map<int, int> picturesAsked_;               // by player
};

}  // namespace game
