/*
 * Fills the panel that offers an exchange of coins. SetData keeps the player's record and the
 * offer, writes the rate and the coins, and builds one row per tier from the template. The button
 * is bound once, in OnCreate, and opens the exchange popup with the record and offer that SetData
 * kept last.
 */
#include "vip/jackpot/exchange/JackpotRedeemOfferComponent.h"

#include "app/UIGlobal.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"

namespace {

class RedeemOfferUnit : public UIComponent {
 public:
  void SetData(const JackpotExchangePool& tier, int position, bool isLast) {
    const QString least = Money::Figure(tier.MinAmount);
    // The last tier shows only its lower bound, because its MaxAmount may have no end.
    AmountRangeText->SetText(isLast ? "> " + least : least + '-' + Money::Figure(tier.MaxAmount));
    ProbabilityText->SetText(tier.ExchangeRatio.IsZero() ? QString()
                                                         : '+' + Money::Figure(tier.ExchangeRatio) + '%');
    position_.Set(position);
  }

 private:
  Part<TextItem> ProbabilityText{this, "ProbabilityText"};
  Part<TextItem> AmountRangeText{this, "AmountRangeText"};
  Property<int> position_{this, "position"};
};

}  // namespace

REGISTER_COMPONENT(RedeemOfferUnit);
REGISTER_COMPONENT(JackpotRedeemOfferComponent);

void JackpotRedeemOfferComponent::OnCreate() {
  OnTap(RedeemOfferButton, [this] {
    UIGlobal::DialogManager().ShowPopupJackpotExchange(record_.PlatformCurrency, record_.PlatformCurrencyName,
                                                       data_, record_.UpdateAction);
  });
}

void JackpotRedeemOfferComponent::SetData(const PlatformCurrencyData& record,
                                          const Ref<JackpotExchangeData>& data) {
  record_ = record;
  data_ = data;
  const QString coins = TextOf("VIPClubDreamCoinText", {{"Jackpot", record.PlatformCurrencyName}});
  const QString rate = data ? PatternExtensions::ToCustomString(data->ExchangeProbability, true) : "-";
  ExchangeProbabilityText->SetText(
      TextOf("JackpotExchangeRate", {{"currency", coins}, {"money", record.MainCurrencyName + ' ' + rate}}));
  AmountText->SetText(Money::Figure(record.PlatformCurrency) + ' ' + coins);
  // Without an offer the test stops at data, so the button is off even if the player has coins.
  RedeemOfferButton->SetInteractable(data && record.PlatformCurrency > 0);

  // The list is emptied and the old rows destroyed before new ones are made, so a second SetData
  // replaces the rows instead of adding to them.
  for (const auto& unit : std::exchange(redeemOfferList_, {})) unit->Destroy();
  const auto tiers = data ? data->ExchangePool : std::vector<JackpotExchangePool>();
  for (int position = 0; position < std::ssize(tiers); ++position) {
    const auto unit = Scene::Make<RedeemOfferUnit>(*UnitTemplate, RedeemOfferListRoot.Get());
    unit->SetData(tiers[position], position, position + 1 == std::ssize(tiers));
    redeemOfferList_.push_back(unit);
  }
  // One tier with a bonus above zero is enough. Without an offer the list is empty, which gives
  // false.
  hasTiers_.Set(
      std::ranges::any_of(tiers, [](const JackpotExchangePool& tier) { return tier.ExchangeRatio > 0; }));
}
