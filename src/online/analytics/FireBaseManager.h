#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "core/FindOrCreate.h"

namespace game {

// The one door for analytics. No service stands behind it: what it is told is dropped.
class FireBaseManager : public Component {
 public:
  static constexpr std::string_view LEVEL_MARKETING = "MARKETING_CAMPAIGN_NORMAL_LEVEL_";
  static constexpr std::string_view VIPGET_MARKETING = "MARKETING_GET_VIP_";
  static constexpr std::string_view DAILYGIFT_MARKETING = "MARKETING_DAILYGIFT_";
  static constexpr std::string_view CLICK_BUTTON = "Click_Button_";
  static constexpr std::string_view Show_Video = "Show_Video";
  static constexpr std::string_view PLAY_LEVEL = "Play_Level";
  static constexpr std::string_view INAPP = "IAP";
  static constexpr std::string_view POPUP = "Popup";

  static FireBaseManager& Instance();

  bool isInit = false;

  void InitializeFirebase();

  void LogEvent(std::string_view /*name*/) {}
  template <class Value>  // a number or a text
  void LogEvent(std::string_view /*name*/, std::string_view /*parameterName*/, const Value&) {}
  static void LogClick(std::string_view button) { Instance().LogEvent(Text(CLICK_BUTTON, button)); }
  static void LogMarketing(std::string_view prefix, int number);  // for attribution too

  template <class Value>
  void OnSetProperty(std::string_view /*key*/, const Value&) {}
  void DelGiftCode(std::string_view /*id*/) {}
  std::vector<std::int32_t> OnSetUserProperty() const;  // none before `InitializeFirebase`

  BOOST_DESCRIBE_CLASS(FireBaseManager, (), (isInit), (), ())
};

}  // namespace game
