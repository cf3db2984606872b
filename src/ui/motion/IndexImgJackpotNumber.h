#pragma once

// A figure of the jackpot: its digits, and the signs between them (JackpotFigure in QML).

#include <QQmlListProperty>

#include "ui/motion/JackpotNnmber.h"

class IndexImgJackpotNumber : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QQmlListProperty<JackpotNnmber> numbers READ Numbers)
  Q_PROPERTY(QQmlListProperty<QQuickItem> symbols READ Symbols)

 public:
  using QQuickItem::QQuickItem;

  QList<JackpotNnmber*> JackpotNnmbers;
  QList<QQuickItem*> JackpotSymbols;

 private:
  QQmlListProperty<JackpotNnmber> Numbers() { return {this, &JackpotNnmbers}; }
  QQmlListProperty<QQuickItem> Symbols() { return {this, &JackpotSymbols}; }
};
