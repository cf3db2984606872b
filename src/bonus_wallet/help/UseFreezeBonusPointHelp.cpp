// An example of the redemption popup: the slider, the amount and the card's progress move together.

#include "bonus_wallet/help/Demonstration.h"
#include "ui/text/Money.h"

namespace {

// Derives the typed amount, the card's added points and the slider from one rounded number, so
// that they agree at every step. The template chooses between points and coins through inCoins_,
// which is read once at creation.
class UseFreezeBonusPointHelp : public Demonstration {
  static constexpr int kUsable = 3000;
  // Less than kUsable, so the slider comes to rest at 2400 / 3000 = 0.8 and not at its end.
  static constexpr int kSpent = 2400;

  void OnCreate() override {
    const bool inCoins = inCoins_.Get();
    Example->SetData({1000, 999, 9999});
    maxText_->SetText(
        TextOf(inCoins ? "PopupUseFreezeBonusPointReferralCoins" : "PopupUseFreezeBonusPointUsableTurnover",
               {{"Money", Money::Figure(kUsable)}}));
    addLastText_->SetText(Money::Figure(kUsable));
    if (inCoins)
      switchText_->SetText(TextOf("PopupUseFreezeBonusPointSwitch", {{"Currency", Money::Sign()}}));
    // Last, because it calls Show at once, and Show draws on the card that was filled above.
    Demonstration::OnCreate();
  }

  void Show(double way) override {
    const int amount = Between(0, kSpent, way);
    Example->Face->ShowAddPoint(AuditBonusType::Bet, amount);
    inputText_->SetText(Money::Figure(amount));
    // Taken from the amount and not from the way: halfway, 1200 of 3000 puts the slider at 0.4.
    sliderWay_.Set(static_cast<double>(amount) / kUsable);
  }

  Part<TextItem> maxText_{this, "MaxText"};
  Part<TextItem> inputText_{this, "InputText"};
  Part<TextItem> addLastText_{this, "AddLastText"};
  Part<TextItem> switchText_{this, "SwitchText"};
  Property<double> sliderWay_{this, "AddSlider", "way"};
  Property<bool> inCoins_{this, "inCoins"};
};

}  // namespace

REGISTER_COMPONENT(UseFreezeBonusPointHelp);
