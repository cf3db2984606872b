#include "account/Credentials.h"

#include <QRegularExpression>

#include "account/Identity.h"
#include "account/Proofs.h"

Account* FindByContact(const Platform& platform, const QString& contact) {
  if (contact.isEmpty()) return nullptr;
  if (Account* named = platform.Accounts.Find(contact)) return named;
  for (Account* account : platform.Accounts.All())
    if (account->Phone == contact || account->Email == contact) return account;
  return nullptr;
}

Account* FindGoogleAccount(const Platform& platform) {
  for (Account* account : platform.Accounts.All())
    if (account->State<Identity>().IsLinkedToGoogle) return account;
  return nullptr;
}

void RequirePhoneNumber(const Platform& platform, const QString& phone) {
  const JsonValue& pattern = platform.Site["phonePattern"];
  if (phone.size() < pattern["minLength"].ToInt64() || phone.size() > pattern["maxLength"].ToInt64() ||
      !phone.contains(QRegularExpression(pattern["regex"].ToText())))
    throw Refused("Enter a valid phone number");
}

void RequirePassword(const QString& password) {
  if (!password.contains(QRegularExpression("\\A[A-Za-z0-9]{6,12}\\z")))
    throw Refused("A password has 6 to 12 letters or digits");
}

void RequireCode(Platform& platform, const QString& receiver, const QString& code) {
  if (!platform.State<SentCodes>().Use(receiver, code)) throw Refused("The code is wrong or has expired");
}
