// The daily reminder of the bonuses that wait for their turnover, and of what lapses today.

#include "bonus_wallet/cards/FreezeBonusCard.h"
#include "bonus_wallet/tips/BonusReminder.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "shell/popups/DialogManager.h"
#include "ui/lists/UnitGroup.h"

namespace {

class PopFreezeBonusTips : public BonusReminder {
  void SetData(const AuditBonusCardsRecord& record) override {
    // ShowLapsing stands first so that it runs even when there are cards: it also fills the tiles
    // and starts the countdown. The popup closes only if nothing lapses and no card waits.
    if (!ShowLapsing(record) && record.Datas.empty()) return Close();

    NotShowToggle->SetData(PreferenceData::IsPopFreezeBonusTipsKey);
    // Without cards the popup is open only because something lapses, which needs another subtitle.
    subText_->SetTextKey(record.Datas.empty() ? "PopFreezeBonusTipsSubTitle_1"
                                              : "PopFreezeBonusTipsSubTitle");
    // Cards that CardFace can't draw get no unit, so there may be fewer units than records.
    for (const BonusCardData& card : record.Datas)
      if (CardFace::Draws(card)) units_.Add().SetData(MakeRow({}, WalletCard{.Card = card}));
  }

  Part<TextItem> subText_{this, "SubText"};
  UnitGroup<FreezeBonusCard> units_{this, "CardTemplate"};
};

}  // namespace

REGISTER_COMPONENT(PopFreezeBonusTips);

void DialogManager::ShowPopFreezeBonusTips(Action closeAction) {
  BonusReminder::Open(PopFreezeBonusTipsAssetsName, ActivityData::Instance().FreezeBonusBonusCard,
                      std::move(closeAction));
}
