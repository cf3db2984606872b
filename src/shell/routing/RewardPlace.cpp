/*
 * Marks paid money as frozen or withdrawable, then turns a reward into the text about its place
 * and the button that leads there. Settle comes first, for it writes the Audit that both TextOf
 * and To read. To and ToUnlockCoins only build a caption key and a closure; nothing opens until Go
 * is called. What a closure needs is copied when it is made, so it does not depend on the reward
 * line afterwards.
 */
#include "shell/routing/RewardPlace.h"

#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "shell/entry/TurnQueue.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

namespace {

using Prize = RouletteBonusItemType;

RewardPlace::Way WayBy(const char* captionKey, std::function<void(LobbyScene&)> open) {
  return {captionKey, [open = std::move(open)] {
            UIGlobal::DialogManager().ClearAllPopupDialog();
            // The popups are closed even when there is no lobby to open a page in. The window's
            // name is read before open runs, since open may change the current window.
            LobbyScene* const lobby = LobbyScene::Instance();
            if (!lobby) return;
            TurnQueue::Instance().LeadFrom(lobby->GetCurrentWndName());
            open(*lobby);
          }};
}

// Whether the bonus wallet has a card for the money. It has one for money in the balance, too, while that
// must still be wagered: the card tells the missing turnover.
bool HasCard(const ActivityBonusData& line) {
  return line.IsFrozen() ||
         (line.Audit > 0 && !line.IsDeposit && LobbyGameListData::Instance().FreezesBonuses());
}

RewardPlace::Way ToTheVIPWheel() {
  const auto wheel = ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Wheel);
  if (!wheel) return {};
  // The id is fixed when the way is built; the tap does not look the wheel up again.
  return WayBy("GoToVIPRouletteBtn", [id = wheel->ActivityId](LobbyScene& lobby) {
    lobby.CloseLobbyHomeWnd();
    lobby.OpenActivityWnd({}, ActivityType::Wheel, id);
  });
}

}  // namespace

void RewardPlace::Settle(ActivityBonusData& line, ActivityBonusSendWayEnum way, const Decimal& audit,
                         PopupType answer) {
  if (!line.IsMoney()) return;
  const bool isFrozen = DialogManager::CheckHasAudit(way, audit, answer);
  line.BonusSendWay = isFrozen ? ActivityBonusSendWayEnum::Freeze : ActivityBonusSendWayEnum::Withdraw;
  // A reward free of turnover loses its audit: 50 with AUDIT_FREE_BONUS is stored as Withdraw and
  // 0. An UNAUDITED reward that is not frozen keeps its 50, which TextOf then reports as money
  // still to be wagered.
  line.Audit = answer == PopupType::AUDIT_FREE_BONUS ? 0 : audit;
}

QString RewardPlace::TextOf(const ActivityBonusData& line) {
  switch (line.BonusItemType) {
    case Prize::FixedBrl:
    case Prize::RandomBrl:
      // Frozen is asked first, because a frozen line can have an Audit above 0 as well. The
      // leading :: reaches the global TextOf, which takes a key, and not this function.
      return ::TextOf(line.IsFrozen()  ? "MultipleAwardUnitFrozenOnly"
                      : line.Audit > 0 ? "AuditAwardContent"
                                       : "PopupActivityBonusContent");
    case Prize::RandomJackpot:
      return ::TextOf("RewardPlaceCoins");
    case Prize::FixedLive:
      return ::TextOf("RouletteRewardDiamondTip");
    default:
      return {};
  }
}

RewardPlace::Way RewardPlace::To(const ActivityBonusData& line) {
  switch (line.BonusItemType) {
    case Prize::FixedBrl:
    case Prize::RandomBrl:
      // HasCard is answered while the way is built, so the closure holds a bool and no reference
      // to line.
      return WayBy("Check", [hasCard = HasCard(line)](LobbyScene& lobby) {
        hasCard ? lobby.OpenFreezeBonusWnd() : lobby.OpenAccountDetailWnd();
      });
    case Prize::FixedLive:
      return WayBy("Check", [](LobbyScene& lobby) { lobby.OpenAccountDetailWnd(); });
    case Prize::RandomJackpot:
      return WayBy("Check", [](LobbyScene& lobby) { lobby.OpenJackpotWnd(); });
    case Prize::Coupon:
      return WayBy("GoToVouchersBtn", [](LobbyScene& lobby) { lobby.OpenCouponWnd(); });
    case Prize::VIPWheel:
      return ToTheVIPWheel();
    case Prize::Custom:
      if (!CustomerServiceController::HasPage()) return {};
      // This bypasses WayBy: the popups stay open and no lobby is needed, hence false for
      // LeadsToPage.
      return {"AccountDetailCustomerBtn", [] { UIGlobal::DialogManager().ShowCustomerService(); }, false};
    case Prize::Null:
    case Prize::Other:
      break;
  }
  return {};
}

RewardPlace::Way RewardPlace::ToUnlockCoins() {
  const ActivityData& activities = ActivityData::Instance();
  const auto wheel = activities.GetActivityDataByActivityTypeFromList(ActivityType::RecommendWheel);
  // The wheel's id wins; the agent activity is asked only when there is no such wheel. If neither
  // gives an id, the way is empty.
  const QString id = wheel ? wheel->ActivityId : activities.GetCustomUniversalAgentActivityId();
  if (id.isEmpty()) return {};
  return WayBy("MultipleAwardUnitInviteFriends",
               [id](LobbyScene& lobby) { lobby.OpenAgentWnd(id, {}, AgentTagType::UnlockCoins); });
}
