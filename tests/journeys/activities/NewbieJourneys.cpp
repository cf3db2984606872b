#include "journeys/account/OnTheAccountTab.h"

JOURNEY_OF(OnTheAccountTab, Newbie, ThreeQuestsPayTheBonusOnce) {
  PayBonusesAtOnce();
  const auto closeReward = [this] {
    AwaitText("Congratulations");
    Tap("CloseButton");
    Await("the popup's end", [this] { return !Shows("Congratulations"); });
  };
  LaunchAsNewMember();
  UIGlobal::DialogManager().ClearAllPopupDialog();
  LobbyScene::Instance()->OpenActivityPage(ActivityType::Rookie, "rookie");
  AwaitItem("TaskPass3");
  EXPECT_FALSE(Find("ClaimRewardBtn"));

  Choose("VerifyPhoneBtn");
  FillPhoneAndCode("PhoneField");
  Choose("VerifyPhoneButton");
  closeReward();
  AwaitItem("TaskPass1");

  Choose("Channel swiftpay");
  Fill("Field name", "Asha Rao");
  Fill("Field account", "asha@demo");
  Fill("Field phone", kNewMember);
  Choose("EditBtn");
  closeReward();
  AwaitItem("TaskPass2");
  Save("newbie-due");

  Tap("ClaimRewardBtn");
  closeReward();
  AwaitText("Bonus received");
  EXPECT_FALSE(Find("ClaimRewardBtn"));
  EXPECT_EQ(Balance(), 10 + 15 + 77);
}
