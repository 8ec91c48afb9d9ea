/*
 * Gives the names of reported events as constants, so that a slip in a name stops the build
 * instead of quietly making a new event. They are views of string literals, which live as long as
 * the program, so they may be kept without copying.
 */
#pragma once

#include <string_view>

namespace game {

struct FireBaseEventName {
  // Here constant and value are spelled alike, whereas most of those below have a value that
  // starts in lower case; take the text from the constant and do not derive it from the name.
  static constexpr std::string_view Ads_Rewarded = "Ads_Rewarded";
  static constexpr std::string_view Ads_Inters = "Ads_Inters";
  static constexpr std::string_view ButtonPress = "buttonPress";
  static constexpr std::string_view MenuShowUp = "menuShowUp";
  static constexpr std::string_view ButtonShowUp = "buttonShowUp";
  static constexpr std::string_view WatchVideoAds = "watchVideoAds";
  static constexpr std::string_view DailyQuestAdd = "dailyQuestAdd";
  static constexpr std::string_view DailyQuestCompleted = "dailyQuestCompleted";
  static constexpr std::string_view DailyQuestClaimed = "dailyQuestClaimed";
  static constexpr std::string_view AchievementCompleted = "achievementCompleted";
  static constexpr std::string_view AchievementClaimed = "achievementClaimed";
  static constexpr std::string_view IapSaleOffReceive = "iapSaleOffReceive";
  static constexpr std::string_view IapPurchased = "iapPurchased";
  static constexpr std::string_view ItemsChange = "itemsChange";
  static constexpr std::string_view WeaponPurchase = "weaponPurchase";
  static constexpr std::string_view WeaponUpgrade = "weaponUpgrade";
  static constexpr std::string_view WeaponRankUp = "weaponRankUp";
  static constexpr std::string_view KorrinPurchase = "korrinPurchase";
  static constexpr std::string_view KorrinUpgrade = "korrinUpgrade";
  static constexpr std::string_view KorrinRankUp = "korrinRankUp";
  static constexpr std::string_view MoneyChange = "moneyChange";
  // This and SNSLogin keep their leading capitals, unlike their neighbours.
  static constexpr std::string_view VIPup = "VIPup";
  static constexpr std::string_view SNSLogin = "SNSLogin";
  static constexpr std::string_view Campaign = "campaign";
  static constexpr std::string_view BossMode = "bossMode";
  static constexpr std::string_view Pvp = "pvp";
  static constexpr std::string_view CoopMode = "coopMode";
};

}  // namespace game
