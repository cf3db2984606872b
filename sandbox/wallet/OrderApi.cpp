// Serves the payment page and the providers' pictures, and adds controls that pay or refuse an order in place
// of banks and reviewers.

#include "art/Encode.h"
#include "platform/Area.h"
#include "server/Validators.h"
#include "wallet/ChannelArt.h"
#include "wallet/Orders.h"
#include "wallet/ProviderPage.h"

namespace {

// Searches the orders of all accounts and returns the first that fits together with its owner, or
// two null pointers. The pointers lead to the stored objects, so callers can change the order
// through them.
template <class Fits>
std::pair<Account*, Order*> FindOrder(const Platform& platform, Fits fits) {
  for (Account* account : platform.Accounts.All())
    for (Order& order : account->State<Orders>().All)
      if (fits(order)) return {account, &order};
  return {};
}

// The order that a control means: the one of its "orderNo", else the newest that waits.
std::pair<Account*, Order*> NamedOrder(const Platform& platform, const JsonValue& control) {
  // A number is looked up across all players and may lead to an order that has already ended;
  // paying or refusing that one is then turned down by EndOrder.
  if (control.Contains(u"orderNo")) {
    const auto found =
        FindOrder(platform, [&](const Order& order) { return order.Number == control["orderNo"].ToText(); });
    if (found.second) return found;
    throw std::runtime_error("there is no such order");
  }
  Account& account = platform.Named(control);
  auto& orders = account.State<Orders>().All;
  // Orders are appended as they are placed, so searching from the back finds the newest waiting
  // one.
  const auto newest =
      std::ranges::find(orders.rbegin(), orders.rend(), Order::State::Waiting, &Order::Status);
  if (newest == orders.rend()) throw std::runtime_error("no order waits");
  return {&account, &*newest};
}

// Serves both showing and submitting. A submitted action is carried out first, so the page below
// already shows the outcome. The token alone finds the order and its owner, without a session.
HttpReply PaymentPage(Platform& platform, const HttpRequest& request) {
  const QString token = request.Field("token").ToText();
  const auto [account, order] = FindOrder(platform, [&](const Order& each) { return each.Token == token; });
  if (!order) return HttpReply::NotFound();
  // A form that is sent again after the order has ended just shows the outcome, where PayOrder or
  // RefuseOrder would throw.
  if (request.Method == "POST" && order->Status == Order::State::Waiting) {
    if (request.Form("action") == "pay") PayOrder(platform, *account, *order);
    if (request.Form("action") == "cancel") RefuseOrder(platform, *account, *order);
  }

  const QString amount = MoneyText(platform, order->Amount);
  ProviderPage page{order->ChannelName, order->ChannelCode,
                    "Payment to " + platform.Site["siteName"].ToText(), amount};
  page.Rows = {{"Order", order->Number},
               {"Created", PlatformTime::Format(order->CreatedAt, "yyyy-MM-dd HH:mm")}};
  if (!order->Protocol.isEmpty()) page.Rows.emplace_back("Network", order->Protocol);
  // The rows show what the order still holds: a voucher's bonus that went to another order is gone
  // from here.
  for (const OrderBonus& bonus : order->Bonuses)
    page.Rows.emplace_back(bonus.Title, "+" + MoneyText(platform, bonus.Amount));
  if (order->Status == Order::State::Waiting) {
    page.Buttons = {{"pay", "Pay " + amount}, {"cancel", "Cancel this payment"}};
  } else {
    // An order that no longer waits is either paid or refused, so everything but Paid reads as
    // cancelled.
    page.IsGoodOutcome = order->Status == Order::State::Paid;
    page.Outcome = page.IsGoodOutcome ? "Paid. You can go back to the app." : "This payment was cancelled.";
  }
  return page.Reply(request);
}

// The picture of that name: {name}.png is an icon, {name}.logo.png a logo, {pay account}.qr.png a payee's QR
// code.
HttpReply PayPicture(const QString& file) {
  // For "7.qr.png" the name is "7" and the kind "qr"; for "abc.png" the kind is empty, as nothing
  // stands between the name and the extension.
  const QString name = file.section('.', 0, 0);
  const QString kind = file.section('.', 1, -2);
  QImage image;
  if (kind.isEmpty()) image = PaintPayIcon(name);
  if (kind == "logo") image = PaintPayLogo(name);
  if (const DepositAccount* account = FindDepositAccount(name).second; account && kind == "qr")
    image = PaintQrCode("DEMO " + account->Payee.Number);
  // An unknown kind, or a "qr" for an unknown account, leaves the image null and ends here.
  if (image.isNull()) return HttpReply::NotFound();
  return HttpReply::Text(200, ContentTypeOf(file),
                         EncodePicture(image, file.endsWith(".webp") ? "webp" : "png"));
}

}  // namespace

SANDBOX_AREA(OrderApi) {
  router.Get("/pay", [&](const HttpRequest& request) { return PaymentPage(platform, request); });
  router.Post("/pay", [&](const HttpRequest& request) { return PaymentPage(platform, request); });
  // All three folders lead to the same pictures, and only the last part of the path counts.
  for (const char* folder : {"/demo/pay/", "/resources/common/demo/pay/", "/mp/webp/deposit/account-icon/"})
    router.Folder(folder,
                  [](const HttpRequest& request) { return PayPicture(request.Path.section('/', -1)); });

  router.Control("GET", "orders", [&](const JsonValue& control) {
    JsonValue records = JsonValue::Array();
    for (const Order& order : platform.Named(control).State<Orders>().All) records.Append(order.Record());
    return records;
  });
  // The two controls differ only in the function that ends the order. It is copied into the
  // handler because the loop's variables are gone by the time a request arrives.
  for (const auto& [name, end] : {std::pair("pay-order", &PayOrder), std::pair("refuse-order", &RefuseOrder)})
    router.Control("POST", name, [&platform, end = end](const JsonValue& control) {
      const auto [account, order] = NamedOrder(platform, control);
      end(platform, *account, *order);
      return order->Record();
    });
}
