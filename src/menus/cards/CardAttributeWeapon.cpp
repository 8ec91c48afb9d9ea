/*
 * Fills a weapon's attribute line with its numbers and two bars, either from its own values or
 * from another line shown in a popup. The popup variants copy name, icon, unit and full-bar value
 * first, since both the text and the bars depend on them.
 */
#include "menus/cards/CardAttributeWeapon.h"

#include <cmath>

namespace game {

void CardAttributeWeapon::ShowValues() {
  WriteAmount(valueCurrent, valueMax);
  FillBars(valueCurrent, valueMineMax);
}

void CardAttributeWeapon::ShowUpgradeOf(const CardAttributeWeapon& line) {
  TakeOver(line);
  const bool grows = line.valueNext > line.valueCurrent;
  txt_Amount->text = Written(line.valueCurrent);
  txt_ValueNext->text = Written(line.valueNext);
  txt_ValueNext->object().Switch(grows);
  obj_Arrow->Switch(grows);
  FillBars(line.valueCurrent, line.valueNext);
}

void CardAttributeWeapon::ShowBeforeRankUp(const CardAttributeWeapon& line) {
  TakeOver(line);
  WriteAmount(line.valueCurrent, line.valueCurrent);
  // A back value of 0 leaves the second bar empty.
  FillBars(line.valueCurrent, 0);
}

void CardAttributeWeapon::ShowAfterRankUp(const CardAttributeWeapon& line, float value) {
  TakeOver(line);
  WriteAmount(value, line.valueNextRank);
  FillBars(value, line.valueNextRank);
}

void CardAttributeWeapon::TakeOver(const CardAttributeWeapon& line) {
  object().Switch(line.object().isSwitchedOn());
  txt_Name->text = line.txt_Name->text;
  img_Main->sprite = line.img_Main->sprite;
  valueMax = line.valueMax;
  unit = line.unit;
}

std::string CardAttributeWeapon::Written(float number) const {
  // Rounds to two decimals, so 12.346 is written as 12.35 before the unit.
  return Text(std::round(number * 100) / 100, unit);
}

void CardAttributeWeapon::WriteAmount(float number, float limit) {
  txt_Amount->text = Text(Written(number), "/<color=#8D8C8CFF>", Written(limit), "</color>");
}

void CardAttributeWeapon::FillBars(float front, float back) {
  // FillOf calls a bar full when nothing is needed, so a line without a maximum is caught here and
  // stays empty.
  const auto fill = [this](float value) { return valueMax > 0 ? FillOf(value, valueMax) : 0; };
  img_Core->fillAmount = fill(front);
  img_CoreMax->fillAmount = fill(back);
}

}  // namespace game
