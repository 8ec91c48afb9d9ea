/*
 * Hands out nicknames from a fixed table, by index or by chance. The table is constant and lives
 * as long as the program, so the returned views never dangle and need no copy.
 */
#include "multiplayer/unused/PvP_FakeName.h"

#include <array>

#include "engine/Random.h"

namespace game {
namespace {

// clang-format off
constexpr std::array kNames{
    "RustyBolt", "NightHeron", "TinSoldier99", "Capt_Pickle", "ZeroRecoil",
    "MossyBoots", "LuckyShell", "DuneRunner", "Frostbyte7", "IronTeapot",
    "SilentGecko", "MangoMortar", "OldManGrit", "PixelSapper", "RedKite88",
    "WobblyTank", "LastBiscuit", "GravelGhost", "Sgt_Noodle", "BlueEmber",
    "TurboTurnip", "HollowPoint3", "NoScopeNana", "CopperFox", "DizzyDrone",
    "StormOtter", "QuietRiot42", "BrassMonkey5", "PaperPlane9", "GrumpyYak",
    "NeonBadger", "SaltyAnchor", "MidnightMule", "CactusJill", "EchoFalcon",
    "RapidSloth", "VelvetHammer", "BootCampBen", "SkyLantern", "GoldenGrub",
    "Mateo Ruelas", "Ines Valadao", "Lukas Brandl", "Amara Okoro", "Tomasz Wilk",
    "Sofia Marchi", "Emre Dogan", "Noor Hadid", "Jonas Vik", "Rafa Quintero",
    "Dewi Lestari", "Budi Hartono", "Aiko Mori", "Liam Keogh", "Kofi Mensa",
    "Elin Sund", "Pavel Hruby", "Zara Malik", "Diego Arce", "Maja Kovac",
    "เสือน้อย", "มะม่วง", "ลมหนาว", "นักรบเงา", "ข้าวเหนียว",
    "ดาวเหนือ", "ช้างศึก", "Барсук", "ТихийВолк", "Метель",
    "Сапёр77", "Искра", "Пельмень", "Ястреб", "Рысь",
    "Αετός", "Κεραυνός", "Λύκος", "Φλόγα", "Δελφίνι",
    "Βοριάς", "번개토끼", "달빛사수", "감자대장", "푸른늑대",
    "새벽별", "돌고래", "불꽃곰", "小飞侠", "铁头虎",
    "夜行猫", "风中竹", "红辣椒", "石头兵", "老船长",
    "არწივი", "მგელი", "ქარი", "ელვა", "বাঘমামা",
    "ঝড়", "নীলপাখি", "বজ্র", "Gió Bấc", "Mèo Mướp",
    "Sấm Nhỏ", "Trâu Vàng", "Cá Chép", "Lửa Hồng", "Tre Xanh",
    "Sao Băng",
};
// clang-format on

}  // namespace

// The upper bound comes from the table itself, so names can be added or removed without a change
// here.
std::string_view PvP_FakeName::GetRandomName() {
  return GetName(engine::RandomBelow(0, static_cast<int>(kNames.size())));
}

// The index starts at 0, which gives "RustyBolt". A negative id turns into a huge unsigned index
// and throws like one past the end. The view's length is in bytes, not letters: "Рысь" has 4
// letters but takes 8 bytes in UTF-8.
std::string_view PvP_FakeName::GetName(int id) { return kNames.at(id); }

}  // namespace game
