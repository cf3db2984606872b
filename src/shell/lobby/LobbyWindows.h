#pragma once

// Every window of the lobby. When a window gets its screen, its row drops StandIn and its opener is defined
// beside the screen with LobbyScene::OpenWnd.

#include "shell/lobby/AssetsConfigData.h"

namespace LobbyWindows {

constexpr AssetsConfigData StandIn(const char* name, WndPlace place = WndPlace::Window,
                                   std::optional<MenuType> menu = {}) {
  return {.AssetsName = name, .Place = place, .Menu = menu, .IsStandIn = true};
}

// Lobby
inline constexpr auto LobbyHomeWndAssets =
    AssetsConfigData{"LobbyHomeWnd", WndPlace::Content, MenuType::Home};
inline constexpr auto WebViewWndAssets = AssetsConfigData{"WebViewWnd"};
inline constexpr auto LobbyGameWndAssets = StandIn("LobbyGameWnd");
inline constexpr auto PlayGameWndAssets = StandIn("PlayGameWnd");

// Account
inline constexpr auto PersonalWndAssets = StandIn("PersonalWnd", WndPlace::FullContent, MenuType::Account);
inline constexpr auto AccountDetailWndAssets = StandIn("AccountDetailWnd");
inline constexpr auto CouponWndAssets = StandIn("CouponWnd");
inline constexpr auto HistoryBetWndAssets = StandIn("HistoryBetWnd");
inline constexpr auto RedeemCodeWndAssets = StandIn("RedeemCodeWnd");
inline constexpr auto QNAWndAssets = StandIn("QNAWnd");
inline constexpr auto BonusDetailWndAssets = StandIn("BonusDetailWnd");
inline constexpr auto SecurityCenterWndAssets = StandIn("SecurityCenterWnd");
inline constexpr auto SecurityCenterBindWndAssets = StandIn("SecurityCenterBindWnd");
inline constexpr auto SecurityCenterPhoneEmailWndAssets = StandIn("SecurityCenterPhoneEmailWnd");
inline constexpr auto SecurityCenterResetPasswordWndAssets = StandIn("SecurityCenterResetPasswordWnd");
inline constexpr auto SettingsWndAssets = StandIn("SettingsWnd");

// Wallet
inline constexpr auto DepositWndAssets = StandIn("DepositWnd");
inline constexpr auto DepositPageAssets = StandIn("DepositPage", WndPlace::Content);
inline constexpr auto TransferPaymentWndAssets = StandIn("TransferPaymentWnd");
inline constexpr auto OnlinePaymentWndAssets = StandIn("OnlinePaymentWnd");
inline constexpr auto WithdrawWndAssets = StandIn("WithdrawWnd");
inline constexpr auto CostDetailsWndAssets = StandIn("CostDetailsWnd");
inline constexpr auto CashVoucherWndAssets = StandIn("CashVoucherWnd");

// Activities
inline constexpr auto ActivityWndAssets = StandIn("ActivityWnd", WndPlace::Content, MenuType::Activity);
inline constexpr auto RebackWaterPageAssets = StandIn("RebackWaterPage", WndPlace::Content, MenuType::Sport);
inline constexpr auto ProfitLossWndAssets = StandIn("ProfitLossWnd", WndPlace::FullContent);
inline constexpr auto DayFirstRechargeWndAssets = StandIn("DayFirstRechargeWnd");
inline constexpr auto AppDownloadActivityWndAssets = StandIn("AppDownloadActivityWnd");
inline constexpr auto CustomActivityWndAssets = StandIn("CustomActivityWnd");
inline constexpr auto CustomActivityHistoryWndAssets = StandIn("CustomActivityHistoryWnd");
inline constexpr auto PacketGivenWndAssets = StandIn("PacketGivenWnd");
inline constexpr auto PacketGrabWndAssets = StandIn("PacketGrabWnd");
inline constexpr auto FirstRechargeCashbackWndAssets = StandIn("FirstRechargeCashbackWnd");
inline constexpr auto DailyLossCompensationWndAssets = StandIn("DailyLossCompensationWnd");
inline constexpr auto PerRebateWndAssets = StandIn("PerRebateWnd");
inline constexpr auto SevenDayBonusWndAssets = StandIn("SevenDayBonusWnd");
inline constexpr auto ThreeRechargeBonusWndAssets = StandIn("ThreeRechargeBonusWnd");
inline constexpr auto RebackWaterWndAssets = StandIn("RebackWaterWnd");
inline constexpr auto TreasureHuntActivityWndAssets = StandIn("TreasureHuntActivityWnd");
inline constexpr auto RookieAssets = StandIn("RookieWnd");

// Bonus wallet
inline constexpr auto FreezeBonusWndAssets = StandIn("FreezeBonusWnd");
inline constexpr auto FreezeBonusHistoryWndAssets = StandIn("FreezeBonusHistoryWnd");
inline constexpr auto FreezeBonusDetailWndAssets = StandIn("FreezeBonusDetailWnd");
inline constexpr auto FreezeWithdrawWndAssets = StandIn("FreezeWithdrawWnd");
inline constexpr auto GiveawayWndAssets = StandIn("GiveawayWnd");

// VIP club and jackpot
inline constexpr auto VIPClubWndAssets = StandIn("VIPClubWnd");
inline constexpr auto VIPClubPageAssets = StandIn("VIPClubPage", WndPlace::Content);
inline constexpr auto RouletteWndAssets = StandIn("RouletteWnd");
inline constexpr auto WeekLossCompensationWndAssets = StandIn("WeekLossCompensationWnd");
inline constexpr auto JackpotWndAssets = StandIn("JackpotWnd", WndPlace::Content, MenuType::Jackpot);
inline constexpr auto JackpotHistoryWndAssets = StandIn("JackpotHistoryWnd");
inline constexpr auto JackpotLotteryHelpWndAssets = StandIn("JackpotLotteryHelpWnd");
inline constexpr auto JackpotExchangeHelpWndAssets = StandIn("JackpotExchangeHelpWnd");
inline constexpr auto JackpotRankHelpWndAssets = StandIn("JackpotRankHelpWnd");

// Agent centre
inline constexpr auto AgentWndAssets = StandIn("AgentWnd");
inline constexpr auto AgentActivityPageAssets =
    StandIn("AgentActivityPage", WndPlace::Content, MenuType::Recommend);
inline constexpr auto RecommendWndAssets = StandIn("RecommendWnd");
inline constexpr auto RecommendRouletteWndAssets = StandIn("RecommendRouletteWnd");
inline constexpr auto CommissionWndAssets = StandIn("CommissionWnd");

// Messages
inline constexpr auto NewsCenterWndAssets = StandIn("NewsCenterWnd");
inline constexpr auto PrivacyPolicyWndAssets = StandIn("PrivacyPolicyWnd");
inline constexpr auto TermsOfUseWndAssets = StandIn("TermsOfUseWnd");

}  // namespace LobbyWindows
