#pragma once

// Paints the emblems of covers, banners and icons: coins, cards, crowns and the like.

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

// Paints the emblem into a square of 100 units around the painter's origin.
void PaintEmblem(QPainter& painter, Emblem emblem, const QColor& colour);

// A gradient that looks lit from above, for shapes and letters.
QLinearGradient Gold(qreal top, qreal bottom);
QLinearGradient Lit(const QColor& colour, qreal top, qreal bottom);
QPainterPath StarPath(qreal radius, qreal innerRadius, int points);
