// Everything the platform knows. It lives as long as the process, or until a reset.
#pragma once

#include "account/Proofs.h"
#include "core/json/Json.h"
#include "platform/Accounts.h"
#include "server/Faults.h"

struct Platform {
  Platform();

  // The session travels as a header, and as a cookie where no headers are set.
  Account* Player(const HttpRequest& request) const;

  // The data of the site configuration, of the site's settings file and of the list of application versions.
  JsonValue Site;
  JsonValue SiteSetting;
  JsonValue Versions;
  QString CaptchaType = QStringLiteral("SLIDER");

  ::Accounts Accounts;
  ::Captchas Captchas;
  SentCodes Codes;

  ::Faults Faults;
  RequestCounts Requests;
};
