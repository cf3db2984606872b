#include "platform/Area.h"

#include "platform/Untidy.h"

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
  return [&](HttpRequest request) -> Delivery {
    const auto answer = [&](const HttpRequest& asked) {
      return Untidy::Sent(platform, asked, router.Answer(asked));
    };
    platform.Faults.RememberReads(answer);
    if (request.Path.startsWith("/__sandbox/")) return {router.Answer(request)};
    // A browser's header lists languages in its own way. Its pages speak the language that a client named
    // last.
    const QString language = QString::fromLatin1(request.Headers.Get("Accept-Language"));
    if (platform.Site["supportLanguages"].Contains(language)) platform.Language = language;
    request.Language = platform.Language;
    platform.Requests.Add(request);
    return platform.Faults.Deliver(request, [&] { return answer(request); });
  };
}

}  // namespace Areas
