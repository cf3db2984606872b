/*
 * Puts the prizes of the lucky draw into localized words. LineOf, which fills a line on the page
 * of prizes, takes its heading from NameOf for the kinds that have a fixed one, and adds a content
 * text built from the item's figures. Neither function keeps state, so a line can simply be built
 * again once the coupons' game names have arrived.
 */
#include "vip/draw/RouletteTexts.h"

#include "data/LobbyGameListData.h"
#include "kit/wheel/WheelPrizes.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace RouletteTexts {

QString NameOf(RouletteBonusItemType kind, const QString& customName) {
  using enum RouletteBonusItemType;
  switch (kind) {
    case FixedBrl:
      return TextOf("RouletteRewardFixedBrl");
    case RandomBrl:
      return TextOf("RouletteRewardRandomBrl");
    case RandomJackpot:
      return TextOf("RouletteRewardJackpot", {{"Jackpot", LobbyGameListData::Instance().CurrencyName}});
    case Coupon:
      return WheelPrizes::AsHeading("RouletteUnitCoupon");
    case FixedLive:
      return WheelPrizes::AsHeading("RouletteRewardDiamond");
    case Custom:
      return customName;
    case Null:
    case VIPWheel:
    case Other:
      return TextOf("RouletteRewardNull");
  }
}

PrizeLine LineOf(const RouletteBonusItemData& item, const std::vector<RouletteGameAPIData>& games) {
  using enum RouletteBonusItemType;
  const QString name = NameOf(item.Type, item.Name);
  const TextProperty currency{"Currency", Money::Sign()};
  const TextProperty least{"MoneyStart", Money::Figure(item.MinBonus)};
  const TextProperty most{"MoneyEnd", Money::Figure(item.MaxBonus)};
  switch (item.Type) {
    case FixedBrl:
      return {name, TextOf("RouletteWndCashGiftPackage", {currency, {"Money", Money::Figure(item.Bonus)}})};
    case RandomBrl:
      return {name, TextOf("RouletteWndCashAward", {currency, least, most})};
    case RandomJackpot:
      return {name, TextOf("RouletteWndPlatformCurrency",
                           {{"GameName", LobbyGameListData::Instance().GameName}, least, most})};
    case Coupon: {
      // The game may be unknown: without a list the coupon goes by its own name, and with a list
      // that lacks its id GameName is empty. The trimming then closes the gap that the empty name
      // would leave in the text.
      const auto game = std::ranges::find(games, item.ApiTypeId, &RouletteGameAPIData::APITypeId);
      const TextProperty gameName{"GameName", game == games.end() ? QString("") : game->Name};
      return {
          games.empty() ? item.Name : TextOf("RouletteRewardCoupon", {gameName}).trimmed(),
          TextOf("RouletteWndDiscountCoupon", {gameName, currency, {"Money", Money::Figure(item.Discount)}})
              .simplified()};
    }
    case Custom:
      return {name, TextOf("RouletteWndCustomReward",
                           {currency, {"Money", Money::Figure(item.Worth)}, {"Award", item.Name}})};
    case FixedLive:
      return {name, TextOf("RouletteWndDiamondReward", {{"Money", Money::Figure(item.Bonus)}})};
    case Null:
      return {name, {}};
    // These show the item's own name, whereas NameOf would give them the same text as an empty
    // prize.
    case VIPWheel:
    case Other:
      return {item.Name, {}};
  }
}

}  // namespace RouletteTexts
