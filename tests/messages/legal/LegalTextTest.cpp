#include "data/LobbyGameListData.h"
#include "localization/RichText.h"
#include "messages/legal/RichTextChunks.h"
#include "support/fixtures/PlayFixture.h"

namespace {

TEST(RichTextChunks, KeepTagsWholeAndCarryTheirFormattingOver) {
  const std::pair<const char*, const char*> cases[] = {
      {"abc", "abc"},
      {"abcdefghijkl", "abcde|fghij|kl"},
      {"abc<color=red>defghijk</color>l", "abc<color=red></color>|<color=red>defghijk</color>|l"},
      {"<B>abc<i>defgh</b>ijklm</i>", "<B>abc<i></i></b>|<B><i>defgh</b></i>|<i>ijklm</i>"},
      {"<b>  </b>text", "|text"},
      {"ab<br>cd</u>", "ab<br>|cd</u>"},
      {"abcd🎁e", "abcd🎁|e"},
      {"", ""}};
  for (const auto& [text, chunks] : cases)
    EXPECT_EQ(RichTextChunks::SmartSplitRichText(text, 5).join('|').toStdString(), chunks);
}

using LegalTexts = PlayFixture;

TEST_F(LegalTexts, AreShownFromTheirFirstWordToTheirLastWithoutTags) {
  const QString site = LobbyGameListData::Instance().GameName = "Aurum Demo";
  Lobby().OpenPrivacyPolicyWnd();
  ASSERT_TRUE(Reaches("PrivacyPolicyWnd"));
  EXPECT_TRUE(Shows(site + " Privacy Policy"));
  EXPECT_TRUE(Shows("What this policy covers"));
  EXPECT_TRUE(Shows("The operator of " + site + " replaces it"));
  Resize({390, 1300});
  Save("messages/privacy");
  Resize({390, 844});
  Swipe({380, 400}, {-300, 0});
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));

  Dialogs().ShowTermsOfUse();
  ASSERT_TRUE(Opens(DialogManager::TermsOfUseAssetsName));
  EXPECT_TRUE(Shows("You may use " + site));
  Save("messages/terms");
  Tap("CloseButton");
  EXPECT_TRUE(Closes(DialogManager::TermsOfUseAssetsName));
}

}  // namespace
