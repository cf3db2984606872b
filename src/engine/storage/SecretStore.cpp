#include "engine/storage/SecretStore.h"

#include <QHash>

#include "engine/Console.h"
#include "engine/Guard.h"
#include "engine/WaitAtMost.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/SecretService.h"

namespace {

constexpr int kAtHandMilliseconds = 1000;

// The names of those that the vault hasn't taken.
constexpr QLatin1String kUnwrittenKey("UnwrittenSecrets");

QStringList Unwritten() {
  return Preferences::GetString(kUnwrittenKey).split(u'\n', Qt::SkipEmptyParts);
}

void SetWritten(const QString& name, bool isWritten) {
  QStringList names = Unwritten();
  names.removeAll(name);
  if (!isWritten) names << name;
  names.isEmpty() ? Preferences::DeleteKey(kUnwrittenKey)
                  : Preferences::SetString(kUnwrittenKey, names.join(u'\n'));
}

struct Secrets {
  SecretVault Vault{SecretService::Read, SecretService::Write};
  QHash<QString, QString> Known;
  bool Writing = false;
  bool HasVault = true;
  // Ends once the user has unlocked the vault. Until then he isn't asked again for each secret.
  std::optional<Completion<>> Unlocked;

  bool Holds(const QString& name) const {
    return !HasVault || Known.contains(name) || Unwritten().contains(name);
  }
  void NoteFailure(std::exception_ptr error) {
    if (std::exchange(HasVault, false))
      Console::Warning("no secret service, so passwords are kept for this run only: " + DescribeError(error));
  }
  void NoteSuccess() {
    HasVault = true;
    if (const auto unlocked = std::exchange(Unlocked, {})) unlocked->Set();
  }
};

std::shared_ptr<Secrets> current = std::make_shared<Secrets>();

Task<> Read(std::shared_ptr<Secrets> secrets, QString name) {
  try {
    const QString value = co_await secrets->Vault.Read(name);
    // A value that was set while this one was being read is newer, and stays.
    if (!secrets->Known.contains(name)) secrets->Known.insert(name, value);
  } catch (const SecretService::Shut&) {
    if (!secrets->Unlocked) secrets->Unlocked.emplace();
  } catch (...) {
    secrets->NoteFailure(std::current_exception());
  }
}

// Writes the changed secrets one after the other, so that an older value can't overtake a newer one.
Task<> WriteAll(std::shared_ptr<Secrets> secrets) {
  if (std::exchange(secrets->Writing, true)) co_return;
  try {
    while (!Unwritten().isEmpty()) {
      const QString name = Unwritten().first();
      const QString value = secrets->Known.value(name);
      co_await secrets->Vault.Write(name, value);
      if (secrets->Known.value(name) == value) SetWritten(name, true);
      // A client that dies before it would save by itself must find this secret at its next start.
      Preferences::Save();
      // Only a stored value proves that the vault is open: removing a missing one succeeds in a locked vault,
      // too.
      if (!value.isEmpty()) secrets->NoteSuccess();
    }
  } catch (const SecretService::Shut&) {
  } catch (...) {
    secrets->NoteFailure(std::current_exception());
  }
  secrets->Writing = false;
}

}  // namespace

namespace SecretStore {

Task<QString> Get(QString name) {
  const auto secrets = current;
  while (!secrets->Holds(name)) {
    if (const auto unlocked = secrets->Unlocked) co_await unlocked->GetTask();
    co_await Read(secrets, name);
  }
  co_return secrets->Known.value(name);
}

Task<QString> GetAtHand(QString name) {
  const auto secrets = current;
  if (!secrets->Unlocked) co_await WaitAtMost(kAtHandMilliseconds, Ended(Get(name)));
  co_return secrets->Known.value(name);
}

void Set(const QString& name, const QString& value) {
  if (const auto known = current->Known.constFind(name); known != current->Known.cend() && *known == value)
    return;
  current->Known.insert(name, value);
  SetWritten(name, false);
  Forget("writing a secret", WriteAll(current));
}

void SetVault(SecretVault vault) {
  current = std::make_shared<Secrets>();
  current->Vault = std::move(vault);
}

}  // namespace SecretStore
