#include "wallet/payment/LastOrder.h"

#include "data/PlayerInformation.h"
#include "data/WebSocketEventManager.h"
#include "engine/OutsideAddress.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/UIComponent.h"
#include "wallet/payment/OutsidePage.h"

namespace {

// A guest keeps his when he gets an account.
QString CurrentPlayerId() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  return player ? player->Id : QString();
}

}  // namespace

void LastOrder::Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order) {
  playerId_ = CurrentPlayerId();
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
  return order_ && playerId_ == CurrentPlayerId();
}

LastOrder::Way LastOrder::WayBack() const {
  if (order_->IsTransfer()) return Way::Transactions;
  if (order_->HasPayCode()) return Way::Code;
  return OutsideAddress::MayOpen(order_->PayResult->PayLink) ? Way::Page : Way::Transactions;
}
