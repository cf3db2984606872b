/*
 * Checks that a login, a guest's login, a third party's login, a logout and a forgotten member are
 * each known at the next start when the client dies right afterwards. Each case logs a member in,
 * performs one act, copies the preferences file into a fresh data folder and loads the remembered
 * login with the same vault. The whole table runs twice, with a vault that answers at once and
 * with one that needs a moment.
 */
#include "data/RememberedLogin.h"

#include <gtest/gtest.h>

#include <QFile>

#include "data/PreferenceData.h"
#include "services/PlayerSession.h"
#include "support/DataFolder.h"
#include "support/Wait.h"

TEST(RememberedLoginTest, AClientThatDiesRightAfterALoginOrLogoutKnowsOfItAtItsNextStart) {
  const struct {
    const char* What;
    std::function<void()> Act;
    QString Who;
    QString Password;
    bool IsGuest = false;
    bool IsOut = false;
  } cases[] = {
      {"another member", [] { RememberedLogin::OfMember("9000000002", "secret12"); }, "9000000002",
       "secret12"},
      {"a guest", RememberedLogin::OfGuest, "", "", true},
      {"a third party", [] { RememberedLogin::OfThirdParty("token", "vendor"); }, "vendor", "token"},
      {"a logout", PlayerSession::LogOut, "9000000001", "demo1234", false, true},
      {"a forgotten member", [] { RememberedLogin::ForgetMember("9000000001"); }, "", "", false, true},
  };
  QHash<QString, QString> stored;
  // Counts the vault's writes that have begun but not ended. At zero, isWritten lets the test go
  // on.
  int unanswered = 0;
  for (const bool takesTime : {false, true}) {
    const SecretVault vault{[&](QString name) -> Task<QString> { co_return stored.value(name); },
                            [&, takesTime](QString name, QString value) -> Task<> {
                              stored[name] = value;
                              ++unanswered;
                              if (takesTime) co_await Delay(1);
                              --unanswered;
                            }};
    const auto isWritten = [&] { return unanswered == 0; };
    for (const auto& [what, act, who, password, isGuest, isOut] : cases) {
      SCOPED_TRACE(testing::Message() << what << (takesTime ? ", and a vault that takes its time" : ""));
      const DataFolder folder;
      SecretStore::SetVault(vault);
      PreferenceData::SetIsNeverLogin(false);
      RememberedLogin::OfMember("9000000001", "demo1234");
      ASSERT_TRUE(WaitUntil(isWritten));
      // Puts the first login on the disk beforehand. No further Save follows act(), so its change
      // has to get there by itself.
      Preferences::Save();
      act();
      ASSERT_TRUE(WaitUntil(isWritten));

      // The next start finds only what has been given to the disk and to the vault by now.
      AtomicFile::Finish();
      const DataFolder next;
      ASSERT_TRUE(QFile::copy(folder.Path("preferences.json"), next.Path("preferences.json")));
      SecretStore::SetVault(vault);
      const auto found = Await(RememberedLogin::Load());
      EXPECT_EQ(found.Vendor.isEmpty() ? found.Username : found.Vendor, who);
      // An empty password in the table means that no password is found at all, not a single empty
      // one.
      EXPECT_EQ(found.Passwords, password.isEmpty() ? std::vector<QString>() : std::vector{password});
      EXPECT_EQ(PreferenceData::IsGuestLogin(), isGuest);
      EXPECT_EQ(PreferenceData::IsNeverLogin(), isOut);
    }
  }
}
