#pragma once

#include <gtest/gtest.h>

#include "data/PlayerInformation.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Preferences.h"
#include "support/servers/Installation.h"
#include "support/watch/ConsoleLines.h"

// Fails the test if one of the secrets, or the device id, stands in the client's output or in one of its
// files. Only the device id's own file may hold it.
void ExpectSecretsKept(const Installation& player, const QByteArray& said, QStringList secrets);

// Collects the console's lines and the secrets of every login, and calls ExpectSecretsKept() with them at the
// journey's end.
class SecretsSeen {
 public:
  SecretsSeen(const Installation& player, const QString& password) : player_(player), secrets_{password} {}
  ~SecretsSeen() {
    Preferences::Save();
    AtomicFile::Finish();
    EXPECT_GT(secrets_.size(), 1);
    ExpectSecretsKept(player_, lines_.All().join('\n').toUtf8(), secrets_);
  }

 private:
  const Installation& player_;
  ConsoleLines lines_;
  QStringList secrets_;
  Subscription logins_ = PlayerInformation::Instance().PlayerInfoDataCallBack.Subscribe(
      [this] { secrets_ << PlayerInformation::Instance().SID << PlayerInformation::Instance().WsToken; });
};
