#include "core/push/WebsocketClient.h"

void WebsocketClient::Connect() {
  if (!Settings) throw std::logic_error("websocket Settings is null");
  if (Settings->Hostname.isEmpty())
    throw std::invalid_argument("初始化 WebSocket 失败,请先设置 Settings.Domain ");
  if (!Settings->Port) throw std::invalid_argument("初始化 WebSocket 失败,请先设置 Settings.Port");
  if (init_) return DebugLog("启动任务失败,服务連線中", true);
  if (IsOpen()) DebugLog("websocket 重新連線");
  Forget("the start of a WebSocket", Start());
}

Task<> WebsocketClient::Start() {
  init_ = true;
  Close();
  isWanted_ = true;
  try {
    auto created = co_await CreateClient();
    // The client may have been closed while the hook made the path.
    if (isWanted_) {
      client_ = std::move(created);
      Listen();
      client_->ConnectAsync();
    }
  } catch (...) {
    DebugLog(DescribeError(std::current_exception()), true);
  }
  init_ = false;
}

Task<std::shared_ptr<WebSocketWithIP>> WebsocketClient::CreateClient() {
  QString path = Settings->Path;
  if (CustomUrlPath) path = co_await CustomUrlPath(Settings);
  const WebSocketSettings& settings = *Settings;
  const QString port = QString::number(settings.Port.value());
  const QString& address = settings.Ip.isEmpty() ? settings.Hostname : settings.Ip;

  auto client =
      std::make_shared<WebSocketWithIP>((settings.IsSSL ? "wss://" : "ws://") + address + ':' + port + path);
  retryCount_ = 0;
  client->Origin = (settings.IsSSL ? "https://" : "http://") + settings.Hostname + ':' + port + '/';
  client->Host = settings.Hostname;
  client->KeepAliveInterval = settings.KeepAliveInterval;
  client->Headers = settings.Headers;
  // The log gets only the headers' names: their values identify the device.
  QString names;
  for (const auto& [name, value] : settings.Headers) names += "Add Header - Key: " + name + '\n';
  if (!names.isEmpty()) DebugLog("WebsocketClient Header - " + names);
  co_return client;
}

void WebsocketClient::Listen() {
  subscriptions_ = {
      client_->Opened.Subscribe([this] {
        DebugLog("websocket 開啟");
        OnOpenCall.Raise();
      }),
      client_->OnMessage.Subscribe([this](const QString& text) {
        if (!text.isEmpty()) OnMessage.Raise(text);
      }),
      client_->Failed.Subscribe([this](const QString& error) {
        DebugLog("websocket error:" + error, true);
        OnError.Raise(error);
      }),
      client_->Closed.Subscribe([this](const CloseEventArgs& close) { TakeClose(close); }),
  };
}

void WebsocketClient::TakeClose(const CloseEventArgs& close) {
  const QString dropped = QStringLiteral("websocket 中斷狀態碼:%1").arg(close.Code);
  if (close.Code == CloseEventArgs::Normal || retryCount_ >= Settings->MaxRetries) {
    DebugLog(dropped, true);
    return OnClose.Raise(close);
  }
  DebugLog(dropped + QStringLiteral(" 1秒後嘗試重連%1/%2").arg(retryCount_).arg(Settings->MaxRetries), true);
  reconnect_ = Clock::Instance().After(kReconnectMilliseconds, [this] {
    ++retryCount_;
    client_->ConnectAsync();
  });
}

void WebsocketClient::Send(const QString& message, std::function<void(bool)> completed) {
  if (IsOpen()) return client_->Send(message, std::move(completed));
  DebugLog("發送失敗client尚未連線", true);
  if (completed) completed(false);
}

void WebsocketClient::Close() {
  isWanted_ = false;
  reconnect_.Cancel();
  subscriptions_.clear();
  client_.reset();
}
