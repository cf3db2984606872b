#include "wallet/payment/OutsideWallet.h"

#include "data/UserNotices.h"
#include "engine/OutsideAddress.h"

Task<bool> OutsideWallet::OpenPage(QString accountId, QString accountType) {
  const auto reply = co_await FundService::GetHobInfo(accountId, accountType, "register");
  const QString page = WalletAnswer(reply).UrlLink;
  if (!page.isEmpty() && OutsideAddress::OpenInSystemBrowser(page)) co_return true;
  UserNotices::Toast(reply && !reply->Message.isEmpty() ? reply->Message : "[E90001] No Message");
  co_return false;
}
