// An example of a card that fills up and turns into its bonus.

#include "bonus_wallet/help/Demonstration.h"
#include "ui/text/Money.h"

namespace {

// Fills the card again with a higher turnover at each step, while the bonus stays the same.
// isFrozen_ comes from the template and decides both the card's kind and the sentence about where
// the bonus goes.
class UseFreezePointHelpAnimation : public Demonstration {
  static constexpr int kBonus = 3000;
  static constexpr int kNeeded = 999;

  void OnCreate() override {
    bonusFavorableText_->SetText(Money::Text(kBonus));
    bonusCompletionText_->SetTextKey(isFrozen_.Get() ? "PopupUseFreezeBonusGameWallet"
                                                     : "PopupUseFreezeBonusIncreaseWithdrawa");
    Demonstration::OnCreate();
  }

  void Show(double way) override {
    // The turnover starts at 123, stands at 561 halfway and ends at 999, where it equals the need
    // and the card is full.
    Example->SetData({kBonus, Between(123, kNeeded, way), kNeeded},
                     isFrozen_.Get() ? AuditBonusSendWay::Freeze : AuditBonusSendWay::Withdraw);
  }

  Part<TextItem> bonusFavorableText_{this, "BonusFavorableText"};
  Part<TextItem> bonusCompletionText_{this, "BonusCompletionText"};
  Property<bool> isFrozen_{this, "isFrozen"};
};

}  // namespace

REGISTER_COMPONENT(UseFreezePointHelpAnimation);
