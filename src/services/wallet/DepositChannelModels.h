/*
 * Describes the choices on the way to a deposit, as plain data filled from JSON through each
 * struct's Fields(). DepositService first gets a list of RechargeChannelsData, then asks with a
 * channel's code for one RechargeByChannelData. That one holds the amount buttons, the accounts
 * that can take the money and the sub-types. Several keys differ from their members' names, so the
 * string in Field() is what must match the server.
 */
#pragma once

// The ways in which a player can deposit.

#include "services/wallet/Amounts.h"
#include "services/wallet/PayFormModels.h"

struct RechargeChannelsData {
  QString Code;  // "vcpay" is the outside wallet
  QString Name;
  QString ImagePath;
  std::vector<Decimal> QuickAmounts;
  bool IsRecommend = false;

  static constexpr auto Fields() {
    using Self = RechargeChannelsData;
    // The key "IsRecommend" starts with a capital, unlike the other keys here; keep its spelling.
    return std::tuple(Field("code", &Self::Code), Field("name", &Self::Name),
                      Field("imagePath", &Self::ImagePath),
                      Field("quickAmounts", &Self::QuickAmounts, NullSkipped),
                      Field("IsRecommend", &Self::IsRecommend, NullSkipped));
  }
};

// One amount button.
struct QuickMoneyListAndDepositPlayers {
  Decimal Amount;
  QString DepositPlayers;  // how many chose this amount; empty when it isn't told

  // Gives 0 when Parse finds no number, so a count that wasn't told looks the same as a real 0.
  // Look at DepositPlayers itself where the difference matters.
  Decimal GetPlayerNumber() const { return Amounts::Parse(DepositPlayers).value_or(0); }

  static constexpr auto Fields() {
    using Self = QuickMoneyListAndDepositPlayers;
    return std::tuple(Field("amount", &Self::Amount, NullSkipped),
                      Field("depositPlayers", &Self::DepositPlayers));
  }
};

// An account that takes deposits.
struct PayAccount {
  QString ChannelCode;
  QString Id;
  QString Name;
  // The default limits span the widest range, so an account without limits of its own doesn't hold
  // back an amount in a comparison with them. A default of 0 for SingleMax would shut out every
  // positive amount.
  Decimal SingleMin = -Amounts::Largest();
  Decimal SingleMax = Amounts::Largest();
  QString TransferAccount;      // the payee's number
  QString TransferDescription;  // the payee's bank
  QString TransferRealName;
  QString TransferTips;
  QString TransferQrUrl;
  // Comes under the key "payType", as it does in RechargeByChannelData.
  PayChannelType ChannelType = PayChannelType::ONLINE;
  QString FullImagePath;
  QString IconImagePath;
  std::vector<TransferFieldData> TransferFields;
  std::vector<PayTypeListData> SupportTypesModel;

  static constexpr auto Fields() {
    using Self = PayAccount;
    return NumbersSkipNull(
        Field("channelCode", &Self::ChannelCode), Field("id", &Self::Id), Field("name", &Self::Name),
        Field("singleMin", &Self::SingleMin), Field("singleMax", &Self::SingleMax),
        Field("transferAccount", &Self::TransferAccount),
        Field("transferDescription", &Self::TransferDescription),
        Field("transferRealName", &Self::TransferRealName), Field("transferTips", &Self::TransferTips),
        Field("transferQrUrl", &Self::TransferQrUrl), Field("payType", &Self::ChannelType),
        Field("fullImagePath", &Self::FullImagePath), Field("iconImagePath", &Self::IconImagePath),
        Field("transferFields", &Self::TransferFields),
        Field("supportTypes", &Self::SupportTypesModel, NullSkipped));
  }
};

// What one channel offers. The limits aren't here but in each entry of PayAccounts, so an amount
// has to be checked against the chosen account.
struct RechargeByChannelData {
  QString Code;
  QString Name;
  PayChannelType ChannelType = PayChannelType::ONLINE;
  bool ManualInput = false;  // the player may type an amount
  // The type needs its leading `::` because the member has the same name and hides it within the
  // struct.
  std::vector<::QuickMoneyListAndDepositPlayers> QuickMoneyListAndDepositPlayers;
  bool IsFirst = false;
  std::vector<PayAccount> PayAccounts;
  Decimal Rate;
  std::vector<PayTypeListData> TypeList;

  static constexpr auto Fields() {
    using Self = RechargeByChannelData;
    return NumbersSkipNull(Field("code", &Self::Code), Field("name", &Self::Name),
                           Field("payType", &Self::ChannelType), Field("manualInput", &Self::ManualInput),
                           Field("quickMoneyListAndDepositPlayers", &Self::QuickMoneyListAndDepositPlayers),
                           Field("first", &Self::IsFirst), Field("payAccounts", &Self::PayAccounts),
                           Field("rate", &Self::Rate), Field("typeList", &Self::TypeList));
  }
};
