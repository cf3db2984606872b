/*
 * Draws gradients, tints and bent text into a real window and checks the pixels that come out.
 * Draw builds a scene from QML and returns its picture, Ink finds where something bright was
 * drawn, and Is compares a single pixel with a wanted colour. Draw also leaves the new item in
 * Item, so a test can change it and grab the window again without building a new scene. The black
 * ground under each scene is what lets Ink tell drawn from empty.
 */
#include "engine/scene/PictureItem.h"
#include "localization/MessageLibrary.h"
#include "support/fixtures/WidgetFixture.h"
#include "ui/effects/UIGradient.h"

namespace {

struct GraphicEffectTest : WidgetFixture {
  QImage Draw(const QByteArray& qml) {
    // The former scene has to go first, or it would still be in the window when the picture is
    // taken.
    if (Page) Page->Destroy();
    // Item becomes what the given QML describes and not the black ground, as the casts in the
    // tests show.
    Item = Place("Rectangle { anchors.fill: parent; color: 'black' }\n" + qml);
    return Window.grabWindow();
  }
  // The rectangle around everything that is drawn in that part of the picture.
  static QRect Ink(const QImage& picture, QRect part = {0, 0, 390, 500}) {
    QRect ink;
    for (int y = part.top(); y <= part.bottom(); ++y) {
      for (int x = part.left(); x <= part.right(); ++x) {
        // The value of a colour is its strongest channel, so pure red or blue counts as ink just
        // like white. Uniting with an empty rectangle gives the other one, so the first bright
        // pixel starts the result, and a dark picture returns an empty rectangle.
        if (picture.pixelColor(x, y).value() > 127) ink |= QRect(x, y, 1, 1);
      }
    }
    return ink;
  }
  // The channel that differs most decides, and a difference equal to the tolerance still passes.
  // Alpha is not compared.
  static testing::AssertionResult Is(const QColor& seen, const QColor& wanted, int tolerance = 8) {
    if (std::max({std::abs(seen.red() - wanted.red()), std::abs(seen.green() - wanted.green()),
                  std::abs(seen.blue() - wanted.blue())}) <= tolerance)
      return testing::AssertionSuccess();
    return testing::AssertionFailure() << qPrintable(seen.name()) << " is not " << qPrintable(wanted.name());
  }

  QQuickItem* Item = nullptr;
};

TEST_F(GraphicEffectTest, PlatesRunBetweenTheirColours) {
  // The brace stays open, so that each case can add properties before the loop adds the size and
  // closes it.
  const QByteArray two = "UIGradient { color1: 'red'; color2: 'blue'; ";
  const QByteArray four =
      "UICornersGradient { topLeftColor: 'red'; topRightColor: 'lime'; bottomRightColor: 'blue'; ";
  const QColor half(128, 0, 128);
  // At angle 0 color1 is at the top, and at 90 it is at the right. At 45 the half colour runs
  // through the corner (0, 0), because the plate is treated like a square. With ignoreRatio false
  // it follows true 45 degrees through the centre (100, 50), and so meets the top edge at x = 50.
  // The corner that was given no colour is white, and the average of red, lime, blue and white is
  // 127.5 in each channel.
  const std::pair<QByteArray, std::vector<std::pair<QPoint, QColor>>> cases[] = {
      {two, {{{100, 0}, Qt::red}, {{100, 50}, half}, {{100, 99}, Qt::blue}}},
      {two + "angle: 90; ", {{{0, 50}, Qt::blue}, {{100, 5}, half}, {{199, 50}, Qt::red}}},
      {two + "angle: 45; ", {{{199, 0}, Qt::red}, {{0, 0}, half}, {{0, 99}, Qt::blue}}},
      {two + "angle: 45; ignoreRatio: false; ", {{{50, 0}, half}, {{150, 99}, half}}},
      {two + "radius: 20; ", {{{1, 1}, Qt::black}}},
      {four,
       {{{0, 0}, Qt::red},
        {{199, 0}, Qt::green},
        {{199, 99}, Qt::blue},
        {{0, 99}, Qt::white},
        {{100, 50}, QColor(128, 128, 128)}}},
  };
  for (const auto& [qml, points] : cases) {
    const QImage picture = Draw(qml + "width: 200; height: 100 }");
    for (const auto& [point, colour] : points)
      EXPECT_TRUE(Is(picture.pixelColor(point), colour)) << qml.data();
  }
}

TEST_F(GraphicEffectTest, KeysColourTheEndsTheyName) {
  Mistakes.Expect("noSuchKey");
  Draw("UIGradient { width: 100; height: 100; color1Key: 'accent'; color2: 'blue'; color2Key: 'noSuchKey' }");
  auto* const gradient = qobject_cast<UIGradient*>(Item);
  // A key that is not known leaves the colour as it was set.
  EXPECT_EQ(gradient->Color2(), Qt::blue);
  MessageLibrary::SetUIGradientColors(gradient, {"", "danger"});
  EXPECT_EQ(gradient->Color1Str(), MessageLibrary::GetSystemColor("accent"));
  const QImage picture = Window.grabWindow();
  EXPECT_TRUE(Is(picture.pixelColor(50, 0), MessageLibrary::GetColor("accent")));
  EXPECT_TRUE(Is(picture.pixelColor(50, 99), MessageLibrary::GetColor("danger")));
  EXPECT_FALSE(WantsFrames());

  // The key wins over a plain colour and over one bound to the skin. The gradient runs downwards,
  // so the pixel at the top shows color1.
  for (const QByteArray ends :
       {"color1: Skin.text; color1Key: 'danger'", "color1: 'red'; color1Key: 'danger'"})
    EXPECT_TRUE(Is(Draw("UIGradient { width: 9; height: 99; " + ends + " }").pixelColor(4, 0),
                   MessageLibrary::GetColor("danger")));

  const QImage plate = Draw("Rectangle { width: 9; height: 9; UIImageColor { colorKey: 'success' } }");
  EXPECT_TRUE(Is(plate.pixelColor(4, 4), MessageLibrary::GetColor("success")));
}

// Multiplying yellow with magenta leaves red, and yellow with cyan leaves green. The transparent
// pixel must stay empty and let the black ground through.
TEST_F(GraphicEffectTest, APictureIsMultipliedWithTheGradientAndKeepsItsShape) {
  Draw(R"(Picture { x: 20; width: 200; height: 100; fillMode: Picture.Fit
      UIGradient { color1: "magenta"; color2: "cyan" } })");
  auto* const picture = qobject_cast<PictureItem*>(Item);
  QImage image(100, 100, QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::yellow);
  image.setPixelColor(50, 50, Qt::transparent);
  picture->SetImage(image);
  const QImage shown = Window.grabWindow();
  // The square image is fitted into a width of 200, which leaves 50 free on either side. It
  // therefore begins at 20 + 50 = 70, and its pixel (50, 50) appears at x = 120.
  EXPECT_EQ(Ink(shown), QRect(70, 0, 100, 100));
  EXPECT_TRUE(Is(shown.pixelColor(120, 0), Qt::red));
  EXPECT_TRUE(Is(shown.pixelColor(120, 99), Qt::green));
  EXPECT_TRUE(Is(shown.pixelColor(120, 50), Qt::black));

  // Now the width equals that of the image, so the margin is gone and the drawn part has to move
  // to x = 20.
  picture->setWidth(100);
  EXPECT_EQ(Ink(Window.grabWindow()), QRect(20, 0, 100, 100));
  MessageLibrary::SetGraphicColor(picture, "danger");
  EXPECT_EQ(picture->Tint(), MessageLibrary::GetColor("danger"));
  picture->SetImage({});
  EXPECT_TRUE(Ink(Window.grabWindow()).isEmpty());
}

TEST_F(GraphicEffectTest, AnEffectDrawsItsTextWhereTheTextWould) {
  // Each look changes where a text places its letters: alignment, wrapping, shrinking, padding,
  // line height, a limit of lines, and a script whose signs join. The effect draws the text
  // itself, so it has to arrive at the same places.
  for (const QByteArray look :
       {"text: 'Jackpot'", "text: 'Jackpot'; width: 300; height: 200; horizontalAlignment: Text.AlignHCenter",
        "text: 'Two lines of text'; width: 200; wrapMode: Text.Wrap; horizontalAlignment: Text.AlignRight",
        "text: 'Shrinks until it fits'; width: 200; fontSizeMode: Text.HorizontalFit",
        "text: 'Padded'; leftPadding: 30; topPadding: 20",
        "text: 'Padded'; width: 300; rightPadding: 60; horizontalAlignment: Text.AlignRight",
        "text: 'Two\\nlines'; lineHeightMode: Text.FixedHeight; lineHeight: 70",
        "text: 'Two\\nlines\\nof three'; maximumLineCount: 2; elide: Text.ElideNone",
        "text: 'फ्री बोनस ที่นี่'"}) {
    const QByteArray label = "Label { x: 20; y: 20; color: 'white'; font.pixelSize: 40; " + look;
    const QRect plain = Ink(Draw(label + " }"));
    const QRect drawn = Ink(Draw(label + "; UIGradient {} }"));
    // Opposite corners are compared, so a shift as well as a change in size is noticed.
    EXPECT_LE((plain.topLeft() - drawn.topLeft()).manhattanLength(), 4) << look.data();
    EXPECT_LE((plain.bottomRight() - drawn.bottomRight()).manhattanLength(), 4) << look.data();
  }
  Item->setProperty("text", "");
  EXPECT_TRUE(Ink(Window.grabWindow()).isEmpty());
}

TEST_F(GraphicEffectTest, EachLetterGetsTheWholeGradientTimesItsOwnColour) {
  const QImage picture = Draw(R"(Label { text: "HH"; color: "yellow"; font.pixelSize: 200
      UITextGradient { angle: 90; color1: "magenta"; color2: "cyan" } })");
  // The middle of both letters together lies in the gap between them, so it parts the picture into
  // one letter each.
  const int middle = Ink(picture).center().x();
  for (const QRect letter : {Ink(picture, {0, 0, middle, 300}), Ink(picture, {middle, 0, 150, 300})}) {
    // At angle 90 cyan is at the left and magenta at the right, which yellow turns into green and
    // red. One gradient across the whole text would leave the inner edges mixed. The two pixels
    // inwards avoid the soft edge of the letter.
    EXPECT_TRUE(Is(picture.pixelColor(letter.left() + 2, letter.center().y()), Qt::green, 12));
    EXPECT_TRUE(Is(picture.pixelColor(letter.right() - 2, letter.center().y()), Qt::red, 12));
  }
}

TEST_F(GraphicEffectTest, ACurveLiftsTheLettersOverTheTextsWidth) {
  const QByteArray label =
      "Label { y: 100; width: 300; text: 'I'; font.pixelSize: 30; horizontalAlignment: Text.";
  // An empty curve gives the height of the unbent letter, from which the lifts are measured.
  const int flat = Ink(Draw(label + "AlignLeft; CurvedTextEffect { curveForText: [] } }")).top();
  // The lift depends on the place within the label's 300 pixels and not within the text: none at
  // the left, 30 in the middle and 60 at the right.
  for (const auto& [alignment, lift] : {std::pair("AlignLeft", 0), {"AlignHCenter", 30}, {"AlignRight", 60}})
    EXPECT_NEAR(flat - Ink(Draw(label + alignment + "; CurvedTextEffect { curveMultiplier: 6 } }")).top(),
                lift, 2);
}

TEST_F(GraphicEffectTest, ACircleCarriesTheTextUpOrDownAndNeverMirrorsIt) {
  for (const int side : {-1, 1}) {
    const QImage picture = Draw(
        QByteArray("Label { x: 100; y: 180; height: 40; text: 'o'; horizontalAlignment: Text.AlignRight\n") +
        "UITextCurved { wrapAngle: 180; reverse: " + (side > 0 ? "true" : "false") + " } }");
    // The effect sets the label's width to the length of the arc. Half a circle with a radius of
    // 50 is 50 times pi, or 157.08.
    EXPECT_NEAR(Item->width(), 157.08, 0.01);
    // The text lies a quarter of the way round the circle.
    EXPECT_LE((Ink(picture).center() - QPoint(178 + 50, 200 + side * 46)).manhattanLength(), 6);
  }
}

}  // namespace
