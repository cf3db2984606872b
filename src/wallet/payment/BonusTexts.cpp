/*
 * Words the bonus tag of a quick amount and the title of a rebate's line.
 */
#include "wallet/payment/BonusTexts.h"

#include "data/LobbyGameListData.h"
#include "localization/MessageLibrary.h"
#include "ui/text/Money.h"

QString BonusTag(const Decimal& bonus) {
  if (bonus <= 0) return {};
  return '+' + Money::Signed(LobbyGameListData::Instance().FormatNumberWithUnit(bonus, 2, 1));
}

QString RebateTitle(const QuickAmountBonusData& rebate, const QString& channelName) {
  const bool isRate = rebate.PerRebateBonusType == RebateBonusTypeType::Rate;
  return MessageLibrary::GetTextString(
      isRate ? "PerRebateRatio" : "PerRebateFixed",
      {{"Channel", channelName}, {"Ratio", Money::Figure(rebate.RebateRate())}});
}
