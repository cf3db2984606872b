#pragma once

#include "support/QuickTime.h"
#include "ui/loading/UILoading.h"
#include "wallet/MoneyFixture.h"

inline const QString kPayPath = "/fund-api/deposit/pay.html";

// The fixture for tests of the deposit window, which opens for the demonstration account.
struct DepositFixture : MoneyFixture {
  void Open(const Decimal& amount = -1, const Ref<ReliefRechargeResult>& relief = nullptr) {
    if (!PlayerInformation::Instance().IsLogin()) LogIn();
    Lobby().OpenDepositWnd({}, true, amount, relief);
    ASSERT_TRUE(Reaches("DepositWnd"));
    AwaitPhase("ready");
  }
  void AwaitPhase(const QString& phase) {
    ASSERT_TRUE(WaitUntil([&] {
      const QQuickItem* const page = Screen.Find("Page");
      return page && page->property("phase") == phase && !UILoading::Current()->IsShow();
    })) << phase.toStdString();
  }
  // Logs in through the popup that a tap has just brought up.
  void LogInThroughThePopup(const QString& username = "9000000001") {
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("PopLogin") && Screen.Find("Panel")->scale() == 1; }));
    Type("AccountField", username);
    Type("PasswordField", "demo1234");
    Tap("SubmitButton");
  }
  void Choose(const QString& name) {
    Press(name);
    AwaitPhase("ready");
  }
  QPointF PlaceOf(const QString& name) const {
    const QQuickItem* const item = Screen.Find(name);
    return item->mapToScene(item->boundingRect().center());
  }
  // Goes on tapping in that place, each time once the tap before has had its effect.
  void GoOnTapping(QPointF place, int pause) {
    for (int tap = 0; tap < 6; ++tap) {
      Settle();
      Screen.Finger.TapAfter(pause, place);
    }
    Settle();
  }
  // Moves the clocks of the client and the sandbox ahead by so many days.
  QuickTime AfterDays(int days) {
    Sandbox.Control("POST", "day", JsonValue::Object({{"days", days}}));
    Clock::Instance().SetManual(Clock::Instance().Now() + std::chrono::days(days));
    return {};
  }
};
