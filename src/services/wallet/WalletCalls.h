#pragma once

// The two kinds of call that the wallet's services make.

#include "services/ServiceCall.h"

namespace WalletCalls {

// An unreadable reply is an error.
inline ServiceCall Call(const QString& path) {
  return ServiceCall(path).FailsWith(QStringLiteral("apiOperation error "));
}

// Names the form content type; an unreadable reply gives none.
inline ServiceCall FormCall(const QString& path) {
  return Call(path).AsForm().MayGiveNone();
}

}  // namespace WalletCalls
