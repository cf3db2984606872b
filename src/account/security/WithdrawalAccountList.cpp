/*
 * Shows one kind of withdrawal channel at a time from its own copy of the accounts. SetData and a
 * tap on the other kind rebuild the rows, while Update only refreshes the copy and the rows
 * already there.
 */
#include "account/security/WithdrawalAccountList.h"

#include "account/BoundAccount.h"

REGISTER_COMPONENT(WithdrawalAccountList);

void WithdrawalAccountList::OnCreate() {
  OnTap(DigitalBtn, [this] { ClickWithdrawalTypeSelect(false); });
  OnTap(LegalBtn, [this] { ClickWithdrawalTypeSelect(true); });
}

void WithdrawalAccountList::SetData(const FundAccountInfoData& accounts, bool isFiatMoney) {
  accounts_ = accounts;
  const bool hasBothKinds = !accounts.FiatDatas.empty() && !accounts.CryptoDatas.empty();
  hasBothKinds_.Set(hasBothKinds);
  // With a single kind the caller's wish is ignored. With no channels at all this gives true, the
  // kind for money.
  isFiatMoney_.Set(hasBothKinds ? isFiatMoney : accounts.CryptoDatas.empty());
  MakeAccountUnits();
}

void WithdrawalAccountList::Update(const FundAccountInfoData& accounts) {
  for (auto* shown : {&accounts_.FiatDatas, &accounts_.CryptoDatas}) {
    for (MonetaryInfoData& channel : *shown) {
      // A channel missing from the new data stays in the copy, and the lookup for the rows below
      // relies on that.
      if (const MonetaryInfoData* const fresh = FindChannel(accounts, channel.ChannelId)) channel = *fresh;
    }
  }
  for (const auto& unit : accountUnits_)
    unit->SetData(isFiatMoney_.Get(), *FindChannel(accounts_, unit->InfoData().ChannelId));
}

void WithdrawalAccountList::ClickWithdrawalTypeSelect(bool isFiatMoney) {
  if (isFiatMoney == isFiatMoney_.Get()) return;
  isFiatMoney_.Set(isFiatMoney);
  MakeAccountUnits();
}

void WithdrawalAccountList::MakeAccountUnits() {
  accountUnits_.Clear();
  const bool isFiatMoney = isFiatMoney_.Get();
  for (const MonetaryInfoData& channel : isFiatMoney ? accounts_.FiatDatas : accounts_.CryptoDatas) {
    // This channel is an outside wallet, which is bound on its provider's page.
    if (channel.ChannelCode == u"vcpay") continue;
    SecurityCenterAccountUnit& unit = accountUnits_.Add();
    unit.SetData(isFiatMoney, channel);
    // The callback keeps a reference, so a unit must stay in place while later ones are added.
    unit.ClickAction = [this, &unit] { UnitClicked.Raise(unit); };
  }
}
