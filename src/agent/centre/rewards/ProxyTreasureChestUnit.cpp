/*
 * Shows a chest's reward and its number of friends, and passes a tap on to the claim callback with
 * the record's id. A chest that has been received, or has no id, ignores the tap.
 */
#include "agent/centre/rewards/ProxyTreasureChestUnit.h"

#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(ProxyTreasureChestUnit);

void ProxyTreasureChestUnit::SetData(const RecommendExtraData& exeData,
                                     std::function<Task<>(QString)> onCallback) {
  Object()->SetSubject(exeData.recordId);
  extraData_ = exeData;
  onClickBox_ = std::move(onCallback);
  const QString reward =
      Money::Signed(LobbyGameListData::Instance().FormatNumberWithUnit(exeData.Wallet, 2, 1));
  UnclaimedText->SetText(reward);
  ClaimedText->SetText(reward);
  NumberText->SetText(Money::Figure(exeData.RegisterNum));
  isReceived_.Set(exeData.Receive);
  // IsClaimable reads extraData_, so the new data has to be stored before this.
  isDue_.Set(IsClaimable());
}

Task<> ProxyTreasureChestUnit::Click() {
  // The callback is copied, because the claim may fill the chest anew.
  if (const auto claim = onClickBox_; claim && IsClaimable()) co_await claim(extraData_.recordId);
}
