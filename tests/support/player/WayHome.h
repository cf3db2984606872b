#pragma once

// Finds the way back to the home page as a player does, by the buttons that he sees.

#include <QQuickWindow>

namespace WayHome {

// Whether the home page is on top, with nothing above it.
bool IsThere(QQuickWindow& window);

// Taps the topmost button that leads back: one of the usual names, or `exit`. False when none is in sight.
bool TapBack(QQuickWindow& window, const QString& exit = {});

// The middle of the region's largest rectangle.
QPointF FreestPointOf(const QRegion& region);

}  // namespace WayHome
