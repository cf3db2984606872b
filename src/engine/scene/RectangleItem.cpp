/*
 * Paints rectangles by one of two ways. On the software renderer, those with a gradient or a tiny
 * fractional radius are drawn with QPainter into an image that is shown as a texture; the others
 * are left to QQuickRectangle. The choice is made anew at each paint, so an item can change from
 * one way to the other during its life.
 */
#include "engine/scene/RectangleItem.h"

#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(RectangleItem, "Rectangle");

namespace {

constexpr double kDotRadius = 3;

}  // namespace

QSGNode* RectangleItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) {
  const bool isRough = IsRough();
  auto* node = dynamic_cast<QSGImageNode*>(old);
  // The node from the last paint belongs to the way that was used then. Neither way can reuse the
  // other's node, so it is deleted when the choice has changed.
  if (bool(node) != isRough) {
    delete old;
    old = nullptr;
  }
  if (!isRough) return QQuickRectangle::updatePaintNode(old, data);
  if (!old) {
    node = window()->createImageNode();
    // The node frees its texture when it gets the next one or goes itself. Without this, each
    // repaint would leak one.
    node->setOwnsTexture(true);
    node->setFiltering(QSGTexture::Linear);
  }
  const double scale = window()->effectiveDevicePixelRatio();
  const QImage image = Draw(scale);
  node->setTexture(window()->createTextureFromImage(image));
  // Back from device pixels to the item's units: 15 pixels at a scale of 1.5 cover 10 units.
  node->setRect({QPointF(), image.size().toSizeF() / scale});
  return node;
}

void RectangleItem::itemChange(ItemChange change, const ItemChangeData& data) {
  // The image was drawn for the old pixel ratio and would be stretched.
  if (change == ItemDevicePixelRatioHasChanged) update();
  QQuickRectangle::itemChange(change, data);
}

bool RectangleItem::IsRough() {
  if (window()->rendererInterface()->graphicsApi() != QSGRendererInterface::Software) return false;
  // A radius can't exceed half the shorter side. A 5 by 5 dot with radius 10 has a corner of 2.5,
  // which is below 3 and not whole, so it counts as rough; with a corner of exactly 2 it needs a
  // gradient for that.
  const double corner = std::min({radius(), width() / 2, height() / 2});
  if (corner <= 0) return false;
  // Qt rounds the radius down to whole pixels.
  return Colours() || (corner < kDotRadius && corner != std::floor(corner));
}

QImage RectangleItem::Draw(double scale) {
  // Only whole pixels are drawn as they are.
  QImage image((size() * scale).toSize().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::transparent);
  const QRectF area = image.rect();
  QBrush fill = color();
  if (const QQuickGradient* const colours = Colours()) {
    const bool isUpright = colours->orientation() == QQuickGradient::Vertical;
    QLinearGradient gradient(area.topLeft(), isUpright ? area.bottomLeft() : area.topRight());
    gradient.setStops(colours->gradientStops());
    fill = gradient;
  }
  const double line = border()->isValid() ? std::round(border()->width()) * scale : 0;
  // A pen paints half its width to either side of the outline, so the outline moves inwards by
  // that half. With a border of 2 and a radius of 8 at scale 1.5, the line is 3 and the corner 12
  // - 1.5 = 10.5, which leaves the outer edge at 12.
  const QRectF outline = area.adjusted(line / 2, line / 2, -line / 2, -line / 2);
  const double corner = std::min({radius() * scale, area.width() / 2, area.height() / 2}) - line / 2;
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.setPen(Qt::NoPen);
  painter.setBrush(fill);
  painter.drawRoundedRect(outline, corner, corner);
  if (line > 0) {
    // The gradient doesn't shine through a border.
    painter.setCompositionMode(QPainter::CompositionMode_Source);
    painter.setPen(QPen(border()->color(), line));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(outline, corner, corner);
  }
  return image;
}
