/*
 * Shows the newbie bonus as quests still to do, a reward ready to claim, or the result when the
 * status is no longer available. Draw is the centre: it keeps the loaded detail and the amount,
 * works out the quests from the login and the server's record, and hands over to ShowTexts,
 * ShowResult and ShowWithdrawalAccount. Verifying a phone, binding an account and claiming lead
 * back to a reload, so the window follows a fresh detail instead of patching itself. Loads of the
 * account list can overlap, and the newest one wins.
 */
#include "activities/newbie/RookieWnd.h"

#include "account/security/SecurityRules.h"
#include "core/assets/FilePathMgr.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SmsCaptchaManager.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/scene/PointerRouter.h"
#include "kit/rewards/Claim.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(RookieWnd);

namespace {

constexpr QLatin1String RechargedImageURL{"/images/sales-promotion/rookie/newbiebonus_img_share.png"};
constexpr int kExampleBonus = 50;

// A row ties a status to its two texts. Available has no row, and that is how ShowResult knows
// that there is no result to show yet.
struct RookieResult {
  PlayerApplicationStatus Status;
  const char* TitleKey;
  const char* TipKey;
};

constexpr RookieResult kRookieResults[] = {
    {PlayerApplicationStatus::Applied, "NewbieBonusFree", "NewbieBonusFreeDepiction"},
    {PlayerApplicationStatus::AlreadyRecharged, "NewbieBonusNoEligibility",
     "NewbieBonusPlatformVerification"},
    {PlayerApplicationStatus::OfferReceived, "NewbieBonusOfferReceived",
     "NewbieBonusOfferReceivedVerification"},
    {PlayerApplicationStatus::DeviceNumberReceived, "NewbieBonusOfferReceived",
     "NewbieBonusDeviceNumberReceived"}};

// Empty for a bonus without turnover.
QString TurnoverTip(const ActivityDetailData& detail, const RookieConfig& config) {
  // The site's audit model decides where the numbers come from: the newbie config under
  // DEPOSIT_AND_BONUS_AUDIT, otherwise the activity's own Audit. Absent site data takes the second
  // way.
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (site && site->AuditModel == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT) {
    // Both figures must be zero or less for the tip to go. A multiplier of 0 with a sum of 20
    // still gives one.
    if (config.WithdrawAudit <= 0 && config.AccumulateRechargeAmount <= 0) return {};
    return TextOf("NewbieBonusActivityTip1_1", {{"Multiplier", Money::Figure(config.WithdrawAudit)},
                                                {"AddMoney", Money::Text(config.AccumulateRechargeAmount)}});
  }
  if (detail.Audit <= 0) return {};
  // With an Audit of 3 the example reads: Value1 and Value4 are 3, Value2 and Value3 are 50, and
  // Total is 50 * 3 = 150.
  const QString multiple = Money::Figure(detail.Audit);
  const QString example = Money::Text(kExampleBonus);
  return TextOf(detail.BonusSendWay == ActivityBonusSendWayEnum::Withdraw ? "NewbieBonusActivityTip1_Withdraw"
                                                                          : "NewbieBonusActivityTip1_Freeze",
                {{"Value1", multiple},
                 {"Value2", example},
                 {"Value3", example},
                 {"Value4", multiple},
                 {"Total", Money::Text(kExampleBonus * detail.Audit)}});
}

QStringList RookieTips(const ActivityDetailData& detail, const RookieConfig& config) {
  QStringList tips{TurnoverTip(detail, config), TextOf("NewbieBonusActivityTip2"),
                   TextOf("NewbieBonusActivityTip3")};
  // A bonus without turnover would otherwise leave a blank entry at the head of the list.
  tips.removeAll(QString());
  // Both limits share one tip: two names are joined by " & ", a single one stands alone, and
  // without limits the tip is left out.
  QStringList limits;
  if (config.LimitedDevice) limits << TextOf("NewbieBonusEachEeviceID");
  if (config.LimitedIp) limits << TextOf("NewbieBonusEachIP");
  if (!limits.isEmpty()) tips << TextOf("NewbieBonusActivityTip4", {{"IDorIP", limits.join(" & ")}});
  return tips;
}

}  // namespace

void LobbyScene::OpenRookieWnd(const QString& activityId, Action closeAction) {
  ShowWnd<RookieWnd>(LobbyWindows::RookieAssets, std::move(closeAction), activityId);
}

void RookieWnd::OnCreate() {
  ActivityPageWnd::OnCreate();
  OnTap(LoginBtn, [] { UIGlobal::DialogManager().ShowPopLogin(); });
  OnTap(RegisterBtn, [] { UIGlobal::DialogManager().ShowPopRegister(); });
  OnTap(VerifyPhoneBtn, [this] {
    // The page reloads without a cover, because the popup with the reward for the number may lie in front.
    const auto reload = WhileHere([this] { Run(Quietly([this] { return Reload(); })); });
    UIGlobal::DialogManager().ShowPopupPhoneVerification(SmsCaptchaType::Activity_SmsVerifyCode, {}, reload);
  });
  OnTap(ClaimRewardBtn, &RookieWnd::ClickClaimRewardBtn);
  // paid_ is read at the tap, so the button follows the latest ShowResult.
  OnTap(ViewBonusBtn, [this] { RewardPlace::To(paid_).Go(); });
  // Reloads the whole page, because Draw decides from the fresh detail whether accounts are wanted
  // at all.
  OnTap(ReloadChannelsBtn, [this] { return Reload(); });
  Listen(AccountList->UnitClicked, [this](SecurityCenterAccountUnit& unit) { ClickAccountUnit(unit); });
}

// A plain text of the operator's isn't shown: the window has its own rules.
QString RookieWnd::DescriptionOf(const ActivityDetailData& detail) const {
  const auto own = detail.ExtJson().Rookie;
  return own.HasCustomDesc && IsHtml(own.CustomDesc) ? own.CustomDesc : QString();
}

Task<> RookieWnd::Draw(Ref<ActivityDetailData> detail) {
  const auto rookie = detail->RookieDetailVo;
  if (!rookie || !rookie->RookieConfig) {
    // Without a config there is nothing to draw. Passing false also closes an open form and takes
    // the account list away.
    panel_.Set("none");
    co_return co_await ShowWithdrawalAccount(false);
  }
  // Must come before ShowTexts and ShowResult, which dereference it.
  detailData_ = detail;
  const RookieConfig& config = *rookie->RookieConfig;
  bonus_ = config.BonusWallet;
  const RookieCondition done = rookie->RookieCondition ? *rookie->RookieCondition : RookieCondition();
  const bool isLogin = PlayerInformation::Instance().IsLogin();
  const bool needsPhone = config.RegisterType == RegisterType::PHONE_VERIFIED;
  // A quest that isn't asked for counts as done.
  const bool hasAccount = !config.BindWithdrawAccountActive || done.HasWithdrawAccount;
  const bool needsApp = config.DownloadAppAndLoginActive;
  isLogin_.Set(isLogin);
  needsPhone_.Set(needsPhone);
  taskPass1_.Set(isLogin && (!needsPhone || done.HasPhoneVerified));
  taskPass2_.Set(isLogin && hasAccount);
  // This quest passes on what can be known here, the login and the build. The server's HasAppLogin
  // is asked for only in areAllMet, so all three quests can look passed while the panel still says
  // "quests".
  taskPass3_.Set(isLogin && (!needsApp || IsSupport.Get()));
  ShowTexts(config);

  const bool isAvailable = rookie->Status == PlayerApplicationStatus::Available;
  const bool areAllMet =
      taskPass1_.Get() && taskPass2_.Get() && taskPass3_.Get() && (!needsApp || done.HasAppLogin);
  // The status goes before the quests: a player whose bonus is settled sees the result even if a
  // quest is open.
  panel_.Set(!isAvailable ? "result" : areAllMet ? "due" : "quests");
  Hero.Note->SetText(areAllMet ? TextOf("NewbieBonusAllDone")
                               : TextOf("NewbieBonusQuestDepiction", {{"Money", Money::Text(bonus_)}}));
  ShowResult(rookie->Status);
  // Accounts are wanted only while their quest is open for a logged-in player. The wait is
  // bounded, so a slow account request doesn't hold up the page.
  co_await WaitAtMost(kAsidePatienceMilliseconds,
                      ShowWithdrawalAccount(isAvailable && isLogin && !hasAccount));
}

void RookieWnd::ShowResult(PlayerApplicationStatus status) {
  const auto* const result = std::ranges::find(kRookieResults, status, &RookieResult::Status);
  if (result == std::end(kRookieResults)) return;
  isGranted_.Set(status == PlayerApplicationStatus::Applied);
  // The terms of payment turn the plain amount into a bonus with its place, which ViewBonusBtn
  // needs.
  paid_ = Reward::OfMoney(bonus_, *detailData_).PaidBy(PaidTerms()).front();
  // Only a bonus granted by this activity can change its tip to the frozen one. The refusals keep
  // the tip of their row.
  const bool isFrozen = isGranted_.Get() && paid_.IsFrozen();
  RewardTitleTip->SetText(TextOf(result->TitleKey));
  RewardTip->SetText(TextOf(isFrozen ? "NewbieBonusFreeFrozen" : result->TipKey));
  if (!isGranted_.Get()) RechargedImage->Load(FilePathMgr::GetActivityImaegPath(RechargedImageURL));
}

void RookieWnd::ShowTexts(const RookieConfig& config) {
  const QString bonus = Money::Text(config.BonusWallet);
  QStringList questNames;
  for (const char* number : {"1", "2", "3"}) questNames << TextOf("NewbieBonusQuest", {{"number", number}});
  questNames_.Set(questNames);
  Hero.Amount->CountTo(config.BonusWallet, Money::Text);
  EventInstructions->SetText(TextOf("NewbieBonusManualContent", {{"Money01", bonus}}));
  activityTips_.Set(RookieTips(*detailData_, config));
  const QString& company = LobbyGameListData::Instance().GameName;
  // Without a name the line is emptied, as the sentence would have a gap in it.
  FinalInterpretation->SetText(
      company.isEmpty() ? QString() : TextOf("NewbieBonusFinalInterpretation", {{"CompanyName", company}}));
}

Task<> RookieWnd::ShowWithdrawalAccount(bool isWanted) {
  // Marks this call as the newest. A later Draw can start another one during the awaits below, and
  // then this one must not touch the list.
  const auto load = channelLoads_.Begin();
  const auto site = LobbyGameListData::Instance().SiteData;
  // Absent site data doesn't rule accounts out; a loaded site with IsShowBindAccount off does.
  isWanted = isWanted && (!site || site->IsShowBindAccount);
  BindingData data;
  if (isWanted) data = co_await BindingData::Load();
  // A list on show is about to be rebuilt, so this waits until the pointer is up and no unit is
  // swapped in the middle of a press.
  if (channels_.Get() == "shown") co_await PointerRouter::UntilLifted();
  // An open form stays, with what the player has typed, until he has an account.
  if (!load.IsLatest() || (isWanted && IsFormOpen())) co_return;

  CloseForm();
  // "failed" means that accounts were wanted but didn't load; "none" means that there is nothing
  // to offer. The lines below dereference AccountInfoData, so OffersAccounts must refuse when it
  // is absent.
  if (!SecurityRules::OffersAccounts(site, data.AccountInfoData))
    co_return channels_.Set(isWanted && !data.AccountInfoData ? "failed" : "none");
  // Kept beyond this call, because a form opened later by ClickAccountUnit needs the banks.
  bankDatas_ = std::move(data.BankDatas);
  std::ranges::reverse(data.AccountInfoData->FiatDatas);
  std::ranges::reverse(data.AccountInfoData->CryptoDatas);
  AccountList->SetData(*data.AccountInfoData, true);
  channels_.Set("shown");
}

void RookieWnd::ClickAccountUnit(const SecurityCenterAccountUnit& unit) {
  // A tap with a form open just closes it, whichever unit was tapped. The next tap opens a new
  // one.
  if (IsFormOpen()) return CloseForm();
  securityCenterBind_ = Scene::Make<SecurityCenterBind>(*formTemplate_, unit.Drawer.Get());
  securityCenterBind_->ClaimsReward = true;
  // Weak, because the form is given the callback: a strong pointer in it could make the form keep
  // itself alive.
  const std::weak_ptr form = securityCenterBind_;
  const auto onBound = WhileHere([this, form](const auto&) {
    // A late answer from a form that has since been replaced must not close its successor. The
    // page reloads in either case.
    if (form.lock() == securityCenterBind_) CloseForm();
    Run(Quietly([this] { return Reload(); }));
  });
  securityCenterBind_->SetData(unit.InfoData(), bankDatas_, onBound);
}

void RookieWnd::CloseForm() {
  // The member is emptied before Destroy, so IsFormOpen already says no to whatever runs during
  // it. A form that is already gone is merely let go.
  if (const auto form = std::exchange(securityCenterBind_, {}); form && form->IsAlive()) form->Destroy();
}

Task<> RookieWnd::ClickClaimRewardBtn() {
  // Claims with the amount and detail of the last Draw, then lets the outcome decide about the
  // reload.
  co_await ReloadAfter(
      co_await Claim(ActivityService::GetRookieRewardAsync(), Reward::OfMoney(bonus_, *detailData_)));
}
