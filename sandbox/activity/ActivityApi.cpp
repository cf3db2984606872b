// Paths that a start asks for, with nothing behind them.
#include "platform/Area.h"

SANDBOX_AREA(ActivityApi) {
  const auto forPlayer = [&platform](const JsonValue& data) {
    return platform.ForPlayer([data](Account&, const HttpRequest&) { return Success(data); });
  };
  router.Post("/activity-api/autoAllocation/edit", forPlayer(true));
}
