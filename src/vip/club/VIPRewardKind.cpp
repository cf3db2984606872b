/*
 * Maps each type of VIP reward to a caption, a picture and a bonus item type through one constant
 * table. The item type also decides how an amount is written.
 */
#include "vip/club/VIPRewardKind.h"

#include "core/common/EnumTable.h"
#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

VIPRewardKind VIPRewardKind::Of(VIPRewardType type) {
  using enum VIPRewardType;
  using Item = RouletteBonusItemType;
  // The values follow the order of the struct's fields: caption key, art, item type. The two
  // combined types repeat the entries of JACKPOT and LIVE.
  static constexpr EnumTable<VIPRewardType, VIPRewardKind> kKinds{{
      {JACKPOT, {"VIPClubDreamCoinText", "star", Item::RandomJackpot}},
      {WALLET, {"VIPBoxTypeExtraReward", "gift", Item::FixedBrl}},
      {LIVE, {"VIPBoxTypeDiamondReward", "gem", Item::FixedLive}},
      {WALLET_WITHDRAWABLE, {"VIPBoxTypeWithdrawableBonus", "wallet", Item::FixedBrl}},
      {PLATFORM_AND_WALLET, {"VIPClubDreamCoinText", "star", Item::RandomJackpot}},
      {LIVE_AND_WALLET, {"VIPBoxTypeDiamondReward", "gem", Item::FixedLive}},
  }};
  return kKinds[type];
}

QString VIPRewardKind::CoinName() {
  const QString& name = LobbyGameListData::Instance().CurrencyName;
  return name.isEmpty() ? TextOf("VIPGradeUnitCoins") : name;
}

QString VIPRewardKind::Caption() const {
  // The coin name is passed for every kind, whichever caption is used.
  return TextOf(CaptionKey, {{"Jackpot", CoinName()}});
}

QString VIPRewardKind::AmountText(const Decimal& amount) const {
  // Both wallet kinds are FixedBrl and so get the money format. The others get a bare figure.
  return BonusItemType == RouletteBonusItemType::FixedBrl ? Money::Text(amount) : Money::Figure(amount);
}
