#include "account/login/WelcomeRewards.h"

#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/SharedTasks.h"
#include "engine/WaitAtMost.h"
#include "kit/rewards/ClaimReply.h"
#include "kit/wheel/RegisterWheelPrize.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "services/account/PendingLogout.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/welcome/PlayerBonus.h"
#include "shell/bars/RegisterHint.h"
#include "shell/entry/EntrySteps.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"
#include "ui/UIComponent.h"

namespace WelcomeRewards {
namespace {

using Bonus = Ref<PlayerBonusRewardData>;

bool HoldsWheelPrize(const QString& player) {
  return !PreferenceData::RegisterWheelPrize(player).isEmpty() &&
         !PreferenceData::RegisterWheelItemId(player).isEmpty() &&
         PreferenceData::RegisterWheelDetail(player);
}

// The latest automatic spin of the register wheel, for a visitor who registers.
std::optional<Task<>> latestSpin;

// The server's answer to a claim. Without one the claim stays due. A refusal because the session was lost
// counts as none, also while the logout that follows is still on its way.
template <class T>
Task<Answer<T>> WordOn(const char* claim, Task<ApiReply<T>> call) {
  const PlayerSession::Ticket session;
  const auto answer = co_await AnswerOf(claim, std::move(call));
  const bool isLoggedIn = session.IsCurrent() && !PendingLogout::IsUnderWay();
  co_return isLoggedIn || (answer && answer->IsSuccess()) ? answer : Answer<T>();
}

// The bonus rate that the player's next deposit earns. A redeemed prize would replace it. None when the
// server doesn't tell it.
Task<std::optional<Decimal>> ReferralRateNow() {
  DropKeptBalances();
  const auto balances = co_await DataOrLog("the next deposit's rate", Quietly(AccountService::GetAmountInfo));
  if (!balances) co_return std::nullopt;
  co_return balances->RecommendWalletData ? balances->RecommendWalletData->BonusMultiple : Decimal();
}

Task<> RedeemReferralWheel(QString player) {
  // A member may have won the prize as a visitor, before he logged in.
  if (!PlayerInformation::Instance().IsGuest()) PreferenceData::GiveReferralPrizeTo(player);
  const auto result = PreferenceData::GetGuestRecommendWheelSpinResult(player);
  if (!result || result->RecordId.isEmpty()) co_return;
  const PlayerSession::Ticket session;
  const auto rate = co_await ReferralRateNow();
  if (!rate || !session.IsCurrent()) co_return;
  if (*rate > 0 && *rate >= result->BonusRate)
    co_return PreferenceData::SetGuestRecommendWheelSpinResult(nullptr, player);
  const auto answer = co_await WordOn("redeeming the referral wheel's prize",
                                      ActivityService::GetRecommendRouletteRedeemAsync(result->RecordId));
  DropKeptBalances();
  // Without an answer the prize stays due. The player isn't told, because he didn't ask for it.
  if (!answer) co_return;
  if (!answer->IsSuccess() || !answer->Data) UserNotices::ToastRefusal(answer->Message);
  PreferenceData::SetGuestRecommendWheelSpinResult(nullptr, player);
  RefreshAfterClaim();
  ReferralRateChange().Raise();
}

// The login in which the server accepted the register wheel's prize but granted nothing. The prize is
// redeemed again after the next login.
std::optional<PlayerSession::Ticket> ungrantedPrize;

Task<> LoginTaskRegisterWheelRedeemAsync(QString player) {
  const PlayerSession::Ticket session;
  const QString prizeKey = PreferenceData::RegisterWheelPrize(player);
  const auto answer = co_await WordOn("redeeming the register wheel's prize",
                                      ActivityService::RegisterWheelRedeemAsync(prizeKey));
  if (!answer) co_return;
  if (answer->IsSuccess()) {
    if (answer->Data) {
      PreferenceData::SetRegisterWheelReceived(player);
    } else {
      ungrantedPrize = session;
    }
    co_return RefreshAfterClaim();
  }
  Console::Error(QStringLiteral("API RegisterWheelRedeemAsync Fail - param: %1,  Result: %2")
                     .arg(prizeKey, answer->Message));
  UserNotices::ToastRefusal(answer->Code == "REGISTER_WHEEL_006" ? TextOf("RegisterWheelRedeemFailed")
                                                                 : answer->Message);
  PreferenceData::ForgetRegisterWheel(player);
}

Task<> RedeemBoth(QString player) {
  const PlayerSession::Ticket session;
  co_await RedeemReferralWheel(player);
  if (!session.IsCurrent()) co_return;
  const bool isUngranted = ungrantedPrize && ungrantedPrize->IsCurrent();
  if (HoldsWheelPrize(player) && !PreferenceData::RegisterWheelReceived(player) && !isUngranted)
    co_await LoginTaskRegisterWheelRedeemAsync(player);
}

// The bonus that a reply grants, else null.
Bonus Granted(const ApiReply<PlayerBonusRewardData>& reply) {
  return IsPaid(reply) && reply->Data->Amount > 0 ? reply->Data : nullptr;
}

// Claims the register bonus. The greeting of a new player may call this while the registration's claim is
// under way, and then gets null.
Task<Bonus> GetRegisterBonusAsync(QString username) {
  static QString asking;
  if (asking == username || !PreferenceData::IsWelcomeBonusDue(username)) co_return nullptr;
  asking = username;
  const auto end = qScopeGuard([] { asking.clear(); });
  const auto answer =
      co_await WordOn("claiming the register bonus", ActivityService::GetRegisterBonusAsync());
  if (answer) PreferenceData::SetIsWelcomeBonusDue(username, false);
  co_return Granted(answer);
}

// The claim of the login bonus for the latest login. It is made once, and again only if it had no answer. It
// waits until the activities' info says whether there is such a bonus.
struct LoginClaim {
  PlayerSession::Ticket Login;
  bool IsDue = true;
};
std::optional<LoginClaim> loginClaim;

bool IsLoginBonusDue() {
  return loginClaim && loginClaim->Login.IsCurrent() && loginClaim->IsDue &&
         ActivityData::Instance().ActivityInfoData;
}

Task<Bonus> GetLoginBonusAsync() {
  if (!loginClaim || !loginClaim->Login.IsCurrent()) loginClaim.emplace();
  const auto info = ActivityData::Instance().ActivityInfoData;
  if (!info || !std::exchange(loginClaim->IsDue, false) || !info->IsLoginBonusActive) co_return nullptr;
  const PlayerSession::Ticket session;
  const auto answer = co_await WordOn("claiming the login bonus", ActivityService::GetLoginBonusAsync());
  if (!answer && session.IsCurrent()) loginClaim->IsDue = true;
  co_return Granted(answer);
}

// Shows bonuses that are paid in the same way, in one popup. Nobody has asked for it, so it waits for its
// turn, and for the owner while he is logged out.
void ShowBonuses(const std::vector<Bonus>& bonuses, std::function<void()> closeAction,
                 PlayerSession::Owner owner = {}) {
  std::vector<ActivityBonusData> lines;
  for (const Bonus& bonus : bonuses) {
    ActivityBonusData& line = lines.emplace_back();
    line.BonusItemType = RouletteBonusItemType::FixedBrl;
    line.BonusNumber = bonus->Amount;
    line.BonusName = bonus->ActivityName;
    const bool isFrozen = bonus->BonusSendWay == ActivityBonusSendWayEnum::Freeze;
    RewardPlace::Settle(line, bonus->BonusSendWay, isFrozen || bonus->HasAudit.value_or(false) ? 1 : 0,
                        bonus->Type);
  }
  const auto show = [lines](PopupProcess::Action next) {
    UIGlobal::DialogManager().ShowPopupBonus(lines, {}, std::move(next));
  };
  PopupProcess::ShowRewardInTurn(show, std::move(closeAction), std::move(owner));
}

}  // namespace

Task<> LoginTaskRegisterWheelAutoSpinAsync() {
  const auto wheel = ActivityData::Instance().RegisterWheelInfoData();
  if (HoldsWheelPrize({}) || !wheel || !wheel->IsGoblin) co_return;
  if (!latestSpin || latestSpin->IsDone())
    latestSpin = Ended(Quietly([&] { return RegisterWheelPrize::Spin(wheel); }));
  co_await WaitAtMost(kAsidePatienceMilliseconds, *latestSpin);
}

Task<> AfterRegisterLogin(bool isNew) {
  const PlayerSession::Ticket session;
  const QString player = PlayerSession::Name();
  if (latestSpin) co_await *latestSpin;
  PreferenceData::GiveWheelPrizesTo(player);
  if (isNew && !HoldsWheelPrize(player) && ActivityData::Instance().IsEnableCashVoucherByRegister())
    PreferenceData::SetRegisterWheelReceived(player);
  if (session.IsCurrent()) co_await AfterMemberLogin();
}

// If a login's redeeming is under way, the greeting or a deposit that calls this waits for it.
Task<> AfterMemberLogin() {
  static SharedTasks<> redemptions;
  const QString player = PlayerSession::Name();
  return redemptions.Join(player, [&] { return RedeemBoth(player); });
}

Task<> ShowLoginBonus() {
  const auto greeting = PopupProcess::HoldBack();
  const PlayerSession::Ticket session;
  const PlayerSession::Owner owner;
  const Bonus bonus = co_await GetLoginBonusAsync();
  if (!bonus) co_return;
  if (!session.IsCurrent()) co_return ShowBonuses({bonus}, {}, owner);
  ShowBonuses({bonus}, [greeting] { RefreshAfterClaim(); });
}

Task<> ShowRegisterAndLoginBonus(QString username, std::function<void()> afterAction) {
  const PlayerSession::Ticket session;
  const auto finish = [afterAction, greeting = PopupProcess::HoldBack()] {
    if (afterAction) afterAction();
  };
  const PlayerSession::Owner owner;
  const Bonus forRegistering = co_await GetRegisterBonusAsync(username);
  const Bonus forLogin = session.IsCurrent() ? co_await GetLoginBonusAsync() : nullptr;
  if (!session.IsCurrent()) {
    for (const Bonus& bonus : {forRegistering, forLogin}) {
      if (bonus) ShowBonuses({bonus}, {}, owner);
    }
    co_return finish();
  }

  if (forRegistering && forLogin) {
    if (forRegistering->BonusSendWay == forLogin->BonusSendWay) {
      co_return ShowBonuses({forRegistering, forLogin}, [finish] {
        RefreshAfterClaim();
        finish();
      });
    }
    ShowBonuses({forRegistering}, {});
    ShowBonuses({forLogin}, finish);
  } else if (forRegistering || forLogin) {
    ShowBonuses({forRegistering ? forRegistering : forLogin}, finish);
  } else {
    finish();
  }
  RefreshAfterClaim();
}

Task<> GiveWhatIsDue(std::function<void()> afterAction) {
  const PlayerSession::Ticket session;
  const QString player = PlayerSession::Name();
  if (PlayerSession::IsLogin()) co_await AfterMemberLogin();
  if (!session.IsCurrent() || !(IsLoginBonusDue() || PreferenceData::IsWelcomeBonusDue(player)))
    co_return afterAction();
  co_await ShowRegisterAndLoginBonus(player, std::move(afterAction));
}

Task<QString> PromisedBonus() {
  ActivityData& activities = ActivityData::Instance();
  const auto hint = [&activities] {
    return RegisterHint(LobbyGameListData::Instance().SiteData, activities.ActivityInfoData);
  };
  if (!activities.ActivityInfoData && hint().isEmpty())
    co_await Attempt("asking for the register bonus", [&] { return activities.GetActivityInfo(); });
  co_return hint();
}

}  // namespace WelcomeRewards

void EntrySteps::GetGuestRegisterAndLoginBonusReward(EntryRun::Action afterAction) {
  Forget("a new player's bonuses", WelcomeRewards::GiveWhatIsDue(std::move(afterAction)));
}
