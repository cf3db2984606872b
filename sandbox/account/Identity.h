#pragma once

// What the platform knows of who a player is, beyond his name and password.

#include <QString>

#include "platform/Accounts.h"

struct Identity {
  explicit Identity(Account& account) : IsPhoneVerified(account.IsDemo) {}

  bool IsPhoneVerified;
  bool IsMailVerified = false;
  bool WasGuest = false;
  bool IsLinkedToGoogle = false;
  // The operator has set the password, and the player is asked for one of his own.
  bool NeedsNewPassword = false;
  QString PromotionCode;
  qint64 LastLoginAt = 0;
};

// Made up: no real Google account stands behind it, and no other token is known.
inline bool IsGoogleTestIdentity(const QString& token, const QString& vendor) {
  return vendor == QLatin1String("GOOGLE") && token == QLatin1String("sandbox-google-test-identity");
}
