#include "engine/storage/SecretStore.h"

#include <qt6keychain/keychain.h>

#include <QCryptographicHash>
#include <set>

#include "engine/Clock.h"
#include "engine/Console.h"
#include "engine/storage/Paths.h"

namespace {

// A service that has stopped answering must not hold up the start.
constexpr int kServiceLimitMilliseconds = 20'000;

// Each data folder is a player of its own.
QString ServiceName() {
  return "player-client-" +
         QCryptographicHash::hash(Paths::Data().toUtf8(), QCryptographicHash::Sha256).toHex().left(16);
}

Task<> Run(QKeychain::Job* job, QString name) {
  Completion<> ended;
  job->setKey(name);
  job->setAutoDelete(false);
  QObject::connect(job, &QKeychain::Job::finished, [ended] { ended.Set(); });
  job->start();
  const auto limit = Clock::Instance().After(kServiceLimitMilliseconds, [ended] {
    ended.Fail(std::make_exception_ptr(std::runtime_error("the secret service does not answer")));
  });
  try {
    co_await ended.GetTask();
  } catch (...) {
    job->setAutoDelete(true);
    throw;
  }
  job->deleteLater();
  if (job->error() != QKeychain::NoError && job->error() != QKeychain::EntryNotFound) {
    throw std::runtime_error(job->errorString().toStdString());
  }
}

Task<QString> ReadFromService(QString name) {
  auto* const job = new QKeychain::ReadPasswordJob(ServiceName());
  co_await Run(job, name);
  co_return job->textData();
}

Task<> WriteToService(QString name, QString value) {
  if (value.isEmpty()) {
    co_await Run(new QKeychain::DeletePasswordJob(ServiceName()), name);
    co_return;
  }
  auto* const job = new QKeychain::WritePasswordJob(ServiceName());
  job->setTextData(value);
  co_await Run(job, name);
}

struct Secrets {
  SecretVault Vault{ReadFromService, WriteToService};
  QHash<QString, QString> Known;
  std::set<QString> Unwritten;
  bool Writing = false;
  bool InMemoryOnly = false;

  void GiveUpVault(std::exception_ptr error) {
    if (std::exchange(InMemoryOnly, true)) return;
    Console::Warning("no secret service, so passwords are kept for this run only: " + DescribeError(error));
  }
};

std::shared_ptr<Secrets> current = std::make_shared<Secrets>();

// One after the other, so that an older value can't overtake a newer one.
Task<> WriteAll(std::shared_ptr<Secrets> secrets) {
  if (std::exchange(secrets->Writing, true)) co_return;
  while (!secrets->Unwritten.empty() && !secrets->InMemoryOnly) {
    const QString name = secrets->Unwritten.extract(secrets->Unwritten.begin()).value();
    try {
      co_await secrets->Vault.Write(name, secrets->Known.value(name));
    } catch (...) {
      secrets->GiveUpVault(std::current_exception());
    }
  }
  secrets->Writing = false;
}

}  // namespace

namespace SecretStore {

Task<QString> Get(QString name) {
  const auto secrets = current;
  if (!secrets->Known.contains(name) && !secrets->InMemoryOnly) {
    try {
      const QString value = co_await secrets->Vault.Read(name);
      // What was set in the meantime is newer.
      if (!secrets->Known.contains(name)) secrets->Known.insert(name, value);
    } catch (...) {
      secrets->GiveUpVault(std::current_exception());
    }
  }
  co_return secrets->Known.value(name);
}

void Set(const QString& name, const QString& value) {
  if (const auto known = current->Known.constFind(name); known != current->Known.cend() && *known == value)
    return;
  current->Known.insert(name, value);
  current->Unwritten.insert(name);
  Forget("writing a secret", WriteAll(current));
}

void SetVault(SecretVault vault) {
  current = std::make_shared<Secrets>();
  current->Vault = std::move(vault);
}

}  // namespace SecretStore
