#include "app/tracking/AdjustTracker.h"

#include "engine/Guard.h"

void AdjustTracker::Init(const QString& token, bool isTest) {
  using enum AdjustLibrary::Environment;
  using enum AdjustLibrary::LogLevel;
  library_->StartAdjust(token, isTest ? Sandbox : Production, isTest ? Verbose : Warn);
}

void AdjustTracker::Install() {
  Report("Install", tokens_.ADJUST_EVENT_TOKEN_INSTALL);
}

void AdjustTracker::UserLogin() {
  Report("UserLogin", tokens_.ADJUST_EVENT_TOKEN_LOGIN);
}

void AdjustTracker::UserRegistrationComplete() {
  Report("UserRegistrationComplete", tokens_.ADJUST_EVENT_TOKEN_REGISTER);
}

void AdjustTracker::FirstDeposit(const Decimal& /*amount*/, const QString& /*currency*/) {
  Report("FirstDeposit", tokens_.ADJUST_EVENT_TOKEN_RECHARGE_CLICK);
}

void AdjustTracker::FirstDepositSuccess(const Decimal& amount, const QString& currency) {
  Report("FirstDepositSuccess", tokens_.ADJUST_EVENT_TOKEN_FIRST_RECHARGE_SUCCEED,
         {{amount.ToDouble(), currency}});
}

void AdjustTracker::Deposit(const Decimal& /*amount*/, const QString& /*currency*/) {
  Report("Deposit", tokens_.ADJUST_EVENT_TOKEN_RECHARGE_CLICK);
}

void AdjustTracker::DepositSuccess(const Decimal& amount, const QString& currency) {
  Report("DepositSuccess", tokens_.ADJUST_EVENT_TOKEN_RECHARGE_SUCCEED, {{amount.ToDouble(), currency}});
}

void AdjustTracker::Report(const char* operation, const QString& token,
                           const std::optional<AdjustLibrary::Revenue>& revenue) {
  try {
    library_->TrackEvent(token, revenue);
  } catch (...) {
    Console::Error(QStringLiteral("AdjustTracker - %1 Event %2, Msg: %3")
                       .arg(operation, token, DescribeError(std::current_exception())));
  }
}
