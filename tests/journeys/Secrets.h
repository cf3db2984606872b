#pragma once

#include <gtest/gtest.h>

#include "data/PlayerInformation.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Preferences.h"
#include "support/servers/Installation.h"
#include "support/watch/ConsoleLines.h"

// Neither these secrets nor the device id may stand in what the client has said or in one of its files, but
// for the device id in its own.
void ExpectSecretsKept(const Installation& player, const QByteArray& said, QStringList secrets);

// Hears every line, and looks for the secrets of every login at the journey's end.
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
