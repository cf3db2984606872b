/*
 * Turns the parent text or picture, or else the item's own rectangle, into filled outlines and
 * paints them. componentComplete silences the parent and lets its changes schedule a polish.
 * updatePolish then rebuilds shapes_, has Modify recolour or move them, and for a picture bakes
 * the result into shaded_. paint only draws what that pass left, so a change of look has to end in
 * polish(); update() alone would repeat the old shapes.
 */
#include "ui/effects/GraphicEffect.h"

#include <private/qquicktext_p.h>

#include <QPainter>
#include <QQuickWindow>

#include "engine/scene/PictureItem.h"
#include "ui/effects/LetterOutlines.h"

namespace {

QImage Render(QSizeF size, qreal ratio, const std::function<void(QPainter&)>& draw) {
  // At least one pixel each way, since QPainter cannot paint on an empty image.
  QImage image((size * ratio).toSize().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
  image.setDevicePixelRatio(ratio);
  image.fill(Qt::transparent);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::SmoothPixmapTransform);
  draw(painter);
  return image;
}

}  // namespace

GraphicEffect::GraphicEffect(QQuickItem* parent) : QQuickPaintedItem(parent) {
  setAntialiasing(true);
  connect(this, &GraphicEffect::LookChanged, this, &QQuickItem::polish);
}

QQuickText* GraphicEffect::Text() const {
  return qobject_cast<QQuickText*>(parentItem());
}

PictureItem* GraphicEffect::Picture() const {
  return qobject_cast<PictureItem*>(parentItem());
}

void GraphicEffect::componentComplete() {
  QQuickPaintedItem::componentComplete();
  polish();
  const auto standIn = [this](auto* graphic, auto... changes) {
    if (!graphic) return;
    // Stops only the parent's own drawing; its children, this effect among them, are still drawn.
    graphic->setFlag(ItemHasContents, false);
    connect(graphic, &QQuickItem::widthChanged, this, &QQuickItem::polish);
    connect(graphic, &QQuickItem::heightChanged, this, &QQuickItem::polish);
    (connect(graphic, changes, this, &QQuickItem::polish), ...);
  };
  standIn(Picture(), &PictureItem::Drawn);
  standIn(Text(), &QQuickText::textChanged, &QQuickText::fontChanged, &QQuickText::colorChanged,
          &QQuickText::contentSizeChanged, &QQuickText::horizontalAlignmentChanged,
          &QQuickText::verticalAlignmentChanged);
}

void GraphicEffect::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickPaintedItem::geometryChange(now, before);
  // Inside a text or picture updatePolish sets this item's size itself, and the parent's size
  // signals already call for a polish.
  if (!Text() && !Picture() && now.size() != before.size()) polish();
}

void GraphicEffect::updatePolish() {
  shapes_.clear();
  shaded_ = {};
  const PictureItem* const picture = Picture();
  if (picture) setSize(picture->size());
  if (const QQuickText* const text = Text()) {
    for (const QPainterPath& letter : LetterOutlines(*text)) shapes_.push_back({letter, text->color()});
    Modify(shapes_, QRectF({}, text->size()));
    // Bent letters and the marks of some scripts reach beyond the text.
    QRectF reach;
    for (const Shape& shape : shapes_) reach |= shape.Outline.boundingRect();
    // Whole pixels with a rim of one for smoothed edges: a reach from (-0.4, 3.2) to (50.3, 20)
    // gives position (-2, 2) and size 54 x 19.
    const QRect pixels = reach.toAlignedRect().adjusted(-1, -1, 1, 1);
    setPosition(pixels.topLeft());
    setSize(pixels.size());
  } else if (!size().isEmpty()) {
    QPainterPath plate;
    plate.addRoundedRect(boundingRect(), radius_, radius_);
    // White is neutral in both multiplications, that of the brushes and that of Shade.
    shapes_.push_back({plate, Qt::white});
    Modify(shapes_, boundingRect());
    if (picture) shaded_ = Shade(*picture);
  }
  update();
}

// The picture times the plate. QPainter's own multiplication would fill what is transparent.
QImage GraphicEffect::Shade(const PictureItem& picture) const {
  const qreal ratio = window() ? window()->effectiveDevicePixelRatio() : 1;
  QImage shaded = Render(size(), ratio, [&](QPainter& painter) { picture.Paint(painter); });
  const QImage plate = Render(size(), ratio, [this](QPainter& painter) { PaintShapes(painter); });
  uchar* const channels = shaded.bits();
  // Both images have the same size and premultiplied format, so bytes pair up and alpha is
  // multiplied like the colours. Adding 127 rounds: 200 and 128 give 25727 / 255 = 100.
  std::transform(channels, channels + shaded.sizeInBytes(), plate.constBits(), channels,
                 [](int own, int shade) { return (own * shade + 127) / 255; });
  return shaded;
}

void GraphicEffect::MovePoints(std::vector<Shape>& shapes, const std::function<QPointF(QPointF)>& move) {
  for (Shape& shape : shapes) {
    // Control points of curves are moved too, so curves bend along, while a straight edge stays
    // straight between its moved ends.
    for (int index = 0; index < shape.Outline.elementCount(); ++index) {
      const QPointF moved = move(shape.Outline.elementAt(index));
      shape.Outline.setElementPositionAt(index, moved.x(), moved.y());
    }
  }
}

void GraphicEffect::paint(QPainter* painter) {
  if (!shaded_.isNull()) return painter->drawImage(boundingRect(), shaded_);
  // The outlines are in the text's coordinates, but this item was moved to their top left corner.
  if (Text()) painter->translate(-position());
  PaintShapes(*painter);
}

void GraphicEffect::PaintShapes(QPainter& painter) const {
  painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
  for (const Shape& shape : shapes_) painter.fillPath(shape.Outline, shape.Fill);
}
