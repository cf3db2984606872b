#pragma once

// WebSocketEventManager hands the server's pushes to whoever has subscribed to their type, such as an open
// window, and names all types.

#include <QHash>
#include <QString>

#include "core/common/Singleton.h"
#include "engine/Event.h"

class WebSocketEventManager : public Singleton<WebSocketEventManager> {
 public:
  using Name = QLatin1String;
  static constexpr Name EventUPDATE_AMOUNT{"UPDATE_AMOUNT"};
  static constexpr Name EventSITE_MSG{"SITE_MSG"};
  static constexpr Name EventSITE_MSG_POPUP{"SITE_MSG_POPUP"};
  static constexpr Name EventDEPOSIT_SUCCESS_BURIAL_POINT{"DEPOSIT_SUCCESS_BURIAL_POINT"};
  static constexpr Name EventRECHARGE_ADD{"recharge_add"};
  static constexpr Name EventBET_ADD{"bet_add"};
  static constexpr Name EventVIP_UP{"vip_up"};
  static constexpr Name EventJackpotExchangeStatus{"jackpot_exchange_status"};
  static constexpr Name EventJackpotWalletChange{"jackpot_wallet_change"};
  static constexpr Name EventJackpotPoolChanged{"jackpot_pool_changed"};
  static constexpr Name EventGameNotifyConfig{"GAME_NOTIFY_CONFIG"};
  static constexpr Name EventProfitLossRecharge{"PROFIT_LOSS_RECHARGE"};
  static constexpr Name EventNotificationBonus{"notification_bonus"};
  static constexpr Name EventNotificationDefrost{"notification_defrost"};
  static constexpr Name EventGivenPacket{"given_packet"};
  static constexpr Name EventGrabPacket{"grab_packet"};
  static constexpr Name EventManualBatchDepositPlayerReceive{"MANUAL_BATCH_DEPOSIT_PLAYER_RECEIVE"};
  static constexpr Name FirstGetRecommendCoin{"first_get_recommend_coin"};
  static constexpr Name KickoutAPIPlayer{"KICKOUT_API_PLAYER"};
  static constexpr Name UnReceiveBonus{"un_receive_bonus"};

  // Repeated refreshes after pushes are answered from the caches for this long.
  static constexpr int CACHE_TIME_SEC_PREVENT_SHORT_SUCCESSION = 5;

  // The handlers of a type run in the order of registration.
  Subscription RegisterEventHandler(const QString& bizType, std::function<void(QString content)> handler);
  void TriggerWebSocketEvent(const QString& bizType, const QString& content);

 private:
  QHash<QString, std::shared_ptr<Event<QString>>> eventHandlers_;
};
