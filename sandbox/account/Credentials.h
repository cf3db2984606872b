#pragma once

// Checks names, passwords and codes. Each Require function refuses the request with a message for the player.

#include "platform/Platform.h"

// Finds an account by its user name, or by the phone number or mail address that it has bound.
Account* FindByContact(const Platform& platform, const QString& contact);
Account* FindGoogleAccount(const Platform& platform);

void RequirePhoneNumber(const Platform& platform, const QString& phone);
void RequirePassword(const QString& password);
// Refuses a code that isn't the one last sent to the receiver. A code that passes is used up.
void RequireCode(Platform& platform, const QString& receiver, const QString& code);
