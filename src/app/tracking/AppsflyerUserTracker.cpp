#include "app/tracking/AppsflyerUserTracker.h"

#include "data/PlayerInformation.h"

namespace {

OrderedMap<QString> CustomerParameters() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  OrderedMap<QString> parameters;
  parameters["af_customer_user_id"] = player ? player->Uid : QString();
  return parameters;
}

}  // namespace

void AppsflyerUserTracker::Init(const QString& devKey, const QString& appID, bool isTest) {
  Console::Debug(
      QStringLiteral("AppsFlyer is initialised: app id %1, test %2").arg(appID, isTest ? "on" : "off"));
  try {
    library_->SetIsDebug(isTest);
    library_->InitSdk(devKey);
    library_->StartSdk();
  } catch (...) {
    Console::Error("AppsflyerUserTracker - Init, Msg: " + DescribeError(std::current_exception()));
  }
}

void AppsflyerUserTracker::UserLogin() {
  library_->SendEvent("af_login", CustomerParameters());
}

void AppsflyerUserTracker::UserRegistrationComplete() {
  library_->SendEvent("af_register", CustomerParameters());
}

void AppsflyerUserTracker::FirstDeposit(const Decimal& amount, const QString& currency) {
  ReportAmount("af_first_deposit", amount, currency);
}

void AppsflyerUserTracker::FirstDepositSuccess(const Decimal& amount, const QString& currency) {
  ReportAmount("af_first_deposit_success", amount, currency);
}

void AppsflyerUserTracker::Deposit(const Decimal& amount, const QString& currency) {
  ReportAmount("af_deposit", amount, currency);
}

void AppsflyerUserTracker::DepositSuccess(const Decimal& amount, const QString& currency) {
  ReportAmount("af_deposit_success", amount, currency);
}

void AppsflyerUserTracker::ReportAmount(const QString& name, const Decimal& amount, const QString& currency) {
  auto parameters = CustomerParameters();
  parameters["af_revenue"] = amount.ToString();
  parameters["af_currency"] = currency;
  library_->SendEvent(name, parameters);
}
