#include "ui/art/ArtItem.h"

#include "engine/Console.h"
#include "engine/scene/ItemRegistry.h"
#include "engine/scene/PictureCache.h"
#include "ui/art/Pictures.h"

REGISTER_ITEM(ArtItem, "ArtItem");
REGISTER_ITEM(RaysItem, "RaysItem");

namespace {

void FitSquare(QPainter& painter, QSizeF size) {
  const double side = std::min(size.width(), size.height());
  painter.setRenderHint(QPainter::Antialiasing);
  painter.translate((size.width() - side) / 2, (size.height() - side) / 2);
  painter.scale(side / 100, side / 100);
}

// Painted once for all that look alike: the same coins and rays stand on many screens.
void PaintOnce(QPainter& painter, QSizeF size, const QString& look, const std::function<void(QPainter&)>& paint) {
  const double pixels = painter.deviceTransform().m11();
  const QString key = QStringLiteral("%1 %2x%3 %4").arg(look).arg(size.width()).arg(size.height()).arg(pixels);
  QImage picture = PictureCache::Instance().Find(key);
  if (picture.isNull()) {
    picture = QImage((size * pixels).toSize().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    picture.setDevicePixelRatio(pixels);
    picture.fill(Qt::transparent);
    QPainter first(&picture);
    FitSquare(first, size);
    paint(first);
    first.end();
    PictureCache::Instance().Put(key, picture);
  }
  painter.drawImage(QPointF(), picture);
}

}  // namespace

ArtItem::ArtItem(QQuickItem* parent) : QQuickPaintedItem(parent) {
  connect(this, &ArtItem::Changed, this, [this] { update(); });
}

void ArtItem::SetName(const QString& name) {
  if (name == name_) return;
  if (!name.isEmpty() && !Art::Find(name)) Console::Error("There is no art named " + name);
  name_ = name;
  Q_EMIT Changed();
}

void ArtItem::SetLevel(int level) {
  if (std::exchange(level_, level) != level) Q_EMIT Changed();
}

void ArtItem::paint(QPainter* painter) {
  const Art::Picture picture = Art::Find(name_);
  if (!picture) return;
  const QString look = QStringLiteral("art %1 %2 %3").arg(name_, tint_.name(QColor::HexArgb)).arg(level_);
  PaintOnce(*painter, size(), look,
            [&](QPainter& canvas) { picture(Art::Easel(canvas, tint_, level_)); });
}

RaysItem::RaysItem(QQuickItem* parent) : QQuickPaintedItem(parent) {
  connect(this, &RaysItem::Changed, this, [this] { update(); });
}

void RaysItem::paint(QPainter* painter) {
  PaintOnce(*painter, size(), "rays " + color_.name(QColor::HexArgb), [this](QPainter& canvas) {
    const Art::Easel easel(canvas, color_, 0);
    QColor clear = color_;
    clear.setAlpha(0);
    QRadialGradient light(50, 50, 50);
    light.setStops({{0, color_}, {1, clear}});
    for (int ray = 0; ray < 12; ++ray)
      easel.Turned(ray * 30, 50, 50, [&] { canvas.fillPath(Art::Path("M 50 50 L 43 0 L 57 0 Z"), light); });
    easel.Glow(50, 50, 36, color_);
  });
}
