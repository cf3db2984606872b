#include "core/stomp/StompClient.h"

void StompClient::Connect() {
  if (!Settings) throw std::invalid_argument("初始化 WebSocket 失败,请先设置 Settings ");
  if (init_) return DebugLog("启动任务失败,服务連線中", true);
  if (IsOpen()) DebugLog("websocket 重新連線");
  Forget("the start of a STOMP client", Start());
}

Task<> StompClient::Start() {
  init_ = true;
  Close();
  isWanted_ = true;
  try {
    QString url = UrlOfSettings();
    if (CustomUrlPath) url = co_await CustomUrlPath(Settings);
    // The client may have been closed while the hook made the address.
    if (isWanted_) {
      client_ = CreateClient(url);
      Listen();
      client_->ConnectAsync();
    }
  } catch (...) {
    DebugLog(DescribeError(std::current_exception()), true);
  }
  init_ = false;
}

QString StompClient::UrlOfSettings() const {
  const int port = Settings->Port.value_or(80);
  return (Settings->IsSSL ? "wss://" : "ws://") +
         (Settings->Ip.isEmpty() ? Settings->Hostname : Settings->Ip) +
         (port == 80 || port == 443 ? QString() : ':' + QString::number(port)) + Settings->Path;
}

std::unique_ptr<WebSocketWithIP> StompClient::CreateClient(const QString& url) const {
  auto client = std::make_unique<WebSocketWithIP>(url);
  client->WithSockJs();
  client->Origin = Settings->Origin();
  client->Host = Settings->Hostname;
  client->KeepAliveInterval = Settings->KeepAliveInterval;
  client->Headers = Settings->Headers;
  QStringList cookies;
  for (const auto& [name, value] : CustomCookies ? CustomCookies(*Settings) : NameValues())
    cookies << name + '=' + value;
  if (!cookies.isEmpty()) client->Headers.Set("Cookie", cookies.join("; "));
  return client;
}

void StompClient::Listen() {
  handlers_ = {
      client_->Opened.Subscribe([this] { TakeOpen(); }),
      client_->OnMessage.Subscribe([this](const QString& text) {
        const auto held = shared_from_this();
        TakeFrame(StompMessageSerializer::Deserialize(text));
      }),
      client_->Failed.Subscribe([this](const QString& error) { DebugLog("websocket error:" + error, true); }),
      client_->Closed.Subscribe([this](const CloseEventArgs& close) { TakeClose(close); }),
  };
}

void StompClient::TakeOpen() {
  DebugLog("websocket 開啟 : " + Settings->Hostname);
  retryCount_ = 0;
  SendFrame(StompMessage{StompCommand::CONNECT}
                .With("accept-version", "1.1,1.0")
                .With("heart-beat", "10000,10000"));
  OnOpenCall.Raise();
}

void StompClient::TakeFrame(const StompMessage& frame) {
  if (frame.Command == StompResponse::MESSAGE) return DispatchMessage(frame);
  if (frame.Command != StompResponse::CONNECTED) return;
  DebugLog("CONNECTED");
  isConnected_ = true;
  // The kept subscriptions are sent before the event is raised: those that its handlers add would be sent
  // twice otherwise.
  std::for_each(subscriptions_.rbegin(), subscriptions_.rend(),
                [this](auto& entry) { SendSubscription(entry); });
  OnConnected.Raise();
}

void StompClient::DispatchMessage(const StompMessage& frame) {
  const QString* const destination = frame.Headers.Find("destination");
  const QString* const id = frame.Headers.Find("subscription");
  if (!destination || !id) return;
  auto entry = std::ranges::find(subscriptions_, *destination, &SubscriptionInfo::Destination);
  if (entry == subscriptions_.end()) entry = std::ranges::find(subscriptions_, *id, &SubscriptionInfo::Id);
  if (entry == subscriptions_.end()) return;
  // A copy: it may unsubscribe itself.
  if (const MessageCallBack callBack = entry->CallBack) callBack(frame.Body);
}

void StompClient::TakeClose(const CloseEventArgs& close) {
  isConnected_ = false;
  const QString dropped = QStringLiteral("websocket 中斷狀態碼:%1").arg(close.Code);
  if (close.Code == CloseEventArgs::Normal || retryCount_ >= Settings->MaxRetries) {
    DebugLog(dropped, true);
    retryCount_ = 0;
    return OnClose.Raise(close);
  }
  DebugLog(dropped + QStringLiteral(" 5秒後嘗試重連%1/%2").arg(retryCount_).arg(Settings->MaxRetries), true);
  reconnect_ = Clock::Instance().After(kReconnectMilliseconds, [this, close] {
    const auto held = shared_from_this();
    ++retryCount_;
    OnClose.Raise(close);
    if (isWanted_) Connect();
  });
}

void StompClient::Close() {
  isWanted_ = isConnected_ = false;
  reconnect_.Cancel();
  handlers_.clear();
  client_.reset();
}

void StompClient::Subscribe(const QString& destination, MessageCallBack onMessageCallBack) {
  // A destination that no header can hold is refused now, not when the subscription is sent.
  StompMessage().With("destination", destination);
  if (std::ranges::count(subscriptions_, destination, &SubscriptionInfo::Destination) > 0)
    return DebugLog("SUBSCRIBE : FAILED topic " + destination + " already subscribe");
  subscriptions_.push_back({.Destination = destination, .CallBack = std::move(onMessageCallBack)});
  IsRunning() ? SendSubscription(subscriptions_.back()) : DebugLog("_client not ready ");
}

void StompClient::UnSubscribe(const QString& destination) {
  const auto entry = std::ranges::find(subscriptions_, destination, &SubscriptionInfo::Destination);
  if (entry == subscriptions_.end()) return;
  if (IsRunning()) SendFrame(StompMessage{StompCommand::UNSUBSCRIBE}.With("id", entry->Id));
  subscriptions_.erase(entry);
}

QString StompClient::Escape(const QString& text) {
  static const QString kPlain = QStringLiteral("@*_+-./");
  QString escaped;
  for (const QChar letter : text) {
    const char16_t code = letter.unicode();
    if (kPlain.contains(letter) || (code < 128 && letter.isLetterOrNumber())) {
      escaped += letter;
    } else {
      escaped += (code < 256 ? QStringLiteral("%%1") : QStringLiteral("%u%1"))
                     .arg(QString::number(code, 16).toUpper().rightJustified(code < 256 ? 2 : 4, u'0'));
    }
  }
  return escaped;
}

void StompClient::SendSubscription(SubscriptionInfo& subscription) {
  subscription.Id = "sub-" + QString::number(idSymbol_++);
  SendFrame(StompMessage{StompCommand::SUBSCRIBE}
                .With("id", subscription.Id)
                .With("destination", subscription.Destination));
}

void StompClient::SendFrame(const StompMessage& frame) {
  const QString text = SockJSStompMessageSerializer::Serialize(frame);
  Send(text, [this, alive = weak_from_this(), text](bool wentOut) {
    if (!alive.expired()) DebugLog(QStringLiteral("send : %1  %2").arg(wentOut ? "True" : "False", text));
  });
}

void StompClient::Send(const QString& message, std::function<void(bool)> completed) {
  if (IsOpen()) return client_->Send(message, std::move(completed));
  if (completed) completed(false);
}
