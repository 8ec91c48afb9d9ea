/*
 * Holds the saved side of a player's match identity and record, each value under its own key. The
 * country code and win streak are private, so that writes pass through setters which ignore
 * unusable values.
 */
#pragma once

#include "core/persistence/RangedProfileData.h"

namespace game {

// How others see the player in matches, and how the player has fared there.
class PvpProfile {
 public:
  // The key identifies the saved value, so renaming it would cut players off from what they have
  // stored.
  StringProfileData UserName{"com.tessaly.zandor.quillet.profilemanager.pvpprofile.userName", ""};
  StringProfileData AvatarUrl{"com.tessaly.zandor.quillet.profilemanager.pvpprofile.avatarUrl", ""};

 private:
  IntProfileData countryCode_{"com.tessaly.zandor.quillet.profilemanager.pvpprofile.countrycode",
                              -1};

 public:
  RangedProfileData WinRate{"com.tessaly.zandor.quillet.profilemanager.pvpprofile.winRate", 0, 0};
  RangedProfileData Score{"com.tessaly.zandor.quillet.profilemanager.pvpprofile.score", 0, 0};

 private:
  IntProfileData winStreak_{"com.tessaly.zandor.quillet.profilemanager.pvpprofile.winStreak", 0};

 public:
  RangedProfileData TotalWinMatch{
      "com.tessaly.zandor.quillet.profilemanager.pvpprofile.totalWinMatch", 0, 0};
  RangedProfileData TotalMatch{"com.tessaly.zandor.quillet.profilemanager.pvpprofile.totalMatch", 0,
                               0};

  void CountMatch(bool isWon);
  int Power() const;
  int Vip() const;
  int RankLevel() const;
  int CountryCode() const { return countryCode_; }  // -1: not known
  void SetCountryCode(int code) {
    // A negative code is ignored, so an unknown country does not overwrite a known one.
    if (code >= 0) countryCode_.setValue(code);
  }
  // The stored streak may be negative, but callers see 0 then.
  int WinStreak() const { return std::max(winStreak_.Data(), 0); }
  void SetWinStreak(int streak) {
    // Out of range is dropped, not clamped: 12 leaves the old streak standing.
    if (streak >= -9 && streak <= 11) winStreak_.setValue(streak);
  }
};

}  // namespace game
