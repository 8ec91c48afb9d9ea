/*
 * Keeps the fixed table of bosses and answers lookups in it by boss mode value or by title. The
 * table is constant, so the pointers and views handed out stay valid for the whole run.
 */
#include "bosses/BossKinds.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "core/data/SceneString.h"

namespace game {
namespace {

constexpr std::string_view kArena = SceneString::BOSS_MODE;

// Rows stand in order of campaign level; a new one must keep to that.
constexpr BossKind kKinds[] = {
    {"Boss1_3_New", 1, EBoss::T_REX, kArena},
    {"Boss_HeroicMech", 3, EBoss::Heroic_Mech, kArena},
    {"Boss1_6", 5, EBoss::Iron_Mech, kArena},
    {"Boss_Spider", 7, EBoss::Spider_Toxic, kArena},
    {"BossMini", 8, {}, "BossMini"},
    {"Boss_WarBunker", 10, EBoss::War_Bunker, kArena},
    {"Boss_SuperSpider", 11, EBoss::Super_Spider, kArena},
    {"Boss_Schneider_G25", 13, EBoss::Schneider_G25, kArena},
    {"Boss14", 14, std::nullopt, "Boss14"},
    {"Boss_Mechanical_Scorpion", 14, EBoss::Mechanical_Scorpion, kArena},
    {"Boss_Ultron", 17, EBoss::Ultron, kArena},
    {"Boss3_2", 19, {}, "Boss3_2"},
    {"Boss13", 21, EBoss::Tenguka, kArena},
    {"Boss4_1", 23, {}, "Boss4_1"},
    {"Boss_Sunray", 23, EBoss::Sun_Ray, kArena},
    {"Boss5_1", 25, EBoss::Heavy_Mech, kArena},
    {"Boss5_2", 29, EBoss::U_F_O, kArena},
    {"Boss_MaraDevil", 59, EBoss::Mara_Devil, kArena},
};

const BossKind* OrNull(const BossKind* found) {
  return found == std::end(kKinds) ? nullptr : found;
}

}  // namespace

std::string_view BossKind::Title() const {
  // The first row has the title "T_REX", not "Boss1_3_New"; "BossMini" has no mode and keeps its
  // class name.
  return inMode ? boost::describe::enum_to_string(*inMode, "") : name;
}

std::span<const BossKind> BossKinds() { return kKinds; }

std::string PortraitOf(EBoss boss) {
  return std::string("Portraits/") + boost::describe::enum_to_string(boss, "");
}

const BossKind* FindBossKind(EBoss boss) {
  // The value sought is never empty, so rows without a mode cannot match.
  return OrNull(std::ranges::find(kKinds, std::optional(boss), &BossKind::inMode));
}

const BossKind* FindBossKind(std::string_view title) {
  // Compares titles: "Boss1_3_New" finds nothing, "T_REX" does.
  return OrNull(std::ranges::find(kKinds, title, &BossKind::Title));
}

}  // namespace game
