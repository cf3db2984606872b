#pragma once

// The jackpot's exchange inside the game window: what the floating button's taps do, and what the headers
// and that button show of it. At most one of its popups stands in the game's place. Each is made when it is
// asked for, so that a game's start doesn't pay for them.

#include "core/common/Ref.h"
#include "engine/LatestCall.h"
#include "engine/scene/Scene.h"
#include "services/jackpot/JackpotExchangeModels.h"
#include "ui/UIComponent.h"

class PlayGameWnd;

class PlayGameExchange : public UIComponent {
 public:
  Part<TemplateItem> ExchangeTemplate{this, "ExchangeTemplate"};
  Part<TemplateItem> TaskProgressTemplate{this, "TaskProgressTemplate"};
  Part<TemplateItem> RemindTemplate{this, "RemindTemplate"};

  // Connects the exchange with the game's window, in which it lies.
  void Join(PlayGameWnd& window);
  bool IsExchangeActive() const { return isExchangeActive_; }

  void ClickExchangeButton();
  Task<> ClickScheduleButton();
  void ClickFinishButton(const QString& contentText);
  void HidePopup();

  Task<> GetJackpotInfo();
  Task<> RefreshTransactionData();

 private:
  Task<> ReloadAfterWrite();
  Task<> GetJackpotExchangeInfo();
  Task<> ScheduleExchange();

  template <class Popup>
  Popup& ShowPopup(const TemplateItem& source);
  void FillPopup();
  Action BackToGame();

  void OnExchangeStatus(const QString& content);
  void OnWalletChange();
  void UpdateFloatingBtnStatus(ExchangeStatus status);
  void SetShowExchange(bool isShow);
  void ShowTipSchedule(bool isShow);
  void UpdateUsableCurrency(const Decimal& amount);
  void UpdateFrozenPrize(const Decimal& amount);

  PlayGameWnd* window_ = nullptr;
  bool isExchangeActive_ = false;
  Decimal usableCurrency_;
  Ref<JackpotExchangeData> offer_;
  Ref<JackpotExchangeScheduleData> task_;
  LatestCall offerRequests_;
  LatestCall taskRequests_;
  ClockTimer nextAsk_;
  ClockTimer lookAgain_;
  std::shared_ptr<SceneComponent> popup_;
};
