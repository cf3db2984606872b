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
  void Choose(const QString& name) {
    Press(name);
    AwaitPhase("ready");
  }
  // Moves the clocks of the client and the sandbox ahead by so many days.
  QuickTime AfterDays(int days) {
    Sandbox.Control("POST", "day", JsonValue::Object({{"days", days}}));
    Clock::Instance().SetManual(Clock::Instance().Now() + std::chrono::days(days));
    return {};
  }
};
