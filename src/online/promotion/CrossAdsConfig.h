/*
 * Holds the settings for promoting other games, and the list of those games, as plain data read
 * from JSON. Texts and lists that may be absent are optional, so absent and empty can be told
 * apart; numbers and switches start from the defaults given here. The describe macros list the
 * members by name for code that walks over them, so a new member has to be added there too, or
 * such code will not see it.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <optional>
#include <string>
#include <vector>

namespace game {

// One of our other games.
struct AdsItem {
  float percentage = 0;  // its weight on the floating button
  std::string adsTitle, adsDescription;
  // The first picture is kept on the device once loaded; the icon is downloaded by the game's row
  // in the list.
  std::string floatAdsImageUrl, adsIconUrl;
  // What follows the last '=' is taken for the package when looking for installed games: "id=abc"
  // gives "abc".
  std::string adsUrl;  // its page in the store
  std::string packageName;
};
BOOST_DESCRIBE_STRUCT(AdsItem, (),
                      (percentage, adsTitle, adsDescription, floatAdsImageUrl, adsIconUrl, adsUrl,
                       packageName))

// The file that all our games share. This one reads the first three fields.
struct CrossAdsConfig {
  float changeAdsDuration = 0;  // s
  // Without it the preload counts as not done. A downloaded list is cut to 50 games.
  std::optional<std::vector<AdsItem>> adsList;
  std::optional<std::string> countryIpUrl;

  bool showFloatAds = false, showListAds = false, forceUpgrade = false, googlePlus = false;
  bool bannerShow = false, interShow = false, admobInRestartGame = false, gameAdInter = false;
  bool offCountSaveMe = false;
  int upgradeVersion = 0, numPerShowInter = 0, percentShowInapp = 0, startDelayInter = 0;
  int adsTime = 0, pvp4 = 0, maxDelayCountToEnableShowAd = 0, percentShowInterOther = 0;
  float interAdShowDuration = 0, ironVideoShowPercent = 0, ironVideoShowPercentNew = 0;
  float avidlyVideoShowPercent = 0, minDropBonusDuration = 0;
  std::optional<std::string> upgradeTitle, upgradeMessage, upgradeUrl, adShowHandler;
  std::optional<std::string> gameAdInterUrl, gameAdInterDescription, admobBanner, admobInter;
  std::optional<std::vector<std::string>> predictionAdShowHandler;
  std::optional<std::vector<float>> combatPowerPvPRanges, combatPowerPvPRangesTwoPlayers;
};
BOOST_DESCRIBE_STRUCT(CrossAdsConfig, (),
                      (showFloatAds, showListAds, upgradeVersion, upgradeMessage, upgradeUrl,
                       forceUpgrade, changeAdsDuration, interAdShowDuration, ironVideoShowPercent,
                       ironVideoShowPercentNew, avidlyVideoShowPercent, minDropBonusDuration,
                       googlePlus, bannerShow, interShow, admobInRestartGame, gameAdInter,
                       gameAdInterUrl, gameAdInterDescription, admobBanner, admobInter, adsList,
                       numPerShowInter, percentShowInapp, startDelayInter, adsTime, pvp4,
                       adShowHandler, predictionAdShowHandler, combatPowerPvPRanges,
                       combatPowerPvPRangesTwoPlayers, maxDelayCountToEnableShowAd,
                       percentShowInterOther, upgradeTitle, offCountSaveMe, countryIpUrl))

}  // namespace game
