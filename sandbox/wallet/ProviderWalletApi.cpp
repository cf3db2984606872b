// The game providers' own wallets. Games play straight on the ledger, so nothing is ever left in one.
#include "platform/Area.h"

SANDBOX_AREA(ProviderWalletApi) {
  for (const char* transfer : {"fetchBalance", "recover", "deposit"})
    router.Post(QStringLiteral("/game-api/thirdPartyWallet/") + transfer,
                platform.ForPlayer([](Account&, const HttpRequest& request) {
                  request.Needed("apiId");
                  return Success(true);
                }));
}
