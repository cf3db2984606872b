// The daily reminder for a player whose points and coins are spent automatically: only what lapses today.

#include "bonus_wallet/tips/BonusReminder.h"
#include "data/PreferenceData.h"
#include "shell/popups/DialogManager.h"

namespace {

class PopupFreezeBonusExpireToday : public BonusReminder {
  void SetData(const AuditBonusCardsRecord& record) override {
    if (!ShowLapsing(record)) return Close();
    NotShowToggle->SetData(PreferenceData::IsPopupFreezeBonusExpireTodayKey);
  }
};

}  // namespace

REGISTER_COMPONENT(PopupFreezeBonusExpireToday);

void DialogManager::ShowPopupFreezeBonusExpireToday(const Ref<AuditBonusCardsRecord>& data,
                                                    Action closeAction) {
  BonusReminder::Open(PopupFreezeBonusExpireTodayAssetsName, data, std::move(closeAction));
}
