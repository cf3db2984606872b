/*
 * Draws one part of the wheel per call and picks it by name. The parts share one coordinate system
 * with its origin at the wheel's centre and 100 units to each edge, so radii can be compared
 * between the branches.
 */
#include "art/WheelArt.h"

#include <QPainterPath>

#include "art/Emblems.h"

namespace {

constexpr int kWheelPixels = 480;
constexpr int kWheelArtSlices = 8;
constexpr int kWheelArtLamps = 16;

}  // namespace

QImage PaintWheelPart(const QString& part) {
  QImage image(kWheelPixels, kWheelPixels, QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::transparent);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.setWindow(-100, -100, 200, 200);
  painter.setPen(Qt::NoPen);
  if (part == "img_main") {
    painter.fillPath(StarPath(100, 90, kWheelArtLamps), Gold(-100, 100));
  } else if (part == "img_main2") {
    painter.setPen(QPen(Gold(-90, 90), 8));
    painter.drawEllipse(QPointF(), 87, 87);
  } else if (part == "img_disk") {
    // Angles are in sixteenths of a degree; the first slice is centred at the top.
    constexpr int kSpan = 360 * 16 / kWheelArtSlices;
    for (int slice = 0; slice < kWheelArtSlices; ++slice) {
      painter.setBrush(QColor(slice % 2 ? "#2a1260" : "#9c1458"));
      // Qt counts angles anticlockwise from three o'clock. With a span of 720, slice 0 runs from
      // 1080 to 1800, that is from 67.5 to 112.5 degrees.
      painter.drawPie(QRectF(-86, -86, 172, 172), 90 * 16 - kSpan / 2 + slice * kSpan, kSpan);
    }
  } else if (part == "img_light") {
    painter.setBrush(Qt::white);
    // Turning the painter by 22.5 degrees after each lamp moves the same point along the ring.
    for (int lamp = 0; lamp < kWheelArtLamps; ++lamp, painter.rotate(360.0 / kWheelArtLamps))
      painter.drawEllipse(QPointF(0, -87), 2.4, 2.4);
  } else if (part == "btn_spin") {
    painter.fillPath(StarPath(100, 82, 12), Gold(-100, 100));
    painter.setBrush(QColor("#2a1260"));
    painter.drawEllipse(QPointF(), 72, 72);
  } else {
    return {};
  }
  painter.end();
  return image;
}
