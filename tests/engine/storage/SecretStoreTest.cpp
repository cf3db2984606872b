/*
 * Checks how SecretStore works with a vault that is slow, failing or locked. Each test hands it a
 * pair of coroutines for reading and writing, most of them working on the global vault, which
 * stands for the system's storage. The slow pair finishes only when the manual clock is advanced,
 * so a result that is there earlier came from the store's own memory.
 */
#include "engine/storage/SecretStore.h"

#include <gtest/gtest.h>

#include "engine/Clock.h"
#include "engine/Console.h"
#include "engine/storage/SecretService.h"
#include "support/DataFolder.h"

namespace {

QHash<QString, QString> vault;

// Takes the name by value, as the coroutine goes on after the caller's argument may be gone.
Task<QString> ReadSlowly(QString name) {
  co_await Delay(10);
  co_return vault.value(name);
}

Task<> WriteSlowly(QString name, QString value) {
  co_await Delay(10);
  vault.insert(name, value);
}

template <class Error>
SecretVault Failing() {
  // The co_return after the throw is never reached, but it makes the lambda a coroutine, so the
  // error arises inside the task and not in the call itself.
  return {[](QString) -> Task<QString> {
            throw Error("no access");
            co_return QString();
          },
          [](QString, QString) -> Task<> {
            throw Error("no access");
            co_return;
          }};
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
  // Asked before the two changes and still waiting for the vault when they come.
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
  SecretStore::SetVault(Failing<std::runtime_error>());
  QStringList logged;
  Console::SetListener([&](ConsoleLevel, const QString& text) { logged += text; });
  EXPECT_EQ(SecretStore::Get("password").Result(), "");
  SecretStore::Set("password", "hunter2");
  SecretStore::Set("token", "t0ken");
  EXPECT_EQ(SecretStore::Get("password").Result(), "hunter2");
  // The listener holds a reference to logged, so it must be gone before the test ends.
  Console::SetListener(nullptr);
  EXPECT_EQ(logged.size(), 1);
  EXPECT_FALSE(logged.join("").contains("hunter2"));
  EXPECT_FALSE(Preferences::HasKey("password"));
}

TEST_F(SecretStoreTest, WhatTheVaultHasntTakenIsOfferedAgainAndItsOlderValueNeverReturns) {
  // The first round ends without a working vault, so the second begins with a secret left
  // unwritten by the run before.
  for (const bool isThereAgain : {false, true}) {
    vault = {{"password", "of somebody else"}};
    SecretStore::SetVault(Failing<std::runtime_error>());
    SecretStore::Set("password", "hunter2");
    if (isThereAgain) {
      // A new vault stands for the next run of the program.
      SecretStore::SetVault({ReadSlowly, WriteSlowly});
      // Neither "hunter2", which was lost with the run, nor the vault's older value. The answer is
      // there before the clock moves, so the slow vault wasn't waited for.
      EXPECT_EQ(SecretStore::Get("password").Result(), "");
    }
  }
  SecretStore::Set("token", "t0ken");
  Clock::Instance().Advance(100);
  // The lost password has replaced the older value with an empty text.
  EXPECT_EQ(vault, (QHash<QString, QString>{{"password", ""}, {"token", "t0ken"}}));
  EXPECT_FALSE(Preferences::HasKey("UnwrittenSecrets"));
}

TEST_F(SecretStoreTest, ALockedVaultIsAskedOnceAndAnswersWhenItHasBeenOpened) {
  static bool isLocked;
  static int questions;
  // Statics need no capture, so the coroutines don't depend on their lambda objects. They keep
  // their values between runs of the test and are therefore set anew here.
  isLocked = true;
  questions = 0;
  vault["password"] = "hunter2";
  SecretStore::SetVault({[](QString name) -> Task<QString> {
                           ++questions;
                           if (isLocked) throw SecretService::Shut("locked");
                           co_return vault.value(name);
                         },
                         [](QString name, QString value) -> Task<> {
                           if (isLocked) throw SecretService::Shut("locked");
                           vault.insert(name, value);
                           co_return;
                         }});
  const auto password = SecretStore::Get("password");
  const auto token = SecretStore::Get("token");
  SecretStore::Set("a", "1");
  EXPECT_FALSE(password.IsDone() || token.IsDone());
  // GetAtHand() answers at once with an empty text, while Get() goes on waiting. Neither it nor
  // the second Get() asks the vault again.
  EXPECT_EQ(SecretStore::GetAtHand("password").Result(), "");
  EXPECT_EQ(questions, 1);
  isLocked = false;
  // This change makes the store try the vault again. It completes both waiting reads and also
  // writes "a", which was set while the vault was locked.
  SecretStore::Set("b", "2");
  EXPECT_EQ(password.Result(), "hunter2");
  EXPECT_EQ(token.Result(), "");
  EXPECT_EQ(vault.value("a") + vault.value("b"), "12");
}
