/*
 * Checks how long legal texts are cut into chunks, and that the privacy policy and the terms of
 * use show them complete, with the site's name filled in and their links working. The cutting is
 * tested alone on short strings. The windows are then driven through the lobby and the dialogs,
 * once with the built-in texts and once with an operator's text set in the shared localizer.
 */
#include <QScopeGuard>
#include <QTextDocumentFragment>

#include "data/LobbyGameListData.h"
#include "engine/OutsideAddress.h"
#include "localization/MessageLibrary.h"
#include "messages/legal/RichTextChunks.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/text/HrefText.h"

namespace {

TEST(RichTextChunks, KeepTagsWholeAndCarryTheirFormattingOver) {
  // The limit is 5, and tags don't count towards it. In the third case abc is followed by a run of
  // 8 characters that stays whole in a chunk of its own. The color tag opened before the cut is
  // closed there and opened again in the next chunk. A chunk of mere blanks becomes empty, a
  // closing tag without an opening one is kept, and an emoji isn't cut in half.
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

  // A name with markup in it must appear literally, so the text is expected to hold its escaped
  // form.
  const QString marked = LobbyGameListData::Instance().GameName = "<i>Aurum</i> & Demo";
  Dialogs().ShowTermsOfUse();
  ASSERT_TRUE(Opens(DialogManager::TermsOfUseAssetsName));
  EXPECT_TRUE(Shows("You may use " + marked.toHtmlEscaped()));
}

// Operators write their own terms as a web page, or as plain lines with the tags of the text tables.
TEST_F(LegalTexts, OfAnOperatorKeepTheirLinesAndOpenTheirLinks) {
  auto& texts = MessageLibrary::Localizer();
  const QString ours = std::get<QString>(*texts.GetDictionaryString(false, "PrivacyPolicyContent"));
  QString opened;
  // The comma operator stores the address and then returns true, so no link leaves the test.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return opened = url.toString(), true; });
  // The localizer and the launcher outlive this test. The guard puts both back even when an ASSERT
  // returns early.
  const auto restore = qScopeGuard([&] {
    texts.SetString("PrivacyPolicyContent", ours);
    OutsideAddress::SetLauncher({});
  });
  // Shown, this is a line that ends in a real "<", which must not be taken for the start of a tag.
  const QString line = "<b>A line:</b> " + QString("Some words. ").repeated(15) + "&lt;";
  const std::tuple<QString, QString, QString> cases[] = {
      {"<h2>1. Who we are</h2><p>%1</p><a href='rules.example/a b' target=_blank>All rules</a> &amp; more",
       "</p><p>", "https://rules.example/a b"},
      {"1. Who we are\n\n%1\n\n<a href=\"mailto:us@site.example\">All rules</a> & more", "\n\n",
       "mailto:us@site.example"},
  };
  for (const auto& [terms, lineBreak, address] : cases) {
    texts.SetString("PrivacyPolicyContent", terms.arg(QStringList(9, line).join(lineBreak)));
    Lobby().OpenPrivacyPolicyWnd();
    ASSERT_TRUE(Reaches("PrivacyPolicyWnd"));
    ASSERT_TRUE(Shows("1. Who we are"));
    QStringList chunks;
    const HrefText* last = nullptr;
    // Two levels above the first text is the item that holds the cells. Cells without a child have
    // no text and are skipped.
    for (const QQuickItem* chunk : Screen.Find("ChunkText")->parentItem()->parentItem()->childItems()) {
      if (chunk->childItems().isEmpty()) continue;
      last = qobject_cast<HrefText*>(chunk->childItems().first());
      chunks << QTextDocumentFragment::fromHtml(last->Text()).toPlainText();
    }
    const QString shown = chunks.join("\n");
    EXPECT_GT(chunks.size(), 2);
    // Neighbouring matches share a line break. QString::count also counts overlapping matches, so
    // all nine lines are found.
    EXPECT_EQ(shown.count("\nA line: " + QString("Some words. ").repeated(15) + "<\n\n"), 9)
        << qPrintable(shown);
    EXPECT_TRUE(shown.endsWith("\n\nAll rules & more")) << qPrintable(shown);

    ScrollTo(const_cast<HrefText*>(last));
    // The link is in the last line, so the tap goes 10 above the lower edge.
    Screen.Finger.Tap(last->mapToScene({20, last->height() - 10}));
    EXPECT_EQ(opened.toStdString(), address.toStdString());
    Tap("BackButton");
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

}  // namespace
