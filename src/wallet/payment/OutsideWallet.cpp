#include "wallet/payment/OutsideWallet.h"

#include "data/UserNotices.h"
#include "shell/popups/OutsidePage.h"
#include "ui/loading/LoadingScope.h"

Task<bool> OutsideWallet::OpenPage(QString accountId, QString accountType) {
  LoadingScope loading;
  const auto reply = co_await FundService::GetHobInfo(accountId, accountType, "register");
  loading.End();
  if (OutsidePage::OpenOrHandOver(WalletAnswer(reply).UrlLink)) co_return true;
  // Without a reply the player has been told already that no answer came.
  if (reply) UserNotices::Toast(!reply->Message.isEmpty() ? reply->Message : "[E90001] No Message");
  co_return false;
}
