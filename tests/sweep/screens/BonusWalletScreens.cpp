#include "data/PreferenceData.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/wallet/WithdrawAuditModels.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP(FreezeBonusWnd, Players) {
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  return {[](Close close) { Lobby().OpenFreezeBonusWnd(close); }};
}

SWEEP_WINDOW(FreezeBonusHistoryWnd, Players, OpenFreezeBonusHistoryWnd(close));
SWEEP_WINDOW(FreezeBonusDetailWnd, Players, OpenFreezeBonusDetailWnd(AuditBonusType::Bet, close));
SWEEP_POPUP(PopupAutoAllcationSetting, Demo,
            ShowPopupAutoAllcationSetting(GetAutoAllocationData{true, true, false}, {}, close));
SWEEP_POPUP(PopupUseFreezeBonusPoint, Demo,
            ShowPopupUseFreezeBonusPoint(AuditBonusType::Bet,
                                         BonusCardData{.ActivityName = "Weekend cashback",
                                                       .Favorable = 12345.67_m,
                                                       .EffectiveNow = 4000,
                                                       .AuditPoint = 246913.4_m,
                                                       .BonusSendWay = AuditBonusSendWay::Freeze,
                                                       .VIPBonus = 120},
                                         nullptr, 123456.78_m, {}, close));
SWEEP_POPUP(PopupUseFreezeBonusPoint_Row, Demo,
            ShowPopupUseFreezeBonusPoint(AuditBonusType::Recommend, nullptr,
                                         UnauditedData{.TransactionType = TransactionType::Deposit,
                                                       .RechargeAuditPointsTotal = 1000,
                                                       .AdministrativeFee = 20},
                                         0, {}, close));

}  // namespace Sweep
