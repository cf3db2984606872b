/*
 * Keeps the strip above the lobby in step with the player's session, his balance and the switches
 * of the activities. Events and changes of page lead to SetData or straight to UpdateAmt, which is
 * the one place that writes a fetched balance to the members and the text. figures_ brackets that
 * fetch, with Begin before it and Take after it, and a change of session empties the figures
 * through ForgetBalance. The withdraw bubble fetches nothing itself and relies on the amounts that
 * were stored last.
 */
#include "shell/bars/LobbyTopbar.h"

#include "core/push/WebsocketManager.h"
#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "engine/storage/Paths.h"
#include "services/account/AccountService.h"
#include "services/account/CashVouchers.h"
#include "services/activity/ActivityInfo.h"
#include "shell/bars/RegisterHint.h"
#include "shell/bars/Sidebar.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/SwipeBackGesture.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(LobbyTopbar);

namespace {

constexpr double kCountSeconds = 1;
constexpr double kSpinSeconds = 1;

LobbyTopbar* currentTopbar = nullptr;

}  // namespace

LobbyTopbar* LobbyTopbar::Current() {
  return currentTopbar;
}

void LobbyTopbar::OnCreate() {
  currentTopbar = this;
  isLoggedIn_.Set(PlayerInformation::Instance().IsLogin());
  ShowNewsPoint();
  OnTap(SidebarButton, Sidebar::Open);
  OnTap(LogoButton, [] { LobbyScene::Instance()->BackToLobbyHomeWnd(); });
  OnTap(RefreshButton, &LobbyTopbar::OnClickRefresh);
  OnTap(DepositButton, [] { LobbyScene::Instance()->OpenDepositWnd(); });
  OnTap(DepositMoreButton, [this] { DepositMoreList->setVisible(!DepositMoreList->isVisible()); });
  OnTap(DepositMoreBackdrop, &LobbyTopbar::CloseDepositMoreList);
  OnTap(CashcouponButton, &LobbyTopbar::OnClickCashcoupon);
  OnTap(WithdrawButton, [] { LobbyScene::Instance()->OpenWithdrawWnd(); });
  OnTap(LoginButton, [] { UIGlobal::DialogManager().ShowPopLogin(); });
  OnTap(RegisterButton, [] { UIGlobal::DialogManager().ShowPopRegister(); });

  // The site's own logo wins. A null image means that none is there, and the shipped picture takes
  // its place.
  const QImage& logo = LobbyGameListData::Instance().LogoSprite;
  logo.isNull() ? LogoImage->SetSource(QUrl::fromLocalFile(Paths::Shipped() + "/app_logo.png"))
                : LogoImage->SetImage(logo);
}

void LobbyTopbar::OnStart() {
  PlayerInformation& player = PlayerInformation::Instance();
  // Only empties the old figures and switches the layout. The fetch for the new player comes from
  // SetData, which LoginStateChange calls.
  Listen(PlayerSession::Changed(), [this] {
    ForgetBalance();
    isLoggedIn_.Set(PlayerInformation::Instance().IsLogin());
  });
  Listen(player.LoginStateChange, [this] { SetData(); });
  Listen(BalanceInDoubt(), [this] { figures_.Fail(); });
  Listen(AskAgain(), [this] { SetData(); });
  // IsReady is read before UpdateAmt begins its load, so it tells of the figures shown until now:
  // they count up to the new amount, while a first amount appears at once.
  Listen(player.PlayerInfoDataCallBack, [this] { Forget("the balance", UpdateAmt(figures_.IsReady())); });
  Listen(NewsCenterData::Instance().OnUpdateTotalUnreadNum, [this] { ShowNewsPoint(); });
  Listen(ActivityData::Instance().ReddotDataChange, [this] { ShowNewsPoint(); });
  Keep(LobbyScene::Instance()->AddChangeStacWndEvent([this](const QString& from, const QString& to) {
    CloseDepositMoreList();
    // Without the push channel nothing else tells of money that has moved.
    if (from == to || WebsocketManager::IsOpen()) return;
    const Unasked unasked;
    // Has to come before the fetch, so that kept balances can't answer it.
    DropKeptBalances();
    Forget("the balance", UpdateAmt(figures_.IsReady()));
  }));
  UIGlobal::SwipeBackGesture().OpenLobbySidebar = Sidebar::Open;
  UIGlobal::SwipeBackGesture().CloseLobbySidebar = Sidebar::Close;
  SetData();
}

void LobbyTopbar::OnDestroy() {
  // A newer bar may have put itself here before the old one goes, and its pointer must stay.
  if (currentTopbar == this) currentTopbar = nullptr;
  figures_.Drop();
}

// Empties the balance at once when the player changes, so that the next one never sees it.
void LobbyTopbar::ForgetBalance() {
  figures_.Forget();
  // With a balance of zero, an OpenWithdrawBubble that comes before the next fetch makes the
  // bubble hide instead of showing the last player's amounts.
  balance_ = canWithdrawAmount_ = 0;
  AmountText->CountTo(0, Money::Figure, 0);
  WithdrawTip->Hide();
  CloseDepositMoreList();
}

void LobbyTopbar::SetData() {
  const Unasked unasked;
  isLoggedIn_.Set(PlayerInformation::Instance().IsLogin());
  ShowNewsPoint();
  CurrencyUnitText->SetText(Money::Sign());
  if (isLoggedIn_.Get()) {
    Forget("the balance", UpdateAmt(false));
    Forget("the cash vouchers", LoadCashVoucherConfigAsync());
  } else {
    Forget("the registration's bonus", UpdateBonusTip());
  }
}

// Does nothing for a visitor. The login flag is set here too, because events can call this without
// passing through SetData.
Task<> LobbyTopbar::UpdateAmt(bool isPlayAnim) {
  if (!PlayerInformation::Instance().IsLogin()) co_return;
  isLoggedIn_.Set(true);
  const auto load = figures_.Begin();
  const auto balance = co_await ReadBalance();
  // Take decides whether this load's answer may be used. The lines below read through the pointer,
  // so they must stay behind this check.
  if (!figures_.Take(load, balance)) co_return;
  balance_ = balance->Balance;
  canWithdrawAmount_ = balance->CanWithdrawAmount;
  AmountText->CountTo(balance_, Money::Figure, isPlayAnim ? kCountSeconds : 0);
}

// A failure to load the activities is only logged. The text is set all the same, since the site's
// own hint needs no activity data.
Task<> LobbyTopbar::UpdateBonusTip() {
  try {
    co_await ActivityData::Instance().GetActivityInfo();
  } catch (...) {
    LogError("the activities' switches", std::current_exception());
  }
  BonusTipText->SetText(
      RegisterHint(LobbyGameListData::Instance().SiteData, ActivityData::Instance().ActivityInfoData));
}

Task<> LobbyTopbar::LoadCashVoucherConfigAsync() {
  // When the scheme can't be read, the button keeps the visibility it had.
  if (const auto config = co_await GetConfigAsync()) CashcouponButton->setVisible(config->IsActive);
}

Task<Ref<CashVoucherConfigData>> LobbyTopbar::GetConfigAsync() {
  return DataOrToast("the cash vouchers' scheme", AccountService::GetConfig());
}

Task<> LobbyTopbar::OnClickRefresh() {
  // The fetch isn't awaited, so the picture makes its one turn in a second however long the
  // balance takes. A way of 0.5 stands at 180 degrees.
  Forget("the balance", UpdateAmt(false));
  co_await Animate(kSpinSeconds, [this](double way) { RefreshImage->setRotation(360 * way); }, Ease::InOut);
}

Task<> LobbyTopbar::OnClickCashcoupon() {
  const auto config = co_await GetConfigAsync();
  // The bar may have been destroyed during the wait, so IsAlive is asked first. The scheme is
  // asked for again at each tap, as it may have ended since the button appeared.
  if (IsAlive() && config && config->IsActive)
    LobbyScene::Instance()->OpenCashVoucherWnd(
        config, [](const Decimal&) { LobbyScene::Instance()->OpenDepositWnd(); });
}

void LobbyTopbar::OpenWithdrawBubble() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (site && (site->AuditModel == WithdrawAuditModel::WIN_ONLY_NOT_AUDIT ||
               site->AuditModel == WithdrawAuditModel::WITHDRAWAL_AUDIT))
    WithdrawTip->SetBubble(balance_, canWithdrawAmount_);
}

void LobbyTopbar::ShowNewsPoint() {
  PointObject->setVisible(Sidebar::HasTips());
}
