/*
 * Checks how the end times of SMS captchas are kept in a JSON file, one for each pair of name and
 * kind, with "asha" and "Asha" as different names.
 */
#include "data/SmsCaptchaManager.h"

#include <gtest/gtest.h>

#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "support/DataFolder.h"
#include "support/watch/ConsoleLines.h"

using namespace SmsCaptchaManager;
using enum SmsCaptchaType;

TEST(SmsCaptchaManagerTest, KeepsOneEndForEachNameAndKindAndReplacesAnUnreadableFile) {
  const DataFolder folder;
  const QString file = Paths::Data() + "/smsCaptcha.dat";
  const ConsoleLines warnings(ConsoleLevel::Warning);
  EXPECT_FALSE(GetSmsCaptcha("asha", Register_SmsVerifyCode));
  AtomicFile::Write(file, "{torn");

  UseSmsCaptcha("asha", Register_SmsVerifyCode, 1);
  UseSmsCaptcha("Asha", Register_SmsVerifyCode, 2);
  UseSmsCaptcha("asha", Withdraw_SmsVerifyCode, 3);
  // Takes the place of the 1 stored above and moves to the front. A double would lose the final 1,
  // since its steps are 128 wide at this size.
  UseSmsCaptcha("asha", Register_SmsVerifyCode, 639'000'000'000'000'001);
  DeleteSmsCaptcha("Asha", Register_SmsVerifyCode);

  // The missing file and the torn one cause a single warning between them.
  EXPECT_EQ(warnings.All().size(), 1);
  EXPECT_EQ(GetSmsCaptcha("asha", Withdraw_SmsVerifyCode)->Expiration, 3);
  EXPECT_EQ(AtomicFile::Read(file)->simplified().replace(" ", "").toStdString(),
            R"({"SmsCaptchas":[{"Username":"asha","Type":2,"Expiration":639000000000000001},)"
            R"({"Username":"asha","Type":0,"Expiration":3}]})");
}
