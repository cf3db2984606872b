// The openers of DialogManager that choose between popups, or whose popup is a stand-in or lies on a lower
// floor.

#include "data/LobbyGameListData.h"
#include "services/activity/ActivityBonus.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/lobby/StandInWnd.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/captcha/VerificationUnit.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/floating/UIButtonDraggable.h"
#include "ui/inputs/LanguageSelector.h"

namespace {

// One window class serves many popups: the key goes to Open and again to SetData, which also gets
// the two actions. The lambda copies key and confirmAction because the opening isn't awaited here
// and may outlast this call. An empty confirmAction is passed on as it is.
void OpenStandIn(DialogManager& manager, const QString& key, DialogManager::Action closeAction,
                 DialogManager::Action confirmAction = {}) {
  const auto setUp = [=](StandInWnd& popup, DialogManager::Action close) {
    popup.SetData(key, close, confirmAction);
  };
  Forget("opening a popup", manager.Open<StandInWnd>(key, std::move(closeAction), setUp));
}

bool IsCash(const ActivityBonusData& line) {
  return line.BonusItemType == RouletteBonusItemType::FixedBrl ||
         line.BonusItemType == RouletteBonusItemType::RandomBrl;
}

// Without site data the answer is false, so callers then treat bonuses as not frozen.
bool SiteFreezesBonuses() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site && site->AuditModel == WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT;
}

// Both conditions must hold for the freeze window: on a site that freezes bonuses an audit of 5
// opens it, while an audit of 0 opens the account details, as does any audit on other sites.
// Without a lobby nothing opens.
void OpenWndOfReceivedBonus(const Decimal& audit) {
  LobbyScene* const lobby = LobbyScene::Instance();
  if (!lobby) return;
  const bool frozen = SiteFreezesBonuses() && audit > Decimal(0);
  lobby->OpenStandInWnd(frozen ? LobbyWindows::FreezeBonusWndAssets : LobbyWindows::AccountDetailWndAssets);
}

}  // namespace

// Hiding and releasing must name the same reason, Game. Hiding leaves the button loaded, so a
// later call finds it among the rectangle's children and loads no second one.
void DialogManager::ShowAllFAB(bool isShow) {
  if (!isShow) return FloatingLayer::Hide(FloatingLayer::Reason::Game);
  FloatingLayer::Release(FloatingLayer::Reason::Game);
  // Clearing the popups forgets the button's key and leaves the button.
  if (!FloatingActionButtonRect->childItems().isEmpty()) return;
  const auto setUp = [](SceneObject& object) {
    object.setObjectName("FBACustomService");
    auto* const button = object.GetComponent<UIButtonDraggable>();
    // The click needs this component, so a template without it fails here and not at a null
    // pointer in the next line.
    if (!button) throw std::runtime_error("the template carries another component");
    button->SetClick([] { CustomerServiceController::OpenPopup(); });
  };
  Forget("ShowAllFAB",
         LoadDialogInstance(FloatingActionButtonUnitAssetsName, setUp, FloatingActionButtonRect.Get()));
}

void DialogManager::ShowPopLogin(Action, Action closeAction) {
  OpenStandIn(*this, PopLoginAndRegisterAssetsName, std::move(closeAction));
}

void DialogManager::ShowSwitchLanguageMenu(RectAlignment, QPointF, Action closeAction) {
  OpenStandIn(*this, SwitchLanguageMenuAssetsName, std::move(closeAction));
}

void LanguageSelector::ClickLanguageBtn() {
  UIGlobal::DialogManager().ShowSwitchLanguageMenu(Type, RelativePos);
}

void DialogManager::ShowVerificationUnit(std::function<void(const QString&)> callBackAction,
                                         Action closeAction) {
  // The popup receives the close that Open hands to the set-up, while closeAction itself goes to
  // Open.
  const auto setUp = [callBackAction](VerificationUnit& popup, Action close) {
    popup.SetData(callBackAction, std::move(close));
  };
  Forget("ShowVerificationUnit",
         Open<VerificationUnit>(PopupVerificationUnitAssetsName, std::move(closeAction), setUp));
}

// Only an UNAUDITED popup on a site that freezes bonuses can give true. There the way decides:
// Freeze needs an audit other than 0, so 20 gives true and 0 false; Withdraw gives false, and the
// remaining ways give true whatever the amount.
bool DialogManager::CheckHasAudit(ActivityBonusSendWayEnum way, const Decimal& audit, PopupType popupType) {
  if (popupType != PopupType::UNAUDITED || !SiteFreezesBonuses()) return false;
  if (way == ActivityBonusSendWayEnum::Freeze) return audit != Decimal(0);
  return way != ActivityBonusSendWayEnum::Withdraw;
}

void DialogManager::ShowPopupBonus(bool hasAudit, const std::vector<ActivityBonusData>& bonusDatas, PopupType,
                                   const Decimal& audit, Action confirmAction, Action closeAction) {
  // A single line that isn't cash sends the whole list to the popup for several awards, as
  // hasAudit does: FixedBrl with RandomBrl stays below, but one more line of another type goes
  // here. An empty list counts as all cash.
  if (hasAudit || !std::ranges::all_of(bonusDatas, IsCash))
    return OpenStandIn(*this, PopActivityMultipleAwardAssetsName, std::move(closeAction), confirmAction);
  // Confirming opens the window first and runs the caller's action after it. Both values are
  // copied, as the player confirms after this method has returned.
  const auto checkAction = [audit, confirmAction] {
    OpenWndOfReceivedBonus(audit);
    if (confirmAction) confirmAction();
  };
  OpenStandIn(*this, PopupActivityBonusAssetsName, std::move(closeAction), checkAction);
}

void DialogManager::ShowPopupSignIn(Action closeAction) {
  OpenStandIn(*this, PopupSignInAssetsName, std::move(closeAction));
}

void DialogManager::ShowPopFreezeBonusTips(Action closeAction) {
  OpenStandIn(*this, PopFreezeBonusTipsAssetsName, std::move(closeAction));
}

void DialogManager::ShowPopupFreezeBonusExpireToday(const Ref<AuditBonusCardsRecord>&, Action closeAction) {
  OpenStandIn(*this, PopupFreezeBonusExpireTodayAssetsName, std::move(closeAction));
}
