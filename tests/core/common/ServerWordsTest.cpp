/*
 * Checks that a server message that merely says "success" yields no text for the player, while a
 * real sentence passes unchanged.
 */
#include "core/common/ServerWords.h"

#include <gtest/gtest.h>

#include <QScopedValueRollback>

#include "core/common/VersionInfo.h"

TEST(ServerWordsTest, TheWordThatComesWithEverySuccessIsNoReasonAndASentenceIs) {
  // Chinese is selected throughout, yet success words of other languages are recognised too. The
  // old choice returns at the end of the scope.
  const QScopedValueRollback reader(VersionSetup::Version.UseLanguage, VersionInfo::Languages::Lang_zh_CN);
  for (const char* words : {"success", "Successful!", "OK", "Request successful", "操作成功", "成功。",
                            "CommonErrorMessage|操作成功", "Sucesso", "สำเร็จ", "सफल।", "Berhasil", "সফল"}) {
    EXPECT_EQ(ServerWords::ForPlayer(words), "") << words;
  }
  // Several of these contain a success word, as "操作未成功" does, so finding one inside the text must
  // not be enough.
  for (const char* words : {"Not done", "Not successful", "Unsuccessful", "Success needs a code",
                            "操作未成功", "ไม่สำเร็จ", "Tidak berhasil"})
    EXPECT_EQ(ServerWords::ForPlayer(words), words);
}
