/*
 * Plain records for the Pix calls of WithdrawService and for deposits. Each one lists its JSON
 * keys in Fields(), a compile-time tuple that ties a key to a member pointer, so the quoted text
 * is what the server knows while the C++ name is free to differ. On the withdrawal side PixConfig,
 * PlayerPixAccount and PixAccountType are read before a request, WithdrawSubmitModel is sent, and
 * WithdrawSubmitData comes back. Channel and account types are borrowed from the newer headers, so
 * a change to MonetaryInfoData or PayTypeListData also changes what is read here.
 */
#pragma once

// The records of the older endpoints, which know a single channel or a single list of them. No screen uses
// them.

#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/WithdrawModels.h"

struct DepositData {
  bool ManualInput = false;
  // The leading :: is needed because the member carries the name of its own element type; inside
  // the struct the bare name means the member.
  std::vector<::QuickMoneyListAndDepositPlayers> QuickMoneyListAndDepositPlayers;
  std::vector<PayAccount> PayAccounts;

  static constexpr auto Fields() {
    using Self = DepositData;
    // A key can be spelled differently from its member; renaming the member is harmless as long as
    // the quoted key stays.
    return std::tuple(Field("manualInput", &Self::ManualInput, NullSkipped),
                      Field("quickMoneyListAndDepositPlayers", &Self::QuickMoneyListAndDepositPlayers),
                      Field("payAccounts", &Self::PayAccounts));
  }
};

// Unlike DepositData, which holds one list of accounts, this splits the channels into fiat and
// crypto, as WithdrawListData does.
struct DepositPayListData {
  bool IsFirst = false;
  bool IsManualInput = false;
  std::vector<::QuickMoneyListAndDepositPlayers> QuickMoneyListAndDepositPlayers;
  // Reuses the withdrawal channel record; its PayAccountLists member is where a channel's deposit
  // accounts fit.
  std::vector<MonetaryInfoData> FiatDatas;
  std::vector<MonetaryInfoData> CryptoDatas;

  static constexpr auto Fields() {
    using Self = DepositPayListData;
    return NumbersSkipNull(Field("first", &Self::IsFirst), Field("manualInput", &Self::IsManualInput),
                           Field("quickMoneyListAndDepositPlayers", &Self::QuickMoneyListAndDepositPlayers),
                           Field("fiat", &Self::FiatDatas), Field("crypto", &Self::CryptoDatas));
  }
};

struct DepositSubData {
  QString Code;
  QString Name;
  std::vector<PayAccountData> PayAccountLists;

  static constexpr auto Fields() {
    using Self = DepositSubData;
    return std::tuple(Field("code", &Self::Code), Field("name", &Self::Name),
                      Field("payAccountList", &Self::PayAccountLists));
  }
};

struct DepositPayModel {
  QString PayAccountId;
  Decimal Amount;

  static constexpr auto Fields() {
    using Self = DepositPayModel;
    return std::tuple(Field("payAccountId", &Self::PayAccountId),
                      Field("amount", &Self::Amount, NullSkipped));
  }
};

using PixType = PayTypeListData;
using WithdrawSuccessPlayer = WinPlayerData;

// The answer of GetPixConfig: limits, fees and balances for a single channel, so they lie directly
// in this record and not in a list of channels.
struct PixConfig {
  bool ManualInput = false;
  std::vector<Decimal> QuickAmountList;
  bool PlayerUpdateAccount = false;
  std::vector<PixType> TypeList;
  Decimal WithdrawMin;
  // Read straight as a number, whereas WithdrawListData takes the same key as text and parses it
  // on demand.
  Decimal WithdrawMax;
  Decimal PlayerAmount;
  Decimal PlayerCanWithdrawAmount;
  Decimal WithdrawLimitRechargeMin;
  Decimal FeeRate;
  Decimal FeeMax;

  static constexpr auto Fields() {
    using Self = PixConfig;
    return NumbersSkipNull(
        Field("manualInput", &Self::ManualInput), Field("quickAmountList", &Self::QuickAmountList),
        Field("playerUpdateAccount", &Self::PlayerUpdateAccount), Field("typeList", &Self::TypeList),
        Field("withdrawMin", &Self::WithdrawMin), Field("withdrawMax", &Self::WithdrawMax),
        Field("playerAmount", &Self::PlayerAmount),
        Field("playerCanWithdrawAmount", &Self::PlayerCanWithdrawAmount),
        Field("withdrawLimitRechargeMin", &Self::WithdrawLimitRechargeMin), Field("feeRate", &Self::FeeRate),
        Field("feeMax", &Self::FeeMax));
  }
};

struct PlayerPixAccount {
  QString Id;
  QString PlayerId;
  QString Type;
  QString Account;
  QString RealName;
  QString USTDType;
  QString USTDAddress;

  static constexpr auto Fields() {
    using Self = PlayerPixAccount;
    // The two USDT keys start in lower case although the members don't, so they can't be derived
    // from the member names.
    return std::tuple(Field("id", &Self::Id), Field("playerId", &Self::PlayerId), Field("type", &Self::Type),
                      Field("account", &Self::Account), Field("realName", &Self::RealName),
                      Field("usdtType", &Self::USTDType), Field("usdtAddress", &Self::USTDAddress));
  }
};

struct PixAccountType {
  int32_t Id = 0;
  QString Type;
  QString SubType;

  static constexpr auto Fields() {
    using Self = PixAccountType;
    return std::tuple(Field("id", &Self::Id, NullSkipped), Field("type", &Self::Type),
                      Field("subType", &Self::SubType));
  }
};

// The body that SubmitWithdraw posts. It names the account by its plain values, not by the id of a
// stored PlayerPixAccount.
struct WithdrawSubmitModel {
  QString RealName;
  QString Type;
  QString Account;
  Decimal Amount;

  static constexpr auto Fields() {
    using Self = WithdrawSubmitModel;
    return std::tuple(Field("realName", &Self::RealName), Field("type", &Self::Type),
                      Field("account", &Self::Account), Field("amount", &Self::Amount));
  }
};

struct WithdrawSubmitData {
  // Stays false unless the reply sets it, so here silence counts as failure;
  // SubmitWithdrawResultData treats a missing flag the other way round.
  bool Success = false;
  QString ErrMsg;

  static constexpr auto Fields() {
    using Self = WithdrawSubmitData;
    return std::tuple(Field("success", &Self::Success), Field("errMsg", &Self::ErrMsg));
  }
};
