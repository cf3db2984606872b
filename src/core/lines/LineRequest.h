#pragma once

// The requests of a search for a line. No global hook hears of them, so that a dead candidate shows no
// prompt.

#include "core/api/ApiOperation.h"

namespace LineRequest {

// Makes a request to a server that may become the line, and so may learn the device.
inline ApiOperation::Pointer ToCandidate(const QString& url, int timeoutSeconds) {
  const auto operation = ApiOperation::Create(url)->Events(false, false)->ProbesLine();
  operation->Request().Timeout = timeoutSeconds;
  return operation;
}

// Makes a request to a DNS service, a line server or a bucket, which learn nothing of the player.
inline ApiOperation::Pointer ToStranger(const QString& url, int timeoutSeconds,
                                        bool withoutApiSetting = false) {
  const auto operation = ApiOperation::Create(url, withoutApiSetting)->Events(false, false);
  operation->Request().Timeout = timeoutSeconds;
  operation->Request().AppendCookie = false;
  return operation;
}

}  // namespace LineRequest
