#pragma once

// The exchange's section of the jackpot window: the pool, and the player's task while one runs, else the
// offer. It tells the player, once, how his task has ended.

#include "core/common/Ref.h"
#include "engine/LatestCall.h"
#include "vip/jackpot/exchange/JackpotRedeemOfferComponent.h"
#include "vip/jackpot/exchange/JackpotTaskProgressComponent.h"

class JackpotTaskProgressWnd : public UIComponent {
 public:
  Property<QString> TitleText{this, "title"};
  Part<TextItem> ExchangePoolAmountText{this, "ExchangePoolAmount"};
  Part<TextItem> ExchangeProbabilityText{this, "ExchangeRateText"};
  Part<ButtonItem> HelpButton{this, "ExchangeHelpButton"};
  Part<::JackpotRedeemOfferComponent> JackpotRedeemOfferComponent{this, "RedeemOffer"};
  Part<::JackpotTaskProgressComponent> JackpotTaskProgressComponent{this, "TaskProgress"};
  Part<ButtonItem> RetryButton{this, "ReloadButton"};

  // isWait: an exchange has just been made.
  Task<> SetData(PlatformCurrencyData record, bool isWait);
  void ShowCoins(const Decimal& coins);
  // The task: its money may have been released, or another made elsewhere.
  Task<> Renew();

 protected:
  void OnCreate() override;

 private:
  // Nothing at all when the server doesn't say whether one runs.
  using ExchangeTask = std::optional<Ref<JackpotExchangeScheduleData>>;

  // Asks again while an exchange is awaited.
  Task<> ShowTask(LatestCall::Ticket load, Ref<JackpotExchangeData> data);
  Task<ExchangeTask> ScheduleExchangeAsync();
  void ShowPool();
  void ShowPanels(const Ref<JackpotExchangeScheduleData>& task, bool isAwaited);
  Task<> AnnounceEnd(Ref<JackpotExchangeScheduleData> task);
  void OnWebSocketJackpot_exchange_status(const QString& content);
  void ShowReceivedNotify(const Decimal& siteAmount);
  void ShowExpired();
  Action RefreshAction();
  Task<> RefreshTransactionData();
  void ClickHelpButton();

  PlatformCurrencyData record_;
  Ref<JackpotExchangeData> data_;
  LatestCall loads_;
  ClockTimer nextAsk_;
  // The push and the schedule both tell of an end, in either order. Holds until the next task begins: what
  // still runs once no answer can be from before the end.
  std::optional<int64_t> endAnnouncedAt_;
  Property<bool> hasFailed_{this, "failed"};
};
