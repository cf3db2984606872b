#pragma once

// How a channel pays and what it asks of the player, for deposits and withdrawals alike.

#include "core/json/Json.h"

enum class PayChannelType { ONLINE, BANK_TRANSFER, THIRD_PARTY_TRANSFER, CRYPTO_TRANSFER };
template <>
inline constexpr auto EnumTexts<PayChannelType> = std::to_array<EnumText<PayChannelType>>({
    {PayChannelType::ONLINE},
    {PayChannelType::BANK_TRANSFER},
    {PayChannelType::THIRD_PARTY_TRANSFER},
    {PayChannelType::CRYPTO_TRANSFER},
});
template <>
inline constexpr PayChannelType EnumFallback<PayChannelType> = PayChannelType::ONLINE;

// What the player entered, by `TransferFieldData::FieldKey`.
using AccountParameters = OrderedMap<QString>;

// One input field of an account form.
struct TransferFieldData {
  // "phone" has the calling code before it, "bankId" is a choice of banks, "accountType" one of networks.
  QString FieldKey;
  QString FormInputName;
  QString FieldName;  // the label
  QString FieldTips;  // shown when the value breaks the rule
  bool IsRequire = false;
  QString TipsRule;      // a regular expression
  QString CurrentValue;  // already on file
  int32_t OrderNum = 0;
  bool AccountKey = false;
  bool IsUnique = false;

  bool IsBankChoice() const { return FieldKey == u"bankId"; }
  bool IsNetworkChoice() const { return FieldKey == u"accountType"; }
  // Whether a value keeps to the field's rule. Blanks around it don't count.
  bool Accepts(const QString& value) const;

  static constexpr auto Fields() {
    using Self = TransferFieldData;
    return NumbersSkipNull(Field("fieldKey", &Self::FieldKey), Field("formInputName", &Self::FormInputName),
                           Field("fieldName", &Self::FieldName), Field("fieldTips", &Self::FieldTips),
                           Field("require", &Self::IsRequire), Field("tipsRule", &Self::TipsRule),
                           Field("currentValue", &Self::CurrentValue), Field("orderNum", &Self::OrderNum),
                           Field("accountKey", &Self::AccountKey), Field("isUnique", &Self::IsUnique));
  }
};

// A sub-type of a channel, or a protocol of a digital currency.
struct PayTypeListData {
  QString Id;
  QString Name;
  QString Code;
  bool Status = true;  // open; not every server says it

  static constexpr auto Fields() {
    using Self = PayTypeListData;
    return std::tuple(Field("id", &Self::Id), Field("name", &Self::Name), Field("code", &Self::Code),
                      Field("status", &Self::Status, NullSkipped));
  }
};

struct BankListData {
  QString Id;
  QString Name;
  QString FullImagePath;
  QString IconImagePath;

  static constexpr auto Fields() {
    using Self = BankListData;
    return std::tuple(Field("id", &Self::Id), Field("name", &Self::Name),
                      Field("fullImagePath", &Self::FullImagePath),
                      Field("iconImagePath", &Self::IconImagePath));
  }
};

// The short form of a pay account.
struct PayAccountData {
  QString Id;
  QString Name;
  QString ChannelCode;
  Decimal SingleMin;
  Decimal SingleMax;

  static constexpr auto Fields() {
    using Self = PayAccountData;
    return NumbersSkipNull(Field("id", &Self::Id), Field("name", &Self::Name),
                           Field("channelCode", &Self::ChannelCode), Field("singleMin", &Self::SingleMin),
                           Field("singleMax", &Self::SingleMax));
  }
};

// Somebody who deposited or withdrew a moment ago.
struct WinPlayerData {
  QString Username;
  Decimal Amount;

  static constexpr auto Fields() {
    using Self = WinPlayerData;
    return std::tuple(Field("username", &Self::Username), Field("amount", &Self::Amount, NullSkipped));
  }
};
