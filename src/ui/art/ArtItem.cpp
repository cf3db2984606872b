#include "ui/art/ArtItem.h"

#include "engine/Console.h"
#include "engine/scene/ItemRegistry.h"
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
  FitSquare(*painter, size());
  picture(Art::Easel(*painter, tint_, level_));
}

RaysItem::RaysItem(QQuickItem* parent) : QQuickPaintedItem(parent) {
  connect(this, &RaysItem::Changed, this, [this] { update(); });
}

void RaysItem::paint(QPainter* painter) {
  FitSquare(*painter, size());
  const Art::Easel easel(*painter, color_, 0);
  QColor clear = color_;
  clear.setAlpha(0);
  QRadialGradient light(50, 50, 50);
  light.setStops({{0, color_}, {1, clear}});
  for (int ray = 0; ray < 12; ++ray)
    easel.Turned(ray * 30, 50, 50, [&] { painter->fillPath(Art::Path("M 50 50 L 43 0 L 57 0 Z"), light); });
  easel.Glow(50, 50, 36, color_);
}
