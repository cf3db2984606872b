#pragma once

#include "services/wallet/DepositService.h"
#include "services/wallet/FundService.h"
#include "services/wallet/WithdrawService.h"
#include "support/fixtures/ServiceTable.h"

struct WalletServices : SandboxServices {
  static DepositService::SubmitPayRequest Order(const QString& payAccountId, const Decimal& amount) {
    DepositService::SubmitPayRequest order;
    order.PayAccountId = payAccountId;
    order.Amount = amount;
    return order;
  }
  static AccountParameters DemoBankAccount() {
    return {
        {"name", "Demo Player"}, {"bankId", "1"}, {"account", "000012345678"}, {"branchCode", "DEMO0001234"}};
  }
  static Ref<WithdrawListData> List() { return Await(WithdrawService::GetWithdrawListAsync())->Data; }
  static Decimal Balance() { return List()->PlayerAmount; }

  // Presses a button of a provider's page, and returns the page that follows.
  static QString Press(const QString& page, const QString& action) {
    const auto operation = ApiOperation::Create(page);
    operation->Request().AddForm("action", action);
    return Await(operation->Post())->Body();
  }
  JsonValue Orders() const { return Sandbox.Control("GET", "orders"); }
};
