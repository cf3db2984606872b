// The push channel. A client opens it with its session's token, and gets what the platform pushes to the
// account.

#include "platform/Area.h"
#include "push/PushSocket.h"

namespace {

// The open connections by the token with which they were opened. A token is good until the account gets a new
// session.
struct PushChannels {
  // A socket is deleted together with its TCP connection, and QPointer then turns null instead of
  // dangling. One token may have several connections.
  std::multimap<QString, QPointer<PushSocket>> ByToken;

  // Sweeps out closed and deleted sockets first, so the pointers it returns are open ones, meant
  // for use at once. The list is a copy: closing a socket while looping over it doesn't disturb
  // the map.
  std::vector<PushSocket*> Of(const Account& account) {
    std::erase_if(ByToken, [](const auto& channel) { return !channel.second || !channel.second->IsOpen(); });
    std::vector<PushSocket*> sockets;
    for (const auto& [token, socket] : ByToken)
      if (token == account.PushToken) sockets.push_back(socket);
    return sockets;
  }
};

JsonValue PushedAmounts(const Account& account) {
  return JsonValue::Object({{"balance", account.Balance().ToString()},
                            {"canWithdrawAmount", account.Ledger.Withdrawable().ToString()},
                            {"username", account.Username}});
}

}  // namespace

SANDBOX_AREA(PushChannel) {
  // The handlers below keep a copy of this lambda, since they run after this local is gone. It
  // asks for the state at each call and so finds the new one after a reset.
  const auto socketsOf = [&](const Account& account) { return platform.State<PushChannels>().Of(account); };

  router.Get("/websocket-api/ws.do", [&](const HttpRequest& request) {
    const QString token = request.Query.queryItemValue("wsToken", QUrl::FullyDecoded);
    const auto holdsToken = [&](const Account* account) { return account->PushToken == token; };
    // The empty token is refused by itself, so that it can't match an account whose PushToken is
    // empty.
    if (token.isEmpty() || std::ranges::none_of(platform.Accounts.All(), holdsToken))
      return HttpReply::Text(401, "text/plain", "the token is of no session");
    // The token is captured by value because the callback runs after this handler has returned.
    return PushSocket::Accept(request, [&, token](PushSocket* socket) {
      platform.State<PushChannels>().ByToken.emplace(token, socket);
    });
  });

  platform.OnPush.push_back(
      [socketsOf](const Account& account, const QString& bizType, const JsonValue& content) {
        for (PushSocket* const socket : socketsOf(account)) {
          // Without content, the amounts are read from the account at the moment of sending;
          // content that the caller gives goes out as it is.
          const bool isAmount = bizType == "UPDATE_AMOUNT" && content.IsNull();
          socket->Send(Json::Write(JsonValue::Object(
              {{"bizType", bizType}, {"content", isAmount ? PushedAmounts(account) : content}})));
        }
      });

  router.Control("POST", "push", [&, socketsOf](const JsonValue& order) {
    const Account& account = platform.Named(order);
    const QString bizType = order["bizType"].ToText();
    if (order.Contains(u"text")) {
      // Goes out without the bizType envelope, so a control can send a text that isn't even JSON.
      for (PushSocket* const socket : socketsOf(account)) socket->Send(order["text"].ToText().toUtf8());
    } else if (order.Contains(u"burst")) {
      // The content is the running number: a burst of 3 pushes 0, 1 and 2, which shows the order
      // and any loss.
      for (int64_t number = 0; number < order["burst"].ToInt64(); ++number)
        platform.Push(account, bizType, number);
    } else {
      platform.Push(account, bizType, order["content"]);
    }
  });
  router.Control("DELETE", "push", [&, socketsOf](const JsonValue& order) {
    for (PushSocket* const socket : socketsOf(platform.Named(order)))
      socket->Close(static_cast<int>(order["status"].ToInt64(1006)));
  });
  router.Control("GET", "push", [&, socketsOf](const JsonValue& order) {
    const std::vector<PushSocket*> sockets = socketsOf(platform.Named(order));
    int pings = 0;
    // Counts the pings of connections that are still open; those of a closed one drop out of the
    // sum.
    for (const PushSocket* const socket : sockets) pings += socket->Pings();
    return JsonValue::Object({{"open", sockets.size()}, {"pings", pings}});
  });
}
