#pragma once

// Finds the texts and touch areas of a window that a player sees, without those that are clipped, veiled or
// covered.

#include <QQuickWindow>
#include <QRegion>
#include <vector>

class QQuickText;

struct SeenItem {
  QQuickItem* Item;
  QQuickText* Text;  // null for a touch area
  double Opacity;
  // All rectangles are in the window's coordinates.
  QRectF Whole;     // the whole item; of a text only its letters
  QRectF Scrolled;  // the part that the scrolling views around it show
  QRectF Clipped;   // the part that all clipping items around it show
  QRegion Open;     // the part of Clipped that no other item covers
  bool IsUpright;
};

// The items that a player sees, in the order in which they are drawn.
std::vector<SeenItem> SeenItemsOf(QQuickWindow& window);

// The nearest plate that the item lies in, up to the view that scrolls it; null when there is none.
QQuickItem* PlateAround(const QQuickItem* item);
