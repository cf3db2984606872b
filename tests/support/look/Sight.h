#pragma once

// What a player sees of a window: its texts and touch areas, less what is clipped, veiled or covered.

#include <QQuickWindow>
#include <QRegion>
#include <vector>

class QQuickText;

struct SeenItem {
  QQuickItem* Item;
  QQuickText* Text;  // null for a touch area
  double Opacity;
  // All in the window's coordinates.
  QRectF Whole;     // of a text: where its letters are
  QRectF Scrolled;  // what the scrolling views around it leave
  QRectF Clipped;   // what all clipping items leave
  QRegion Open;     // what of that nothing covers
  bool IsUpright;
};

// In the order of drawing; without what is wholly clipped or covered.
std::vector<SeenItem> SeenItemsOf(QQuickWindow& window);

// The nearest plate that the item lies in, up to the view that scrolls it; null when there is none.
QQuickItem* PlateAround(const QQuickItem* item);
