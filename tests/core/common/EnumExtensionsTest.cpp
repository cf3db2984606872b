/*
 * Checks the three texts of an enum member, which are its name, its description and its member
 * value, and the way back from text to member.
 */
#include "core/common/EnumExtensions.h"

#include <gtest/gtest.h>

#include "core/common/VersionInfo.h"

using Languages = VersionInfo::Languages;

TEST(EnumExtensions, KnowMembersByTheirTexts) {
  EXPECT_EQ(EnumExtensions::GetEnumName(Languages::Lang_hi_IN), "Lang_hi_IN");
  // A number without a member gives its digits.
  EXPECT_EQ(EnumExtensions::GetEnumName(Languages(99)), "99");
  EXPECT_EQ(EnumExtensions::GetEnumDescription(Languages::Lang_hi_IN), "hi_IN");
  EXPECT_EQ(EnumExtensions::GetEnumDescription(Languages::None), "None");
  EXPECT_EQ(EnumExtensions::GetEnumMemberValue(Languages::Lang_hi_IN), "hi-IN");
  // Null, not just empty, tells that the member has no such text.
  EXPECT_TRUE(EnumExtensions::GetEnumMemberValue(Languages::None).isNull());

  EXPECT_EQ(EnumExtensions::GetValueByDescription<Languages>("hi_IN"), Languages::Lang_hi_IN);
  // The name works where the description is expected, but the member value "hi-IN" doesn't: it
  // gives the caller's default or, without one, throws.
  EXPECT_EQ(EnumExtensions::GetValueByDescription<Languages>("Lang_hi_IN"), Languages::Lang_hi_IN);
  EXPECT_EQ(EnumExtensions::GetValueByDescription<Languages>("hi-IN", Languages::None), Languages::None);
  EXPECT_THROW(EnumExtensions::GetValueByDescription<Languages>("hi-IN"), std::invalid_argument);
}
