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

  // Fills the section. isWait tells that an exchange has just been made.
  Task<> SetData(PlatformCurrencyData record, bool isWait);
  void ShowCoins(const Decimal& coins);
  // Renews the player's task: its money may have been released, or a new exchange made on another device.
  Task<> Renew();

 protected:
  void OnCreate() override;

 private:
  // The player's task, which is null when none runs. Absent when the server doesn't say whether one runs.
  using ExchangeTask = std::optional<Ref<JackpotExchangeScheduleData>>;

  // Loads the player's task and shows the panels. Asks again while an exchange is awaited.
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
  // When the player was told of his task's end, which a push and the schedule both report, in either order.
  // Reset once the next task runs, by an answer that can't be from before the end.
  std::optional<int64_t> endAnnouncedAt_;
  Property<bool> hasFailed_{this, "failed"};
};
