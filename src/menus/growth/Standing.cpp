/*
 * Turns a name, level, rank and picture into the texts, colours and sprites of a card or of a
 * form's plate. Both get their rank colour and icon from the same helpers, so they agree.
 */
#include "menus/growth/Standing.h"

#include "menus/cards/CardWeapon.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kGroundAlpha = 0.4f;

template <class T>
const T& OfRank(const std::vector<T>& table, int rank) {
  // A rank past the end gets the last entry: rank 7 in a table of 6 gives entry 5. An empty table
  // makes at() throw.
  return table.at(std::min<size_t>(rank, table.size() - 1));
}

}  // namespace

// Levels count from 0 but are shown from 1, so level 4 reads as 5.
std::string Standing::LevelText() const { return Text(GetText(Localization0::Lv), " ", level + 1); }

Color Standing::RankColor() const { return OfRank(PopupManager::Instance()->color_Rank, rank); }

Asset<Sprite> Standing::RankIcon() const {
  return OfRank(PopupManager::Instance()->sprite_IconRankItem, rank);
}

void Standing::ShowOn(CardWeapon& card) const {
  card.txt_Name->text = Text(name, " ", LevelText());
  card.txt_Name->color = RankColor();
  card.img_Main->sprite = picture;
  card.img_BG->sprite = OfRank(PopupManager::Instance()->sprite_BGCardRank, rank);
  card.img_IconRank->sprite = RankIcon();
}

void Standing::ShowOn(Label& nameLine, Image& ground, Image& rankIcon, Label& powerLine) const {
  nameLine.text = Text(name, " ", LevelText());
  nameLine.color = RankColor();
  ground.color = RankColor().WithAlpha(kGroundAlpha);
  rankIcon.sprite = RankIcon();
  powerLine.text = Text(power);
}

}  // namespace game
