#pragma once

// The platform's endpoints: relative paths that a service hands to ApiOperation::Create.

#include <QLatin1String>
#include <QString>
#include <QUrl>

namespace ApiPaths {

// Fills the "{0}" of a path with an id.
inline QString With(QLatin1String path, const QString& id) {
  return QString(path).replace(QLatin1String("{0}"), QString::fromLatin1(QUrl::toPercentEncoding(id)));
}
inline QString With(QLatin1String path, qint64 id) {
  return With(path, QString::number(id));
}

// The site's own document
inline constexpr QLatin1String SiteInfoUrl{"/__vaho/siteInfo.html"};

// Player, login and verification
inline constexpr QLatin1String GetSiteData{"/player-api/siteConfig"};
inline constexpr QLatin1String SendSmsVerifyCode{"/player-api/sendSmsVerifyCode.html"};
inline constexpr QLatin1String Register{"/player-api/register"};
inline constexpr QLatin1String Login{"/player-api/passport/login.html"};
inline constexpr QLatin1String ThirdpartyLogin{"/player-api/passport/thirdpart.html"};
inline constexpr QLatin1String Logout{"/player-api/passport/logout.html"};
inline constexpr QLatin1String ThirdpartyCheck{"/player-api/thirdparty/check"};
inline constexpr QLatin1String ResetPassword{"/player-api/resetPassword"};
inline constexpr QLatin1String SendRegisterSmsVerifyCode{"/player-api/sendRegisterSmsVerifyCode.html"};
inline constexpr QLatin1String SendSecurityCenterVerifyCode{"/player-api/sendSecurityCenterVerifyCode"};
inline constexpr QLatin1String SendActivityVerifyCode{"/player-api/sendActivityVerifyCode"};
inline constexpr QLatin1String SendWithdrawValidVerifyCode{"/player-api/sendWithdrawValidVerifyCode"};
inline constexpr QLatin1String SendRegisterMailVerifyCodeUrl{"/player-api/sendRegisterMailVerifyCode"};
inline constexpr QLatin1String SendMailVerifyCodeUrl{"/player-api/sendMailVerifyCode"};
inline constexpr QLatin1String VerifyPlayerPhoneUrl{"/player-api/verifyPlayerPhone"};
inline constexpr QLatin1String ResetPasswordForMailUrl{"/player-api/resetPasswordForMail"};
inline constexpr QLatin1String GetCaptchaConfigUrl{"/player-api/captchaConfig"};
inline constexpr QLatin1String GetCaptchaUrl{"/player-api/captcha/get"};
inline constexpr QLatin1String CheckCaptchaUrl{"/player-api/captcha/check"};
inline constexpr QLatin1String GetPlayerInfo{"/player-api/playerInfo"};
inline constexpr QLatin1String SaveNickname{"/player-api/saveNickname.html"};
inline constexpr QLatin1String GetSystemAccountIndexUrl{"/player-api/user/account/index"};
inline constexpr QLatin1String GetProfileIconPathUrl{"/player-api/getProfileIconPath"};
inline constexpr QLatin1String EditProfileUrl{"/player-api/editProfile"};
inline constexpr QLatin1String ChangePasswordUrl{"/player-api/changePassword"};
inline constexpr QLatin1String IsShowGuestLogin{"/player-api/isShowGuestLogin"};
inline constexpr QLatin1String GuestRegister{"/player-api/guestRegister"};
inline constexpr QLatin1String GuestToFormal{"/player-api/guestToFormal"};
inline constexpr QLatin1String SendGuestUpgradeSmsVerifyCode{"/player-api/sendGuestUpgradeSmsVerifyCode"};
inline constexpr QLatin1String SendGuestUpgradeMailVerifyCode{"/player-api/sendGuestUpgradeMailVerifyCode"};

// Games
inline constexpr QLatin1String GameList{"/game-api/navigation/v2/getGameList"};
inline constexpr QLatin1String TrialGameList{"/game-api/navigation/trial/getGameList"};
inline constexpr QLatin1String RecommendGameList{"/game-api/navigation/recommend/getGameList"};
inline constexpr QLatin1String CollectGameList{"/game-api/navigation/gameCollect/get"};
inline constexpr QLatin1String GameLink{"/game-api/getGameLink.html"};
inline constexpr QLatin1String TrialGameLink{"/game-api/getTrialGameLink"};
inline constexpr QLatin1String GetCategoryNavigation{"/game-api/navigation/v2/getClassify"};
inline constexpr QLatin1String GetTrialClassify{"/game-api/navigation/trial/getClassify"};
inline constexpr QLatin1String GetRecommendClassify{"/game-api/navigation/recommend/getClassify"};
inline constexpr QLatin1String GetGameCollectClassify{"/game-api/navigation/gameCollect/getClassify"};
inline constexpr QLatin1String GetRecentPlay{"/game-api/navigation/getRecentPlay"};
inline constexpr QLatin1String GetRecommendInfo{"/game-api/recommend/list.html"};
inline constexpr QLatin1String GetHistoryBet{"/game-api/playerGameOrder/list.html"};
inline constexpr QLatin1String PostThirdPartyWalletToRecover{"/game-api/thirdPartyWallet/recover"};
inline constexpr QLatin1String ThirdPartyWalletToDeposit{"/game-api/thirdPartyWallet/deposit"};
inline constexpr QLatin1String FetchBalance{"/game-api/thirdPartyWallet/fetchBalance"};
inline constexpr QLatin1String GetRank{"/game-api/rank/list.html"};
inline constexpr QLatin1String GameCollectAdd{"/game-api/gameCollect/add"};
inline constexpr QLatin1String GameCollectRemove{"/game-api/gameCollect/remove"};
inline constexpr QLatin1String GameCollectGetList{"/game-api/gameCollect/get"};

// Deposits, withdrawals and wallets
inline constexpr QLatin1String GetPlayerAccountDetails{"/fund-api/playerAccountDetails"};
inline constexpr QLatin1String GetWinPlayer{"/fund-api/deposit/winPlayer.html"};
inline constexpr QLatin1String GetDepositData{"/fund-api/deposit/pix.html"};
inline constexpr QLatin1String SubmitDeposit{"/fund-api/deposit/pixPay.html"};
inline constexpr QLatin1String PayListUrl{"/fund-api/deposit/payList.html"};
inline constexpr QLatin1String ReliefPayUrl{"/fund-api/deposit/reliefPay.html"};
inline constexpr QLatin1String SubmitPayUrl{"/fund-api/deposit/pay.html"};
inline constexpr QLatin1String RechargeChannelsUrl{"/fund-api/deposit/rechargeChannels"};
inline constexpr QLatin1String BankListUrl{"/fund-api/bank/list"};
inline constexpr QLatin1String RechargeByChannelUrl{"/fund-api/deposit/rechargeByChannel"};
inline constexpr QLatin1String GetFieldsUrl{"/fund-api/deposit/getFields"};
inline constexpr QLatin1String DeleteBurialPointURL{"/fund-api/burialPoint/delete"};
inline constexpr QLatin1String GetWithdrawPixConfig{"/fund-api/withdraw/pixConfig.html"};
inline constexpr QLatin1String GetWithdrawSuccessPlayer{"/fund-api/withdraw/successPlayer.html"};
inline constexpr QLatin1String GetPlayerPixAccount{"/fund-api/withdraw/getPlayerPixAccount.html"};
inline constexpr QLatin1String SubmitPixWithdraw{"/fund-api/withdraw/pixSubmit.html"};
inline constexpr QLatin1String GetFundAccountURL{"/fund-api/getFundAccount.html"};
inline constexpr QLatin1String GetWithdrawListURL{"/fund-api/withdraw/withdrawList.html"};
inline constexpr QLatin1String GetImmediateAuditResultURL{"/fund-api/withdraw/immediateAuditResult.html"};
inline constexpr QLatin1String GetWithdrawFieldsURL{"/fund-api/withdraw/getFields"};
inline constexpr QLatin1String SubmitWithdrawURL{"/fund-api/withdraw/withdraw.html"};
inline constexpr QLatin1String UpdatePlayerAccountURL{"/fund-api/withdraw/updatePlayerAccount"};
inline constexpr QLatin1String GetHobWithdrawAccountURL{"/fund-api/withdraw/getHobWithdrawAccount"};
inline constexpr QLatin1String RewardUrl{"/fund-api/playerWalletManual/reward"};
inline constexpr QLatin1String RewardCancelUrl{"/fund-api/playerWalletManual/rewardCancel"};
inline constexpr QLatin1String GetRewardInfoUrl{"/fund-api/playerWalletManual/rewardInfo"};
inline constexpr QLatin1String GetHobCheckEmailBinding{"/fund-api/thirdParty/hobInfo/checkEmailBinding"};
inline constexpr QLatin1String GetHobInfo{"/fund-api/thirdParty/hobInfo"};

// Activities and rewards
inline constexpr QLatin1String GetUnReceiveBonusRecordList{"/activity-api/activity/unReceiveBonusRecordList"};
inline constexpr QLatin1String ReceiveBonus{"/activity-api/activity/receiveBonus"};
inline constexpr QLatin1String ActivityHome{"/activity-api/activity/home"};
inline constexpr QLatin1String GetActivityListUrl{"/activity-api/activity/list"};
inline constexpr QLatin1String GetActivityDetailsUrl{"/activity-api/activity/detail"};
inline constexpr QLatin1String ReceiveRebateWater{"/activity-api/activity/receiveRebateWater"};
inline constexpr QLatin1String GetReddotInfoUrl{"/activity-api/activity/getReddotInfo"};
inline constexpr QLatin1String GetUserActivityStatusUrl{"/activity-api/activity/userStatus"};
inline constexpr QLatin1String GetActivityUnReceiveTipUrl{"/activity-api/activity/unReceiveTip"};
inline constexpr QLatin1String GetActivityPopupUrl{"/activity-api/activity/activityPopup"};
inline constexpr QLatin1String GetActivityAndUnReceiveBonus{
    "/activity-api/activity/getActivityAndUnReceiveBonus2"};
inline constexpr QLatin1String GetFreezeBonus{"/activity-api/activity/getFreezeBonus"};
inline constexpr QLatin1String GetAmountInfo{"/activity-api/activity/getAmountInfo"};
inline constexpr QLatin1String GetPopupAds{"/activity-api/activity/homePop.html"};
inline constexpr QLatin1String ActivityInfoUrl{"/activity-api/activityInfo/getInfos"};
inline constexpr QLatin1String GetActivityMapLimitTimeUrl{"/activity-api/activityInfo/limitTime"};
inline constexpr QLatin1String GetProfitLossDisplayInfo{"/activity-api/activityInfo/profitLossDisplayInfo"};
inline constexpr QLatin1String ApplyVIPRewardUrl{"/activity-api/vip/receive"};
inline constexpr QLatin1String ApplyVIPSpecialRewardUrl{"/activity-api/vip/special/receive"};
inline constexpr QLatin1String GetVIPPlayer2{"/activity-api/vip/activity/{0}/player2"};
inline constexpr QLatin1String VIPPromotionInfoUrl{"/activity-api/vip/promotion/info"};
inline constexpr QLatin1String GetVIPRank{"/activity-api/vip/ranking"};
inline constexpr QLatin1String SevenDayRechargeApplyUrl{"/activity-api/sevenDayRecharge/apply"};
inline constexpr QLatin1String RecommendRecordUrl{"/activity-api/recommend/record/list"};
inline constexpr QLatin1String HistoryAwardRecordUrl{"/activity-api/effective/history"};
inline constexpr QLatin1String EffectiveReceiveAwardUrl{"/activity-api/effective/receive"};
inline constexpr QLatin1String LuckyDrawUrl{"/activity-api/roulette/luckyDraw"};
inline constexpr QLatin1String DrawRecordUrl{"/activity-api/roulette/lottery/record"};
inline constexpr QLatin1String GetRouletteGameNameUrl{"/activity-api/roulette/api/type/list"};
inline constexpr QLatin1String GetCouponRecord{"/activity-api/roulette/coupon/record"};
inline constexpr QLatin1String UseCoupon{"/activity-api/roulette/coupon/usedCoupon"};
inline constexpr QLatin1String CommissionTeamListUrl{"/activity-api/commission/record/teamList"};
inline constexpr QLatin1String CommissionBonusListUrl{"/activity-api/commission/record/bonusList"};
inline constexpr QLatin1String CommissionReceiveRewardUrl{"/activity-api/commission/record/receiveReward"};
inline constexpr QLatin1String PoxyOverview{"/activity-api/allRecommend/overview"};
inline constexpr QLatin1String PoxyBonusRank{"/activity-api/allRecommend/bonusRank"};
inline constexpr QLatin1String IncomeOverview{"/activity-api/allRecommend/incomeOverview"};
inline constexpr QLatin1String RecommendWheelBonusList{"/activity-api/allRecommend/recommendWheelBonusList"};
inline constexpr QLatin1String RecommendWheelBonusTotal{
    "/activity-api/allRecommend/recommendWheelBonusTotal"};
inline constexpr QLatin1String CommissionBonusList{"/activity-api/allRecommend/commissionBonusList"};
inline constexpr QLatin1String CommissionBonusTotal{"/activity-api/allRecommend/commissionBonusTotal"};
inline constexpr QLatin1String recommendBonusList{"/activity-api/allRecommend/recommendBonusList"};
inline constexpr QLatin1String recommendBonusTotal{"/activity-api/allRecommend/recommendBonusTotal"};
inline constexpr QLatin1String AppdownloadApplyUrl{"/activity-api/appdownload/apply"};
inline constexpr QLatin1String RegisterWheelSpinUrl{"/activity-api/registerWheel/spin"};
inline constexpr QLatin1String RegisterWheelRedeemUrl{"/activity-api/registerWheel/redeem"};
inline constexpr QLatin1String GetCustomActivityInfoUrl{"/activity-api/custom/info/{0}"};
inline constexpr QLatin1String SubmitCustomActivityUrl{"/activity-api/custom/submit"};
inline constexpr QLatin1String GetCustomActivityHistoryUrl{"/activity-api/custom/history"};
inline constexpr QLatin1String ReceiveCustomActivityUrl{"/activity-api/custom/receive"};
inline constexpr QLatin1String GetCustomActivityCanReceiveUrl{"/activity-api/custom/canReceive/{0}"};
inline constexpr QLatin1String GetAuditInProgressTotalUrl{"/activity-api/fund/audit/inProgressTotal"};
inline constexpr QLatin1String GetBonusDetailProgress{"/activity-api/fund/audit/inProgress"};
inline constexpr QLatin1String GetBonusDetailComplete{"/activity-api/fund/audit/completed"};
inline constexpr QLatin1String GetBonusDetailType{"/activity-api/fund/audit/type/list"};
inline constexpr QLatin1String SetFirstAudit{"/activity-api/fund/audit/{0}"};
inline constexpr QLatin1String GetPlayerBonusTotalRewardUrl{"/activity-api/playerBonus/totalRewardInfo"};
inline constexpr QLatin1String GetPlayerBonusConditionUrl{"/activity-api/playerBonus/condition"};
inline constexpr QLatin1String PlayerBonusRewardUrl{"/activity-api/playerBonus/reward"};
inline constexpr QLatin1String GetPacketGrabTriggerUrl{"/activity-api/packet/grabTrigger"};
inline constexpr QLatin1String GetPacketGivenTriggerUrl{"/activity-api/packet/givenTrigger"};
inline constexpr QLatin1String PacketLuckyDrawUrl{"/activity-api/packet/luckyDraw"};
inline constexpr QLatin1String GetGivenbPacketUrl{"/activity-api/packet/info/givenPacket/{0}"};
inline constexpr QLatin1String GetGrabPacketUrl{"/activity-api/packet/info/grabPacket/{0}"};
inline constexpr QLatin1String GetMaxBonusWithAllChannelUrl{
    "/activity-api/recharge/getMaxBonusWithAllChannel"};
inline constexpr QLatin1String RechargePromos{"/activity-api/recharge/rechargePromos"};
inline constexpr QLatin1String GetRechargeQuickAmountBonusUrl{"/activity-api/recharge/quickAmountBonus"};
inline constexpr QLatin1String GetAllPayAccountMaxBonusUrl{"/activity-api/recharge/getAllPayAccountMaxBonus"};
inline constexpr QLatin1String GetCashBackReceive{"/activity-api/recharge/cashBackReceive"};
inline constexpr QLatin1String GetRecommendRouletteSpinUrl{"/activity-api/recommendWheel/spin"};
inline constexpr QLatin1String GetRecommendRouletteRedeemUrl{"/activity-api/recommendWheel/redeem"};
inline constexpr QLatin1String GetRecommendRoulettePlayerInfoUrl{
    "/activity-api/recommendWheel/getPlayerInfo"};
inline constexpr QLatin1String RecommendWheelRankUrl{"/activity-api/recommendWheel/rankings"};
inline constexpr QLatin1String GetRegisterBonusUrl{"/activity-api/registerBonus/reward"};
inline constexpr QLatin1String GetLoginBonusUrl{"/activity-api/loginBonus/reward"};
inline constexpr QLatin1String GetReliefRechargeInfo{"/activity-api/reliefRecharge/info"};
inline constexpr QLatin1String GetReliefRechargeReward{"/activity-api/reliefRecharge/reward"};
inline constexpr QLatin1String RookieApply{"/activity-api/rookie/apply"};
inline constexpr QLatin1String GetAuditBonusWallet{"/activity-api/auditBonus/getWallet"};
inline constexpr QLatin1String GetAuditBonusWalletDetail{"/activity-api/auditBonus/walletDetail"};
inline constexpr QLatin1String GetAuditBonusCards{"/activity-api/auditBonus/bonusCards"};
inline constexpr QLatin1String GetAuditBonusPointRedeem{"/activity-api/auditBonus/pointRedeem"};
inline constexpr QLatin1String GetRecommendCoinRedeemAuditPoint{
    "/activity-api/auditBonus/recommendCoinRedeemAuditPoint"};
inline constexpr QLatin1String GetAutoAllocation{"/activity-api/autoAllocation/get"};
inline constexpr QLatin1String EditAutoAllocation{"/activity-api/autoAllocation/edit"};
inline constexpr QLatin1String SubmitRedeemCode{"/activity-api/redeemCode/submit"};
inline constexpr QLatin1String GetJackpotConfigBetRation{
    "/activity-api/jackpot/base/getJackpotConfigBetRationResult"};
inline constexpr QLatin1String GetJackpotExchangeInfo{"/activity-api/jackpot/exchange/info"};
inline constexpr QLatin1String ApplyJackpotExchange{"/activity-api/jackpot/exchange/apply"};
inline constexpr QLatin1String ScheduleJackpotExchange{"/activity-api/jackpot/exchange/schedule"};
inline constexpr QLatin1String GiveUpJackpotExchange{"/activity-api/jackpot/exchange/giveUp"};
inline constexpr QLatin1String GetJackpotExchnageHelp{"/activity-api/jackpot/exchange/support"};
inline constexpr QLatin1String SetExchangeResultHasDisplayed{
    "/activity-api/jackpot/exchange/exchangeResultHasDisplayed"};
inline constexpr QLatin1String GetJackpotLotteryInfo{"/activity-api/jackpot/lottery/info"};
inline constexpr QLatin1String ApplyJackpotLottery{"/activity-api/jackpot/lottery/apply"};
inline constexpr QLatin1String GetJackpotLotteryHistory{"/activity-api/jackpot/lottery/winningHistory/{0}"};
inline constexpr QLatin1String GetJackpotLotteryHelp{"/activity-api/jackpot/lottery/support/{0}"};
inline constexpr QLatin1String GetJackpotTodayRank{"/activity-api/jackpot/ranking/inProgress"};
inline constexpr QLatin1String GetJackpotYesterdayRank{"/activity-api/jackpot/ranking/history"};
inline constexpr QLatin1String ReceiveJackpotReward{"/activity-api/jackpot/ranking/receiveReward"};
inline constexpr QLatin1String GetJackpotRankHelp{"/activity-api/jackpot/ranking/support"};
inline constexpr QLatin1String GetJackpotLotterySummary{"/activity-api/jackpot/lottery/summary"};
inline constexpr QLatin1String GetSumPlayerBetBonusInTimeBetween{
    "/activity-api/jackpot/playerJackpotBonus/sumPlayerBetBonusInTimeBetween"};
inline constexpr QLatin1String GetCashVoucherPageUrl{"/activity-api/cashVoucher/page"};
inline constexpr QLatin1String GetConfigUrl{"/activity-api/cashVoucher/getConfig"};
inline constexpr QLatin1String GetCanUseListUrl{"/activity-api/cashVoucher/canUseList"};
inline constexpr QLatin1String ActivityBonusAuditRateURL{
    "/activity-api/activityBonusAuditRate/recommendList"};
inline constexpr QLatin1String GetAllWithdrawMaxBonusUrl{"/activity-api/withdraw/getAllWithdrawMaxBonus"};
inline constexpr QLatin1String GetWithdrawQuickAmountBonusUrl{"/activity-api/withdraw/quickAmountBonus"};
inline constexpr QLatin1String SignHomePopUrl{"/activity-api/activitySign/homePop"};
inline constexpr QLatin1String SignProcessUrl{"/activity-api/activitySign/process"};
inline constexpr QLatin1String GetSignRewardUrl{"/activity-api/activitySign/reward"};
inline constexpr QLatin1String ReSignCheckUrl{"/activity-api/activitySign/reSignCheck"};
inline constexpr QLatin1String ReSignUrl{"/activity-api/activitySign/reSign"};

// Site content
inline constexpr QLatin1String GetLoginPopUpCttCarouselUrl{"/cms-api/playerCarousel/loginPopUpCttCarousel"};
inline constexpr QLatin1String GetPlayerFaq{"/cms-api/playerFaq/list.html"};
inline constexpr QLatin1String GetPlayerPopUpConfig{"/cms-api/playerPopUp/config"};
inline constexpr QLatin1String GetPlayerPopUpList{"/cms-api/playerPopUp/list"};
inline constexpr QLatin1String GetCarouseBanner{"/cms-api/playerCarousel/list.html"};
inline constexpr QLatin1String GetPlayerCarouselIntervalTime{"/cms-api/playerCarousel/intervalTime.html"};
inline constexpr QLatin1String GetGameTopCarouselList{"/cms-api/playerCarousel/gameTopCarouselList"};
inline constexpr QLatin1String GetAccountCarouselList{"/cms-api/playerCarousel/accountCarouselList"};

// News, push registration and community
inline constexpr QLatin1String GetNewsCenterList{"/merchant-api/userMessage/list"};
inline constexpr QLatin1String ReadAllNews{"/merchant-api/userMessage/readAll"};
inline constexpr QLatin1String GetNewsCenterDetail{"/merchant-api/userMessage/details"};
inline constexpr QLatin1String GetNewsCenterUnread{"/merchant-api/userMessage/unread"};
inline constexpr QLatin1String ReadNews{"/merchant-api/userMessage/read"};
inline constexpr QLatin1String GetNewsCenterPopupDetail{"/merchant-api/userMessage/popupDetails"};
inline constexpr QLatin1String DeviceFcmTokenRegisterRequest{
    "/merchant-api/deviceNotification/registerFcmToken"};
inline constexpr QLatin1String GetCommunityPromotionListUrl{"/merchant-api/community/communityPromotionList"};
inline constexpr QLatin1String GetCommunityListUrl{"/merchant-api/community/communityList"};
inline constexpr QLatin1String GetPushNotificationUrl{"/merchant-api/pushNotification/getPushNotification"};

// Player messages
inline constexpr QLatin1String UserMessageSend{"/message-api/userMessage/send"};

// Mobile pages
inline constexpr QLatin1String GetCommunity{"/mobile-api/v5/origin/getCommunity.html"};
inline constexpr QLatin1String GetCustomerService{"/mobile-api/v5/origin/getCustomerService.html"};
inline constexpr QLatin1String GetWithdrawAccountType{"/mobile-api/getAccountType.html"};

}  // namespace ApiPaths
