/*
 * Follows requests from the OnRequest hook to the OnResponse hook, so that a test can tell when
 * the client has gone quiet. The hooks pass on what they get unchanged. The waiting list holds
 * weak pointers, so watching keeps no request alive.
 */
#include "support/watch/RequestWatch.h"

RequestWatch::RequestWatch() {
  sinceLast_.start();
  requests_ = Globals::ApiSettings().OnRequest.Subscribe([this](Ref<ApiRequest> request) {
    waiting_.push_back(request.Pointer());
    sinceLast_.restart();
    return request;
  });
  responses_ = Globals::ApiSettings().OnResponse.Subscribe([this](Ref<ApiResponse> response) {
    if (!response->Request) return response;  // a test has made this response without a request
    const QString path = response->Request->Path.section('?', 0, 0);
    // Paths are noted when the reply comes, and only those that begin with a slash.
    if (path.startsWith('/') && !Paths.contains(path)) Paths << path;
    std::erase_if(waiting_, [&](const auto& known) { return known.lock() == response->Request.Pointer(); });
    sinceLast_.restart();
    return response;
  });
}

bool RequestWatch::IsQuietFor(int milliseconds) {
  // A request that was dropped without a reply would otherwise count as waiting for ever.
  std::erase_if(waiting_, [](const auto& request) { return request.expired(); });
  return waiting_.empty() && sinceLast_.hasExpired(milliseconds);
}

void RequestWatch::Disown() {
  for (const auto& known : waiting_) {
    if (const auto request = known.lock()) request->UseResponseEvent = false;
  }
}
