// Paths that a start asks for, with nothing behind them.
#include "platform/Area.h"

SANDBOX_AREA(ActivityApi) {
  router.Post("/activity-api/activity/homePop.html",
              [](const HttpRequest&) { return Success(JsonValue::Array()); });

  const auto forPlayer = [&platform](const JsonValue& data) {
    return platform.ForPlayer([data](Account&, const HttpRequest&) { return Success(data); });
  };
  router.Get("/fund-api/playerWalletManual/rewardInfo", forPlayer(JsonValue::Array()));
  router.Post("/activity-api/autoAllocation/edit", forPlayer(true));
  router.Post("/merchant-api/deviceNotification/registerFcmToken", forPlayer(true));
}
