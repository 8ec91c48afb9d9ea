/*
 * Tests what the game passes to outside services and what it tells the player when a service is
 * not there. The first test puts a recorder into the shared OnlineServices object and the last
 * reads the notifications held by the same object, so both see what the game itself sends. The one
 * between clicks through the settings and looks for the notices.
 */
#include "online/OnlineServices.h"

#include <gmock/gmock.h>

#include <chrono>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/persistence/ProfileManager.h"
#include "menus/settings/PopupSetting.h"
#include "online/device/NotificationManager.h"
#include "tests/menus/MenuTest.h"

namespace game {
namespace {

using namespace std::chrono_literals;

struct NotedAttribution : platform::Attribution {
  // Notes the event's name with its value appended. The value must be stored under the event's own
  // name, or at() throws.
  void Send(const std::string& event, const std::map<std::string, std::string>& values) override {
    sent.push_back(event + values.at(event));
  }
  std::vector<std::string> sent;
};

using OnlineServicesTest = MenuTest;

TEST_F(OnlineServicesTest, ALoginDayIsAttributedOnce) {
  WinLevels(2);
  session.Start("Menu");
  session.Wait(0.1f);
  const auto attribution = std::make_shared<NotedAttribution>();
  OnlineServices::Instance().attribution = attribution;
  // The first visit was on the day before, so the next opening of the menu begins a new login day.
  // The second opening falls on the same day and must send nothing.
  session.clock().now += 24h;
  for (int visit = 0; visit < 2; ++visit) {
    session.world().LoadScene("Menu");
    session.Wait(0.1f);
  }
  EXPECT_THAT(attribution->sent, testing::ElementsAre("MARKETING_DAILYGIFT_2"));
}

TEST_F(OnlineServicesTest, TheSettingsSayWhatThisVersionCannotDo) {
  session.Start("Menu");
  session.world().FindFirst<PopupSetting>(SceneObject::Reach::All)->Show();
  for (const char* button : {"Mail", "Group", "Page"}) {
    Click({button});
    EXPECT_TRUE(Shows(GetText(Localization0::No_Link))) << button;
    Click({"One/Ok"});
  }
  Click({"Tabs/Account", "Account/Login"});
  EXPECT_TRUE(Shows(GetText(Localization0::No_Accounts)));
}

TEST_F(OnlineServicesTest, RemindersReplaceThoseScheduledBefore) {
  session.Start();
  const Ref<NotificationManager> reminders = session.world().FindFirst<NotificationManager>();
  ASSERT_TRUE(reminders);
  const auto& scheduled = OnlineServices::Instance().notifications->scheduled;
  EXPECT_TRUE(scheduled.empty());
  reminders->PushNotification();
  // This is 30 days in milliseconds. With everything unlocked the same entry, 11, is overwritten
  // with 30 minutes.
  EXPECT_EQ(scheduled.at(11).delay, 2'592'000'000ms);

  ProfileManager::unlockAll = true;
  reminders->PushNotification();
  // The flag is static and would otherwise carry over into later tests.
  ProfileManager::unlockAll = false;
  EXPECT_EQ(scheduled.size(), 11u);
  EXPECT_EQ(scheduled.at(11).delay, 30min);
}

}  // namespace
}  // namespace game
