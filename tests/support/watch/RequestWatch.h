#pragma once

// Sees the client's requests go out and their answers come in.

#include <QElapsedTimer>
#include <QStringList>

#include "core/api/ApiSettings.h"

class RequestWatch {
 public:
  RequestWatch();

  // Whether nothing is on its way, and nothing has been for that long.
  bool IsQuietFor(int milliseconds);

  // Whatever becomes of those on their way, no hook will hear of it.
  void Disown();

  // Without their queries, in the order of their first use.
  QStringList Paths;

 private:
  std::vector<std::weak_ptr<ApiRequest>> waiting_;
  QElapsedTimer sinceLast_;
  Subscription requests_;
  Subscription responses_;
};
