#include "tools/harnesses/TestShowInforMission.h"

#include <map>
#include <string_view>

#include "core/data/ReadAsset.h"

namespace game {
namespace {

struct Phrase {
  const char* key;
  const char* expected;
};

constexpr Phrase kTitle{"Congratulations!", "تبریک!"};
constexpr Phrase kUnlock{"T-Rex has been unlocked in BossMode!",
                         "دایناسور غول\u200Cپیکر در حالت غول آزاد شد!"};
constexpr Phrase kAchievement{"Achievement", "دستاورد"};
constexpr Phrase kFeat{"Complete All Levels in Winter Campaign - Normal",
                       "تکمیل تمام مراحل کمپین زمستان (حالت عادی)"};
constexpr Phrase kQuest{"Daily Quest", "ماموریت روزانه"};

std::string Translated(const Phrase& phrase) {
  const auto table =
      ReadAsset<std::map<std::string, std::string>>(World::Current(), "tables/GUI/Phrases.json");
  return table && table->contains(phrase.key) ? table->at(phrase.key) : phrase.key;
}

void TellShown(std::string_view page) {
  Log::Info(page, " shown - check if Persian translation appears");
}

}  // namespace

void TestShowInforMission::AtStart() {
  showInforMission = world().FindFirst<ShowInforMission>(SceneObject::Reach::All);
  if (!showInforMission) return Log::Warning("ShowInforMission not found in scene!");
  Log::Info("=== تست ترجمه\u200Cهای ShowInforMission ===");
  for (const Phrase& phrase : {kTitle, kUnlock, kAchievement, kFeat, kQuest}) {
    const std::string result = Translated(phrase);
    Log::Info("Original: ", phrase.key);
    Log::Info("Translated: ", result);
    Log::Info("Expected: ", phrase.expected);
    if (result == phrase.expected) {
      Log::Info("✅ ترجمه صحیح است");
    } else {
      Log::Error("❌ ترجمه اشتباه است! دریافتی: ", result);
    }
    Log::Info("---");
  }
}

void TestShowInforMission::ShowTestUnlock() {
  if (!showInforMission) return;
  showInforMission->ShowUnlock(Translated(kUnlock), Translated(kTitle));
  TellShown("Unlock message");
}

void TestShowInforMission::ShowTestAchievement() {
  if (!showInforMission) return;
  showInforMission->ShowAchievement(Translated(kFeat), icon);
  TellShown("Achievement");
}

void TestShowInforMission::ShowTestDailyQuest() {
  constexpr int kGold = 100;
  if (!showInforMission) return;
  showInforMission->ShowDailyQuest(Translated(kQuest), Item::Gold, kGold);
  TellShown("Daily Quest");
}

}  // namespace game
