/*
 * Checks the list of saved accounts: its order, where the passwords go, what becomes of a torn
 * file and how the remembered login enters it. The tests change the list through AccountManager
 * and compare it with what Saved() loads back, which joins names and passwords in the order of the
 * list.
 */
#include "data/account/AccountManager.h"

#include "core/crypto/Base64Obfuscator.h"
#include "data/PreferenceData.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

struct AccountManagerTest : ServiceFixture {
  static QString Saved() {
    QStringList entries;
    for (const auto& account : Await(AccountManager::LoadAccounts()).Accounts)
      entries << account.Username + '=' + account.Password;
    return entries.join(' ');
  }
  const QString File = Paths::Data() + "/accounts.dat";
};

}  // namespace

TEST_F(AccountManagerTest, TheLastUsedComesFirstWithItsNewestPassword) {
  AccountManager::UseAccount("asha", "old");
  AccountManager::UseAccount("Asha", "other");
  AccountManager::UseAccount("asha", "new");
  EXPECT_EQ(Saved(), "asha=new Asha=other");

  AccountManager::DeleteAccount("asha");
  EXPECT_FALSE(AccountManager::CheckAccount("asha"));
  EXPECT_TRUE(AccountManager::CheckAccount("Asha"));
  // Brings the name back without a password. Had the deletion left the old one behind, Saved()
  // would show "asha=new".
  AccountManager::SaveAccounts({{{"asha", "", ""}}});
  EXPECT_EQ(Saved(), "asha=") << "the password went with the account";
}

TEST_F(AccountManagerTest, PasswordsMeetNeitherTheFileNorOtherSecrets) {
  // 1'500 ms after the epoch make the LastUsed of 00:00:01.5 that the file is compared with.
  Clock::Instance().SetManual(UtcTime(std::chrono::milliseconds(1'500)));
  PreferenceData::SetLoginPassword("remembered");
  // The account's password must not land on the remembered one, whatever the account is called.
  AccountManager::UseAccount("PasswordKey", "saved");
  EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "remembered");
  const auto file = Json::Read<JsonValue>(Base64Obfuscator::Decrypt(AtomicFile::Read(File).value()));
  EXPECT_EQ(
      Json::Write(file),
      R"({"Accounts":[{"Username":"PasswordKey","Password":"","LastUsed":"1970-01-01T00:00:01.5000000Z"}]})");
}

TEST_F(AccountManagerTest, AnUnreadableFileIsPutAside) {
  AtomicFile::Write(File, "torn!");
  EXPECT_EQ(Saved(), "");
  AccountManager::UseAccount("asha", "secret");
  EXPECT_EQ(Saved(), "asha=secret");
  // The torn text is kept under another name, so saving a new account doesn't destroy it.
  EXPECT_EQ(AtomicFile::Read(File + ".unreadable").value(), "torn!");
}

TEST_F(AccountManagerTest, TheRememberedLoginIsSavedButNotAGuestsEmptyOne) {
  // The second round has an empty name and password. It must still call back, but leave the list
  // as the first round saved it.
  for (const char* name : {"asha", ""}) {
    PreferenceData::SetLoginUserName(name);
    PreferenceData::SetLoginPassword(name);
    bool wentOn = false;
    PlayerInformation::Instance().RememberMultipleAccounts([&] { wentOn = true; });
    EXPECT_TRUE(WaitUntil([&] { return wentOn; }));
    EXPECT_EQ(Saved(), "asha=asha");
  }
}
