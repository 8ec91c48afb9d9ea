#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "bosses/EBoss.h"

namespace game {

// One of the game's bosses. Tests, trials and pictures go through the list of them.
struct BossKind {
  std::string_view name;        // of its class, and of its template below "GameObject/"
  int campaignLevel;            // that it is made for
  std::optional<EBoss> inMode;  // its card and arena in boss mode; some stand only in levels
  std::string_view scene;       // where it is fought alone

  std::string_view Title() const;  // its name in `EBoss`, or else that of its class
};

// In the order in which the campaign meets them.
std::span<const BossKind> BossKinds();

// The name of its picture in the menus, 440 px square.
std::string PortraitOf(EBoss boss);

// Null where there is none.
const BossKind* FindBossKind(EBoss boss);
const BossKind* FindBossKind(std::string_view title);

}  // namespace game
