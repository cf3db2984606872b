#include "core/push/WebsocketManager.h"

#include "core/common/Singleton.h"
#include "core/push/WebsocketClient.h"

namespace {

struct PushChannel : Singleton<PushChannel> {
  std::shared_ptr<WebsocketClient> Client;
  std::vector<Subscription> Forwarding;
  NameValues UrlArgs;
  int Counter = 0;
};

// Encodes only letters that would break the request line: the server expects "&" and "+" as they are.
QString EncodeUrlArg(const QString& text) {
  return QString::fromLatin1(QUrl::toPercentEncoding(text, "!\"$%&'()*+,/:;<=>?@[\\]^`{|}"));
}

Task<QString> PathWithUrlArgs(std::shared_ptr<WebSocketSettings> settings) {
  QString path = settings->Path;
  char lead = '?';
  for (const auto& [key, value] : PushChannel::Instance().UrlArgs)
    path += std::exchange(lead, '&') + EncodeUrlArg(key) + '=' + EncodeUrlArg(value);
  co_return path;
}

}  // namespace

void WebsocketManager::Init(WebSocketSettings webSocketSettings) {
  Close();
  PushChannel& channel = PushChannel::Instance();
  channel.Client = WebsocketClientFactory::CreateWebsocketClient<WebsocketClient>(
      std::make_shared<WebSocketSettings>(std::move(webSocketSettings)));
  channel.Client->CustomUrlPath = PathWithUrlArgs;
  channel.Forwarding = {
      channel.Client->OnMessage.Subscribe([](const QString& text) { OnMessage.Raise(text); }),
      channel.Client->OnOpenCall.Subscribe([] { OnOpen.Raise(); }),
      channel.Client->OnClose.Subscribe([](const CloseEventArgs& close) { OnEnd.Raise(close); }),
  };
}

void WebsocketManager::AddUrlArg(const QString& key, const QString& value) {
  PushChannel::Instance().UrlArgs.Set(key, value);
}

void WebsocketManager::ClearUrlArg() {
  PushChannel::Instance().UrlArgs.Clear();
}

void WebsocketManager::Connect() {
  const auto& client = PushChannel::Instance().Client;
  if (!client) throw std::logic_error("websocket not init");
  client->Connect();
}

void WebsocketManager::Close() {
  if (const auto& client = PushChannel::Instance().Client) client->Close();
}

bool WebsocketManager::IsOpen() {
  const auto& client = PushChannel::Instance().Client;
  return client && client->IsOpen();
}

int WebsocketManager::MessageReceiveCounter() {
  int& counter = PushChannel::Instance().Counter;
  return counter = (counter + 1) % 1000;
}
