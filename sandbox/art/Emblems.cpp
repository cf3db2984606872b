/*
 * Draws sixteen emblems from vector paths and gradients, so that they stay sharp at any scale.
 * PaintEmblem is the way in: it picks a drawing function by the emblem's number and restores the
 * painter afterwards. The functions draw around the origin, reaching roughly 50 units to each
 * side, and leave place, size and angle to the painter's transformation. Depth comes from order
 * alone, with what lies behind drawn first. They change pen and brush freely, relying on
 * PaintEmblem to undo it.
 */
#include "art/Emblems.h"

#include <QPainterPath>
#include <QtMath>
#include <array>

namespace {

// The painter's y axis points down, so -90 degrees is the top and growing angles turn clockwise.
QPointF OnCircle(qreal radius, qreal degrees) {
  return {radius * qCos(qDegreesToRadians(degrees)), radius * qSin(qDegreesToRadians(degrees))};
}

// A line colour with an alpha of 0, such as Qt::transparent, means no outline at all. The brush
// and pen stay set on the painter afterwards, so code that draws without Fill has to set its own.
void Fill(QPainter& painter, const QPainterPath& path, const QBrush& brush,
          const QColor& line = QColor(0, 0, 0, 110), qreal width = 1.4) {
  painter.setBrush(brush);
  painter.setPen(line.alpha() ? QPen(line, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin)
                              : QPen(Qt::NoPen));
  painter.drawPath(path);
}

// Closing the subpath gives the last edge an outline too; the points needn't repeat the first one.
QPainterPath Polygon(std::initializer_list<QPointF> points) {
  QPainterPath path;
  path.addPolygon(QPolygonF(QList<QPointF>(points)));
  path.closeSubpath();
  return path;
}

QPainterPath Ellipse(QPointF centre, qreal rx, qreal ry) {
  QPainterPath path;
  path.addEllipse(centre, rx, ry);
  return path;
}

QPainterPath Rounded(const QRectF& rect, qreal radius) {
  QPainterPath path;
  path.addRoundedRect(rect, radius, radius);
  return path;
}

// The gradient is centred on the light, not on the ball, and reaches 1.7 times the radius, so the
// side away from the light gets darkest. For a radius of 17 it ends at 28.9, with the pure colour
// at about 10.
QRadialGradient Ball(QPointF light, qreal radius, const QColor& colour) {
  QRadialGradient gradient(light, radius * 1.7, light);
  gradient.setColorAt(0, colour.lighter(190));
  gradient.setColorAt(0.35, colour);
  gradient.setColorAt(1, colour.darker(330));
  return gradient;
}

// StarPath builds its star around the origin, so the painter is moved to the spot instead.
void Glint(QPainter& painter, QPointF at, qreal size) {
  painter.save();
  painter.translate(at);
  Fill(painter, StarPath(size, size * 0.16, 4), QColor(255, 255, 255, 235), Qt::transparent);
  painter.restore();
}

void Gem(QPainter& painter, const QColor& colour) {
  const QPointF crownLeft(-28, -30), crownRight(28, -30), left(-44, -8), right(44, -8), tip(0, 44);
  const QPointF innerLeft(-17, -8), innerRight(17, -8), top(0, -30);
  // The number beside each facet is its brightness in percent of the gem's colour. Neighbouring
  // facets share their corners, which keeps gaps from showing between them.
  const std::array<std::pair<QPainterPath, int>, 8> facets{{
      {Polygon({crownLeft, left, innerLeft}), 125},
      {Polygon({crownLeft, top, innerLeft}), 190},
      {Polygon({top, innerLeft, innerRight}), 150},
      {Polygon({top, crownRight, innerRight}), 215},
      {Polygon({crownRight, right, innerRight}), 105},
      {Polygon({left, innerLeft, tip}), 88},
      {Polygon({innerLeft, innerRight, tip}), 135},
      {Polygon({innerRight, right, tip}), 62},
  }};
  for (const auto& [path, light] : facets) {
    // Values under 100 are turned into a factor for darker, which divides the brightness: 62
    // becomes 10000 / 62 = 161, and dividing by 1.61 gives about 62 percent again.
    const QColor shade = light >= 100 ? colour.lighter(light) : colour.darker(10000 / light);
    Fill(painter, path, Lit(shade, -30, 60), QColor(255, 255, 255, 90), 0.8);
  }
  Glint(painter, {-20, -24}, 13);
}

void Coin(QPainter& painter, QPointF at, qreal radius, qreal tilt) {
  painter.save();
  painter.translate(at);
  // This darker ellipse, moved down by 14 percent of the radius, peeps out below the face as the
  // coin's edge.
  Fill(painter, Ellipse({0, radius * 0.14}, radius, radius * tilt), QColor(122, 66, 8));
  Fill(painter, Ellipse({}, radius, radius * tilt), Gold(-radius, radius), QColor(110, 60, 5));
  // The gradient runs from bottom to top here, against that of the rim, which makes the inner face
  // look sunken.
  Fill(painter, Ellipse({}, radius * 0.76, radius * tilt * 0.76), Gold(radius, -radius), QColor(140, 80, 10));
  // The ellipses have the tilt in their radii, but the star is built round, so the painter is
  // squeezed for it. Done earlier, this would flatten the ellipses twice.
  painter.scale(1, tilt);
  Fill(painter, StarPath(radius * 0.48, radius * 0.21, 5), Gold(-radius / 2, radius / 2),
       QColor(140, 80, 10));
  painter.restore();
}

// Each pile grows upwards in steps of 8 from its lowest coin, so each coin covers the back of the
// one below. The colour goes unused, but the table in PaintEmblem needs the same signature for
// every function.
void CoinPiles(QPainter& painter, const QColor&) {
  for (int i = 0; i < 4; ++i) Coin(painter, {-22, 34 - i * 8.0}, 21, 0.42);
  for (int i = 0; i < 3; ++i) Coin(painter, {24, 36 - i * 8.0}, 20, 0.42);
  Coin(painter, {4, -14}, 27, 0.98);
  Glint(painter, {-8, -30}, 12);
}

void Die(QPainter& painter, const QColor& colour, int pips) {
  const QColor face = colour.lighter(115);
  Fill(painter, Rounded({-22, -22, 44, 44}, 8), Lit(face, -26, 30), QColor(255, 255, 255, 120));
  Fill(painter, Rounded({-19, -20, 38, 16}, 7), QColor(255, 255, 255, 45), Qt::transparent);
  const auto pip = [&](qreal x, qreal y) {
    Fill(painter, Ellipse({x * 11, y * 11}, 4.4, 4.4), Gold(-16, 16), QColor(90, 45, 0, 160), 0.8);
  };
  // The tests add up to the number of pips: 5 gets the centre and both diagonals, 6 gets both
  // diagonals and the middle of the left and right sides.
  if (pips % 2) pip(0, 0);
  if (pips > 1) pip(-1, -1), pip(1, 1);
  if (pips > 3) pip(1, -1), pip(-1, 1);
  if (pips == 6) pip(-1, 0), pip(1, 0);
}

// The darker die is drawn first, since the larger one in front overlaps it. Each has its own save
// and restore, or the second would inherit the first one's turn.
void Dice(QPainter& painter, const QColor& colour) {
  painter.save();
  painter.translate(19, 15);
  painter.rotate(17);
  Die(painter, colour.darker(125), 5);
  painter.restore();
  painter.save();
  painter.translate(-17, -11);
  painter.rotate(-14);
  painter.scale(1.12, 1.12);
  Die(painter, colour, 6);
  painter.restore();
}

// The path starts at the lower tip, climbs the left side to the dip at (0, -7) and comes back down
// the right side as its mirror image.
QPainterPath Heart() {
  QPainterPath path({0, 14});
  path.cubicTo(-24, -2, -14, -20, 0, -7);
  path.cubicTo(14, -20, 24, -2, 0, 14);
  return path;
}

QPainterPath Spade() {
  QPainterPath path({0, -16});
  path.cubicTo(20, 0, 14, 14, 2, 7);
  path.lineTo(6, 16);
  path.lineTo(-6, 16);
  path.lineTo(-2, 7);
  path.cubicTo(-14, 14, -20, 0, 0, -16);
  return path;
}

void Card(QPainter& painter, qreal angle, QPointF at, const QPainterPath& suit, const QColor& ink,
          const QString& rank) {
  painter.save();
  painter.translate(at);
  painter.rotate(angle);
  Fill(painter, Rounded({-21, -34, 42, 62}, 5), Lit(QColor(252, 248, 238), -60, 90), QColor(150, 120, 60));
  Fill(painter, suit, Lit(ink, -20, 20), Qt::transparent);
  QFont font(QStringLiteral("Roboto"));
  font.setPixelSize(13);
  font.setWeight(QFont::Black);
  painter.setFont(font);
  painter.setPen(ink);
  // The rank stands in the corner that the card in the middle doesn't cover.
  painter.drawText(QRectF(angle > 0 ? 2 : -18, -32, 16, 15), Qt::AlignCenter, rank);
  painter.restore();
}

// The upright card comes last because it lies over the inner edges of the other two.
void Cards(QPainter& painter, const QColor&) {
  Card(painter, -24, {-24, 6}, Spade(), QColor(28, 30, 44), QStringLiteral("K"));
  Card(painter, 24, {24, 6}, Spade(), QColor(28, 30, 44), QStringLiteral("A"));
  Card(painter, 0, {0, -4}, Heart(), QColor(206, 24, 52), QStringLiteral("Q"));
}

void Crown(QPainter& painter, const QColor& colour) {
  Fill(painter, Polygon({{-40, 22}, {-46, -18}, {-22, 2}, {0, -34}, {22, 2}, {46, -18}, {40, 22}}),
       Gold(-34, 30), QColor(120, 66, 6));
  Fill(painter, Rounded({-41, 20, 82, 15}, 5), Gold(16, 40), QColor(120, 66, 6));
  for (const QPointF at : {QPointF(-46, -20), QPointF(0, -37), QPointF(46, -20)})
    Fill(painter, Ellipse(at, 6, 6), Ball(at - QPointF(2, 2), 6, colour));
  // From -2 to 2 the stones stand at -30, -15, 0, 15 and 30. In C++ -1 % 2 is -1, which still
  // counts as true, so both odd places get the blue stone.
  for (int i = -2; i <= 2; ++i)
    Fill(painter, Ellipse({i * 15.0, 27.5}, 4, 4),
         Ball({i * 15.0 - 1, 26}, 4, i % 2 ? QColor(70, 190, 255) : colour));
  Glint(painter, {-18, -2}, 11);
}

void Rocket(QPainter& painter, const QColor& colour) {
  painter.save();
  // The rocket is built upright and leans only through this turn, so the coordinates below can
  // mirror left and right.
  painter.rotate(38);
  QLinearGradient flame(0, 24, 0, 52);
  flame.setColorAt(0, QColor(255, 244, 170));
  flame.setColorAt(0.4, QColor(255, 150, 30));
  // The flame fades to an alpha of 0 at y = 52, just before its tip at 56, so it has no hard end.
  flame.setColorAt(1, QColor(255, 40, 30, 0));
  QPainterPath fire({-9, 24});
  fire.cubicTo(-16, 40, -4, 42, 0, 56);
  fire.cubicTo(4, 42, 16, 40, 9, 24);
  Fill(painter, fire, flame, Qt::transparent);
  // The fins come before the body, which hides their inner edges.
  Fill(painter, Polygon({{-13, 4}, {-29, 30}, {-11, 24}}), Lit(colour, 0, 34));
  Fill(painter, Polygon({{13, 4}, {29, 30}, {11, 24}}), Lit(colour.darker(150), 0, 34));
  QPainterPath body({0, -46});
  body.cubicTo(22, -26, 18, 8, 11, 26);
  body.lineTo(-11, 26);
  body.cubicTo(-18, 8, -22, -26, 0, -46);
  // This gradient runs across the body instead of down it, which makes the steel look round.
  QLinearGradient steel(-18, 0, 18, 0);
  steel.setColorAt(0, QColor(190, 198, 220));
  steel.setColorAt(0.3, Qt::white);
  steel.setColorAt(1, QColor(104, 112, 142));
  Fill(painter, body, steel);
  // The nose begins at the same tip as the body and is laid over it, so the two have to be changed
  // together.
  QPainterPath nose({0, -46});
  nose.cubicTo(9, -38, 13, -30, 15, -21);
  nose.lineTo(-15, -21);
  nose.cubicTo(-13, -30, -9, -38, 0, -46);
  Fill(painter, nose, Lit(colour, -46, -10));
  Fill(painter, Ellipse({0, -6}, 8.5, 8.5), Gold(-16, 4));
  Fill(painter, Ellipse({0, -6}, 5.8, 5.8), Ball({-2, -8}, 6, QColor(40, 150, 230)));
  painter.restore();
}

void Wheel(QPainter& painter, const QColor&) {
  Fill(painter, Ellipse({}, 46, 46), Gold(-46, 46), QColor(90, 46, 4));
  constexpr int pockets = 24;
  // There are 24 pockets of 15 degrees. The first is green, then red and dark take turns; as the
  // count is even, the last one is red.
  for (int i = 0; i < pockets; ++i) {
    const QColor ink = i == 0 ? QColor(18, 150, 80) : i % 2 ? QColor(196, 22, 44) : QColor(24, 22, 32);
    QPainterPath pocket;
    // The path starts on the rim and ends in the centre without being closed, so only one straight
    // side gets a line. The other side is drawn by the neighbouring pocket.
    pocket.arcMoveTo(-41, -41, 82, 82, i * 360.0 / pockets);
    pocket.arcTo(-41, -41, 82, 82, i * 360.0 / pockets, 360.0 / pockets);
    pocket.lineTo(0, 0);
    Fill(painter, pocket, ink, QColor(230, 190, 100), 0.7);
  }
  // The hub covers the middle, where the points of all pockets meet, so it has to follow them.
  Fill(painter, Ellipse({}, 25, 25), Lit(QColor(96, 44, 20), -25, 25), QColor(240, 200, 110));
  for (int i = 0; i < 4; ++i) {
    painter.save();
    painter.rotate(i * 90 + 20);
    Fill(painter, Rounded({-2.4, -20, 4.8, 20}, 2), Gold(-20, 0));
    Fill(painter, Ellipse({0, -19}, 4, 4), Gold(-23, -15));
    painter.restore();
  }
  Fill(painter, Ellipse({}, 8, 8), Gold(-8, 8));
  // At 33 the marble lies midway between the hub's edge at 25 and the outer edge of the pockets at
  // 41.
  const QPointF marble = OnCircle(33, -52);
  Fill(painter, Ellipse(marble, 4.4, 4.4), Ball(marble - QPointF(1, 1), 4, QColor(236, 236, 246)));
}

void Chip(QPainter& painter, QPointF at, const QColor& colour, qreal tilt) {
  painter.save();
  painter.translate(at);
  // The chip's side is drawn before the scaling, with the tilt in its own radius, so that its drop
  // of 6 isn't squeezed. All that follows is drawn round and flattened by the painter.
  Fill(painter, Ellipse({0, 6}, 26, 26 * tilt), colour.darker(260));
  painter.scale(1, tilt);
  Fill(painter, Ellipse({}, 26, 26), Lit(colour, -26, 40), QColor(255, 255, 255, 120));
  for (int i = 0; i < 8; ++i) {
    painter.save();
    painter.rotate(i * 45);
    Fill(painter, Rounded({-4, -26, 8, 8}, 1), QColor(250, 246, 236), Qt::transparent);
    painter.restore();
  }
  Fill(painter, Ellipse({}, 16, 16), Lit(colour.darker(125), 16, -16), QColor(250, 246, 236), 1.4);
  Fill(painter, StarPath(10, 4.4, 5), Gold(-10, 10), Qt::transparent);
  painter.restore();
}

void Chips(QPainter& painter, const QColor& colour) {
  // The lowest chip comes first, and the colours alternate so that the chips of a pile can be told
  // apart.
  for (int i = 0; i < 4; ++i) Chip(painter, {-19, 28 - i * 8.0}, i % 2 ? QColor(32, 34, 52) : colour, 0.5);
  for (int i = 0; i < 2; ++i) Chip(painter, {22, 30 - i * 8.0}, i % 2 ? colour : QColor(26, 120, 190), 0.5);
  painter.save();
  painter.rotate(-12);
  Chip(painter, {14, -18}, colour.lighter(115), 1);
  painter.restore();
}

void Seven(QPainter& painter, const QColor& colour) {
  QFont font(QStringLiteral("Roboto"));
  font.setPixelSize(96);
  font.setWeight(QFont::Black);
  font.setItalic(true);
  QPainterPath seven;
  seven.addText(0, 0, font, QStringLiteral("7"));
  // addText puts the start of the baseline at the origin, so the digit is moved until the middle
  // of its outline lies there.
  seven.translate(-seven.boundingRect().center());
  // The widest stroke goes first. Half of 13 reaches 6.5 beyond the digit and half of 9 reaches
  // 4.5, so a dark edge of 2 stays visible around the gold one.
  painter.setPen(QPen(QColor(90, 44, 4), 13, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
  painter.drawPath(seven);
  painter.setPen(QPen(QBrush(Gold(-40, 40)), 9, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
  painter.drawPath(seven);
  Fill(painter, seven, Lit(colour, -40, 50), QColor(80, 0, 10), 1.2);
  Glint(painter, {-24, -34}, 13);
}

void Cherry(QPainter& painter, const QColor&) {
  // Without a brush the open stems stay mere lines; drawPath would otherwise fill the area between
  // their ends.
  painter.setBrush(Qt::NoBrush);
  painter.setPen(QPen(QColor(70, 150, 50), 4, Qt::SolidLine, Qt::RoundCap));
  QPainterPath stems({12, -38});
  stems.cubicTo(-6, -28, -18, -12, -20, 4);
  stems.moveTo(12, -38);
  stems.cubicTo(20, -22, 22, -8, 21, 10);
  painter.drawPath(stems);
  QPainterPath leaf({12, -38});
  leaf.cubicTo(22, -52, 40, -44, 44, -30);
  leaf.cubicTo(30, -24, 18, -28, 12, -38);
  Fill(painter, leaf, Lit(QColor(70, 190, 70), -48, -20));
  // The fruits are drawn over the stems, whose ends at (-20, 4) and (21, 10) lie just inside them
  // and so stay hidden.
  for (const QPointF at : {QPointF(-20, 20), QPointF(21, 25)}) {
    Fill(painter, Ellipse(at, 19, 18), Ball(at - QPointF(6, 7), 17, QColor(224, 20, 48)));
    Fill(painter, Ellipse(at - QPointF(7, 8), 4.5, 3), QColor(255, 255, 255, 200), Qt::transparent);
  }
}

void Bell(QPainter& painter, const QColor&) {
  // The clapper is drawn first, so the rim, which ends at y = 32, leaves only its lower part in
  // sight, down to 42.
  Fill(painter, Ellipse({0, 33}, 9, 9), Gold(24, 44));
  QPainterPath body({-38, 28});
  body.cubicTo(-24, 14, -30, -38, 0, -38);
  body.cubicTo(30, -38, 24, 14, 38, 28);
  body.closeSubpath();
  Fill(painter, body, Gold(-40, 34), QColor(120, 66, 6));
  Fill(painter, Rounded({-41, 22, 82, 10}, 5), Gold(20, 36), QColor(120, 66, 6));
  Fill(painter, Ellipse({0, -40}, 6, 6), Gold(-46, -34));
  Fill(painter, Ellipse({-12, -10}, 4, 17), QColor(255, 255, 255, 120), Qt::transparent);
}

void Bomb(QPainter& painter, const QColor& colour) {
  // The fuse is an open line, so the brush is off. Its lower end disappears under the cap, which
  // is drawn later, and the spark sits at its upper end.
  painter.setBrush(Qt::NoBrush);
  painter.setPen(QPen(QColor(200, 160, 100), 4, Qt::SolidLine, Qt::RoundCap));
  QPainterPath fuse({16, -20});
  fuse.cubicTo(20, -38, 32, -34, 34, -42);
  painter.drawPath(fuse);
  painter.save();
  painter.translate(35, -42);
  Fill(painter, StarPath(13, 5, 8), QColor(255, 190, 60), Qt::transparent);
  Fill(painter, StarPath(7, 3, 8), QColor(255, 250, 210), Qt::transparent);
  painter.restore();
  Fill(painter, Ellipse({-4, 10}, 34, 34), Ball({-16, -4}, 34, QColor(58, 60, 86)));
  painter.save();
  painter.translate(14, -18);
  painter.rotate(40);
  Fill(painter, Rounded({-9, -6, 18, 11}, 2), Gold(-8, 8));
  painter.restore();
  painter.save();
  painter.translate(-4, 12);
  Fill(painter, StarPath(15, 6.5, 5), Lit(colour, -14, 14), QColor(255, 255, 255, 120));
  painter.restore();
}

void FootBall(QPainter& painter, const QColor&) {
  const QPainterPath ball = Ellipse({}, 40, 40);
  Fill(painter, ball, Ball({-12, -16}, 56, QColor(226, 230, 240)));
  painter.save();
  // The outer patches are centred at 39 and reach 13 further, well past the ball's radius of 40;
  // the clip cuts them off at its edge.
  painter.setClipPath(ball);
  // turn is the direction of the first corner as seen from the middle of the patch; the others
  // follow at 72 degrees each.
  const auto patch = [&](QPointF at, qreal radius, qreal turn) {
    QPolygonF five;
    for (int i = 0; i < 5; ++i) five << at + OnCircle(radius, turn + i * 72);
    QPainterPath path;
    path.addPolygon(five);
    path.closeSubpath();
    Fill(painter, path, Lit(QColor(36, 38, 56), -40, 40), QColor(20, 20, 30));
  };
  patch({}, 13, -90);
  painter.setPen(QPen(QColor(60, 64, 86), 2));
  for (int i = 0; i < 5; ++i) {
    painter.drawLine(OnCircle(13, -90 + i * 72), OnCircle(27, -90 + i * 72));
    // The outer patches are turned by half a circle against the middle one, so a corner points
    // inwards at 39 - 13 = 26. The seam runs to 27 and is painted first, so its end lies under
    // that corner.
    patch(OnCircle(39, -90 + i * 72), 13, 90 + i * 72);
  }
  painter.restore();
}

void Bolt(QPainter& painter, const QColor& colour) {
  Fill(painter, Ellipse({}, 42, 42), Lit(colour.darker(160), -42, 42), QColor(255, 255, 255, 90), 2);
  Fill(painter, Polygon({{8, -46}, {-24, 6}, {-3, 6}, {-10, 46}, {26, -10}, {4, -10}}), Gold(-46, 46),
       QColor(120, 60, 0), 2);
}

void Star(QPainter& painter, const QColor&) {
  const QPainterPath star = StarPath(46, 21, 5);
  Fill(painter, star, Gold(-46, 44), QColor(120, 66, 6), 2.4);
  // Each triangle joins the centre, a tip and the inner corner 36 degrees further on. That darkens
  // one half of every ray and makes the star look folded.
  for (int i = 0; i < 5; ++i)
    Fill(painter, Polygon({{}, OnCircle(46, -90 + i * 72), OnCircle(21, -54 + i * 72)}),
         QColor(130, 60, 0, 70), Qt::transparent);
  Glint(painter, {-14, -14}, 12);
}

void Gift(QPainter& painter, const QColor& colour) {
  Fill(painter, Rounded({-32, -8, 64, 46}, 4), Lit(colour, -10, 44));
  Fill(painter, Rounded({-37, -20, 74, 17}, 4), Lit(colour.lighter(118), -22, 4));
  Fill(painter, Rounded({-7, -20, 14, 58}, 1), Gold(-20, 40));
  // The side is the sign of the x coordinates, so both loops of the bow come from one curve and
  // stay mirror images.
  for (const int side : {-1, 1}) {
    QPainterPath loop({0, -20});
    loop.cubicTo(side * 10, -48, side * 40, -44, side * 30, -28);
    loop.cubicTo(side * 24, -20, side * 10, -20, 0, -20);
    Fill(painter, loop, Gold(-46, -16), QColor(120, 66, 6));
  }
  Fill(painter, Ellipse({0, -21}, 7, 6), Gold(-28, -14), QColor(120, 66, 6));
}

}  // namespace

// The two values are y coordinates in the emblem's own units and should match the shape being
// filled; beyond them the end colours go on. Swapping them turns the shine upside down, as Coin
// does for its inner face.
QLinearGradient Gold(qreal top, qreal bottom) {
  QLinearGradient gradient(0, top, 0, bottom);
  gradient.setColorAt(0, QColor(255, 246, 196));
  gradient.setColorAt(0.32, QColor(255, 208, 84));
  gradient.setColorAt(0.55, QColor(226, 148, 28));
  gradient.setColorAt(0.72, QColor(255, 214, 104));
  gradient.setColorAt(1, QColor(168, 92, 12));
  return gradient;
}

// Works like Gold with one given colour: lighter at the first coordinate, pure at 45 percent of
// the way and dark at the second. Chip swaps the two for its middle.
QLinearGradient Lit(const QColor& colour, qreal top, qreal bottom) {
  QLinearGradient gradient(0, top, 0, bottom);
  gradient.setColorAt(0, colour.lighter(150));
  gradient.setColorAt(0.45, colour);
  gradient.setColorAt(1, colour.darker(210));
  return gradient;
}

// Outer and inner corners take turns, beginning with a tip at the top. Five points give ten
// corners, 36 degrees apart.
QPainterPath StarPath(qreal radius, qreal innerRadius, int points) {
  QPolygonF star;
  for (int i = 0; i < points * 2; ++i)
    star << OnCircle(i % 2 ? innerRadius : radius, -90 + i * 180.0 / points);
  QPainterPath path;
  path.addPolygon(star);
  path.closeSubpath();
  return path;
}

void PaintEmblem(QPainter& painter, Emblem emblem, const QColor& colour) {
  // The emblem's number is used as an index without a check, so this list has to keep the order of
  // the Emblem values. PaintScene counts on exactly 16 of them as well.
  static constexpr std::array painters{Gem,   CoinPiles, Dice, Cards, Crown,    Rocket, Wheel, Chips,
                                       Seven, Cherry,    Bell, Bomb,  FootBall, Bolt,   Star,  Gift};
  // Saving here also shields the caller from the render hint set for the emblem.
  painter.save();
  painter.setRenderHint(QPainter::Antialiasing);
  painters[static_cast<size_t>(emblem)](painter, colour);
  painter.restore();
}
