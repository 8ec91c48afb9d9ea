#pragma once

#include <gmock/gmock.h>

#include <chrono>
#include <initializer_list>
#include <string_view>

#include "engine/ui/Label.h"
#include "menus/shell/MenuManager.h"
#include "platform/store/Store.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "tests/engine/CleanLog.h"
#include "tools/Saves.h"
#include "tools/Session.h"

namespace game {

// A player who needs no tutorials, in a game in which nothing may go wrong.
template <class Game = Session>
class GiftsAndShopsTest : public testing::Test {
 protected:
  GiftsAndShopsTest() { SetTutorialsDone(session.world(), true); }
  ~GiftsAndShopsTest() override { platform::Store::installed = nullptr; }

  static DailyQuestManager& Quests() { return DailyQuestManager::Instance(); }
  static int Gold() { return PopupManager::Owned(Item::Gold); }
  static int Gems() { return PopupManager::Owned(Item::Gem); }

  // These quests take the first slots of the day.
  static void Deal(const std::vector<int>& ids) {
    for (int slot = 0; slot < std::ssize(ids); ++slot) {
      IntProfileData(Text("com.mirodane.kelvastor2.DailyQuestManager.dailyquest.mission", slot), 0)
          .setValue(ids[slot]);
      Quests().Profile(slot).Reset();
    }
    Quests().GetData();
  }

  void Click(const std::vector<std::string_view>& buttons) {
    for (const std::string_view button : buttons) {
      session.Click(button);
      session.Wait(0.3f);
    }
  }

  void TakeReward() {
    const auto way = [this] {
      const Ref<SceneObject> skip = session.Find("Congratulation/Skip");
      return skip ? skip : session.Find("Congratulation/Continue");
    };
    ASSERT_TRUE(session.WaitUntil([&] { return static_cast<bool>(way()); }));
    session.Click(*way());
    session.Wait(0.5f);
  }

  // Of the label that is shown, and whose path ends so.
  std::string TextAt(std::string_view pathEnd) {
    for (const Ref<Label>& label : session.world().template FindAll<Label>())
      if (label->isActive() && label->object().Path().ends_with(pathEnd)) return label->text;
    return "";
  }

  Game session;

 private:
  const CleanLog cleanLog_{Log::Level::Error};
};

}  // namespace game
