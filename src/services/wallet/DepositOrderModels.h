#pragma once

// A deposit from the order to the provider's answer.

#include "core/common/Ref.h"
#include "core/common/ServerWords.h"
#include "engine/Clock.h"
#include "services/wallet/PayFormModels.h"

// What the payment provider answered.
struct DepositPayResult {
  QString OrderId;  // the platform's transaction number
  Decimal OrderMoney;
  QString AccountType;
  QString StatusCode;
  QString ResponseText;
  QString PayHtml;
  QString HttpMethod;
  QString PayLink;
  QString QrcodeText;
  QString Qrcode64;
  QString QrImgUrl;
  std::optional<bool> Success;  // not every server says it
  QString ErrMsg;
  QString PayChannelName;
  QString PayResultStatus;
  QString ThirdPartyOrderNo;

  static constexpr auto Fields() {
    using Self = DepositPayResult;
    return NumbersSkipNull(Field("orderId", &Self::OrderId), Field("orderMoney", &Self::OrderMoney),
                           Field("accountType", &Self::AccountType), Field("statusCode", &Self::StatusCode),
                           Field("responseText", &Self::ResponseText), Field("payHtml", &Self::PayHtml),
                           Field("httpMethod", &Self::HttpMethod), Field("payLink", &Self::PayLink),
                           Field("qrcodeText", &Self::QrcodeText), Field("qrcode64", &Self::Qrcode64),
                           Field("qrImgUrl", &Self::QrImgUrl), Field("success", &Self::Success),
                           Field("errMsg", &Self::ErrMsg), Field("payChannelName", &Self::PayChannelName),
                           Field("payResultStatus", &Self::PayResultStatus),
                           Field("thirdPartyOrderNo", &Self::ThirdPartyOrderNo));
  }
};

struct DepositPayLink {
  static constexpr std::chrono::minutes kCodePeriod{15};

  // Whether the order is paid by scanning or pasting a code, which may come as a picture only. Otherwise it
  // is paid on the page that PayLink names.
  bool HasPayCode() const {
    return PayType == PayChannelType::ONLINE && PayResult &&
           (!PayResult->QrcodeText.isEmpty() ||
            (PayResult->PayLink.isEmpty() && !PayResult->QrImgUrl.isEmpty()));
  }

  // Whether the order is paid by a transfer to an account that the page has named.
  bool IsTransfer() const {
    return PayType == PayChannelType::BANK_TRANSFER || PayType == PayChannelType::THIRD_PARTY_TRANSFER;
  }

  // Whether the provider has refused the order and left nothing to pay with. Where the player pays without
  // him, only a reason tells a refusal: `false` alone may mean that the money hasn't arrived yet.
  bool IsRefused(bool isPaidWithoutProvider) const {
    return PayResult && !PayResult->Success.value_or(true) && PayResult->PayLink.isEmpty() && !HasPayCode() &&
           (!isPaidWithoutProvider || ServerWords::AreReason(PayResult->ErrMsg));
  }

  QString OrderNo;
  QString Token;
  Ref<DepositPayResult> PayResult;
  PayChannelType PayType = PayChannelType::ONLINE;
  QString ErrorCode;
  QString ErrorMsg;
  // When the answer came, from which on a code is valid. The client sets it, no server sends it.
  std::optional<UtcTime> PlacedAt;

  static constexpr auto Fields() {
    using Self = DepositPayLink;
    return std::tuple(Field("orderNo", &Self::OrderNo), Field("token", &Self::Token),
                      Field("payResult", &Self::PayResult), Field("payType", &Self::PayType, NullSkipped),
                      Field("errorCode", &Self::ErrorCode), Field("errorMsg", &Self::ErrorMsg));
  }
};

enum class DepositOrderSourceType { ACTIVITY_RECHARGE_BONUS, LIVE_GIFT_SET, MANUAL, RELIEF_RECHARGE };
template <>
inline constexpr auto EnumTexts<DepositOrderSourceType> = std::to_array<EnumText<DepositOrderSourceType>>({
    {DepositOrderSourceType::ACTIVITY_RECHARGE_BONUS},
    {DepositOrderSourceType::LIVE_GIFT_SET},
    {DepositOrderSourceType::MANUAL},
    {DepositOrderSourceType::RELIEF_RECHARGE},
});

namespace DepositService {

// What the trackers are told of a deposit. It travels with the order, and comes back in a push once that is
// paid.
struct BurialPointData {
  QString Currency;
  QString ItemId;
  QString ItemName;
  QString TransactionId;
  Decimal Value;

  static constexpr auto Fields() {
    using Self = BurialPointData;
    return std::tuple(Field("currency", &Self::Currency), Field("itemId", &Self::ItemId),
                      Field("itemName", &Self::ItemName), Field("transactionId", &Self::TransactionId),
                      Field("value", &Self::Value));
  }
};

struct SubmitPayRequest {
  QString PayAccountId;
  Decimal Amount;
  QString AccountType;
  QString CashVoucherId;
  std::optional<AccountParameters> AccountParams;
  std::optional<DepositService::BurialPointData> BurialPointData;

  static constexpr auto Fields() {
    using Self = SubmitPayRequest;
    return std::tuple(Field("payAccountId", &Self::PayAccountId), Field("amount", &Self::Amount),
                      Field("accountType", &Self::AccountType), Field("cashVoucherId", &Self::CashVoucherId),
                      Field("accountParams", &Self::AccountParams),
                      Field("burialPointData", &Self::BurialPointData));
  }
};

// An order that takes up an offer.
struct ReliefPayRequest {
  QString PayAccountId;
  QString AccountType;
  Decimal Amount;
  QString MessageId;  // the offer's id
  Decimal Favorable;
  DepositOrderSourceType SourceType = DepositOrderSourceType::RELIEF_RECHARGE;
  std::optional<AccountParameters> AccountParams;
  QString CashVoucherId;
  std::optional<DepositService::BurialPointData> BurialPointData;
  std::optional<bool> LiveRedeem;  // only live sites get this and the gifts
  std::optional<OrderedMap<JsonValue>> GiftSet;
  QString DistributedLockKey;

  static constexpr auto Fields() {
    using Self = ReliefPayRequest;
    return std::tuple(Field("payAccountId", &Self::PayAccountId), Field("accountType", &Self::AccountType),
                      Field("amount", &Self::Amount), Field("messageId", &Self::MessageId),
                      Field("favorable", &Self::Favorable), Field("sourceType", &Self::SourceType),
                      Field("accountParams", &Self::AccountParams),
                      Field("cashVoucherId", &Self::CashVoucherId, NullSkipped),
                      Field("burialPointData", &Self::BurialPointData, NullSkipped),
                      Field("liveRedeem", &Self::LiveRedeem, NullSkipped),
                      Field("giftSet", &Self::GiftSet, NullSkipped),
                      Field("distributedLockKey", &Self::DistributedLockKey, NullSkipped));
  }
};

}  // namespace DepositService
