#pragma once

// Watches the client's requests go out and their replies come in.

#include <QElapsedTimer>
#include <QStringList>

#include "core/api/ApiSettings.h"

class RequestWatch {
 public:
  RequestWatch();

  // Whether no request has been on its way for so many milliseconds.
  bool IsQuietFor(int milliseconds);

  // Keeps the results of all running requests from the client's hooks.
  void Disown();

  // The paths of the requests, without queries, in the order of their first use.
  QStringList Paths;

 private:
  std::vector<std::weak_ptr<ApiRequest>> waiting_;
  QElapsedTimer sinceLast_;
  Subscription requests_;
  Subscription responses_;
};
