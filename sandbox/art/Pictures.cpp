/*
 * Paints the pictures in code: covers, banners, avatars, icons, the logo, status pictures and the
 * frames of a moving gift. Larger scenes are layered from back to front, with PaintStage for the
 * background, PlaceEmblem for the objects on it and PaintTitle for the words. The helpers share
 * the caller's painter and may leave its pen and brush changed, so callers set their own before
 * they draw. The dust is seeded from the title or number, so the same input scatters it the same
 * way.
 */
#include "art/Pictures.h"

#include <QBitmap>
#include <QPainterPath>
#include <QRandomGenerator>
#include <QtMath>
#include <array>

namespace {

// Wraps any hue into 0 to 359, the range that fromHsv takes, so callers may add offsets freely:
// 350 + 24 gives 14, and -10 gives 350.
QColor Hue(int hue, int saturation, int value) {
  return QColor::fromHsv((hue % 360 + 360) % 360, saturation, value);
}

// A font whose family has the text's letters, which saves Qt the search for one.
QFont Type(const QString& text, qreal size, QFont::Weight weight, const char* family = "Roboto Condensed") {
  // A single face serves the whole text. If it mixes these scripts, the last matching letter
  // decides; without a match the given family stays.
  const char* face = family;
  for (const QChar letter : text) {
    if (letter.script() == QChar::Script_Devanagari) face = "Noto Sans Devanagari";
    if (letter.script() == QChar::Script_Bengali) face = "Noto Sans Bengali";
    if (letter.script() == QChar::Script_Thai) face = "Noto Sans Thai";
  }
  QFont font(QString::fromLatin1(face));
  font.setPixelSize(qRound(size));
  font.setWeight(weight);
  return font;
}

// Paints the background of covers and banners: a dark hall with rays of light, dust and fading corners.
void PaintStage(QPainter& painter, const QSizeF& size, QPointF light, int hue, quint32 seed) {
  const QRectF all({}, size);
  // Glow, rays and dust are sized by the longer side, so they keep their proportions on upright
  // covers and wide banners.
  const qreal reach = qMax(size.width(), size.height());
  QRadialGradient glow(light, reach * 0.85);
  glow.setColorAt(0, Hue(hue, 190, 205));
  glow.setColorAt(0.32, Hue(hue + 8, 215, 122));
  glow.setColorAt(0.7, Hue(hue + 18, 220, 46));
  glow.setColorAt(1, Hue(hue + 24, 200, 20));
  painter.fillRect(all, glow);

  painter.save();
  // The origin moves to the light so that the beam's gradient and the rotations share its centre.
  painter.translate(light);
  painter.setPen(Qt::NoPen);
  QRadialGradient beam(QPointF(), reach * 0.8);
  beam.setColorAt(0, QColor(255, 255, 255, 58));
  beam.setColorAt(1, QColor(255, 255, 255, 0));
  painter.setBrush(beam);
  for (int i = 0; i < 14; ++i) {
    // The rotation adds up from ray to ray, and 14 steps make a full turn. A ray is about 9
    // degrees wide in a step of about 26, which leaves dark gaps between them.
    painter.rotate(360.0 / 14);
    painter.drawPolygon(QPolygonF({{0, 0}, {-reach * 0.075, -reach}, {reach * 0.075, -reach}}));
  }
  painter.restore();

  QRandomGenerator random(seed);
  // Restoring the painter brought back the caller's pen, so it is switched off again for the dust.
  painter.setPen(Qt::NoPen);
  for (int i = 0; i < 46; ++i) {
    const QPointF at(random.bounded(size.width()), random.bounded(size.height()));
    // On a cover of 360 by 480 the radius runs from 1 to just under 6.8 pixels. The spark is drawn
    // twice as wide and fades to nothing at its rim.
    const qreal radius = 1 + random.bounded(reach * 0.012);
    QRadialGradient spark(at, radius * 2);
    spark.setColorAt(0, QColor(255, 236, 190, 60 + random.bounded(120)));
    spark.setColorAt(1, QColor(255, 220, 150, 0));
    painter.setBrush(spark);
    painter.drawEllipse(at, radius * 2, radius * 2);
  }
}

// Darkens the area from nothing at its top to the given alpha at its bottom, so the upper edge
// shows no seam.
void PaintFloor(QPainter& painter, const QRectF& area, int alpha) {
  QLinearGradient floor(area.topLeft(), area.bottomLeft());
  floor.setColorAt(0, QColor(4, 4, 12, 0));
  floor.setColorAt(1, QColor(4, 4, 12, alpha));
  painter.fillRect(area, floor);
}

// Paints an emblem centred on a point and size pixels wide, with a halo behind it and a flat
// shadow at its foot. Halo and shadow come before the rotation, so the shadow stays level when the
// emblem tilts.
void PlaceEmblem(QPainter& painter, Emblem emblem, const QColor& colour, QPointF at, qreal size,
                 qreal angle = 0) {
  painter.save();
  painter.translate(at);
  QRadialGradient halo(QPointF(), size * 0.72);
  halo.setColorAt(0, QColor(255, 226, 160, 120));
  halo.setColorAt(1, QColor(255, 200, 120, 0));
  painter.setPen(Qt::NoPen);
  painter.setBrush(halo);
  painter.drawEllipse(QPointF(), size * 0.72, size * 0.72);
  QRadialGradient shadow(QPointF(0, size * 0.5), size * 0.45);
  shadow.setColorAt(0, QColor(0, 0, 0, 150));
  shadow.setColorAt(1, QColor(0, 0, 0, 0));
  painter.setBrush(shadow);
  painter.drawEllipse(QPointF(0, size * 0.5), size * 0.45, size * 0.09);
  painter.rotate(angle);
  // The emblem fills 100 units, so a size of 232 scales it by 2.32.
  painter.scale(size / 100, size / 100);
  PaintEmblem(painter, emblem, colour);
  painter.restore();
}

// The outline is stroked first and the fill covers its inner half, so a pen of twice the edge
// shows one edge around the letters. Moved down by 0.7 of that, the rim is thicker below than
// above and looks like a shadow.
void PaintLettering(QPainter& painter, const QPainterPath& letters, const QBrush& fill, qreal edge) {
  painter.setBrush(Qt::NoBrush);
  painter.setPen(QPen(QColor(18, 6, 10, 220), edge * 2, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
  painter.drawPath(letters.translated(0, edge * 0.7));
  painter.setPen(Qt::NoPen);
  painter.setBrush(fill);
  painter.drawPath(letters);
}

// Paints a title broken into lines, smaller if it is too wide, and returns its height.
qreal PaintTitle(QPainter& painter, const QString& text, const QRectF& box, qreal size,
                 Qt::Alignment alignment) {
  QFont font = Type(text, size, QFont::Black);
  // Fills lines greedily at the font's current size. A word always goes onto an empty line, so one
  // that is wider than the box gets a line of its own and isTooLarge has to catch it.
  const auto wrap = [&] {
    QStringList lines{QString()};
    for (const QString& word : text.split(QLatin1Char(' '))) {
      const QString longer = lines.back().isEmpty() ? word : lines.back() + QLatin1Char(' ') + word;
      if (!lines.back().isEmpty() && QFontMetricsF(font).horizontalAdvance(longer) > box.width())
        lines << word;
      else
        lines.back() = longer;
    }
    return lines;
  };
  QStringList lines = wrap();
  // The lines are set at 0.92 of the font's height. The same factor is used for painting below,
  // and the two must agree or the text will miss its box.
  const auto isTooLarge = [&] {
    const QFontMetricsF metrics(font);
    return metrics.height() * 0.92 * lines.size() > box.height() ||
           std::any_of(lines.begin(), lines.end(),
                       [&](const QString& line) { return metrics.horizontalAdvance(line) > box.width(); });
  };
  // Lines are broken anew at each size, as smaller letters fit more words on a line. At about 12
  // pixels the loop gives up, and text that is still too large runs over the box.
  while (isTooLarge() && font.pixelSize() > 12) {
    font.setPixelSize(font.pixelSize() - 2);
    lines = wrap();
  }

  const QFontMetricsF metrics(font);
  const qreal step = metrics.height() * 0.92;
  // Anything but bottom alignment starts at the top of the box, and anything but centring starts
  // at its left.
  qreal y = alignment & Qt::AlignBottom ? box.bottom() - step * lines.size() : box.top();
  for (const QString& line : lines) {
    const qreal spare = box.width() - metrics.horizontalAdvance(line);
    QPainterPath letters;
    letters.setFillRule(Qt::WindingFill);  // Devanagari letters overlap
    // addText expects the baseline, which lies one ascent below the top of the line.
    letters.addText(box.left() + (alignment & Qt::AlignHCenter ? spare / 2 : 0), y + metrics.ascent(), font,
                    line);
    PaintLettering(painter, letters, Gold(y + step * 0.12, y + step), font.pixelSize() * 0.06);
    y += step;
  }
  return step * lines.size();
}

// A new QImage holds undefined pixels, so it has to be cleared before anything translucent is
// painted on it.
QImage Blank(int width, int height) {
  QImage image(width, height, QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::transparent);
  return image;
}

}  // namespace

// Paints an upright cover. Without a title the emblems move down and grow a little, and the floor
// is fainter because no words need a dark ground.
QImage PaintCover(const PosterArt& art, bool withTitle) {
  QImage image = Blank(360, 480);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  const QPointF centre(180, withTitle ? 196 : 236);
  PaintStage(painter, image.size(), centre, art.Hue, qChecksum(art.Title.toUtf8()));
  const QColor accent = Hue(art.AccentHue, 205, 235);
  // The two companions lean outwards as mirror images. They come before the motif, which overlaps
  // them.
  for (const int side : {-1, 1})
    PlaceEmblem(painter, art.Companion, accent, centre + QPointF(side * 122, 74), 96, side * 14);
  PlaceEmblem(painter, art.Motif, accent, centre, withTitle ? 232 : 250);
  PaintFloor(painter, {0, 270, 360, 210}, withTitle ? 235 : 120);
  if (withTitle) {
    // The box ends at 322 + 118 = 440, just above the small line at 444. Bottom alignment keeps a
    // short title close to that line.
    PaintTitle(painter, art.Title.toUpper(), {18, 322, 324, 118}, 54, Qt::AlignHCenter | Qt::AlignBottom);
    QFont small = Type(art.Line, 15, QFont::Medium, "Roboto");
    small.setLetterSpacing(QFont::AbsoluteSpacing, 2.4);
    painter.setFont(small);
    painter.setPen(QColor(255, 255, 255, 165));
    painter.drawText(QRectF(0, 444, 360, 22), Qt::AlignCenter, art.Line.toUpper());
  }
  painter.setBrush(Qt::NoBrush);
  painter.setPen(QPen(QColor(255, 226, 160, 70), 3));
  // The pen is 3 wide and centred on the rectangle, so an inset of 1.5 makes the frame cover
  // exactly the outer 3 pixels.
  painter.drawRect(QRectF(1.5, 1.5, 357, 477));
  return image;
}

// Paints a wide banner. With a title the emblems stand on the right and a shade darkens the left
// for the words; without one they stand in the middle, and neither shade nor line is painted.
QImage PaintBanner(const PosterArt& art) {
  QImage image = Blank(1080, 432);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  const bool hasWords = !art.Title.isEmpty();
  const QPointF stage(hasWords ? 822 : 540, 208);
  PaintStage(painter, image.size(), stage, art.Hue, qChecksum(art.Title.toUtf8()));
  QLinearGradient shade(0, 0, 760, 0);
  shade.setColorAt(0, QColor(6, 5, 16, 215));
  shade.setColorAt(1, QColor(6, 5, 16, 0));
  if (hasWords) painter.fillRect(QRectF(0, 0, 760, 432), shade);
  const QColor accent = Hue(art.AccentHue, 205, 235);
  PlaceEmblem(painter, art.Companion, accent, stage + QPointF(150, 92), 170, 10);
  PlaceEmblem(painter, art.Companion, accent, stage + QPointF(-158, 104), 140, -12);
  PlaceEmblem(painter, art.Motif, accent, stage, 316);
  if (!hasWords) return image;

  const qreal height = PaintTitle(painter, art.Title, {56, 62, 560, 220}, 82, Qt::AlignLeft | Qt::AlignTop);
  painter.setFont(Type(art.Line, 34, QFont::Medium, "Roboto"));
  painter.setPen(QColor(255, 255, 255, 225));
  // The line follows the title's real height. A title that fills its 220 pixels puts it at 62 +
  // 220 + 14 = 296, and its 110 pixels still end at 406 of 432.
  painter.drawText(QRectF(58, 62 + height + 14, 540, 110), Qt::AlignLeft | Qt::TextWordWrap, art.Line);
  return image;
}

// Paints an animal's head from layered shapes. The animal repeats every 6 numbers and the
// background's hue every 12, while the dust differs by number: 8 gives the panda, as 8 % 6 = 2, on
// hue 275.
QImage PaintAvatar(int number) {
  struct Animal {
    int Hue, Saturation, Value;
    bool HasRoundEars;
    bool HasStripes;
    QColor Muzzle;
  };
  static const std::array<Animal, 6> animals{{
      {24, 215, 240, false, false, QColor(255, 244, 226)},  // fox
      {36, 200, 250, true, true, QColor(255, 250, 236)},    // tiger
      {220, 12, 240, true, false, QColor(255, 255, 255)},   // panda
      {212, 60, 150, false, false, QColor(226, 232, 244)},  // wolf
      {26, 150, 150, true, false, QColor(236, 206, 168)},   // bear
      {275, 90, 205, false, true, QColor(250, 240, 255)},   // cat
  }};
  const Animal& animal = animals[number % animals.size()];
  const QColor fur = QColor::fromHsv(animal.Hue, animal.Saturation, animal.Value);
  // Tied to the panda's place in the table, so reordering the animals means changing this index
  // too.
  const bool isPanda = number % animals.size() == 2;
  const QColor ears = isPanda ? QColor(40, 40, 52) : fur.darker(118);

  QImage image = Blank(256, 256);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  static constexpr std::array hues{258, 205, 340, 225, 300, 165, 185, 355, 275, 235, 320, 150};
  PaintStage(painter, image.size(), {128, 110}, hues[number % hues.size()], number + 1);
  // From here on coordinates count from the middle of the head. The stage above needed those of
  // the image.
  painter.translate(128, 146);
  painter.setPen(Qt::NoPen);
  // Ears come before the head, which covers their lower ends. Multiplying by side mirrors the
  // shapes.
  for (const int side : {-1, 1}) {
    painter.setBrush(Lit(ears, -90, 0));
    if (animal.HasRoundEars) {
      painter.drawEllipse(QPointF(side * 58, -58), 27, 27);
      painter.setBrush(animal.Muzzle.darker(120));
      if (!isPanda) painter.drawEllipse(QPointF(side * 57, -56), 15, 15);
    } else {
      painter.drawPolygon(QPolygonF({{side * 76.0, -98}, {side * 18.0, -62}, {side * 74.0, -22}}));
      painter.setBrush(animal.Muzzle.darker(120));
      painter.drawPolygon(QPolygonF({{side * 66.0, -78}, {side * 36.0, -56}, {side * 66.0, -38}}));
    }
  }
  painter.setBrush(Lit(fur, -80, 130));
  painter.drawEllipse(QPointF(0, 0), 82, 74);
  if (animal.HasStripes) {
    painter.setBrush(QColor(60, 30, 30, 200));
    // The whole-number division gives 20 / 7 = 2, so the outer stripes start 2 units lower and
    // follow the curve of the head. Their tips lean towards the middle, at 16 instead of 20.
    for (const int x : {-20, 0, 20})
      painter.drawPolygon(
          QPolygonF({{x - 6.0, -72.0 + qAbs(x) / 7}, {x + 6.0, -72.0 + qAbs(x) / 7}, {x * 0.8, -42}}));
    for (const int side : {-1, 1})
      for (const int y : {0, 18})
        painter.drawPolygon(
            QPolygonF({{side * 80.0, y - 5.0}, {side * 77.0, y + 6.0}, {side * 54.0, y + 2.0}}));
  }
  painter.setBrush(animal.Muzzle);
  painter.drawEllipse(QPointF(0, 32), 42, 32);
  for (const int side : {-1, 1}) {
    if (isPanda) {
      painter.setBrush(QColor(40, 40, 52));
      painter.drawEllipse(QPointF(side * 33, -10), 20, 22);
    }
    painter.setBrush(isPanda ? QColor(250, 250, 255) : QColor(30, 22, 30));
    painter.drawEllipse(QPointF(side * 32, -10), 9.5, 11.5);
    painter.setBrush(isPanda ? QColor(30, 22, 30) : QColor(255, 255, 255));
    // The 3 is not mirrored, so both spots sit to the left in their eyes, as if lit from one side.
    painter.drawEllipse(QPointF(side * 32 - 3, -14), 3.6, 4);
  }
  painter.setBrush(QColor(44, 26, 34));
  painter.drawEllipse(QPointF(0, 16), 12, 8.5);
  painter.setBrush(Qt::NoBrush);
  painter.setPen(QPen(QColor(44, 26, 34), 3.4, Qt::SolidLine, Qt::RoundCap));
  // Qt counts arcs in sixteenths of a degree, anticlockwise from the right. From 190 over 160
  // degrees is the lower part of a circle, and the two arcs meet under the nose as a mouth.
  painter.drawArc(QRectF(-20, 18, 20, 20), 190 * 16, 160 * 16);
  painter.drawArc(QRectF(0, 18, 20, 20), 190 * 16, 160 * 16);
  return image;
}

QImage PaintIcon(Emblem emblem, int hue) {
  QImage image = Blank(160, 160);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.translate(80, 80);
  // The emblem's 100 units become 140 pixels, which leaves a margin of 10 on each side.
  painter.scale(1.4, 1.4);
  PaintEmblem(painter, emblem, Hue(hue, 205, 235));
  return image;
}

QImage PaintLogo(const QString& name) {
  QImage image = Blank(640, 200);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.save();
  painter.translate(100, 100);
  painter.scale(1.6, 1.6);
  PaintEmblem(painter, Emblem::Crown, Hue(345, 205, 235));
  painter.restore();
  PaintTitle(painter, name.toUpper(), {196, 52, 430, 104}, 88, Qt::AlignLeft | Qt::AlignTop);
  // Painting must be over before the image's pixels are read for the mask.
  painter.end();
  // The picture is cut to what is drawn, so that the logo can be centred.
  const QRect drawn = QRegion(QBitmap::fromImage(image.createAlphaMask())).boundingRect();
  // Leaves a margin of 6 pixels. Where that reaches beyond the image, copy fills in transparent
  // pixels.
  return image.copy(drawn.adjusted(-6, -6, 6, 6));
}

// Paints a status number under an emblem: a bomb on red for the four codes listed here, a bolt on
// violet for any other.
QImage PaintStatus(int status) {
  const bool isRefused = status == 401 || status == 403 || status == 606 || status == 610;
  QImage image = Blank(480, 360);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  // The glow fades out at 180 pixels, just where the image ends above and below, so it has no hard
  // edge on the transparent ground.
  QRadialGradient glow(QPointF(240, 180), 180);
  glow.setColorAt(0, Hue(isRefused ? 350 : 258, 190, 200));
  glow.setColorAt(1, QColor(0, 0, 0, 0));
  painter.fillRect(image.rect(), glow);
  PlaceEmblem(painter, isRefused ? Emblem::Bomb : Emblem::Bolt, Hue(isRefused ? 350 : 258, 205, 225),
              {240, 140}, 190);
  PaintTitle(painter, QString::number(status), {40, 246, 400, 100}, 84, Qt::AlignHCenter | Qt::AlignTop);
  return image;
}

// Paints one round of a hopping gift as 16 images of equal size. Frame 16 would equal frame 0, so
// the frames can repeat without a jump.
std::vector<QImage> PaintGiftFrames() {
  constexpr int count = 16;
  std::vector<QImage> frames;
  for (int i = 0; i < count; ++i) {
    const qreal phase = 2 * M_PI * i / count;
    QImage image = Blank(160, 160);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    // The absolute value gives two hops for each sway: frames 4 and 12 are both 14 pixels up, but
    // tilted by 7 degrees to opposite sides.
    painter.translate(80, 88 - 14 * qAbs(qSin(phase)));
    painter.rotate(7 * qSin(phase));
    painter.scale(1.3, 1.3);
    PaintEmblem(painter, Emblem::Gift, Hue(345, 205, 225));
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(255, 250, 220));
    for (int spark = 0; spark < 5; ++spark) {
      painter.save();
      // Turning first and then moving out by 52 spreads the five sparks on a circle, 72 degrees
      // apart. They move with the gift, as its transform still applies.
      painter.rotate(spark * 72 + 30);
      painter.translate(0, -52);
      // The offset of 1.9 makes the sparks flare one after another, and negative sines hide them.
      // In frame 4 the first has its full size of 7 while the second is hidden.
      const qreal size = 7 * qMax(0.0, qSin(phase + spark * 1.9));
      if (size > 1) painter.drawPath(StarPath(size, size * 0.2, 4));
      painter.restore();
    }
    frames.push_back(image);
  }
  return frames;
}
