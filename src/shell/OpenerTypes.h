/*
 * Gives the openers of windows just enough of a type to declare their parameters. The small enums
 * and ReceiveData are defined in full, since they have no other home here; the rest are forward
 * declarations. A file that reads a record's members, copies it or creates it must include the
 * header that defines it.
 */
#pragma once

// The types that the openers of windows and popups take. Records are only named here, so that a changed one
// doesn't rebuild every screen.

#include <functional>

#include "core/common/Ref.h"
#include "core/numbers/Decimal.h"
#include "services/rewards/ActivityType.h"

enum class LoginOperation { Login, Register, ForgetPassword, GuestUpgrade };
enum class CalendarType { Day, Month, Year };
enum class EventAndRewardTab { None, Activity, Reward };
enum class UseFreezePointHelpType { Bet, Recommend, Guide };
// LobbyBottom passes ALL when it opens the agent page from its button.
enum class AgentTagType { ALL, UnlockCoins, Invite, Commission, Recommended, Income, Records, Null };

struct ReceiveData {
  QString TitleText;
  QString ContentText;
  QString ReceiveWndText;
  QString TermsText;                  // says where the reward lies
  // May be left empty; calling an empty std::function throws, so test it first.
  std::function<void()> CheckAction;  // leads the player there
};

// A scoped enum declared without its members already has a known size, so it can be passed by
// value, unlike the structs below.
enum class ActivityBonusSendWayEnum;
enum class AuditBonusSendWay;
enum class AuditBonusType;
enum class CategoryNavigationType;
enum class JackpotLotteryPoolTimeType;
enum class PopupType;
enum class RectAlignment;
// The underlying type is part of the declaration and must be the same at the definition.
enum class SmsCaptchaType : int32_t;

class PopupUseFreezeBonusPoint;
class TransferPaymentWnd;

// Keep the keyword struct or class in line with the definition, as some compilers warn about a
// mismatch or encode it in symbol names.
struct ActivityBonusData;
struct ActivityDetailData;
struct AuditBonusCardsRecord;
struct BankListData;
struct BonusCardData;
struct CalendarRequest;
struct CashVoucherConfigData;
struct CustomActivityInfoData;
struct DepositPayLink;
struct FundAccountInfoData;
struct GetAutoAllocationData;
struct JackpotExchangeData;
struct JackpotLotteryPool;
struct ListSelectRequest;
struct LobbyRecentWinUnitCellViewData;
struct MonetaryInfoData;
struct NewsCenterDetailData;
struct PacketUnitData;
struct PayAccount;
struct PerRebateDetailData;
struct PlayerPopUpConfigData;
struct PlayerPopUpUnitData;
struct PopADUnitData;
struct PushNotificationData;
struct QuestionAndAnswerInfo;
struct RebackWaterAndProfitLossAwardRecordData;
struct RechargeChannelsData;
struct RecommendCoinDetailVoData;
struct RegisterWheelDetail;
struct ReliefRechargeData;
struct ReliefRechargeResult;
struct RouletteBonusItemData;
struct RouletteDrawResultData;
struct TransferPaySubmitAmountData;
struct UnauditedData;
struct VIPPromotionInfoData;
struct VersionUpdateInformation;
