#pragma once

// What the platform knows of a player's identity beyond his name and password.

#include <QString>

#include "platform/Accounts.h"

struct Identity {
  explicit Identity(Account& account) : IsPhoneVerified(account.IsDemo) {}

  bool IsPhoneVerified;
  bool IsMailVerified = false;
  bool WasGuest = false;
  bool IsLinkedToGoogle = false;
  // True while the password is one that the operator has set: the player is asked for one of his own.
  bool NeedsNewPassword = false;
  QString PromotionCode;
  qint64 LastLoginAt = 0;
};

// The one Google login that the sandbox accepts. Its token is made up: no real Google account stands behind
// it.
inline bool IsGoogleTestIdentity(const QString& token, const QString& vendor) {
  return vendor == QLatin1String("GOOGLE") && token == QLatin1String("sandbox-google-test-identity");
}
