#include "ui/effects/GraphicEffect.h"

#include <private/qquicktext_p.h>

#include <QPainter>

#include "ui/effects/LetterOutlines.h"

GraphicEffect::GraphicEffect(QQuickItem* parent) : QQuickPaintedItem(parent) {
  setAntialiasing(true);
  connect(this, &GraphicEffect::LookChanged, this, &QQuickItem::polish);
}

QQuickText* GraphicEffect::Text() const {
  return qobject_cast<QQuickText*>(parentItem());
}

void GraphicEffect::componentComplete() {
  QQuickPaintedItem::componentComplete();
  polish();
  QQuickText* const text = Text();
  if (!text) return;
  text->setFlag(ItemHasContents, false);
  const auto follow = [&](auto... changes) { (connect(text, changes, this, &QQuickItem::polish), ...); };
  follow(&QQuickText::textChanged, &QQuickText::fontChanged, &QQuickText::colorChanged,
         &QQuickText::contentSizeChanged, &QQuickText::widthChanged, &QQuickText::heightChanged,
         &QQuickText::horizontalAlignmentChanged, &QQuickText::verticalAlignmentChanged);
}

void GraphicEffect::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickPaintedItem::geometryChange(now, before);
  if (!Text() && now.size() != before.size()) polish();
}

void GraphicEffect::updatePolish() {
  shapes_.clear();
  if (const QQuickText* const text = Text()) {
    for (const QPainterPath& letter : LetterOutlines(*text)) shapes_.push_back({letter, text->color()});
    Modify(shapes_, QRectF({}, text->size()));
    // Bent letters and the marks of some scripts reach beyond the text.
    QRectF reach;
    for (const Shape& shape : shapes_) reach |= shape.Outline.boundingRect();
    const QRect pixels = reach.toAlignedRect().adjusted(-1, -1, 1, 1);
    setPosition(pixels.topLeft());
    setSize(pixels.size());
  } else if (!size().isEmpty()) {
    QPainterPath plate;
    plate.addRoundedRect(boundingRect(), radius_, radius_);
    shapes_.push_back({plate, Qt::white});
    Modify(shapes_, boundingRect());
  }
  update();
}

void GraphicEffect::MovePoints(std::vector<Shape>& shapes, const std::function<QPointF(QPointF)>& move) {
  for (Shape& shape : shapes) {
    for (int index = 0; index < shape.Outline.elementCount(); ++index) {
      const QPointF moved = move(shape.Outline.elementAt(index));
      shape.Outline.setElementPositionAt(index, moved.x(), moved.y());
    }
  }
}

void GraphicEffect::paint(QPainter* painter) {
  painter->setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
  if (Text()) painter->translate(-position());
  for (const Shape& shape : shapes_) painter->fillPath(shape.Outline, shape.Fill);
}
