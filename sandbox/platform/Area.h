#pragma once

// An area of the platform adds its paths and controls by itself:
//
//   SANDBOX_AREA(Coupons) {
//     router.Get("/player-api/coupons", platform.ForPlayer([&](Account& player, const HttpRequest& asked) {
//       return Success(RecordsOf(player.State<CouponBook>(), asked.Needed("status")));
//     }));
//     router.Control("POST", "coupon", [&](const JsonValue& order) { Give(platform.Named(order)); });
//   }

#include "platform/Platform.h"
#include "server/Paging.h"
#include "server/Router.h"

namespace Areas {

using Adder = void (*)(Router&, Platform&);

bool Register(Adder adder);
void AddAll(Router& router, Platform& platform);
// Makes the function with which a server answers requests to the platform. It also counts them and applies
// the faults that a control has ordered.
HttpHandler Serve(const Router& router, Platform& platform);

}  // namespace Areas

#define SANDBOX_AREA(Name)                                                              \
  static void Add##Name(Router&, Platform&);                                            \
  [[maybe_unused]] static const bool registeredArea##Name = Areas::Register(Add##Name); \
  static void Add##Name([[maybe_unused]] Router& router, [[maybe_unused]] Platform& platform)
