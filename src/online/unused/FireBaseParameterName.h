/*
 * Gives the keys of the details that go with a reported event, and in a nested struct the names of
 * screens. Both kinds are plain string views, so the compiler stops a misspelled constant but not
 * a screen name passed where a key is meant. The texts are compared by their exact letters, so
 * changing a literal starts a new key, while renaming a constant leaves the reports as they are.
 */
#pragma once

#include <string_view>

namespace game {

// Spelled as the reports know them.
struct FireBaseParameterName {
  static constexpr std::string_view PreviousLocation = "previousLocation";
  static constexpr std::string_view Location = "location";
  static constexpr std::string_view ButtonID = "buttonID";
  // ButtonStatus, AdsStatus and the plain Status further down are three separate keys; values sent
  // under one do not show up under another.
  static constexpr std::string_view ButtonStatus = "buttonStatus";
  static constexpr std::string_view AdsType = "adsType";
  static constexpr std::string_view AdsStatus = "adsStatus";
  static constexpr std::string_view QuestGroupID = "questGroupID";
  static constexpr std::string_view QuestID = "questID";
  static constexpr std::string_view AchievementID = "achievementID";
  static constexpr std::string_view AchievementLevel = "achievementLevel";
  static constexpr std::string_view SkuID = "skuID";
  static constexpr std::string_view PackName = "packName";
  static constexpr std::string_view SaleType = "saleType";
  static constexpr std::string_view Action = "action";
  static constexpr std::string_view ItemsType = "itemsType";
  static constexpr std::string_view ItemsID = "itemsID";
  static constexpr std::string_view Quantity = "quantity";
  static constexpr std::string_view UpgradeLevel = "upgradeLevel";
  // Not all keys about a korrin begin with that word: UpgradeKorrinType and SkillKorrinID have it
  // in the middle, so search for the word and not for the prefix.
  static constexpr std::string_view KorrinID = "korrinID";
  static constexpr std::string_view UpgradeKorrinType = "upgradeKorrinType";
  static constexpr std::string_view SkillKorrinID = "skillKorrinID";
  // The single r is part of the key. Correcting the literal would split the figures between an old
  // and a new key.
  static constexpr std::string_view Curency = "curency";
  static constexpr std::string_view VipLevel = "vipLevel";
  // The one key that starts with capitals; lowering them to match the others would make a
  // different key.
  static constexpr std::string_view SNStype = "SNStype";
  // Spelled without its first i in both constant and value; as with Curency, the value has to
  // stay.
  static constexpr std::string_view DiffcultyLevel = "diffcultyLevel";
  // A bare level, separate from the keys that say whose level they mean, such as VipLevel or
  // KorrinLevel.
  static constexpr std::string_view Level = "level";
  static constexpr std::string_view KorrinLevel = "korrinLevel";
  static constexpr std::string_view ActiveSkillLevel = "activeSkillLevel";
  static constexpr std::string_view PassiveSkill1Level = "passiveSkill1Level";
  static constexpr std::string_view PassiveSkill2Level = "passiveSkill2Level";
  static constexpr std::string_view SupportSkillID = "supportSkillID";
  static constexpr std::string_view SupportSkillLevel = "supportSkillLevel";
  // From here the weapons follow one pattern, an ID and a level for each kind; the special one
  // adds the ammunition used and the grenade a quantity.
  static constexpr std::string_view PrimaryID = "primaryID";
  static constexpr std::string_view PrimaryLevel = "primaryLevel";
  static constexpr std::string_view SpecialID = "specialID";
  static constexpr std::string_view SpecialLevel = "specialLevel";
  static constexpr std::string_view SpecialUsedAmmo = "specialUsedAmmo";
  static constexpr std::string_view MeleeID = "meleeID";
  static constexpr std::string_view MeleeLevel = "meleeLevel";
  static constexpr std::string_view GrenadeID = "grenadeID";
  static constexpr std::string_view GrenadeLevel = "grenadeLevel";
  // This key and HpPackQuatity lack the n that the general Quantity has, so the three cannot be
  // found by one spelling.
  static constexpr std::string_view GrenadeQuatity = "grenadeQuatity";
  static constexpr std::string_view HpPackQuatity = "hpPackQuatity";
  static constexpr std::string_view StarComplete = "starComplete";
  static constexpr std::string_view Duration = "duration";
  static constexpr std::string_view Distance = "distance";
  static constexpr std::string_view Status = "status";
  static constexpr std::string_view BossHP = "bossHP";
  static constexpr std::string_view BossID = "bossID";
  static constexpr std::string_view PvpPlayer = "pvpPlayer";
  static constexpr std::string_view PvpMoney = "pvpMoney";
  static constexpr std::string_view Wave = "wave";

  // Screens
  struct LocationID {
    // A longer name than VIP below and a screen of its own, so match the whole text and not its
    // beginning.
    static constexpr std::string_view VIPbenefit = "VIPbenefit";
    static constexpr std::string_view MainMenu = "MainMenu";
    static constexpr std::string_view Settings = "Settings";
    static constexpr std::string_view Control = "Control";
    static constexpr std::string_view VIP = "VIP";
    static constexpr std::string_view Profile = "Profile";
    static constexpr std::string_view Achievement = "Achievement";
    static constexpr std::string_view DailyGift = "DailyGift";
    static constexpr std::string_view VideoGift = "VideoGift";
    static constexpr std::string_view Spin = "Spin";
    // The one screen whose value differs from its constant, by a small first letter; code that
    // compares screen names must allow for it.
    static constexpr std::string_view PurchaseSpin = "purchaseSpin";
    static constexpr std::string_view DailyQuest = "DailyQuest";
    static constexpr std::string_view Leaderboard = "Leaderboard";
    static constexpr std::string_view GemStore = "GemStore";
    static constexpr std::string_view GoldStore = "GoldStore";
    static constexpr std::string_view PackStore = "PackStore";
    static constexpr std::string_view PrimaryWeapon = "PrimaryWeapon";
    static constexpr std::string_view SpecialWeapon = "SpecialWeapon";
    static constexpr std::string_view AmmoPurchase = "AmmoPurchase";
    static constexpr std::string_view MeleeWeapon = "MeleeWeapon";
    // GrenadeWeapon and GrenadePurchase are distinct screens, as are SpecialWeapon and
    // AmmoPurchase.
    static constexpr std::string_view GrenadeWeapon = "GrenadeWeapon";
    static constexpr std::string_view GrenadePurchase = "GrenadePurchase";
    static constexpr std::string_view Korrin = "Korrin";
    static constexpr std::string_view SupportSkill = "SupportSkill";
    static constexpr std::string_view Loadout = "Loadout";
  };
};

}  // namespace game
