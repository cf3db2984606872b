// What a page shows while something else moves the player's money.

#include "activities/OfferFixture.h"
#include "activities/rewards/DueRewards.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityClaims.h"

namespace {

struct OpenPage : OfferFixture {
  // As the popup of the floating gift button does it.
  void ClaimElsewhere(ActivityType type) {
    ServiceCaches::Clear();
    Await(ActivityData::Instance().GetActivityAndUnReceiveBonus());
    auto rewards = DueRewards::InStore();
    std::erase_if(rewards, [&](const auto& reward) { return reward.Message.activityType != type; });
    ASSERT_FALSE(rewards.empty());
    Await(DueRewards::Receive(rewards));
    Dialogs().ClearAllPopupDialog();
  }
  // As on another device.
  void OpenAChestElsewhere() {
    const auto detail = DetailOf("recommend");
    for (const auto& chest : detail->RecommendDetailData->ExtraDatas) {
      if (chest.Receive || chest.recordId.isEmpty()) continue;
      ASSERT_TRUE(Await(ActivityService::ReceiveBonus(chest.recordId))->IsSuccess());
    }
    Await(RefreshBalance());
  }
  bool Offers(const QString& button) {
    if (button != "DueChest") return Screen.Find(button);
    return std::ranges::any_of(All("ChestUnit"),
                               [](const auto* each) { return each->property("due").toBool(); });
  }
  // As in a browser.
  void PayElsewhere(int amount) {
    Deposit(amount);
    Await(RefreshBalance());
  }
};

TEST_F(OpenPage, NeverAsksForWhatIsDone) {
  using enum ActivityType;
  const struct {
    const char* What;
    std::function<void()> Open;
    const char* Button;
    std::function<void()> Happens;
  } cases[] = {
      {"a deposit", [] { Lobby().OpenThreeRechargeBonusWnd("three-deposits"); }, "ReceiveBtn",
       [this] { PayElsewhere(5000); }},
      {"a loss cover", [] { Lobby().OpenActivityPage(Profit_Loss, "daily-loss"); }, "ReceiveBtn",
       [this] { ClaimElsewhere(Profit_Loss); }},
      {"a rebate", [] { Lobby().OpenRebackWaterWnd("slots-rebate"); }, "ReceiveBtn",
       [this] { ClaimElsewhere(Rebate_Water); }},
      {"a commission", [] { Lobby().OpenAgentWnd("agent-centre", {}, AgentTagType::Commission); },
       "GetBonusBtn", [this] { ClaimElsewhere(Commission); }},
      {"a chest for friends", [] { Lobby().OpenAgentWnd("agent-centre", {}, AgentTagType::Invite); },
       "DueChest", [this] { OpenAChestElsewhere(); }},
  };
  for (const auto& [what, open, button, happens] : cases) {
    SCOPED_TRACE(what);
    Sandbox.Reset();
    LogIn();
    open();
    ASSERT_TRUE(WaitUntil([&] { return Offers(button) && !UILoading::Current()->IsShow(); }));
    happens();
    EXPECT_TRUE(WaitUntil([&] { return !Offers(button); }));
    Lobby().ClearWnd();
  }
}

}  // namespace
