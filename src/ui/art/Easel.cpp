/*
 * Builds shapes as painter paths and fills them so that they look lit. The free functions only
 * return paths in the 100 by 100 square, while the methods of Easel paint at once, so a later call
 * covers an earlier one. Glow, Sparkle, Shadow and Coin are put together from the simpler calls.
 */
#include "ui/art/Easel.h"

#include <numbers>
#include <sstream>

namespace Art {
namespace {

QColor WithAlpha(QColor color, int alpha) {
  color.setAlpha(alpha);
  return color;
}

}  // namespace

// Keeps the hue, limits the saturation and sets the lightness anew, so a very dark or very light
// tint still gives three distinct tones. A grey has the hue -1, which is raised to 0, and comes
// out as a dull red.
Material Material::Of(const QColor& color) {
  const float hue = std::max(color.hslHueF(), 0.0f);
  const float saturation = std::clamp(color.hslSaturationF(), 0.3f, 0.72f);
  return {QColor::fromHslF(hue, saturation, 0.70f), QColor::fromHslF(hue, saturation, 0.47f),
          QColor::fromHslF(hue, saturation, 0.31f)};
}

QPainterPath Path(const char* steps) {
  std::istringstream input(steps);
  // Numbers need a decimal point here, whatever the program's global locale uses.
  input.imbue(std::locale::classic());
  const auto point = [&input] {
    double x = 0, y = 0;
    input >> x >> y;
    return QPointF(x, y);
  };
  QPainterPath path;
  // Each step needs its own letter. A bare number in its place would be read as an unknown letter
  // and lost.
  for (char step = 0; input >> step;) {
    if (step == 'Z') {
      path.closeSubpath();
      continue;
    }
    const QPointF first = point();
    if (step == 'M') path.moveTo(first);
    if (step == 'L') path.lineTo(first);
    if (step == 'Q') path.quadTo(first, point());
    if (step == 'C') {
      // Read on its own line, because C++ leaves open which argument of a call is evaluated first.
      const QPointF second = point();
      path.cubicTo(first, second, point());
    }
  }
  return path;
}

QPainterPath Oval(double x, double y, double radiusX, double radiusY) {
  QPainterPath path;
  path.addEllipse({x, y}, radiusX, radiusY);
  return path;
}

QPainterPath Disc(double x, double y, double radius) {
  return Oval(x, y, radius, radius);
}

QPainterPath Box(double x, double y, double width, double height, double radius) {
  QPainterPath path;
  path.addRoundedRect(x, y, width, height, radius, radius);
  return path;
}

QPainterPath Star(double x, double y, double outer, double inner, int points) {
  QPolygonF corners;
  // Corners alternate between outer and inner, clockwise from the top. Five points give ten
  // corners, 36 degrees apart.
  for (int i = 0; i < 2 * points; ++i) {
    const double angle = i * std::numbers::pi / points;
    const double radius = i % 2 ? inner : outer;
    corners << QPointF(x + radius * std::sin(angle), y - radius * std::cos(angle));
  }
  QPainterPath path;
  path.addPolygon(corners);
  path.closeSubpath();
  return path;
}

QPainterPath BothSides(const QPainterPath& left) {
  QPainterPath both = left;
  // Maps x to 100 - x, so 28 lands on 72 and 50 stays in place.
  both.addPath(QTransform(-1, 0, 0, 1, 100, 0).map(left));
  return both;
}

void Easel::Solid(const QPainterPath& shape, const Material& material) const {
  const QRectF bounds = shape.boundingRect();
  QLinearGradient light(bounds.left() + bounds.width() * 0.35, bounds.top(),
                        bounds.left() + bounds.width() * 0.55, bounds.bottom());
  light.setStops({{0, material.Light}, {0.45, material.Middle}, {1, material.Dark}});
  Painter.fillPath(shape, light);
  Line(shape, WithAlpha(material.Dark.darker(150), 170), 0.9);
}

void Easel::Flat(const QPainterPath& shape, const QColor& color) const {
  Painter.fillPath(shape, color);
}

void Easel::Line(const QPainterPath& way, const QColor& color, double width) const {
  Painter.strokePath(way, QPen(color, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Easel::Gloss(const QPainterPath& shape) const {
  const QRectF bounds = shape.boundingRect();
  QLinearGradient light(bounds.topLeft(), bounds.bottomLeft());
  light.setStops({{0, WithAlpha(Qt::white, 150)}, {1, WithAlpha(Qt::white, 10)}});
  Painter.fillPath(shape, light);
}

void Easel::Glow(double x, double y, double radius, const QColor& color) const {
  QRadialGradient light(x, y, radius);
  // The colour's own alpha sets the strength: 110 falls to 55 halfway out and to 0 at the edge.
  light.setStops({{0, color}, {0.5, WithAlpha(color, color.alpha() / 2)}, {1, WithAlpha(color, 0)}});
  Painter.fillPath(Disc(x, y, radius), light);
}

void Easel::Sparkle(double x, double y, double size) const {
  Glow(x, y, size, WithAlpha(kGold.Middle, 190));
  Flat(Star(x, y, size, size * 0.2, 4), Qt::white);
}

void Easel::Shadow(double y, double radius) const {
  Painter.save();
  Painter.translate(50, y);
  // Flattens the round glow: a radius of 50 reaches only 8 above and below y.
  Painter.scale(1, 0.16);
  Glow(0, 0, radius, QColor(0, 0, 0, 110));
  Painter.restore();
}

void Easel::Coin(double x, double y, double radius, double squash) const {
  // The rim is the same oval in darker tones, painted first and set lower. A coin lying down shows
  // more of it: 4.56 at radius 19, against 1.9 upright.
  Solid(Oval(x, y + radius * (squash < 1 ? 0.24 : 0.1), radius, radius * squash), kGold.Shaded());
  Solid(Oval(x, y, radius, radius * squash), kGold);
  Solid(Oval(x, y, radius * 0.76, radius * squash * 0.76),
        {kGold.Dark.lighter(112), kGold.Middle, kGold.Middle});
  // The star is built around (0, 0), so that it is squashed first and moved into place afterwards.
  const QTransform lying = QTransform().translate(x, y).scale(1, squash);
  Flat(lying.map(Star(0, radius * 0.09, radius * 0.52, radius * 0.25)), kGold.Dark);
  Flat(lying.map(Star(0, radius * 0.02, radius * 0.52, radius * 0.25)), kGold.Light);
}

}  // namespace Art
