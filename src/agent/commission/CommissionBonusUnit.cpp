/*
 * Fills a settlement's row with its day, state and amount; the end row has nothing to fill.
 */
#include "agent/commission/CommissionBonusUnit.h"

#include "localization/MessageLibrary.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(CommissionBonusUnit);
REGISTER_COMPONENT(CommissionBonusEndUnit);

void CommissionBonusUnit::Show(const CommissionBonusDetailData& settlement) {
  DayText->SetText(settlement.SettlementTime);
  SetStateText(settlement.ReceiveStatus);
  BonusText->SetText(settlement.Bonus == 0 ? QStringLiteral("--") : Money::Text(settlement.Bonus));
}

void CommissionBonusUnit::SetStateText(ReceiveStatus status) {
  // The text is cleared rather than left alone, so that a state shown earlier can't remain. The
  // colour doesn't matter for an empty text.
  if (status == ReceiveStatus::NoData) return StateText->SetText({});
  const bool isReceived = status == ReceiveStatus::Received;
  StateText->SetText(TextOf(isReceived ? "CommissionBonusUnitReceived" : "CommissionBonusUnitUnReceived"));
  StateText->SetColor(MessageLibrary::GetColor(isReceived ? "textMuted" : "success"));
}
