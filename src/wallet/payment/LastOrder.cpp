#include "wallet/payment/LastOrder.h"

#include "data/WebSocketEventManager.h"
#include "engine/OutsideAddress.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/OutsidePage.h"
#include "ui/UIComponent.h"

void LastOrder::Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order) {
  owner_ = {};
  channel_ = channel;
  order_ = order;
  deposits_ = WebSocketEventManager::Instance().RegisterEventHandler(WebSocketEventManager::EventRECHARGE_ADD,
                                                                     [this](const QString&) { Forget(); });
  codeRunsOut_.Cancel();
  if (WayBack() == Way::Code)
    codeRunsOut_ = Clock::Instance().After(DepositPayLink::kCodePeriod / std::chrono::milliseconds(1),
                                           [this] { Forget(); });
  Changed.Raise();
}

void LastOrder::Open() const {
  LobbyScene* const lobby = LobbyScene::Instance();
  if (!IsThere() || !lobby) return;
  switch (WayBack()) {
    case Way::Code:
      return lobby->OpenOnlinePaymentWnd(channel_, order_);
    case Way::Page:
      OutsidePage::OpenOrHandOver(order_->PayResult->PayLink,
                                  TextOf("DepositSuccessful", {{"TransactionNo", order_->OrderNo}}));
      return;
    case Way::Transactions:
      return lobby->OpenAccountDetailWnd();
  }
}

void LastOrder::Forget() {
  order_ = nullptr;
  deposits_.End();
  codeRunsOut_.Cancel();
  Changed.Raise();
}

bool LastOrder::IsThere() const {
  return order_ && owner_.Now() == PlayerSession::Presence::Here;
}

LastOrder::Way LastOrder::WayBack() const {
  if (order_->IsTransfer()) return Way::Transactions;
  if (order_->HasPayCode()) return Way::Code;
  return OutsideAddress::MayOpen(order_->PayResult->PayLink) ? Way::Page : Way::Transactions;
}
