#include "services/activity/ActivityBonus.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_POPUP(PopLoginAndRegister, Visitors, ShowPopLogin({}, close));
SWEEP_POPUP(PopLoginAndRegister_Register, Visitors, ShowPopRegister({}, close));
SWEEP_POPUP(PopLoginAndRegister_Reset, Visitors,
            ShowPopLoginAndRegister(LoginOperation::ForgetPassword, {}, close));
SWEEP_POPUP(PopLoginAndRegister_Upgrade, Demo, ShowPopGuestToFormal({}, close));
SWEEP_POPUP(VerificationUnit, Visitors, ShowVerificationUnit({}, close));

SWEEP(PersonalWnd, Anybody) {
  return {.Open = [](Close close) { Lobby().OpenPersonalWnd(close); }, .RunsCloseAction = false};
}

SWEEP_WINDOW(AccountDetailWnd, Players, OpenAccountDetailWnd(close));
SWEEP_WINDOW(CouponWnd, Players, OpenCouponWnd(close));
SWEEP_WINDOW(HistoryBetWnd, Players, OpenHistoryBetWnd(close));
SWEEP_WINDOW(BonusDetailWnd, Players, OpenBonusDetailWnd(close));
SWEEP_WINDOW(RedeemCodeWnd, Players, OpenRedeemCodeWnd(close));
SWEEP_WINDOW(QNAWnd, Anybody, OpenQNAWnd(close));
SWEEP_WINDOW(SettingsWnd, Anybody, OpenSettingsWnd(close));
SWEEP_WINDOW(SecurityCenterResetPasswordWnd, Demo, OpenSecurityCenterResetPasswordWnd(close));
SWEEP_POPUP(EditNameWnd, Players, ShowEditNameWnd({}, close));
SWEEP_POPUP(PopFirseGetFreezeBonusAward, Demo,
            ShowPopFirseGetFreezeBonusAward({RouletteBonusItemType::FixedBrl, 25}, close));

}  // namespace Sweep
