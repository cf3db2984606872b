/*
 * Everything a withdrawal screen needs to know before and after it submits. WithdrawListData comes
 * first, with the overall limits and the channels in two lists, fiat and crypto.
 * WithdrawFieldsData then describes the form of the chosen channel, and SubmitWithdrawResultData
 * tells how the request ended. MonetaryInfoData is the shared piece: the same record serves as a
 * channel in WithdrawListData and as a player's account in FundAccountInfoData, so a change to it
 * affects both replies.
 */
#pragma once

// The channels, limits and accounts of withdrawals.

#include "core/common/ServerWords.h"
#include "services/wallet/Amounts.h"
#include "services/wallet/PayFormModels.h"

// A withdrawal's kind has the same members as a channel's sub-type.
using WithdrawTypeData = PayTypeListData;

// An account that the money can go to.
struct WithdrawAccountData {
  QString Id;
  QString Name;
  // The channel is repeated in each account, so an account can be shown without looking its
  // channel up.
  QString ChannelName;
  QString ChannelCode;

  static constexpr auto Fields() {
    using Self = WithdrawAccountData;
    return std::tuple(Field("id", &Self::Id), Field("name", &Self::Name),
                      Field("channelName", &Self::ChannelName), Field("channelCode", &Self::ChannelCode));
  }
};

// One field of a bound account.
struct FieldData {
  QString Id;
  // Read from the key value. It is a text whatever kind of field it belongs to.
  QString CurrentValue;
  QString FieldName;
  QString FormInputName;
  bool IsRequired = false;
  QString Tips;
  QString TipsRule;

  static constexpr auto Fields() {
    using Self = FieldData;
    return std::tuple(Field("id", &Self::Id), Field("value", &Self::CurrentValue),
                      Field("fieldName", &Self::FieldName), Field("formInputName", &Self::FormInputName),
                      Field("required", &Self::IsRequired, NullSkipped), Field("tips", &Self::Tips),
                      Field("tipsRule", &Self::TipsRule));
  }
};

// A withdrawal channel, or the player's account with one.
struct MonetaryInfoData {
  // Since the record has two roles, no reply need fill it completely; expect empty texts and lists
  // for whatever the other role uses.
  QString Id;
  QString Code;  // a crypto channel's code, which counts in place of ChannelCode
  QString Name;
  QString ChannelId;
  QString ChannelName;
  QString ChannelCode;
  Decimal WithdrawMin;
  Decimal WithdrawMax;
  // Starts as ONLINE, so a record whose payType wasn't read looks like an online channel.
  PayChannelType ChannelType = PayChannelType::ONLINE;
  QString FullImagePath;
  QString IconImagePath;
  int32_t OrderNum = 0;
  // Tells whether an account is bound, separately from the lists below.
  bool HasAccount = false;
  bool IsUpdateAccount = false;
  std::vector<PayTypeListData> TypeList;
  std::vector<FieldData> AccountLList;  // the bound account's values
  // The key is fields, not fieldList. It shares the type of the list above, which holds values
  // under accountList, so the two are easy to mix up.
  std::vector<FieldData> FieldList;
  std::vector<WithdrawAccountData> WithdrawAccountDatas;
  std::vector<PayAccountData> PayAccountLists;

  static constexpr auto Fields() {
    using Self = MonetaryInfoData;
    return NumbersSkipNull(Field("id", &Self::Id), Field("code", &Self::Code), Field("name", &Self::Name),
                           Field("channelId", &Self::ChannelId), Field("channelName", &Self::ChannelName),
                           Field("channelCode", &Self::ChannelCode), Field("withdrawMin", &Self::WithdrawMin),
                           Field("withdrawMax", &Self::WithdrawMax), Field("payType", &Self::ChannelType),
                           Field("fullImagePath", &Self::FullImagePath),
                           Field("iconImagePath", &Self::IconImagePath), Field("orderNum", &Self::OrderNum),
                           Field("hasAccount", &Self::HasAccount),
                           Field("updateAccount", &Self::IsUpdateAccount), Field("typeList", &Self::TypeList),
                           Field("accountList", &Self::AccountLList), Field("fields", &Self::FieldList),
                           Field("withdrawAccountList", &Self::WithdrawAccountDatas),
                           Field("payAccountList", &Self::PayAccountLists));
  }
};

struct WithdrawListData {
  bool IsManualInput = false;
  std::vector<Decimal> QuickAmountList;
  bool IsPlayerUpdateAccount = false;
  std::vector<WithdrawTypeData> TypeList;
  Decimal WithdrawMin;
  // Kept as text because the limit may be missing or not a number; use WithdrawMax() for
  // comparisons.
  QString WithdrawMaxStr;
  Decimal PlayerAmount;
  Decimal PlayerCanWithdrawAmount;
  Decimal MaxBalance;
  // Comes from the server ready-made, along with the audit multiple that belongs to it; neither is
  // worked out here.
  Decimal OverAmount;  // above MaxBalance
  Decimal OverAmountAuditMultiple;
  Decimal WithdrawLimitRechargeMin;  // to be deposited before any withdrawal
  Decimal FeeRate;                   // in percent
  // Starts at the largest amount so that a fee limit that was never sent doesn't turn into a limit
  // of zero.
  Decimal FeeMax = Amounts::Largest();
  std::vector<MonetaryInfoData> FiatDatas;
  std::vector<MonetaryInfoData> CryptoDatas;
  // The flag comes with two amounts, one still to be audited and one still to be deposited, that
  // go with the limit.
  bool WithdrawLimit = false;
  Decimal WithdrawLimitNeedAuditAmount;
  Decimal WithdrawLimitNeedRechargeAmount;
  bool Withdrawing = false;  // one is under review
  bool CompleteAllAuditBeforeWithdraw = false;
  bool IsOpen = false;

  // A text of "500" gives 500. A text that can't be parsed gives the largest amount, which means
  // no upper limit rather than a limit of zero.
  Decimal WithdrawMax() const { return Amounts::Parse(WithdrawMaxStr).value_or(Amounts::Largest()); }

  static constexpr auto Fields() {
    using Self = WithdrawListData;
    // withdrawMax needs its own NullSkipped: it is read into a text, and NumbersSkipNull is there
    // for numbers.
    return NumbersSkipNull(
        Field("manualInput", &Self::IsManualInput), Field("quickAmountList", &Self::QuickAmountList),
        Field("playerUpdateAccount", &Self::IsPlayerUpdateAccount), Field("typeList", &Self::TypeList),
        Field("withdrawMin", &Self::WithdrawMin), Field("withdrawMax", &Self::WithdrawMaxStr, NullSkipped),
        Field("playerAmount", &Self::PlayerAmount),
        Field("playerCanWithdrawAmount", &Self::PlayerCanWithdrawAmount),
        Field("maxBalance", &Self::MaxBalance), Field("overAmount", &Self::OverAmount),
        Field("overAmountAuditMultiple", &Self::OverAmountAuditMultiple),
        Field("withdrawLimitRechargeMin", &Self::WithdrawLimitRechargeMin), Field("feeRate", &Self::FeeRate),
        Field("feeMax", &Self::FeeMax), Field("fiat", &Self::FiatDatas), Field("crypto", &Self::CryptoDatas),
        Field("withdrawLimit", &Self::WithdrawLimit),
        Field("withdrawLimitNeedAuditAmount", &Self::WithdrawLimitNeedAuditAmount),
        Field("withdrawLimitNeedRechargeAmount", &Self::WithdrawLimitNeedRechargeAmount),
        Field("withdrawing", &Self::Withdrawing),
        Field("completeAllAuditBeforeWithdraw", &Self::CompleteAllAuditBeforeWithdraw),
        Field("isOpen", &Self::IsOpen));
  }
};

// The player's accounts, by channel.
struct FundAccountInfoData {
  std::vector<MonetaryInfoData> FiatDatas;  // the server spells its key "fait" here
  std::vector<MonetaryInfoData> CryptoDatas;

  static constexpr auto Fields() {
    using Self = FundAccountInfoData;
    // Correcting the spelling of the first key would leave FiatDatas empty. WithdrawListData reads
    // its own list from the regular key fiat.
    return std::tuple(Field("fait", &Self::FiatDatas), Field("crypto", &Self::CryptoDatas));
  }
};

// The account form of one channel.
struct WithdrawFieldsData {
  bool IsUpdateAccount = false;
  // Despite its name this holds the form's fields, under the key fields; elsewhere TypeList means
  // a channel's sub-types.
  std::vector<TransferFieldData> TypeList;

  static constexpr auto Fields() {
    using Self = WithdrawFieldsData;
    return std::tuple(Field("updateAccount", &Self::IsUpdateAccount, NullSkipped),
                      Field("fields", &Self::TypeList));
  }
};

struct SubmitWithdrawResultData {
  // Three states: true, false and not said. A plain bool would turn silence into a refusal.
  std::optional<bool> IsSuccess;  // not every server says it
  QString ErrorMsg;

  // Either sign is enough. A reason in ErrorMsg means failure even beside success = true, and
  // success = false means failure even without a reason. With neither a flag nor a reason the
  // withdrawal counts as accepted.
  bool HasFailed() const { return ServerWords::AreReason(ErrorMsg) || !IsSuccess.value_or(true); }

  static constexpr auto Fields() {
    using Self = SubmitWithdrawResultData;
    return std::tuple(Field("success", &Self::IsSuccess, NullSkipped), Field("errMsg", &Self::ErrorMsg));
  }
};
