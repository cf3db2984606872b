#include "engine/storage/SecretService.h"

#include <qt6keychain/keychain.h>

#include <QCryptographicHash>
#include <QDBusConnection>
#include <QDBusMetaType>
#include <QDBusObjectPath>
#include <QDBusPendingReply>

#include "engine/storage/Paths.h"

namespace {

constexpr int kAnswerLimitMilliseconds = 5000;

// The name under which secrets are stored. It holds the data folder, because each folder is a player of its
// own.
QString ServiceName() {
  return "player-client-" +
         QCryptographicHash::hash(Paths::Data().toUtf8(), QCryptographicHash::Sha256).toHex().left(16);
}

// A secret that its user hasn't unlocked is reported like one that isn't there.
Task<bool> IsLocked(QString name) {
  using Attributes = QMap<QString, QString>;
  qDBusRegisterMetaType<Attributes>();
  QDBusMessage question = QDBusMessage::createMethodCall(
      "org.freedesktop.secrets", "/org/freedesktop/secrets", "org.freedesktop.Secret.Service", "SearchItems");
  question << QVariant::fromValue(Attributes{{"server", ServiceName()}, {"user", name}});
  question.setAutoStartService(false);
  const QDBusPendingCall call = QDBusConnection::sessionBus().asyncCall(question, kAnswerLimitMilliseconds);
  const Completion<> answered;
  const QDBusPendingCallWatcher watcher(call);
  QObject::connect(&watcher, &QDBusPendingCallWatcher::finished, [answered] { answered.Set(); });
  if (!call.isFinished()) co_await answered.GetTask();
  const QDBusPendingReply<QList<QDBusObjectPath>, QList<QDBusObjectPath>> items = call;
  // A service that hasn't answered in time may still be there.
  co_return items.isError() ? items.error().type() == QDBusError::NoReply : !items.argumentAt<1>().isEmpty();
}

template <class Job>
std::shared_ptr<Job> Make() {
  const std::shared_ptr<Job> job(new Job(ServiceName()), [](Job* ended) { ended->deleteLater(); });
  job->setAutoDelete(false);
  return job;
}

// Runs a job of the secret service. False when there was no such secret.
Task<bool> Run(std::shared_ptr<QKeychain::Job> job, QString name) {
  const Completion<> ended;
  job->setKey(name);
  QObject::connect(job.get(), &QKeychain::Job::finished, [ended] { ended.Set(); });
  job->start();
  co_await ended.GetTask();
  if (job->error() == QKeychain::NoError) co_return true;
  const std::string failure = job->errorString().toStdString();
  const bool isDenied =
      job->error() == QKeychain::AccessDenied || job->error() == QKeychain::AccessDeniedByUser;
  const bool isLocked = co_await IsLocked(name);
  if (isDenied || isLocked) throw SecretService::Shut(failure);
  if (job->error() != QKeychain::EntryNotFound) throw std::runtime_error(failure);
  co_return false;
}

}  // namespace

Task<QString> SecretService::Read(QString name) {
  const auto job = Make<QKeychain::ReadPasswordJob>();
  const bool isThere = co_await Run(job, name);
  co_return isThere ? job->textData() : QString();
}

Task<> SecretService::Write(QString name, QString value) {
  if (value.isEmpty()) {
    // A locked keyring would report the removal as done. It is opened to be read.
    const bool isThere = co_await Run(Make<QKeychain::ReadPasswordJob>(), name);
    if (isThere) co_await Run(Make<QKeychain::DeletePasswordJob>(), name);
    co_return;
  }
  const auto job = Make<QKeychain::WritePasswordJob>();
  job->setTextData(value);
  co_await Run(job, name);
}
