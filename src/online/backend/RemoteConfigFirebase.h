#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

using DataPowerDefault = std::vector<int>;  // the power that each level of the campaign asks for

// Values that could be tuned from outside. Nothing is fetched, so that everyone gets the default
// that he asks with.
class RemoteConfigFirebase : public Component, public InScene<RemoteConfigFirebase> {
 public:
  static constexpr std::string_view MULTIPLAYER_RUNNING = "multiplayer_running";
  static constexpr std::string_view MULTIPLAYER_FAKEPLAYER = "multiplayer_create_fakeplayer";
  static constexpr std::string_view RATE_SPAM_ADS = "rate_spam_ads";
  static constexpr std::string_view TIME_SHOW_INTERS = "time_show_inters";
  static constexpr std::string_view POWER_CAMPAIGN = "power_campaign_";
  static constexpr std::string_view SALE_TODAY = "sale_today";
  static constexpr std::string_view SCALE_PRICE_UPGRADE = "scale_price_upgrade";
  static constexpr std::string_view STARTER_PACK_TEST = "starter_pack_test";
  static constexpr std::string_view GEM_RANKUP = "gem_rankup";
  static constexpr std::string_view DROP_GOLD_MISSION = "drop_gold_mission";

  std::int64_t GetLongValue(std::string_view /*key*/, std::int64_t valueDefault) const {
    return valueDefault;
  }
  double GetDoubleValue(std::string_view /*key*/, double valueDefault) const {
    return valueDefault;
  }
  bool GetBooleanValue(std::string_view /*key*/, bool valueDefault) const { return valueDefault; }
  std::string GetStringValue(std::string_view /*key*/, std::string valueDefault) const {
    return valueDefault;
  }

  enum class FetchTask { Canceled, Faulted, Completed };

  bool isInit = false;
  bool isFetchDataAsync = false;
  std::map<std::string, std::string> defaults_notFetch;  // the powers, with '@' between them

  void OnInit();
  void InitCampaign();
  void FetchComplete(FetchTask fetchTask);
  // The power that a player should have for a level, both counted from 0.
  int PowerCampaignValue(int difficulty, int level) const {
    return PowerCampaignFromResource(difficulty, level);
  }
  int PowerCampaignFromResource(int difficulty, int level) const;

  BOOST_DESCRIBE_CLASS(RemoteConfigFirebase, (), (), (), ())

 private:
  std::array<DataPowerDefault, 3> powerCampaign_;  // by difficulty
};

}  // namespace game
