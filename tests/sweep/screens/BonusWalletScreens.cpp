/*
 * Lists the bonus wallet's windows, popups and help pages. Many popups get made-up records instead
 * of replies, which fixes the amounts they show and lets long numbers test the layout. Rows with
 * taps go one step further from a popup that has its own row.
 */
#include "data/PreferenceData.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/wallet/WithdrawAuditModels.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP(FreezeBonusWnd, Players) {
  // Written on every preparation, so the row doesn't depend on what an earlier one left in the
  // preferences.
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  return {[](Close close) { Lobby().OpenFreezeBonusWnd(close); }};
}

SWEEP_WINDOW(FreezeBonusHistoryWnd, Players, OpenFreezeBonusHistoryWnd(close));
SWEEP_WINDOW(FreezeBonusDetailWnd, Players, OpenFreezeBonusDetailWnd(AuditBonusType::Bet, close));
SWEEP_POPUP(PopupAutoAllcationSetting, Demo,
            ShowPopupAutoAllcationSetting(GetAutoAllocationData{true, true, false}, {}, close));
// The card variant: the unaudited record is null. The audit points are twenty times the bonus,
// 12345.67 * 20 = 246913.4.
SWEEP_POPUP(PopupUseFreezeBonusPoint, Demo,
            ShowPopupUseFreezeBonusPoint(AuditBonusType::Bet,
                                         BonusCardData{.ActivityName = "Weekend cashback",
                                                       .Favorable = 12345.67_m,
                                                       .EffectiveNow = 4000,
                                                       .AuditPoint = 246913.4_m,
                                                       .BonusSendWay = AuditBonusSendWay::Freeze,
                                                       .VIPBonus = 120},
                                         nullptr, 123456.78_m, {}, close));
// The opposite case, with no card but an unaudited deposit record. Members that aren't named keep
// their defaults.
SWEEP_POPUP(PopupUseFreezeBonusPoint_Row, Demo,
            ShowPopupUseFreezeBonusPoint(AuditBonusType::Recommend, nullptr,
                                         UnauditedData{.TransactionType = TransactionType::Deposit,
                                                       .RechargeAuditPointsTotal = 1000,
                                                       .AdministrativeFee = 20},
                                         0, {}, close));

SWEEP_WINDOW(FreezeWithdrawWnd, Players, OpenFreezeWithdrawWnd(close));
SWEEP_WINDOW(GiveawayWnd, Players, OpenGiveawayWnd(close));
// One long money amount and one short count of coins, so both widths stand in the same list.
SWEEP_POPUP(PopReceiveWnd, Demo,
            ShowPopReceiveWnd({{"", "Weekend cashback", "₹ 1,234,567.89"}, {"", "Sign-in", "20 coins"}},
                              close));

SWEEP_POPUP(PopFreezeBonusHelp, Anybody, ShowPopFreezeBonusHelp(true, close));
SWEEP(PopFreezeBonusHelp_Referral, Demo) {
  return {[](Close close) { Dialogs().ShowPopFreezeBonusHelp(true, close); }, {"ReferralBtn"}};
}
SWEEP_POPUP(PopFirstUserFreezeBonus, Demo, ShowPopFirstUserFreezeBonus(true, close));
// Shows what follows a tap on the next button, while the row above stays on the first page.
SWEEP(PopFirstUserFreezeBonus_Funds, Demo) {
  return {[](Close close) { Dialogs().ShowPopFirstUserFreezeBonus(true, close); }, {"NextBtn"}};
}
SWEEP_POPUP(PopUseFreezePointHelp, Demo, ShowPopUseFreezePointHelp(UseFreezePointHelpType::Recommend, close));
SWEEP_POPUP(PopUseFreezePointHelp_Guide, Demo,
            ShowPopUseFreezePointHelp(UseFreezePointHelpType::Guide, close));

SWEEP(PopFreezeBonusTips, Demo) {
  // Dereferencing copies the record, so the amount set below changes only this copy. The reply
  // must hold data, or there is nothing to copy.
  auto record =
      *Await(ActivityService::GetAuditBonusCardsAsync(1, 5, {}, AuditBonusCardStatus::Process))->Data;
  record.BetEffectiveExpireToday = 123456.78_m;
  // The record is stored right before the popup opens, and again on a second opening, because the
  // popup isn't handed it as an argument.
  return {[record](Close close) {
    ActivityData::Instance().UpdateFreezeBonusBonusCard(record);
    Dialogs().ShowPopFreezeBonusTips(close);
  }};
}
SWEEP_POPUP(PopupFreezeBonusExpireToday, Demo,
            ShowPopupFreezeBonusExpireToday(AuditBonusCardsRecord{.IsRecommendCoinActive = true,
                                                                  .BetEffectiveExpireToday = 123456.78_m,
                                                                  .RecommendCoinExpireToday = 25},
                                            close));

}  // namespace Sweep
