#pragma once

// The rules for names, passwords and codes. What breaks one is refused with a message for the player.

#include "platform/Platform.h"

// By its user name, or by the phone number or mail address that it has bound.
Account* FindByContact(const Platform& platform, const QString& contact);
Account* FindGoogleAccount(const Platform& platform);

void RequirePhoneNumber(const Platform& platform, const QString& phone);
void RequirePassword(const QString& password);
// Uses the code up.
void RequireCode(Platform& platform, const QString& receiver, const QString& code);
