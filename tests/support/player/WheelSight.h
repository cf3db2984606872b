#pragma once

// Reads from a PrizeWheel what a player sees on it.

#include <QLineF>
#include <QQuickItem>

// The value of the slice whose outer end is nearest to the pointer on the screen.
inline QVariantMap UnderThePointer(const QQuickItem& wheel) {
  const auto top = [](const QQuickItem* item) { return item->mapToScene({item->width() / 2, 0}); };
  const QPointF pointer = top(wheel.findChild<QQuickItem*>("Pointer"));
  QList<QQuickItem*> slices = wheel.findChild<QQuickItem*>("DiscRect")->childItems();
  slices.removeIf([](const QQuickItem* item) { return item->objectName() != "Slice"; });
  const auto distance = [&](const QQuickItem* slice) { return QLineF(pointer, top(slice)).length(); };
  return std::ranges::min(slices, {}, distance)->property("modelData").toMap();
}

// Shortens the spin for tests that run on the real clock.
inline void Hurry(QQuickItem& wheel, double seconds = 0.2) {
  wheel.setProperty("duration", seconds);
  wheel.setProperty("pause", 0.05);
}
