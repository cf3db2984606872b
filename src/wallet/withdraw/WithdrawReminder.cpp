/*
 * Turns the withdrawal rules into the short texts that explain a player's limits. ShowAudit
 * empties its texts, asks the rules for the one block that applies and fills the texts that belong
 * to it, partly through ShowDepositLimit and ShowTurnover. GetNewbieLimit stores nothing here: its
 * caller awaits the sum and hands it to ShowAudit, which can so run again without a new request.
 */
#include "wallet/withdraw/WithdrawReminder.h"

#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/ActivityInfo.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(WithdrawReminder);

void WithdrawReminder::OnCreate() {
  OnTap(AuditRemindBtn, [] { LobbyScene::Instance()->OpenFreezeWithdrawWnd(); });
}

Task<std::optional<Decimal>> WithdrawReminder::GetNewbieLimit() {
  const auto info = ActivityData::Instance().ActivityInfoData;
  if (!info || !info->RookieConfigData || info->RookieConfigData->ActivityId.isEmpty())
    co_return std::nullopt;
  const auto reply = co_await ActivityService::GetActivityDetailsAsync(info->RookieConfigData->ActivityId);
  // A refused or empty reply gives the same result as an activity without a limit, so the caller
  // can't tell the two apart.
  if (!reply || !reply->IsSuccess() || !reply->Data) co_return std::nullopt;
  const auto detail = reply->Data->RookieDetailVo;
  if (!detail || detail->Status != PlayerApplicationStatus::Applied || !detail->RookieConfig)
    co_return std::nullopt;
  const Decimal& limit = detail->RookieConfig->AccumulateRechargeAmount;
  co_return limit > 0 ? std::optional(limit) : std::nullopt;
}

void WithdrawReminder::ShowAudit(const WithdrawRules& rules, const std::optional<Decimal>& newbieLimit) {
  // Clearing comes first, because each case below fills only its own texts. After a change from
  // Turnover to UnderReview, DepositText would otherwise keep the old need.
  for (const auto* text :
       {&DescribeText, &RemindText, &AuditRemindDescribeText, &DepositText, &DiscountText, &CodingBonusText})
    (*text)->SetText({});
  const WithdrawListData& list = rules.WithdrawData;
  using enum WithdrawRules::Block;
  const WithdrawRules::Block block = rules.WhatBlocks();
  isUnderReview_.Set(block == UnderReview);
  // FirstDeposit and NewPlayerLimit write to DescribeText, too, and replace this sum. With a
  // newcomers' limit of 100 and a first deposit minimum of 50, the player reads 50. In the other
  // cases the 100 stays.
  if (list.IsOpen && newbieLimit) ShowDepositLimit(*newbieLimit);
  switch (block) {
    case FirstDeposit:
      return ShowDepositLimit(list.WithdrawLimitRechargeMin);
    case UnderReview:
      RemindText->SetText(TextOf("WithdrawalUnderReview"));
      return AuditRemindDescribeText->SetText(TextOf("NotDuplicateSubmissions"));
    case NewPlayerLimit:
      return DescribeText->SetText(
          TextOf("NewUserNeedAuditecharge",
                 {{"Currency", Money::Sign()},
                  {"NeedRechargeAmount", Money::Figure(list.WithdrawLimitNeedRechargeAmount)},
                  {"NeedAuditAmount", Money::Figure(list.WithdrawLimitNeedAuditAmount)}}));
    case Turnover:
      ShowTurnover(rules.AuditData);
      break;
    case None:
      break;
  }
  // Only Turnover and None get this far, as the other cases have returned. The bonus cards can
  // thus be told together with the turnover still owed.
  const Decimal& cards = rules.AuditData.WithdrawBonusCardTotalAmount;
  if (list.IsOpen && list.CompleteAllAuditBeforeWithdraw && LobbyGameListData::Instance().FreezesBonuses() &&
      cards > 0)
    CodingBonusText->SetText(TextOf("AuditRemindAuditBonus", {{"Point", Money::Figure(cards)}}));
}

void WithdrawReminder::ShowDepositLimit(const Decimal& deposit) {
  DescribeText->SetText(
      TextOf("NewUserWithdrawalLimit", {{"Currency", Money::Sign()}, {"Deposit", Money::Figure(deposit)}}));
}

void WithdrawReminder::ShowTurnover(const ImmediateAuditData& audit) {
  const auto line = [](const char* key, const Decimal& need) {
    // A need of 0 gives an empty text, so a player who owes only one of the two sees only that
    // line.
    return need > 0 ? TextOf(key, {{"EffNeed", Money::Figure(need)}}) : QString();
  };
  RemindText->SetText(TextOf("WithdrawableReminder"));
  AuditRemindDescribeText->SetText(TextOf("AuditRemindAuditPoint"));
  DepositText->SetText(line("AuditRemindBonusAudit", audit.FavorableEffNeed));
  DiscountText->SetText(line("AuditRemindPromotionAudit", audit.DepositEffNeed));
}
