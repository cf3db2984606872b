#pragma once

// The tools that paint the program's own pictures. Each picture lies in the square from (0, 0) to (100, 100),
// and is lit from above.

#include <QPainter>
#include <QPainterPath>

namespace Art {

// The three tones of one stuff.
struct Material {
  QColor Light;
  QColor Middle;
  QColor Dark;

  static Material Of(const QColor& color);
  Material Shaded() const { return {Middle, Dark, Dark.darker(135)}; }
  Material Hollow() const { return {Dark, Middle, Light}; }
};

inline const Material kGold{QColor(0xFFF3B8), QColor(0xFFC63D), QColor(0xD07F0C)};
inline const Material kSilver{QColor(0xFFFFFF), QColor(0xCFD8E6), QColor(0x8593AD)};
inline const Material kBronze{QColor(0xFFD9B0), QColor(0xDB9355), QColor(0x96501F)};
inline const Material kRed{QColor(0xFF7D6B), QColor(0xEE3340), QColor(0xA8122B)};
inline const Material kWood{QColor(0xC27B47), QColor(0x96502A), QColor(0x5E2C16)};
inline const Material kPaper{QColor(0xFFFFFF), QColor(0xFFF6E3), QColor(0xE6D2AE)};

// "M x y", "L x y", "Q x y x y", "C x y x y x y" and "Z", set apart by blanks.
QPainterPath Path(const char* steps);
QPainterPath Oval(double x, double y, double radiusX, double radiusY);
QPainterPath Disc(double x, double y, double radius);
QPainterPath Box(double x, double y, double width, double height, double radius);
QPainterPath Star(double x, double y, double outer, double inner, int points = 5);
// The left half of a shape together with its mirror image, which meet in the middle of the square.
QPainterPath BothSides(const QPainterPath& left);

class Easel {
 public:
  Easel(QPainter& painter, const QColor& tint, int level)
      : Painter(painter), Cloth(Material::Of(tint)), Level(level) {}

  // Shaded from top to bottom, with a fine dark edge.
  void Solid(const QPainterPath& shape, const Material& material) const;
  void Flat(const QPainterPath& shape, const QColor& color) const;
  void Line(const QPainterPath& way, const QColor& color, double width) const;
  // White that fades downward.
  void Gloss(const QPainterPath& shape) const;
  void Glow(double x, double y, double radius, const QColor& color) const;
  void Sparkle(double x, double y, double size) const;
  void Shadow(double y, double radius) const;
  // A squash below 1 lays it down.
  void Coin(double x, double y, double radius, double squash = 1) const;

  // The steps paint turned around a point.
  template <class Steps>
  void Turned(double degrees, double x, double y, Steps steps) const {
    Painter.save();
    Painter.setTransform(QTransform().translate(x, y).rotate(degrees).translate(-x, -y), true);
    steps();
    Painter.restore();
  }

  QPainter& Painter;
  const Material Cloth;
  const int Level;
};

}  // namespace Art
