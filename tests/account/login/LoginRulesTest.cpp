/*
 * Checks the rules for accounts and passwords directly, without a screen. The phone rules depend
 * on the site's data, so the test puts that in place before it asks.
 */
#include "account/login/LoginRules.h"
#include "support/fixtures/ServiceFixture.h"

struct LoginRulesTest : ServiceFixture {};

TEST_F(LoginRulesTest, AnAddressOrTheLengthOfAPhoneNumberAndSixToTwelveLettersOrDigits) {
  LobbyGameListData::Instance().SiteData = std::make_shared<PublicConfig>(Json::Read<PublicConfig>(
      QByteArray(R"({"phonePattern":{"regex":"^9\\d+$","minLength":9,"maxLength":10}})")));
  // Phone numbers may have 9 or 10 characters, so 900000001 passes and 90000001 doesn't.
  const std::tuple<const char*, const char*, bool> cases[] = {
      {"900000001", "abc123", true}, {"9000000001", "abcdef123456", true}, {"not-digits", "abc123", true},
      {"a@b.co", "abc123", true},    {"90000001", "abc123", false},        {"90000000012", "abc123", false},
      {"a@b.c", "abc123", false},    {"a@b.co", "abc12", false},           {"a@b.co", "abcdef1234567", false},
      {"a@b.co", "abc 123", false},  {"a@b.co", "abc123\n", false},        {"", "abc123", false},
  };
  for (const auto& [account, password, passes] : cases)
    EXPECT_EQ(LoginRules::CheckCanSubmitLogin(account, password), passes) << account << ' ' << password;
  // Its 10 characters are enough for a login, but signing up demands more than the length.
  EXPECT_FALSE(LoginRules::CheckCanSignUp("not-digits", "abc123"));
  EXPECT_TRUE(LoginRules::CheckSendMailCode(QString(30, 'm') + "@ab.co"));
  EXPECT_FALSE(LoginRules::CheckSendMailCode(QString(31, 'm') + "@ab.co"));
  // Only the pattern counts here: 91 starts with 9 and passes in spite of its two digits.
  EXPECT_TRUE(LoginRules::CheckSendPhoneFormat("91"));
  EXPECT_FALSE(LoginRules::CheckSendPhoneFormat("8000000001"));
}
