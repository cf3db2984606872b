/*
 * Paints two kinds of captcha pictures with colours and positions drawn from Qt's global random
 * generator. For the slider, a scene is painted first, then a jigsaw piece is copied out of it
 * into a narrow strip of equal height, and last its gap is darkened in the scene; GapX tells how
 * far right the piece belongs. For the letters, the given text is drawn one tilted character at a
 * time between two layers of scribble. Nothing is kept between calls.
 */
#include "art/CaptchaArt.h"

#include <QPainterPath>
#include <QRandomGenerator>

#include "art/Emblems.h"

namespace {

// The piece fits a box of 84 by 84, of which 15 at the top and right are left for the knobs, so
// its square measures 69.
constexpr int Side = 84;
constexpr int Knob = 15;

// Both ends are possible results; bounded leaves its upper end out, hence the + 1.
int Between(int least, int most) {
  return QRandomGenerator::global()->bounded(least, most + 1);
}

// The outline of the puzzle piece: a square with a knob on its top and its right side and a notch in its
// left.
QPainterPath PieceShape() {
  QPainterPath square, knobs, notch;
  square.addRect(0, Knob, Side - Knob, Side - Knob);
  // The knobs reach 14 beyond the square, to y = 1 at the top and x = 83 on the right, which
  // leaves room in the box for the outer half of the 2 wide outline.
  knobs.addEllipse(QPointF((Side - Knob) / 2.0, Knob), Knob - 1, Knob - 1);
  knobs.addEllipse(QPointF(Side - Knob, Knob + (Side - Knob) / 2.0), Knob - 1, Knob - 1);
  notch.addEllipse(QPointF(0, Knob + (Side - Knob) / 2.0), Knob - 2, Knob - 2);
  return square.united(knobs).subtracted(notch);
}

QImage PaintScene(int width, int height) {
  QImage image(width, height, QImage::Format_RGB32);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  const int hue = Between(0, 359);
  QLinearGradient sky(0, 0, width * 0.4, height);
  sky.setColorAt(0, QColor::fromHsv(hue, 170, 96));
  sky.setColorAt(0.6, QColor::fromHsv((hue + 40) % 360, 190, 190));
  sky.setColorAt(1, QColor::fromHsv((hue + 75) % 360, 150, 235));
  painter.fillRect(image.rect(), sky);
  painter.setPen(Qt::NoPen);
  for (int i = 0; i < 40; ++i) {
    painter.setBrush(QColor::fromHsv((hue + Between(0, 90)) % 360, Between(40, 200), 255, Between(14, 60)));
    const int radius = Between(6, 70);
    painter.drawEllipse(QPoint(Between(0, width), Between(0, height)), radius, radius);
  }
  // Each layer starts lower and is darker than the one before, so the later ones must be painted
  // over the earlier ones to look nearer.
  for (int layer = 0; layer < 3; ++layer) {
    QPolygonF hills{{0.0, qreal(height)}};
    for (int x = 0; x <= width; x += width / 8)
      hills << QPointF(x, height * (0.52 + layer * 0.15) + Between(-34, 26));
    hills << QPointF(width, height);
    painter.setBrush(QColor::fromHsv((hue + 200) % 360, 120, 205 - layer * 34, 235));
    painter.drawPolygon(hills);
  }
  // Steps of 5 through 16 emblems don't repeat within six: from 0 they give 0, 5, 10, 15, 4 and 9.
  const int firstEmblem = Between(0, 15);
  for (int i = 0; i < 6; ++i) {
    painter.save();
    painter.translate(50 + i * width / 6.0 + Between(-18, 18), Between(60, height - 50));
    painter.rotate(Between(-30, 30));
    const qreal size = Between(60, 96) / 100.0;
    painter.scale(size, size);
    PaintEmblem(painter, static_cast<Emblem>((firstEmblem + i * 5) % 16),
                QColor::fromHsv(Between(0, 359), 200, 230));
    painter.restore();
  }
  return image;
}

}  // namespace

SliderPuzzle PaintSliderPuzzle() {
  constexpr int width = 600, height = 320;
  SliderPuzzle puzzle{PaintScene(width, height), QImage(Side, height, QImage::Format_ARGB32_Premultiplied),
                      Between(180, width - Side - 12)};
  const QPointF gap(puzzle.GapX, Between(20, height - Side - 20));
  const QPainterPath shape = PieceShape();

  puzzle.Piece.fill(Qt::transparent);
  // The piece has to be copied before the gap is darkened below. With a gap at (300, 100), the
  // background's point (300, 100) lands at (0, 100) of the strip, so the piece only has to move
  // sideways.
  QPainter piece(&puzzle.Piece);
  piece.setRenderHint(QPainter::Antialiasing);
  piece.translate(0, gap.y());
  piece.setClipPath(shape);
  piece.drawImage(QPointF(-gap.x(), -gap.y()), puzzle.Background);
  // With clipping still on, the outer half of the outline would be cut off.
  piece.setClipping(false);
  piece.setPen(QPen(QColor(255, 255, 255, 230), 2));
  piece.drawPath(shape);

  QPainter background(&puzzle.Background);
  background.setRenderHint(QPainter::Antialiasing);
  background.translate(gap);
  background.setBrush(QColor(8, 8, 20, 165));
  background.setPen(QPen(QColor(255, 255, 255, 215), 2));
  background.drawPath(shape);
  return puzzle;
}

QImage PaintLetters(const QString& letters) {
  QImage image(300, 110, QImage::Format_RGB32);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  const int hue = Between(0, 359);
  QLinearGradient ground(0, 0, 300, 110);
  ground.setColorAt(0, QColor::fromHsv(hue, 40, 250));
  ground.setColorAt(1, QColor::fromHsv((hue + 60) % 360, 70, 225));
  painter.fillRect(image.rect(), ground);
  const auto scribble = [&](int alpha) {
    for (int i = 0; i < 5; ++i) {
      QPainterPath line(QPointF(0, Between(0, 110)));
      line.cubicTo(Between(40, 140), Between(-20, 130), Between(150, 260), Between(-20, 130), 300,
                   Between(0, 110));
      painter.setPen(QPen(QColor::fromHsv(Between(0, 359), 190, 150, alpha), Between(1, 3)));
      painter.drawPath(line);
    }
  };
  scribble(150);
  QFont font(QStringLiteral("Roboto"));
  font.setWeight(QFont::Black);
  for (int i = 0; i < letters.size(); ++i) {
    painter.save();
    // Each letter gets an equal share of the width: four letters stand at 37.5, 112.5, 187.5 and
    // 262.5. With no letters the loop doesn't run, so nothing is divided by 0.
    painter.translate(300.0 / letters.size() * (i + 0.5), 55 + Between(-8, 8));
    painter.rotate(Between(-24, 24));
    font.setPixelSize(Between(56, 70));
    painter.setFont(font);
    painter.setPen(QColor::fromHsv(Between(0, 359), 220, 120));
    painter.drawText(QRectF(-50, -50, 100, 100), Qt::AlignCenter, letters.mid(i, 1));
    painter.restore();
  }
  scribble(110);
  return image;
}
