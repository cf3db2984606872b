/*
 * Lists the login, profile and security screens. A row with a body prepares its data first and
 * returns an Opening whose function shows the screen later, so whatever that function needs is
 * captured by value. Suffixed rows show another form or state of the same screen.
 */
#include "app/google/GoogleSignInManager.h"
#include "engine/storage/Paths.h"
#include "services/rewards/ActivityBonus.h"
#include "services/wallet/DepositService.h"
#include "services/wallet/WithdrawService.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_POPUP(PopLoginAndRegister, Visitors, ShowPopLogin({}, close));
SWEEP_POPUP(PopLoginAndRegister_Register, Visitors, ShowPopRegister({}, close));
SWEEP_POPUP(PopLoginAndRegister_Reset, Visitors,
            ShowPopLoginAndRegister(LoginOperation::ForgetPassword, {}, close));
SWEEP_POPUP(PopLoginAndRegister_Upgrade, Demo, ShowPopGuestToFormal({}, close));
// This form is for a Google login that belongs to no account yet.
SWEEP(PopThirdLogin, Visitors) {
  // The sign-in manager is initialised while the shipped path points to the sandbox's account
  // folder. The old path is put back at once, so that everything else still finds its files.
  const QString shipped = Paths::Shipped();
  Paths::SetShipped(qEnvironmentVariable("SOURCE_DIR") + "/sandbox/account");
  GoogleSignInManager::Instance().Init();
  Paths::SetShipped(shipped);
  // The form has no call of its own here: it is reached by tapping the Google button in the login
  // popup.
  return {[](Close close) { Dialogs().ShowPopLogin({}, close); }, {"GoogleButton"}};
}

SWEEP_POPUP(VerificationUnit, Visitors, ShowVerificationUnit({}, close));

SWEEP(PersonalWnd, Anybody) {
  // The close action is passed on but isn't expected to run, so LeadsBack demands a count of 0.
  return {.Open = [](Close close) { Lobby().OpenPersonalWnd(close); }, .RunsCloseAction = false};
}

SWEEP_WINDOW(AccountDetailWnd, Players, OpenAccountDetailWnd(close));
SWEEP_WINDOW(CouponWnd, Players, OpenCouponWnd(close));
SWEEP_WINDOW(HistoryBetWnd, Players, OpenHistoryBetWnd(close));
SWEEP_WINDOW(BonusDetailWnd, Players, OpenBonusDetailWnd(close));
SWEEP_WINDOW(RedeemCodeWnd, Players, OpenRedeemCodeWnd(close));
SWEEP_WINDOW(QNAWnd, Anybody, OpenQNAWnd(close));
SWEEP_WINDOW(SettingsWnd, Anybody, OpenSettingsWnd(close));
SWEEP_WINDOW(SecurityCenterWnd, Players, OpenSecurityCenterWnd(close));
SWEEP_WINDOW(SecurityCenterPhoneEmailWnd, Players, OpenSecurityCenterPhoneEmailWnd(true, close));
SWEEP_WINDOW(SecurityCenterPhoneEmailWnd_Mail, Demo, OpenSecurityCenterPhoneEmailWnd(false, close));

SWEEP(SecurityCenterBindWnd, Players) {
  // Needs a site that returns at least one fiat account, as the first one is taken.
  const auto channel = Await(WithdrawService::GetFundAccountAsync())->Data->FiatDatas.at(0);
  const auto banks = Await(DepositService::GetBankList())->Data;
  return {[=](Close close) { Lobby().OpenSecurityCenterBindWnd(channel, banks, {}, close); }};
}

SWEEP_WINDOW(SecurityCenterResetPasswordWnd, Demo, OpenSecurityCenterResetPasswordWnd(close));
SWEEP_POPUP(EditNameWnd, Players, ShowEditNameWnd({}, close));
SWEEP_POPUP(PopFirseGetFreezeBonusAward, Demo,
            ShowPopFirseGetFreezeBonusAward({RouletteBonusItemType::FixedBrl, 25}, close));

}  // namespace Sweep
