#include "data/RememberedLogin.h"

#include <gtest/gtest.h>

#include <QFile>

#include "data/PreferenceData.h"
#include "support/DataFolder.h"
#include "support/Wait.h"

TEST(RememberedLoginTest, AClientThatDiesAfterALoginLeavesNobodysPasswordBesideAnothersName) {
  for (const bool isGuest : {false, true}) {
    SCOPED_TRACE(isGuest);
    DataFolder folder;
    QHash<QString, QString> stored;
    const SecretVault vault{[&](QString name) -> Task<QString> { co_return stored.value(name); },
                            [&](QString name, QString value) -> Task<> {
                              stored[name] = value;
                              co_return;
                            }};
    SecretStore::SetVault(vault);
    RememberedLogin::OfMember("9000000001", "demo1234");
    Preferences::Save();
    isGuest ? RememberedLogin::OfGuest() : RememberedLogin::OfMember("9000000002", "secret12");

    // The next start finds only what has been given to the disk and to the vault by now.
    AtomicFile::Finish();
    const DataFolder next;
    ASSERT_TRUE(QFile::copy(folder.Path("preferences.json"), next.Path("preferences.json")));
    SecretStore::SetVault(vault);
    const auto found = Await(RememberedLogin::Load());
    EXPECT_EQ(PreferenceData::IsGuestLogin(), isGuest);
    EXPECT_EQ(found.Username, isGuest ? "" : "9000000002");
    for (const QString& password : found.Passwords) EXPECT_EQ(password, "secret12");
  }
}
