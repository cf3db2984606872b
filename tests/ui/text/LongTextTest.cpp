/*
 * Tests what happens to text too long to lay out in one go. A label is cut with an ellipsis but
 * still returns its full text, while an article is split into child items that are added as the
 * reader scrolls. The split itself and the line breaks around currency signs are checked on their
 * own. Some tests read Qt's private text data, because the public text does not show what was
 * really laid out.
 */
#include <gtest/gtest.h>
#include <private/qquicktext_p_p.h>

#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextItem.h"
#include "engine/scene/TextParts.h"
#include "localization/RichText.h"
#include "support/stage/MotionStage.h"

TEST(LongTextTest, ACaptionIsCutHoweverItIsWritten) {
  Stage stage;
  stage.Make(R"(SceneObject {
    property string name
    Label { objectName: "Name"; width: 200; fontSizeMode: Text.HorizontalFit }
    Label { objectName: "Title"; width: 300; wrapMode: Text.Wrap }
    Label { objectName: "Bound"; width: 300; wrapMode: Text.Wrap; text: "W".repeat(1000000) }
  })");
  const QString name(1'000'000, u'W');
  stage.Find<TextItem>("Name")->SetText(name);
  RichText::Show(*stage.Find<TextItem>("Title"), "<b>" + name + "</b>");
  for (const char* label : {"Name", "Title", "Bound"}) {
    const auto& text = *stage.Find<TextItem>(label);
    const QString laidOut = QQuickTextPrivate::get(const_cast<TextItem*>(&text))->text;
    EXPECT_LT(laidOut.size(), 2000) << label;
    EXPECT_TRUE(laidOut.contains(u'…')) << label;
    EXPECT_GE(text.Text().size(), name.size()) << "what it was given can still be copied";
  }
}

TEST(LongTextTest, AnArticleIsLaidOutAsItIsReadAndLosesNoLine) {
  MotionStage stage;
  stage.Make(R"(SceneObject { anchors.fill: parent
    ScrollView { objectName: "Page"; anchors.fill: parent
      Article { objectName: "News"; visible: true; font.pixelSize: 16 } } })");
  auto& page = *stage.Find<ScrollViewItem>("Page");
  auto& news = *stage.Find<TextItem>("News");
  QStringList lines;
  for (int line = 0; line < 20'000; ++line) lines << QString::number(line) + QString(" word").repeated(9);

  for (const bool isMarkup : {false, true}) {
    const QString text = lines.join(u'\n');
    RichText::Show(news, isMarkup ? "<b>" + text + "</b>" : text);
    page.ScrollTo({});
    stage.Window.grabWindow();
    const double begun = news.height();
    // Laid out whole, 20,000 lines at 16 pixels would be about 320,000 high.
    EXPECT_LT(begun, 20'000) << "all was laid out at once";
    for (int step = 0; step < 20; ++step) {
      page.ScrollTo(page.Offset() + QPointF(0, 800));
      // Drawing a frame gives the article the chance to add parts for the new position. The end of
      // the page has to stay more than 300 ahead of the offset, or the reader would run into it.
      stage.Window.grabWindow();
      EXPECT_GT(page.Range().y(), page.Offset().y() + 300) << "the end came before its time";
    }
    EXPECT_GT(news.height(), begun);

    QString read;
    for (const TextItem* part : news.findChildren<TextItem*>()) read += part->Text() + u'\n';
    read.remove("<b>").remove("</b>").replace("<br/>", "\n");
    // An empty string is contained in any text, so without this the next check could pass with
    // nothing laid out.
    ASSERT_GT(read.size(), 10'000);
    EXPECT_TRUE((text + u'\n').contains(read)) << "a line is missing between two parts";
  }
  news.SetText("short");
  EXPECT_LT(news.height(), 40);
  EXPECT_TRUE(news.findChildren<TextItem*>().isEmpty());
}

TEST(LongTextTest, PartsEndWithALineAWordOrAWholeLetter) {
  // With a limit of 6, a line break wins over a later blank: "ab\ncd ef" is cut at the break,
  // which is dropped because the boundary stands for it. A blank stays with the first part. A word
  // without either is cut after 5 units, or after 4 where the fifth would be the first half of a
  // surrogate pair.
  const std::pair<const char*, const char*> cases[] = {{"abc", "abc"},
                                                       {"ab\ncd ef", "ab|cd ef"},
                                                       {"ab cd\nef", "ab cd|ef"},
                                                       {"ab cdefgh", "ab |cdefgh"},
                                                       {"abcdefgh", "abcde|fgh"},
                                                       {"abcd🎁e", "abcd|🎁e"},
                                                       {"\n\n\n\n\n\n\na", "\n\n\n\n\n|\na"}};
  for (const auto& [text, parts] : cases)
    EXPECT_EQ(TextParts::Split(text, 6).join(u'|').toStdString(), parts);
}

TEST(LongTextTest, NoLineEndsBetweenACurrencySignAndItsFigure) {
  Stage stage;
  stage.Make(R"(SceneObject {
    Label { objectName: "Offer"; wrapMode: Text.Wrap; text: "Get +₹ 9,000 for R$ 500 or Rp 70" }
  })");
  TextItem& offer = *stage.Find<TextItem>("Offer");
  EXPECT_EQ(offer.Text(), "Get +₹ 9,000 for R$ 500 or Rp 70");
  // The narrow steps move the break through the whole sentence, so each sign comes near a line end
  // at some width.
  for (int width = 90; width < 260; width += 5) {
    offer.setWidth(width);
    const QTextLayout& layout = QQuickTextPrivate::get(&offer)->layout;
    ASSERT_GT(layout.lineCount(), 0);
    for (int line = 0; line < layout.lineCount(); ++line) {
      const QTextLine shown = layout.lineAt(line);
      const QString words = layout.text().mid(shown.textStart(), shown.textLength()).trimmed();
      // "₹", "+" and "R$" at a line's end fail as neither letter nor digit; "Rp" ends in a letter
      // and needs its own check.
      EXPECT_TRUE(words.back().isLetterOrNumber() && !words.endsWith("Rp"))
          << width << ": " << words.toStdString();
    }
  }
}
