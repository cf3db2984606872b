/*
 * Paints the layers of a wheel about the centre 50, 50. Disc, spot, rim and lamps share their
 * radii, so they fit when laid on each other. The level counts slices in WheelDisc and WheelSpot,
 * but picks the metal in WheelRim and WheelHub.
 */
#include "ui/art/WheelPictures.h"

namespace Art {
namespace {

constexpr double kDiscRadius = 43.5;
constexpr int kLampCount = 24;
constexpr double kLampY = 3.7;

const Material& WheelMetal(const Easel& e) {
  static const Material kDiamond{QColor(0xF4FDFF), QColor(0x9BE2FA), QColor(0x4A8BD4)};
  return e.Level == 1 ? kSilver : e.Level == 2 ? kDiamond : kGold;
}

// Nine stops, light at the even ones and darker at the odd ones, make four dark bands. The first
// and last stop meet at one angle and are both light, so no seam shows.
QConicalGradient Polished(const Material& metal) {
  QConicalGradient shine(50, 50, 45);
  for (int i = 0; i <= 8; ++i) shine.setColorAt(i / 8.0, i % 2 ? metal.Middle.darker(112) : metal.Light);
  return shine;
}

// Under the path's odd-even fill the inner disc becomes a hole in the outer one.
QPainterPath WheelRing(double outer, double inner) {
  QPainterPath shape = Disc(50, 50, outer);
  shape.addPath(Disc(50, 50, inner));
  return shape;
}

// A slice of the wheel, with its middle at the top.
QPainterPath Wedge(double degrees, double radius = kDiscRadius) {
  QPainterPath shape({50, 50});
  // Qt counts angles anticlockwise from three o'clock, so 90 is the top: a wedge of 60 degrees
  // runs from 60 to 120.
  shape.arcTo(50 - radius, 50 - radius, 2 * radius, 2 * radius, 90 - degrees / 2, degrees);
  shape.closeSubpath();
  return shape;
}

QRadialGradient Outward(const QGradientStops& stops, double radius = kDiscRadius) {
  QRadialGradient light(50, 50, radius);
  light.setStops(stops);
  return light;
}

}  // namespace

void WheelDisc(const Easel& e) {
  const int count = std::max(e.Level, 1);
  const double step = 360.0 / count;
  const QBrush paper = Outward({{0.25, kPaper.Dark}, {0.6, kPaper.Middle}, {1, kPaper.Light}});
  const QBrush gold = Outward({{0.25, kGold.Middle}, {1, kGold.Light}});
  // Deep enough under the texts for white on any hue.
  const QBrush cloth = Outward({{0.25, e.Cloth.Light},
                                {0.48, e.Cloth.Middle},
                                {0.7, e.Cloth.Dark.darker(122)},
                                {1, e.Cloth.Dark.darker(145)}});
  for (int slice = 0; slice < count; ++slice) {
    // The last slice is gold where the number is odd: it would melt into the first one otherwise.
    const QBrush& brush = slice % 2 ? cloth : slice == count - 1 ? gold : paper;
    // The extra half step brings the wedge's edge to the top instead of its middle: with 8 slices
    // the first is turned by 22.5 degrees and covers 0 to 45.
    e.Turned((slice + 0.5) * step, 50, 50, [&] { e.Painter.fillPath(Wedge(step), brush); });
  }
  // A second pass, since a slice filled later would cover half of a line already drawn.
  for (int slice = 0; slice < count; ++slice) {
    e.Turned(slice * step, 50, 50, [&] {
      e.Line(Path("M 50 50 L 50 7"), kGold.Dark, 0.55);
      e.Line(Path("M 50 50 L 50 7"), kGold.Middle, 0.25);
      e.Flat(Disc(50, 8.4, 0.95), kGold.Dark);
      e.Flat(Disc(50, 8.4, 0.65), kGold.Light);
    });
  }
}

void WheelSpot(const Easel& e) {
  const QPainterPath won = Wedge(360.0 / std::max(e.Level, 1), 42.4);
  QPainterPath others = Disc(50, 50, kDiscRadius);
  others.addPath(won);
  e.Flat(others, QColor(0, 0, 0, 130));
  e.Line(won, QColor(255, 210, 80, 70), 3.2);
  e.Line(won, QColor(255, 210, 80, 150), 1.8);
  e.Line(won, kGold.Light, 0.8);
}

void WheelRim(const Easel& e) {
  const Material& metal = WheelMetal(e);
  e.Painter.fillPath(WheelRing(kDiscRadius, 39),
                     Outward({{0.92, Qt::transparent}, {1, QColor(0, 0, 0, 90)}}));
  e.Flat(WheelRing(49.9, 42.5), metal.Dark.darker(125));
  e.Painter.fillPath(WheelRing(49.6, 42.8), Polished(metal));
  e.Flat(WheelRing(48.5, 44.1), metal.Dark);
  e.Painter.fillPath(WheelRing(48.25, 44.35),
                     Outward({{0.88, e.Cloth.Dark.darker(190)}, {0.97, e.Cloth.Dark}}, 50));
  // The lamps sit 46.3 from the centre, midway between the edges 44.35 and 48.25 of the ring in
  // the cloth's colour.
  for (int lamp = 0; lamp < kLampCount; ++lamp) {
    e.Turned(lamp * 360.0 / kLampCount, 50, 50, [&] {
      e.Flat(Disc(50, kLampY, 1.3), metal.Dark);
      e.Flat(Disc(50, kLampY, 1), metal.Middle);
    });
  }
}

void WheelHub(const Easel& e) {
  const Material& metal = WheelMetal(e);
  // The shadow fades from 40, hidden under the plate of radius 44, to nothing at 50.
  e.Painter.fillPath(Disc(50, 50, 50), Outward({{0.8, QColor(0, 0, 0, 130)}, {1, Qt::transparent}}, 50));
  e.Flat(Disc(50, 50, 44), metal.Dark.darker(125));
  e.Painter.fillPath(Disc(50, 50, 43), Polished(metal));
  e.Solid(Disc(50, 50, 37), metal.Hollow());
  e.Solid(Disc(50, 50, 34), {kRed.Middle, kRed.Dark.lighter(118), kRed.Dark.darker(130)});
  e.Gloss(Oval(50, 28, 20, 9));
}

void WheelLamps(const Easel& e) {
  for (int lamp = 0; lamp < kLampCount; lamp += 2) {
    e.Turned(lamp * 360.0 / kLampCount, 50, 50, [&] {
      e.Glow(50, kLampY, 3.6, QColor(255, 228, 140));
      e.Flat(Disc(50, kLampY, 1.25), Qt::white);
    });
  }
}

void WheelPointer(const Easel& e) {
  const QPainterPath drop = Path("M 50 94 C 38 72 20 56 20 35 C 20 -5 80 -5 80 35 C 80 56 62 72 50 94 Z");
  // Painted first and 4 units lower, so that the drop leaves only its lower edge in view.
  e.Flat(drop.translated(0, 4), QColor(0, 0, 0, 70));
  e.Solid(drop, kGold);
  e.Solid(Disc(50, 35, 17), kRed);
  e.Gloss(Oval(50, 28, 11, 7));
}

}  // namespace Art
