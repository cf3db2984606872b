/*
 * Taps on labels with links and checks which code, if any, is reported. Show places a label and
 * subscribes to its clicks, and TapAt returns what a single tap added to Notes, so an empty string
 * means that no link was hit. Places are computed from the width of the words in the label's own
 * font, which ties the tests to where the text is really drawn.
 */
#include "ui/text/HrefText.h"

#include <QFontMetricsF>

#include "engine/scene/ButtonItem.h"
#include "support/fixtures/WidgetFixture.h"

namespace {

struct HrefTextTest : WidgetFixture {
  void Show(const QByteArray& look, const QString& text) {
    Text = Place<HrefText>("LinkLabel { x: 20; y: 100; " + look + " }");
    Text->SetText(text);
    Links = Text->OnHrefClick.Subscribe([this](const QString& code) { Notes << code; });
  }
  QString TapAt(QPointF point) {
    Notes.clear();
    Finger.Tap(Text->mapToScene(point));
    return Notes.join(',');
  }
  double WidthOf(const QString& text) const { return QFontMetricsF(Text->font()).horizontalAdvance(text); }

  HrefText* Text = nullptr;
  Subscription Links;
};

TEST_F(HrefTextTest, ALinkLiesWhereItsLabelIsDrawnAlsoWhenTheSameWordsStandElsewhere) {
  const std::pair<const char*, double> alignments[] = {
      {"AlignLeft", 0}, {"AlignHCenter", 0.5}, {"AlignRight", 1}};
  // A text with a size tag is drawn by Qt's other renderer.
  for (const QString first : {"the terms", "<size=15>the terms</size>"}) {
    for (const auto& [alignment, share] : alignments) {
      SCOPED_TRACE(qPrintable(first + alignment));
      if (Page) Page->Destroy();
      Show(QByteArray(
               "width: 340; height: 80; verticalAlignment: Text.AlignVCenter; horizontalAlignment: Text.") +
               alignment,
           first + " <a href=One>the <i>terms</i></a> or <a href=Two>the terms</a>");
      // The free width is shared out by alignment: none of it lies left of the text for AlignLeft,
      // half for AlignHCenter, all for AlignRight.
      const double left = (340 - WidthOf("the terms the terms or the terms")) * share;
      const auto after = [&](const QString& text, double y = 40) { return TapAt({left + WidthOf(text), y}); };
      // The same words stand before the link as plain text, so finding a link by its words would
      // put it here.
      EXPECT_EQ(after("the"), "");
      EXPECT_EQ(after("the terms t"), "One");
      EXPECT_EQ(after("the terms the term"), "One");
      EXPECT_EQ(after("the terms the terms o"), "");
      EXPECT_EQ(after("the terms the terms or the"), "Two");
      EXPECT_EQ(after("the terms the terms or the", 10), "");
      EXPECT_EQ(after("the terms the terms or the", 70), "");
    }
  }
}

TEST_F(HrefTextTest, AWrappedLabelHasAPlaceOnEachLineAndNoneBetweenThem) {
  // Each line is 40 high, so y = 9 hits the first line and 49 the second. At y = 30 the tap falls
  // into the space below the first line's letters, which must not count as the link although it
  // wraps across that gap.
  Show("width: 150; lineHeight: 40; lineHeightMode: Text.FixedHeight",
       "I have read <a href=Terms>these conditions</a> well");
  ASSERT_EQ(Text->lineCount(), 2);
  EXPECT_EQ(TapAt({WidthOf("I have"), 9}), "");
  EXPECT_EQ(TapAt({WidthOf("I have read th"), 9}), "Terms");
  EXPECT_EQ(TapAt({WidthOf("cond"), 49}), "Terms");
  EXPECT_EQ(TapAt({WidthOf("conditions we"), 49}), "");
  EXPECT_EQ(TapAt({WidthOf("cond"), 30}), "");
}

TEST_F(HrefTextTest, TapsBesideALinkReachTheRowAndASlideBetweenLinksIsNoTap) {
  auto* const row =
      Place<ButtonItem>(R"(ButtonItem { width: 300; height: 20; LinkLabel { objectName: "Text" } })");
  Text = Find<HrefText>("Text");
  Text->SetText("agree <a href=One>one</a> <a href=Two>two</a>");
  Links = Text->OnHrefClick.Subscribe([this](const QString& code) { Notes << code; });
  const auto clicks = row->Clicked.Subscribe(Note("row"));
  EXPECT_EQ(TapAt({10, 9}), "row");
  EXPECT_EQ(TapAt({WidthOf("agree on"), 9}), "One");
  Notes.clear();
  // Press and release lie on different links. Neither link may report a click, and the row beneath
  // must not take the slide for its own.
  Finger.Press({WidthOf("agree on"), 9});
  Finger.Release({WidthOf("agree one tw"), 9});
  EXPECT_TRUE(Notes.isEmpty());
}

TEST_F(HrefTextTest, ACodeArrivesAsItWasWritten) {
  // The "&" must not be read as the start of an entity, nor the second "=" as another attribute.
  Show("", "<a href=https://pay.test/a?b=1&c=2>link</a>");
  EXPECT_EQ(TapAt({10, 9}), "https://pay.test/a?b=1&c=2");
}

}  // namespace
