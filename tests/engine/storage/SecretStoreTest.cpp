#include "engine/storage/SecretStore.h"

#include <gtest/gtest.h>

#include "engine/Clock.h"
#include "engine/Console.h"
#include "support/DataFolder.h"

namespace {

QHash<QString, QString> vault;

Task<QString> ReadSlowly(QString name) {
  co_await Delay(10);
  co_return vault.value(name);
}

Task<> WriteSlowly(QString name, QString value) {
  co_await Delay(10);
  vault.insert(name, value);
}

struct SecretStoreTest : testing::Test {
  SecretStoreTest() {
    vault.clear();
    Clock::Instance().SetManual(UtcTime{});
    SecretStore::SetVault({ReadSlowly, WriteSlowly});
  }
  ~SecretStoreTest() override { Clock::Instance().SetReal(); }
  DataFolder folder_;
};

}  // namespace

TEST_F(SecretStoreTest, WhatWasSetCountsAtOnceAndTheLastValueReachesTheVault) {
  vault["token"] = "old";
  const auto early = SecretStore::Get("token");
  SecretStore::Set("token", "a");
  SecretStore::Set("token", "b");
  EXPECT_EQ(SecretStore::Get("token").Result(), "b");
  Clock::Instance().Advance(100);
  EXPECT_EQ(early.Result(), "b") << "an older answer of the vault must not return";
  EXPECT_EQ(vault["token"], "b");
  SecretStore::Set("token", "");
  Clock::Instance().Advance(100);
  EXPECT_EQ(vault["token"], "");
}

TEST_F(SecretStoreTest, WithoutAServiceSecretsStayInMemoryAndTheLogSaysSoOnce) {
  SecretStore::SetVault({[](QString) -> Task<QString> {
                           throw std::runtime_error("no service");
                           co_return QString();
                         },
                         [](QString, QString) -> Task<> {
                           throw std::runtime_error("no service");
                           co_return;
                         }});
  QStringList logged;
  Console::SetListener([&](ConsoleLevel, const QString& text) { logged += text; });
  EXPECT_EQ(SecretStore::Get("password").Result(), "");
  SecretStore::Set("password", "hunter2");
  SecretStore::Set("token", "t0ken");
  EXPECT_EQ(SecretStore::Get("password").Result(), "hunter2");
  Console::SetListener(nullptr);
  EXPECT_EQ(logged.size(), 1);
  EXPECT_FALSE(logged.join("").contains("hunter2"));
  EXPECT_FALSE(Preferences::HasKey("password"));
}
