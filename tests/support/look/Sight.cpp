#include "support/look/Sight.h"

#include <private/qquickitem_p.h>
#include <private/qquickrectangle_p.h>
#include <private/qquicktext_p.h>

#include <QFontInfo>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TouchAreaItem.h"
#include "ui/effects/GraphicEffect.h"

namespace {

constexpr double kUnseenOpacity = 0.02;
// The least opacity of a layer that hides what lies under it. A fainter one only tints a pressed or selected
// item.
constexpr double kVeilOpacity = 0.2;
const QRectF kEverywhere(-1e6, -1e6, 2e6, 2e6);

// The opacity of a rectangle's fill, or that of the densest colour of its gradient.
double FillOf(const QQuickRectangle& plate) {
  const auto* const gradient = qobject_cast<QQuickGradient*>(plate.gradient().toQObject());
  if (!gradient) return plate.color().alphaF();
  float densest = 0;
  for (const QGradientStop& stop : gradient->gradientStops())
    densest = std::max(densest, stop.second.alphaF());
  return densest;
}

// How much the item hides of what lies under it.
double DensityOf(QQuickItem* item) {
  if (const auto* plate = qobject_cast<QQuickRectangle*>(item)) return FillOf(*plate);
  if (const auto* picture = qobject_cast<PictureItem*>(item)) return picture->HasPicture();
  if (qobject_cast<GraphicEffect*>(item)) return !qobject_cast<QQuickText*>(item->parentItem());
  return item->inherits("QQuickWebEngineView");
}

// The rectangle of a text's letters, without the empty space above the first line and below the last.
QRectF LettersOf(const QQuickText& text) {
  const QSizeF size(text.contentWidth(), text.contentHeight());
  const QRectF room =
      QRectF(0, 0, text.width(), text.height()) -
      QMarginsF(text.leftPadding(), text.topPadding(), text.rightPadding(), text.bottomPadding());
  const int alignment = static_cast<int>(text.effectiveHAlign()) | static_cast<int>(text.vAlign());
  const double across = alignment & Qt::AlignRight ? 1 : alignment & Qt::AlignHCenter ? 0.5 : 0;
  const double down = alignment & Qt::AlignBottom ? 1 : alignment & Qt::AlignVCenter ? 0.5 : 0;
  const QPointF corner(room.x() + (room.width() - size.width()) * across,
                       room.y() + (room.height() - size.height()) * down);
  const double line = size.height() / std::max(1, text.lineCount());
  const double letter = std::min<double>(line, QFontInfo(text.font()).pixelSize());
  const double air = (line - 0.7 * letter) / 2;
  // A text whose item has no room gets a size of 1, so that it keeps its place.
  return {corner.x(), corner.y() + air, std::max(1.0, size.width()), std::max(1.0, size.height() - 2 * air)};
}

bool TakesTouch(QQuickItem* item) {
  if (!item->isEnabled()) return false;
  if (const auto* button = qobject_cast<ButtonItem*>(item)) return button->IsInteractable();
  if (const auto* field = qobject_cast<TextFieldItem*>(item)) return field->IsOpen();
  return qobject_cast<TouchAreaItem*>(item);
}

class SightWalk {
 public:
  struct Around {
    double Opacity = 1;
    QRectF Scrolled = kEverywhere;
    QRectF Clipped = kEverywhere;
  };

  void Visit(QQuickItem* item, Around around) {
    around.Opacity *= item->opacity();
    if (!item->isVisible() || around.Opacity < kUnseenOpacity || SceneObject::IsGone(item)) return;
    const QRectF box = item->mapRectToScene({0, 0, item->width(), item->height()});
    if (item->clip()) Clip(around, item, box);
    if (around.Clipped.isEmpty()) return;

    const QList<QQuickItem*> children = item->inherits("QQuickWebEngineView")
                                            ? QList<QQuickItem*>()
                                            : QQuickItemPrivate::get(item)->paintOrderChildItems();
    auto child = children.begin();
    for (; child != children.end() && (*child)->z() < 0; ++child) Visit(*child, around);
    if (DensityOf(item) * around.Opacity >= kVeilOpacity) Cover((box & around.Clipped).toRect());
    if (auto* const text = qobject_cast<QQuickText*>(item); text && !text->text().trimmed().isEmpty())
      Add(item, text, item->mapRectToScene(LettersOf(*text)), around);
    for (; child != children.end(); ++child) Visit(*child, around);
    // A button comes after its children: they are its own look and don't cover it.
    if (TakesTouch(item)) Add(item, nullptr, box, around);
  }

  std::vector<SeenItem> Seen;

 private:
  static void Clip(Around& around, QQuickItem* item, const QRectF& box) {
    around.Clipped &= box;
    const auto* view = qobject_cast<ScrollViewItem*>(item);
    if (!view) return;
    QRectF passage = kEverywhere;
    if (view->IsHorizontal()) passage.setLeft(box.left()), passage.setRight(box.right());
    if (view->IsVertical()) passage.setTop(box.top()), passage.setBottom(box.bottom());
    around.Scrolled &= passage;
  }

  void Add(QQuickItem* item, QQuickText* text, const QRectF& whole, const Around& around) {
    const QRectF clipped = whole & around.Clipped;
    const bool isUpright =
        QQuickItemPrivate::get(item)->itemToWindowTransform().type() <= QTransform::TxScale;
    Seen.push_back(
        {item, text, around.Opacity, whole, whole & around.Scrolled, clipped, clipped.toRect(), isUpright});
  }

  void Cover(const QRect& box) {
    for (SeenItem& under : Seen) {
      if (under.Open.intersects(box)) under.Open -= box;
    }
  }
};

bool IsPlate(QQuickItem* item) {
  auto* const plate = qobject_cast<QQuickRectangle*>(item);
  return plate && plate->isVisible() && FillOf(*plate) * plate->opacity() > kUnseenOpacity;
}

}  // namespace

std::vector<SeenItem> SeenItemsOf(QQuickWindow& window) {
  SightWalk walk;
  walk.Visit(window.contentItem(), {});
  // Nothing covers the part of an item beyond the window's edge. So the item counts only if some of it is
  // open inside the window.
  const QRect frame(QPoint(), window.size());
  std::erase_if(walk.Seen, [&](const SeenItem& seen) {
    return seen.Open.isEmpty() || (seen.Clipped.intersects(frame) && !seen.Open.intersects(frame));
  });
  return std::move(walk.Seen);
}

QQuickItem* PlateAround(const QQuickItem* item) {
  for (QQuickItem* outer = item->parentItem(); outer; item = outer, outer = outer->parentItem()) {
    if (qobject_cast<ScrollViewItem*>(outer)) return nullptr;
    if (IsPlate(outer)) return outer;
    for (QQuickItem* behind : outer->childItems()) {
      if (behind == item) break;
      if (IsPlate(behind) && behind->position().isNull() && behind->size() == outer->size()) return behind;
    }
  }
  return nullptr;
}
