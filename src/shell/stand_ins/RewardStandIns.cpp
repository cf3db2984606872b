#include "data/LobbyGameListData.h"
#include "services/activity/ActivityBonus.h"
#include "shell/popups/DialogManager.h"

namespace {

bool IsCash(const ActivityBonusData& line) {
  return line.BonusItemType == RouletteBonusItemType::FixedBrl ||
         line.BonusItemType == RouletteBonusItemType::RandomBrl;
}

bool SiteFreezesBonuses() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site && site->AuditModel == WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT;
}

}  // namespace

// Only an UNAUDITED answer on a site that freezes bonuses can give true. There Freeze needs a
// turnover other than 0, Withdraw gives false, and any other way gives true even with a turnover
// of 0.
bool DialogManager::CheckHasAudit(ActivityBonusSendWayEnum way, const Decimal& audit, PopupType popupType) {
  if (popupType != PopupType::UNAUDITED || !SiteFreezesBonuses()) return false;
  if (way == ActivityBonusSendWayEnum::Freeze) return audit != Decimal(0);
  return way != ActivityBonusSendWayEnum::Withdraw;
}

void DialogManager::ShowPopupBonus(bool hasAudit, const std::vector<ActivityBonusData>& bonusDatas, PopupType,
                                   const Decimal&, Action, Action closeAction) {
  // One line that is not money is enough for the multiple award popup. An empty list counts as
  // money.
  const bool isMoney = !hasAudit && std::ranges::all_of(bonusDatas, IsCash);
  ShowStandIn(isMoney ? PopupActivityBonusAssetsName : PopActivityMultipleAwardAssetsName,
              std::move(closeAction));
}
