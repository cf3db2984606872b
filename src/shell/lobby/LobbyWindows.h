/*
 * Lists the windows that LobbyScene opens and closes, as constants that hold no state. The name in
 * each record does two jobs: WindowStack loads the template by it, and keeps the loading or open
 * window under it. So a name has to match its template, and two records with the same name can't
 * be open side by side. A place and a menu tab follow where a window sets them; a record with a
 * name alone takes the defaults of AssetsConfigData. A record for a new tab also needs its line in
 * LobbyScene::CloseLobbyWnd, or the page stays open when another tab is chosen.
 */
#pragma once

// Every window of the lobby: its key, its place, and the tab that it selects.

#include "shell/lobby/AssetsConfigData.h"

namespace LobbyWindows {

// Lobby
inline constexpr AssetsConfigData LobbyHomeWndAssets{"LobbyHomeWnd", WndPlace::Content, MenuType::Home, true};
// The name stays the same whatever address or content is shown, so the stack can't hold two web
// views at once.
inline constexpr AssetsConfigData WebViewWndAssets{"WebViewWnd"};
inline constexpr AssetsConfigData LobbyGameWndAssets{"LobbyGameWnd"};
inline constexpr AssetsConfigData PlayGameWndAssets{"PlayGameWnd"};

// Account
inline constexpr AssetsConfigData PersonalWndAssets{"PersonalWnd", WndPlace::FullContent, MenuType::Account};
// CloseAccountDetailWnd takes this window off the stack by its name and goes past the window's own
// Close, which is why its close action doesn't run.
inline constexpr AssetsConfigData AccountDetailWndAssets{"AccountDetailWnd"};
inline constexpr AssetsConfigData CouponWndAssets{"CouponWnd"};
inline constexpr AssetsConfigData HistoryBetWndAssets{"HistoryBetWnd"};
inline constexpr AssetsConfigData RedeemCodeWndAssets{"RedeemCodeWnd"};
inline constexpr AssetsConfigData QNAWndAssets{"QNAWnd"};
inline constexpr AssetsConfigData BonusDetailWndAssets{"BonusDetailWnd"};
inline constexpr AssetsConfigData SecurityCenterWndAssets{"SecurityCenterWnd"};
inline constexpr AssetsConfigData SecurityCenterBindWndAssets{"SecurityCenterBindWnd"};
inline constexpr AssetsConfigData SecurityCenterPhoneEmailWndAssets{"SecurityCenterPhoneEmailWnd"};
// DialogManager::AskForNewPassword leads here too, once the player has confirmed its prompt.
inline constexpr AssetsConfigData SecurityCenterResetPasswordWndAssets{"SecurityCenterResetPasswordWnd"};
inline constexpr AssetsConfigData SettingsWndAssets{"SettingsWnd"};

// Wallet
inline constexpr AssetsConfigData DepositWndAssets{"DepositWnd"};
// A separate name from DepositWnd, so the page of the tab and the window can both be in the stack.
// CloseLobbyWnd closes this page for a tab other than Deposit and leaves DepositWnd alone.
inline constexpr AssetsConfigData DepositPageAssets{"DepositPage", WndPlace::Content, MenuType::Deposit};
inline constexpr AssetsConfigData TransferPaymentWndAssets{"TransferPaymentWnd"};
inline constexpr AssetsConfigData OnlinePaymentWndAssets{"OnlinePaymentWnd"};
inline constexpr AssetsConfigData WithdrawWndAssets{"WithdrawWnd"};
inline constexpr AssetsConfigData CostDetailsWndAssets{"CostDetailsWnd"};
inline constexpr AssetsConfigData CashVoucherWndAssets{"CashVoucherWnd"};

// Activities
inline constexpr AssetsConfigData ActivityWndAssets{"ActivityWnd", WndPlace::Content, MenuType::Activity};
// Opened through FindSportsRebate, which first has to find the id of the rebate's activity.
// CloseLobbyWnd keeps it for MenuType::Sport.
inline constexpr AssetsConfigData RebackWaterPageAssets{"RebackWaterPage", WndPlace::Content,
                                                        MenuType::Sport};
// IsBottomBarHidden looks for this name alone. Another window that is to hide the bottom bar must
// be added there.
inline constexpr AssetsConfigData ProfitLossWndAssets{"ProfitLossWnd", WndPlace::FullContent};
inline constexpr AssetsConfigData DayFirstRechargeWndAssets{"DayFirstRechargeWnd"};
inline constexpr AssetsConfigData AppDownloadActivityWndAssets{"AppDownloadActivityWnd"};
inline constexpr AssetsConfigData CustomActivityWndAssets{"CustomActivityWnd"};
inline constexpr AssetsConfigData CustomActivityHistoryWndAssets{"CustomActivityHistoryWnd"};
inline constexpr AssetsConfigData PacketGivenWndAssets{"PacketGivenWnd"};
inline constexpr AssetsConfigData PacketGrabWndAssets{"PacketGrabWnd"};
inline constexpr AssetsConfigData FirstRechargeCashbackWndAssets{"FirstRechargeCashbackWnd"};
inline constexpr AssetsConfigData DailyLossCompensationWndAssets{"DailyLossCompensationWnd"};
inline constexpr AssetsConfigData PerRebateWndAssets{"PerRebateWnd"};
inline constexpr AssetsConfigData SevenDayBonusWndAssets{"SevenDayBonusWnd"};
inline constexpr AssetsConfigData ThreeRechargeBonusWndAssets{"ThreeRechargeBonusWnd"};
// Not the page of the Sport tab: CloseRebackWaterPage goes by the other name and leaves this
// window open.
inline constexpr AssetsConfigData RebackWaterWndAssets{"RebackWaterWnd"};
// Opens only while SiteSettingData has IsOpenTreasureHunt set.
inline constexpr AssetsConfigData TreasureHuntActivityWndAssets{"TreasureHuntActivityWnd"};
inline constexpr AssetsConfigData RookieAssets{"RookieWnd"};

// Bonus wallet
inline constexpr AssetsConfigData FreezeBonusWndAssets{"FreezeBonusWnd"};
inline constexpr AssetsConfigData FreezeBonusHistoryWndAssets{"FreezeBonusHistoryWnd"};
inline constexpr AssetsConfigData FreezeBonusDetailWndAssets{"FreezeBonusDetailWnd"};
inline constexpr AssetsConfigData FreezeWithdrawWndAssets{"FreezeWithdrawWnd"};
inline constexpr AssetsConfigData GiveawayWndAssets{"GiveawayWnd"};

// VIP club and jackpot
inline constexpr AssetsConfigData VIPClubWndAssets{"VIPClubWnd"};
// The tab's page, with a name of its own beside VIPClubWnd. CloseVIPClubPage closes this one only.
inline constexpr AssetsConfigData VIPClubPageAssets{"VIPClubPage", WndPlace::Content, MenuType::VIP};
inline constexpr AssetsConfigData RouletteWndAssets{"RouletteWnd"};
inline constexpr AssetsConfigData WeekLossCompensationWndAssets{"WeekLossCompensationWnd"};
inline constexpr AssetsConfigData JackpotWndAssets{"JackpotWnd", WndPlace::Content, MenuType::Jackpot};
inline constexpr AssetsConfigData JackpotHistoryWndAssets{"JackpotHistoryWnd"};
inline constexpr AssetsConfigData JackpotLotteryHelpWndAssets{"JackpotLotteryHelpWnd"};
inline constexpr AssetsConfigData JackpotExchangeHelpWndAssets{"JackpotExchangeHelpWnd"};
inline constexpr AssetsConfigData JackpotRankHelpWndAssets{"JackpotRankHelpWnd"};

// Agent centre
inline constexpr AssetsConfigData AgentWndAssets{"AgentWnd"};
// Like AgentWnd, it opens only for a player who is logged in; a visitor gets the popup of
// PassesAgentGate in its place.
inline constexpr AssetsConfigData AgentActivityPageAssets{"AgentActivityPage", WndPlace::Content,
                                                          MenuType::Recommend};
inline constexpr AssetsConfigData RecommendWndAssets{"RecommendWnd"};
// Carries the same name as RecommendWndAssets and differs in its place. To the stack both are one
// window: while one is open or loading, LoadLobbyComponentInstance turns the other away, and a
// lookup by name finds whichever was opened.
inline constexpr AssetsConfigData RecommendPageAssets{"RecommendWnd", WndPlace::Content};
inline constexpr AssetsConfigData RecommendRouletteWndAssets{"RecommendRouletteWnd"};
inline constexpr AssetsConfigData CommissionWndAssets{"CommissionWnd"};

// Messages
inline constexpr AssetsConfigData NewsCenterWndAssets{"NewsCenterWnd"};
inline constexpr AssetsConfigData PrivacyPolicyWndAssets{"PrivacyPolicyWnd"};
inline constexpr AssetsConfigData TermsOfUseWndAssets{"TermsOfUseWnd"};

}  // namespace LobbyWindows
