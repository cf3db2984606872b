/*
 * Checks that a prize won on the referral wheel by a guest goes to the first account registered
 * afterwards, and just once. The guest's result is kept in the preferences until it is redeemed,
 * which is why the journey waits for it to vanish before it deposits. Each deposit is judged by
 * how much it raises the frozen amount in the sandbox's ledger. A second account on the same
 * device then shows that nothing is left to redeem.
 */
#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "services/account/AccountService.h"
#include "services/activity/referral/ReferralWheel.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "support/player/WheelSight.h"
#include "ui/loading/UILoading.h"

JOURNEY(ReferralWheel, AGuestSpinsRegistersAndReceivesThePrizeOnce) {
  const auto logOut = [] {
    ::Await(AccountService::Logout());
    LobbyScene::Instance()->ClearWnd();
    UIGlobal::DialogManager().ClearAllPopupDialog();
  };
  // Sets the fields and raises the buttons' signals directly, without taps. The toggles come
  // before the submit button, as the form is sent by the last signal.
  const auto registerAs = [this](const QString& name) {
    UIGlobal::DialogManager().ShowPopRegister();
    Await("the form", [&] { return Find("PopRegister") && !UILoading::Current()->IsShow(); });
    Find("MailPhoneField")->findChild<TextFieldItem*>()->SetText(name);
    for (const char* field : {"PasswordField", "CheckPasswordField"})
      Find(field)->findChild<TextFieldItem*>()->SetText("abc123");
    for (const char* button : {"RealPhoneNumberToggle", "AgreeToggle", "SubmitButton"})
      qobject_cast<ButtonItem*>(Find(button))->Clicked.Raise();
    Await("the welcome", [&] {
      const auto& profile = PlayerInformation::Instance().PlayerData();
      // Waits for the welcome popup too. If the popups were cleared before it came, it would cover
      // the following steps.
      return profile && profile->Username == name && !Find("SubmitButton") &&
             UIGlobal::DialogManager().DialogBoxCount() > 0;
    });
    UIGlobal::DialogManager().ClearAllPopupDialog();
  };
  // Makes a deposit and returns what the wheel adds to it. The prize is frozen until its turnover is reached.
  const auto wonByDeposit = [this] {
    const auto frozen = [this] { return Sandbox.Control("GET", "ledger")["frozen"].ToDecimal(); };
    const Decimal before = frozen();
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
    // The difference leaves out what earlier deposits have frozen, so the helper can be called
    // repeatedly.
    return frozen() - before;
  };

  Launch();
  ExpectLobby();
  logOut();
  UIGlobal::DialogManager().ShowPopRecommendRoulettePage();
  Await("the wheel", [&] { return Find("Wheel"); });
  Save("referral-wheel");
  Tap("PlanSpinButton");
  Await("the prize", [&] { return Find("BonusRateText") && Find("PlanDepositButton"); });
  EXPECT_EQ(UnderThePointer(*Find("Wheel"))["text"], "20%");
  Tap("CloseButton");

  registerAs("9444444444");
  // A deposit made before the redemption is through might not get the wheel's share.
  Await("the redemption", [] { return !PreferenceData::GetGuestRecommendWheelSpinResult(); });
  LobbyScene::Instance()->OpenDepositWnd();
  AwaitText(" +20%");
  // The wheel stopped at 20%, and 20% of 1000 is 200.
  EXPECT_EQ(wonByDeposit(), 200);
  EXPECT_EQ(wonByDeposit(), 0) << "only the first deposit has it";

  logOut();
  registerAs("9555555555");
  EXPECT_EQ(wonByDeposit(), 0);
  // The second registration must not have sent another redemption.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetRecommendRouletteRedeemUrl), 1);
}
