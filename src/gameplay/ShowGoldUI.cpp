/*
 * Adds three gold for a coin, or six when coins count double, and shows the new total; in boss
 * mode it is hidden.
 */
#include "gameplay/ShowGoldUI.h"

#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"

namespace game {

constexpr int kGoldOfCoin = 3;

void ShowGoldUI::OnInit() {
  if (GameMode::Instance().modePlay == GameMode::Boss_Mode) object().Switch(false);
}

void ShowGoldUI::Show() {
  animGold->Restart();
  GameManager& game = Game();
  game.COIN_COLLECTED += game.isDoubleCoin ? 2 * kGoldOfCoin : kGoldOfCoin;
  txtCoin->text = Text(game.COIN_COLLECTED);
}

}  // namespace game
