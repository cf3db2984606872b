#pragma once

// The things that covers, banners and icons are made of, painted in gold, glass and light.

#include <QBrush>
#include <QPainter>

enum class Emblem {
  Gem,
  Coins,
  Dice,
  Cards,
  Crown,
  Rocket,
  Wheel,
  Chips,
  Seven,
  Cherry,
  Bell,
  Bomb,
  Ball,
  Bolt,
  Star,
  Gift
};

// Lies in a square of 100 units around the origin of the painter.
void PaintEmblem(QPainter& painter, Emblem emblem, const QColor& colour);

// Shines from above: for bodies and for letters.
QLinearGradient Gold(qreal top, qreal bottom);
QLinearGradient Lit(const QColor& colour, qreal top, qreal bottom);
QPainterPath StarPath(qreal radius, qreal innerRadius, int points);
