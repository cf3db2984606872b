/*
 * Drives the push manager with a played phone instead of a real messaging service. Events raised
 * on the phone reach the manager and come out as a stored token or console lines, while a manual
 * clock runs the permission watch without real waiting.
 */
#include "data/FcmManager.h"

#include <gtest/gtest.h>

#include "engine/Clock.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct PlayedPhone : PushMessaging {
  Task<QString> CheckAndFixDependencies() override { co_return "UnavailableDisabled"; }
  // Grants on the check whose number is GrantedAt; with -1 it never does, and Checks tells how
  // often the manager asked.
  bool HasUserAuthorizedPermission(const QString&) override { return ++Checks == GrantedAt; }
  QString Brand() override { return BrandName; }
  void OpenApplicationDetailsSettings() override { ++PagesOpened; }

  QString BrandName;
  int Checks = 0;
  int GrantedAt = -1;
  int PagesOpened = 0;
};

struct FcmManagerTest : testing::Test {
  FcmManagerTest() { manager.Start(phone); }
  ~FcmManagerTest() override { Clock::Instance().SetReal(); }

  ConsoleLines lines;
  std::shared_ptr<PlayedPhone> phone = std::make_shared<PlayedPhone>();
  FcmManager manager;
};

TEST_F(FcmManagerTest, KeepsTheNewestTokenOfTheFirstServiceAndLogsMessages) {
  // The fixture has already started the manager, so this second service must be ignored: one
  // dependency line, and the first phone is still heard.
  manager.Start(std::make_shared<PlayedPhone>());
  EXPECT_EQ(lines.CountWith("dependencies: UnavailableDisabled"), 1);
  phone->TokenReceived.Raise("earlier");
  phone->TokenReceived.Raise("newest");
  EXPECT_EQ(manager.FirebaseToken, "newest");
  // The token itself must not show up in the console.
  EXPECT_EQ(lines.CountWith("newest"), 0);

  phone->MessageReceived.Raise({"site", {}});
  phone->MessageReceived.Raise({"site", {{"Bonus", "waits"}}});
  EXPECT_EQ(lines.CountWith("from: site"), 2);
  EXPECT_EQ(lines.CountWith("📲"), 2);
}

TEST_F(FcmManagerTest, WatchesThePermissionForAWhileAndOpensThePageOnSomeBrands) {
  Clock::Instance().SetManual({});
  // Without a grant the watch gives up after 20 checks, within ten seconds; a grant at the third
  // check ends it there; outside the start scene it never asks.
  for (const auto& [isStartScene, grantedAt, checks] :
       {std::tuple(true, -1, 20), {true, 3, 3}, {false, 1, 0}}) {
    phone->Checks = 0;
    phone->GrantedAt = grantedAt;
    const Task<> watching = manager.ICheckPermissionRoutine([is = isStartScene] { return is; });
    Clock::Instance().Advance(10'000);
    EXPECT_TRUE(watching.IsDone());
    EXPECT_EQ(phone->Checks, checks);
  }
  for (const char* brand : {"Xiaomi", "Another"}) {
    phone->BrandName = brand;
    manager.OpenAppInfoPage();
    // The count stays at 1 through both rounds: the first brand opens the page, the second adds
    // nothing.
    EXPECT_EQ(phone->PagesOpened, 1);
  }
}

}  // namespace
