/*
 * Gives a waiting reward its texts, makes the request that claims it, and turns the answer into a
 * line for the reward popup. AllOf wraps the server's two lists, and the wallet type then decides
 * how a reward reads and whether it can be listed. For a claim, GetReceive has CallFor pick the
 * request by activity type, and ClaimBy reduces the different replies to one kind of Receipt.
 * LinePaidBy needs the terms of such a receipt, so it comes after a payment.
 */
#include "activities/rewards/UnclaimedReward.h"

#include "core/common/EnumTable.h"
#include "data/LobbyGameListData.h"
#include "kit/rewards/ClaimReply.h"
#include "services/activity/ActivityClaims.h"
#include "services/activity/offers/CustomActivity.h"
#include "services/activity/offers/DepositBonuses.h"
#include "services/activity/referral/Commission.h"
#include "services/activity/vip/VIPStanding.h"
#include "services/jackpot/JackpotService.h"
#include "shell/floating/WaitingRewards.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace {

// The site's own name for its coins, which has the word "coins" in it. Without one, the client's word.
QString CoinName() {
  // The trim drops a space that the empty currency may leave at the edge of the text.
  const QString name = LobbyGameListData::Instance().CurrencyName;
  return name.isEmpty() ? TextOf("EventAndRewardCurrencyCoins", {{"Currency", name}}).trimmed() : name;
}

using Receipt = UnclaimedReward::Receipt;

// Brings requests with different reply types to one Receipt, so that CallFor can return them all
// alike. The proof says what in the reply counts as evidence of a payment.
template <class Data>
Task<Receipt> ClaimBy(Task<ApiReply<Data>> request, PaymentProof proof = PaymentProof::Data) {
  const auto reply = co_await ClaimReply("PopupEventAndRewardTips GetReceive", request);
  const ClaimOutcome outcome = OutcomeOf(reply, proof);
  // The reply's data is read only after a payment. For other outcomes the terms stay empty.
  co_return Receipt{outcome, outcome == ClaimOutcome::Paid ? PaidTerms(reply->Data) : PaidTerms()};
}

// The request that claims the reward. Absent for a kind without one, and for an entry that lacks what its
// request needs.
std::optional<Task<Receipt>> CallFor(const BonusMessage& message, PaymentProof proof) {
  using namespace ActivityService;
  using Type = ActivityType;
  // A reference into the message, which GetReceive holds in its own coroutine while the call runs.
  const QString& id = message.messageId;
  // There is no default, so a compiler can point out an activity type added later. A break leads
  // to the empty result at the end, which GetReceive turns into a toast.
  switch (message.activityType) {
    case Type::Seven_Day_Bonus:
    case Type::Day_First_Recharge:
    case Type::Profit_Loss:
    case Type::Recommend:
    case Type::Wheel:
    case Type::Rebate_Water:
    case Type::AppDownload:
    case Type::RecommendWheel:
    case Type::Relief_recharge:
    case Type::Rookie:
    case Type::Three_Recharge_Bonus:
    case Type::GivenPacket:
    case Type::GrabPacket:
    case Type::Reback_Water:
      if (id.isEmpty()) break;
      // Only this group uses the caller's proof. The other requests fix their own, whatever was
      // passed to GetReceive.
      return ClaimBy(EffectiveReceiveAwardAsync(id), proof);
    case Type::VipSpecial:
      // Needs both the id and the list of records. With either one empty no request is made.
      if (id.isEmpty() || message.recordIdList.isEmpty()) break;
      return ClaimBy(ApplyVIPSpacialRewardAsync(id, message.recordIdList));
    case Type::VIP:
      if (id.isEmpty() || message.recordIdList.isEmpty()) break;
      return ClaimBy(ApplyVIPRewardAsync(id, message.recordIdList));
    case Type::Commission:
      // A commission is claimed by its amount and needs no id. Its payment is judged by the
      // reply's success and not by its data.
      return ClaimBy(CommissionReceiveRewardAsync(message.amount), PaymentProof::Success);
    case Type::Custom:
      if (id.isEmpty() || message.recordId.isEmpty()) break;
      return ClaimBy(ReceiveCustomActivityAsync(id, message.recordId));
    case Type::FirstRechargeCashback:
      return ClaimBy(GetCashBackReceiveAsync());
    case Type::EveryBetRanking:
      if (id.isEmpty()) break;
      return ClaimBy(JackpotService::ReceiveJackpotReward(id));
    // Kinds that have no claim request here. They are logged, unlike an entry that merely lacks an
    // id.
    case Type::Profit_Loss_Week:
    case Type::Manual_deposit:
    case Type::Manual_deposit_payout:
    case Type::Manual_deposit_other:
    case Type::Sign:
    case Type::Redeem_code:
    case Type::Register_wheel:
    case Type::Cash_voucher:
    case Type::Full_wallet:
    case Type::Player_bonus:
    case Type::Register_bonus:
    case Type::Login_bonus:
    case Type::Recharge_bonus:
    case Type::Recommend_Coin:
    case Type::Per_Recharge_Rebate:
    case Type::Per_Withdraw_Rebate:
    case Type::Activity:
    case Type::Jackpot_Exchange:
    case Type::None:
      Console::Warning(
          QStringLiteral("PopupEventAndRewardTips GetReceive - Can't found activityType, activityType : %1")
              .arg(static_cast<int>(message.activityType)));
  }
  return std::nullopt;
}

}  // namespace

std::vector<UnclaimedReward> UnclaimedReward::AllOf(const UnReceiveAllBonusRecordResult& lists) {
  std::vector<UnclaimedReward> rewards;
  for (const BonusMessage& each : lists.LimitBonusMessages)
    rewards.push_back({each, RewardBonusType::Limited});
  for (const BonusMessage& each : lists.BonusMessage) rewards.push_back({each, RewardBonusType::Normal});
  return rewards;
}

QString UnclaimedReward::CoinText(const Decimal& amount) {
  return Money::Figure(amount) + u' ' + CoinName();
}

QStringList UnclaimedReward::Ids() const {
  return WaitingRewards::IdsOf(Message);
}

bool UnclaimedReward::IsMoney() const {
  return Message.walletType == WalletType::WALLET || Message.walletType == WalletType::WALLET_WITHDRAWABLE;
}

bool UnclaimedReward::IsListed() const {
  // While the site's data is absent, isLiveSite is false and a reward for the Live wallet isn't
  // listed. A reward without ids is never listed, whatever its wallet.
  const auto& site = LobbyGameListData::Instance().SiteData;
  const bool isLiveSite = site && site->TemplateCode == TemplateCodeType::Live;
  return !Ids().isEmpty() && (Message.walletType != WalletType::Live || isLiveSite);
}

QString UnclaimedReward::Title() const {
  // The count is added only if it is above zero and the wallet has a text. A count of 3 gives the
  // name followed by "x 3", with no-break spaces so that the two don't part at a line's end.
  if (Message.num <= 0 || WalletText().isEmpty()) return Message.ActivityName;
  return Message.ActivityName + QStringLiteral("\u00A0x\u00A0%1").arg(Message.num);
}

QString UnclaimedReward::WalletText() const {
  switch (Message.walletType) {
    case WalletType::WALLET_WITHDRAWABLE:
      return TextOf("EventAndRewardAvailableForWithdrawal");
    case WalletType::WALLET:
      return TextOf("EventAndRewardRequiresAudit");
    case WalletType::JACKPOT:
      return CoinName();
    default:
      return {};
  }
}

QString UnclaimedReward::AmountText() const {
  // Must agree with the sums of the popup: money with its own format, coins with their name, and
  // other wallets as a bare figure.
  if (IsMoney()) return Money::Text(Message.amount);
  return Message.walletType == WalletType::JACKPOT ? CoinText(Message.amount) : Money::Figure(Message.amount);
}

ActivityBonusData UnclaimedReward::LinePaidBy(const PaidTerms& answer) const {
  using Item = RouletteBonusItemType;
  // Both money wallets become the same kind of item. What sets them apart, the turnover, goes into
  // the send way and the audit below.
  static constexpr EnumTable<WalletType, Item> kItems{{{WalletType::JACKPOT, Item::RandomJackpot},
                                                       {WalletType::WALLET, Item::FixedBrl},
                                                       {WalletType::WALLET_WITHDRAWABLE, Item::FixedBrl},
                                                       {WalletType::Live, Item::FixedLive},
                                                       {WalletType::Unknown, Item::Other}}};
  const Item item = kItems[Message.walletType];
  // Only the kind of wallet tells whether the reward asks for turnover: not every server says how much.
  const bool isFree = Message.walletType != WalletType::WALLET;
  // An item of the kind Other has the amount written into its name, after the activity's name.
  const ActivityBonusData line{
      .BonusItemType = item,
      .BonusNumber = Message.amount,
      .BonusName = item == Item::Other ? Message.ActivityName + u' ' + AmountText() : Message.ActivityName};
  // A reward for WALLET with an audit of 3 keeps 3, and one with 0 gets 1, so that it still reads
  // as bound to turnover. Other wallets get Withdraw and an audit of zero.
  const Reward reward{.Lines = {line},
                      .SendWay = isFree ? ActivityBonusSendWayEnum::Withdraw : ActivityBonusSendWayEnum::None,
                      .Audit = isFree              ? Decimal()
                               : Message.audit > 0 ? Message.audit
                                                   : 1};
  // One line goes in and the first of the result is taken, so PaidBy must not return an empty
  // list.
  return reward.PaidBy(answer).front();
}

// Takes the message by value, because a coroutine can outlive the caller's copy of it.
Task<Receipt> UnclaimedReward::GetReceive(BonusMessage message, PaymentProof proof) {
  auto call = CallFor(message, proof);
  // The outcome comes from the request. The toast below is only for a reward for which none could
  // be made.
  if (call) co_return co_await *call;
  UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
  co_return Receipt();
}
