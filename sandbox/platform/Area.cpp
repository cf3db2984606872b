#include "platform/Area.h"

namespace Areas {
namespace {

std::vector<Adder>& Adders() {
  static std::vector<Adder> adders;
  return adders;
}

}  // namespace

bool Register(Adder adder) {
  Adders().push_back(adder);
  return true;
}

void AddAll(Router& router, Platform& platform) {
  for (const Adder add : Adders()) add(router, platform);
}

HttpHandler Serve(const Router& router, Platform& platform) {
  return [&](const HttpRequest& request) -> Delivery {
    if (request.Path.startsWith("/__sandbox/")) return {router.Answer(request)};
    platform.Requests.Add(request);
    return platform.Faults.Deliver(request, [&] { return router.Answer(request); });
  };
}

}  // namespace Areas
