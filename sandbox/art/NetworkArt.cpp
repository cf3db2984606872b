/*
 * Paints a square icon for a network: the name picks a row of a table, whose hue colours the
 * ground and whose function builds the white sign. Signs are made by joining, cutting and
 * intersecting paths from NetworkBox and NetworkShape, in units that PaintNetworkIcon scales to
 * the image.
 */
#include "art/NetworkArt.h"

#include <QPainter>
#include <QPainterPath>

namespace {

// A rounded box as part of a sign. Signs lie in a square of 100 units around the origin.
QPainterPath NetworkBox(qreal left, qreal top, qreal width, qreal height, qreal radius) {
  QPainterPath path;
  path.addRoundedRect(QRectF(left, top, width, height), radius, radius);
  return path;
}

QPainterPath NetworkShape(const QPolygonF& corners) {
  QPainterPath path;
  path.addPolygon(corners);
  path.closeSubpath();
  return path;
}

QPainterPath SpeechSign() {
  QPainterPath path = NetworkBox(-27, -22, 54, 38, 9) + NetworkShape({{-17, 10}, {0, 10}, {-17, 28}});
  // A radius of half the side turns a box into a circle. Subtracting leaves holes through which
  // the ground shows.
  for (const qreal left : {-16.5, -3.5, 9.5}) path -= NetworkBox(left, -6.5, 7, 7, 3.5);
  return path;
}

QPainterPath LetterSign() {
  // The strip that is cut out starts one unit beyond the box on either side, so that it runs right
  // through the edges.
  return NetworkBox(-27, -19, 54, 38, 5) -
         NetworkShape({{-28, -16}, {0, 1}, {28, -16}, {28, -11}, {0, 6}, {-28, -11}});
}

QPainterPath PeopleSign() {
  // The intersection cuts the tall rounded box off after 21 units, which leaves round shoulders
  // above a flat base.
  const QPainterPath one =
      NetworkBox(-9, -22, 18, 18, 9) + (NetworkBox(-15, 0, 30, 40, 13) & NetworkBox(-15, 0, 30, 21, 0));
  return one.translated(-14, 0) + one.translated(14, 0);
}

QPainterPath HornSign() {
  return NetworkBox(-27, -11, 22, 20, 5) + NetworkShape({{-8, -11}, {21, -25}, {21, 23}, {-8, 9}}) +
         NetworkBox(-18, 4, 9, 21, 3) + NetworkBox(18, -7, 10, 12, 5);
}

QPainterPath TalkSign() {
  const QPainterPath front = NetworkBox(-10, -6, 38, 26, 7) + NetworkShape({{8, 16}, {21, 16}, {21, 29}});
  const QPainterPath back = NetworkBox(-28, -25, 38, 26, 7) + NetworkShape({{-21, -3}, {-8, -3}, {-21, 10}});
  // The box taken from the back bubble is the front one grown by 3 units on each side, so a gap
  // keeps the two apart.
  return (back - NetworkBox(-13, -9, 44, 32, 9)) + front;
}

QPainterPath PhoneSign() {
  return NetworkBox(-17, -28, 34, 56, 7) - NetworkBox(-12, -21, 24, 36, 2) - NetworkBox(-3, 18.5, 6, 6, 3);
}

QPainterPath PhotoSign() {
  return NetworkBox(-26, -22, 52, 44, 6) - NetworkShape({{-20, 15}, {-7, -3}, {2, 8}, {9, 1}, {20, 15}}) -
         NetworkBox(7, -15, 10, 10, 5);
}

QPainterPath FilmSign() {
  return NetworkBox(-28, -17, 40, 34, 6) + NetworkShape({{14, -4}, {28, -14}, {28, 14}, {14, 4}});
}

struct NetworkLook {
  const char* Name;
  QPainterPath (*Sign)();
  int Hue;
};

constexpr NetworkLook kNetworkLooks[] = {{"whatsapp", SpeechSign, 160}, {"telegram", LetterSign, 195},
                                         {"facebook", PeopleSign, 235}, {"x", HornSign, 25},
                                         {"messenger", TalkSign, 275},  {"line", PhoneSign, 110},
                                         {"instagram", PhotoSign, 320}, {"youtube", FilmSign, 355}};

}  // namespace

QImage PaintNetworkIcon(const QString& name) {
  const auto look = std::ranges::find_if(kNetworkLooks, [&](const auto& each) { return name == each.Name; });
  if (look == std::end(kNetworkLooks)) return {};
  // The pixels start undefined. The ground must cover them all, and does: 100 units times 1.6 are
  // the 160 pixels of a side.
  QImage image(160, 160, QImage::Format_RGB32);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.translate(80, 80);
  painter.scale(1.6, 1.6);
  QLinearGradient ground(0, -50, 0, 50);
  ground.setColorAt(0, QColor::fromHsv(look->Hue, 170, 215));
  ground.setColorAt(1, QColor::fromHsv(look->Hue, 215, 150));
  painter.fillRect(QRectF(-50, -50, 100, 100), ground);
  painter.fillPath(look->Sign(), Qt::white);
  return image;
}
