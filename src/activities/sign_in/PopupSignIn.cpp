/*
 * Loads the player's sign-in progress, draws it and sends the claims for days and milestones. Load
 * and Renew both end in Show, which stores the reply in ProcessData before the other Show methods
 * read it. The drawing and the signing coroutines use that pointer unchecked, so they may run only
 * after a first Show. Taps lead to SetSingInReward or ReSignCheckAsync, and both routes pay out
 * through Collect, which loads the progress again. While isBusy_ is true, further taps and Renew
 * are turned away.
 */
#include "activities/sign_in/PopupSignIn.h"

#include <QScopedValueRollback>

#include "activities/sign_in/DailySignAwardUnit.h"
#include "activities/sign_in/SignInRules.h"
#include "data/DataOrLog.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/PointerRouter.h"
#include "kit/rewards/ClaimReply.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/HtmlToRichText.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(PopupSignIn);

void DialogManager::ShowPopupSignIn(Action closeAction) {
  Show<PopupSignIn>(PopupSignInAssetsName, std::move(closeAction));
}

void PopupSignIn::OnCreate() {
  OnTap(SignTodayBtn, [this] {
    // Empty until ShowDays has found a day for the button, so an earlier tap does nothing.
    if (dayToSign_) Run(SetSingInReward(SignType::DAILY_SIGN, *dayToSign_));
  });
  Listen(DescriptionText->OnHrefClick, [](const QString& address) { OutsidePage::OpenOrHandOver(address); });
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] { Run(Renew()); });
}

void PopupSignIn::SetData(Action closeAction) {
  BindClose(std::move(closeAction), Background::Stays);
  Run(Load());
}

// Showing

Task<> PopupSignIn::Load() {
  LoadingScope loading;
  const auto process = co_await DataOrToast("the sign-in's progress", ActivityService::SignProcessAsync());
  loading.End();
  // The popup may have gone during the wait, so this check must come before a member is touched.
  if (!IsAlive()) co_return;
  if (!process) co_return Close();
  Show(process);
}

Task<> PopupSignIn::Renew() {
  // Before the first Show, Load is still bringing the data, and during a claim Collect loads anew
  // at its end, so both cases are left alone. A failure here is not shown to the player, and the
  // old picture stays.
  if (!isLoaded_.Get() || isBusy_) co_return;
  const auto process = co_await DataOrLog("the sign-in's progress", ActivityService::SignProcessAsync());
  // Drawing rebuilds the units, so it waits for the pointer to be lifted. A claim may have begun
  // during either wait, which is why isBusy_ is asked again below. The replies are compared as
  // written JSON, because each one is an object of its own.
  co_await PointerRouter::UntilLifted();
  // Without news nothing is drawn anew, so that the player keeps his place among the days.
  if (process && IsAlive() && !isBusy_ && Json::Write(process) != Json::Write(ProcessData)) Show(process);
}

void PopupSignIn::Show(const Ref<SignProcessData>& process) {
  // Must come first: the methods called below take no data but read this member.
  ProcessData = process;
  isLoaded_.Set(true);
  if (!process->ShowAgainSwitch) PreferenceData::IsShowPopupSignInByToDay(true, false);
  NotShowToggle->SetData(PreferenceData::IsShowPopupSignInByToDayKey, process->ShowAgainSwitch);
  ShowHead();
  ShowMilestones();
  ShowCondition();
  ShowDescription();
  ShowDays();
}

void PopupSignIn::ShowHead() {
  const SignProcessData& process = *ProcessData;
  TitleText->SetText(process.ActivityName.isEmpty() ? TextOf("PopupSignInTitle") : process.ActivityName);
  VIPText->SetText(process.CurrentVipLevel);
  // A bonus of 0 empties the text, so that none is left over from an earlier drawing.
  VIPBonusText->SetText(process.VIPBonus > 0 ? u'+' + Money::Figure(process.VIPBonus) + u'%' : QString());
}

void PopupSignIn::ShowMilestones() {
  std::span<const SignDayData> milestones = ProcessData->CumulateSignDayList;
  // Too many milestones are dropped as a whole, not cut short. Six of them give a count of 0, no
  // units and an empty bar.
  if (milestones.size() > SignInRules::kMostMilestones) milestones = {};
  milestoneCount_.Set(static_cast<int>(milestones.size()));
  CumulateTotalDayText->SetText(Money::Figure(ProcessData->CurrentCumulateSignDay));
  CumulateBar->SetValue(SignInRules::MilestoneProgress(milestones, ProcessData->CurrentCumulateSignDay));

  const auto claim = [this](const SignDayData& day) { Run(SetSingInReward(SignType::CUMULATE_SIGN, day)); };
  // Show can run many times on one popup, and Add() would otherwise append to the units of the
  // last drawing.
  CumulateUnits.Clear();
  for (int index = 0; const SignDayData& milestone : milestones)
    CumulateUnits.Add().SetData(index++, milestone, claim);
}

void PopupSignIn::ShowCondition() {
  QVariantList conditions;
  const auto add = [&](const char* key, const Decimal& made, const Decimal& needed) {
    // A need of 0 means that the condition isn't asked for, and leaving it out also keeps a zero
    // from the division below. With 30 made of 120 the share is 0.25. With 150 made the share
    // stops at 1, while the figures still tell 150.
    if (needed <= 0) return;
    conditions.append(QVariantMap{{"title", TextOf(key, {{"Currency", Money::Sign()}})},
                                  {"figures", QString(Money::Figure(made) + " / " + Money::Figure(needed))},
                                  {"share", std::clamp(Money::Ratio(made, needed).ToDouble(), 0.0, 1.0)},
                                  {"met", made >= needed}});
  };
  add("PopupSignInDepositCondition", ProcessData->CurrentDepositAmount, ProcessData->NeedDepositAmount);
  add("PopupSignInBetCondition", ProcessData->VurrentEffectiveAmount, ProcessData->NeedEffectiveAmount);
  conditions_.Set(conditions);
}

void PopupSignIn::ShowDescription() {
  DescriptionText->SetText(HtmlToRichText::WithLinks(ProcessData->ActivityDescription));
}

void PopupSignIn::ShowDays() {
  const std::vector<SignDayData> days = SignInRules::CorrectedDays(*ProcessData);
  const auto sign = [this](const SignDayData& day) { Run(SetSingInReward(SignType::DAILY_SIGN, day)); };
  const auto reSign = [this](const SignDayData& day) { Run(ReSignCheckAsync(day)); };

  // The day of the last drawing may be signed by now, so it must not outlive its list.
  dayToSign_.reset();
  std::vector<SignDayRow> rows;
  for (int index = 0; const SignDayData& day : days) {
    // A row begins at the indices 0, 3, 6 and so on, so seven days make rows of 3, 3 and 1.
    if (index % kSignDaysInARow == 0) rows.emplace_back();
    rows.back().push_back({index++, day, sign, reSign});
    // Audit counts too: the button then stays, and a tap leads to the prompt that names the unmet
    // conditions. If several days qualify, the last one wins.
    if (day.Status == SignStatus::CAN_SIGN || day.Status == SignStatus::Audit) dayToSign_ = day;
  }
  SignTodayBtn->setVisible(dayToSign_.has_value());
  rowCount_.Set(static_cast<int>(rows.size()));

  // Comes after the button's visibility and the row count are set, so that the list is filled and
  // scrolled in its new layout.
  LayOutNow(Object());
  LoopScroller->SetData(MakeRows("SignAwardUnitGroup", rows));
  // The target is an index among the days, and whole division turns it into a row: index 7 lies in
  // row 2.
  if (const auto target = SignInRules::TargetDay(days))
    LoopScroller->JumpTo(static_cast<int>(*target / kSignDaysInARow),
                         {.ScrollerOffset = 0.5, .CellOffset = 0.5});
}

// Signing

Task<> PopupSignIn::SetSingInReward(SignType type, SignDayData day) {
  // Days and milestones pass the same gate: an unmet deposit or bet stops either kind of claim.
  // The day is taken by value, so the coroutine keeps its own copy when the units are rebuilt.
  if (isBusy_) co_return;
  if (SignInRules::AreConditionsUnmet(*ProcessData)) co_return ShowAuditPromptMessage();
  co_await Collect(ActivityService::GetSignRewardAsync(ProcessData->SignVersion, type, day.Day));
}

void PopupSignIn::ShowAuditPromptMessage() {
  const bool deposit = SignInRules::LacksDeposit(*ProcessData);
  const bool bet = SignInRules::LacksBet(*ProcessData);
  // At least one of the two is lacking here, so no lacking bet means a lacking deposit. The three
  // keys stand for deposit alone, both, and bet alone. Only the case of both gets a second button.
  const char* const key = !bet ? "SignInAuditDeposit" : deposit ? "SignInAuditDepositBtn" : "SignInAuditBtn";
  // The prompt is a dialog of its own and may be answered after this popup has gone, hence
  // WhileHere.
  const Action goDeposit = WhileHere([this] { GoDeposit(); });
  const Action goBet = WhileHere([this] { GoBet(); });
  UIGlobal::DialogManager().ShowPopPrompt(
      {.Title = TextOf("PopPromptTitleRemind"),
       .Content = TextOf(key, {{"Currency", Money::Sign()},
                               {"Deposit", Money::Figure(ProcessData->NeedDepositAmount)},
                               {"Bet", Money::Figure(ProcessData->NeedEffectiveAmount)}}),
       .ComfirmAction = deposit ? goDeposit : goBet,
       .DoubleComfirmAction = goBet,
       .ShowCloseBtn = true,
       .ShowDoubleComfirmBtn = deposit && bet,
       .ComfirmBtnName = TextOf(deposit ? "SignInGoDeposit" : "SignInGoBet"),
       .DoubleComfirmBtnName = TextOf("SignInGoBet")});
}

Task<> PopupSignIn::ReSignCheckAsync(SignDayData day) {
  if (isBusy_) co_return;
  // Holds until this coroutine ends, on each way out. The prompt is not awaited, so SetReSignIn
  // finds the flag lowered when the player confirms.
  const QScopedValueRollback busy(isBusy_, true);
  const LoadingScope loading;
  const auto check = co_await DataOrToast(
      "the check of a missed day", ActivityService::ReSignCheckAsync(ProcessData->SignVersion, day.Day));
  if (!check || !IsAlive()) co_return;

  // The offer holds what the prompt's action needs later. It is captured by value, because this
  // coroutine's frame doesn't wait for the answer.
  const ReSignOffer offer{*check, ProcessData->ReSignWay};
  UIGlobal::DialogManager().ShowPopPrompt(
      {.Title = TextOf("PopupSignInCheckResign"),
       .Content = offer.GetReSignContent(),
       .ComfirmAction = WhileHere([this, offer, day] { Run(SetReSignIn(offer, day)); }),
       .ShowCancelBtn = true,
       .ShowCloseBtn = true,
       .ComfirmBtnName = offer.GetReSignComfirmBtnName()});
}

Task<> PopupSignIn::SetReSignIn(ReSignOffer offer, SignDayData day) {
  if (isBusy_) co_return;
  // Collect raises isBusy_ itself. Without an available signing nothing is sent, and the button
  // leads to where the missing part can be made up.
  if (offer.CheckData.IsAvailable)
    co_return co_await Collect(ActivityService::ReSignAsync(ProcessData->SignVersion, day.Day));
  switch (offer.WayToMakeUp()) {
    case ReSignWayType::DEPOSIT_RESIGN:
      co_return GoDeposit();
    case ReSignWayType::BET_RESIGN:
      co_return GoBet();
    case ReSignWayType::PLATFORM_COIN_RESIGN:
      co_return UserNotices::Toast(TextOf("SigninInsufficientBalance"));
    case ReSignWayType::FALSE:
      break;
  }
}

// Claim() doesn't serve here: only the reply knows the amount, which has the VIP's share in it.
Task<> PopupSignIn::Collect(Task<ApiReply<SignRewardData>> request) {
  // Lasts through the reload at the end, which runs whatever the outcome was, so neither a tap nor
  // Renew cuts in before the new states are drawn.
  const QScopedValueRollback busy(isBusy_, true);
  // Taken before the request is awaited, so that the reward stays with the player who asked for
  // it.
  const PlayerSession::Owner owner;
  LoadingScope loading;
  const auto reply = co_await ClaimReply("signing in", request);
  loading.End();
  if (OutcomeOf(reply) == ClaimOutcome::Paid) {
    Reward reward = Reward::OfMoney(reply->Data->RewardAmount, *ProcessData);
    reward.Owner = owner;
    Celebrate(reward, PaidTerms(reply->Data));
  }
  // The progress loads without a cover, because the popup with the won amount lies in front.
  if (IsAlive()) co_await Quietly([this] { return Load(); });
}

// Leaving

void PopupSignIn::GoDeposit() {
  LobbyScene::Instance()->OpenDepositWnd();
  Close();
}

void PopupSignIn::GoBet() {
  LobbyScene::Instance()->BackToLobbyHomeWnd();
  Close();
}
