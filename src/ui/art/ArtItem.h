#pragma once

// Shows one of the family's pictures, as large as fits and in its middle (Art in QML).

#include <QQuickPaintedItem>

class ArtItem : public QQuickPaintedItem {
  Q_OBJECT
  Q_PROPERTY(QString name READ Name WRITE SetName NOTIFY Changed)
  Q_PROPERTY(int level MEMBER level_ WRITE SetLevel NOTIFY Changed)
  Q_PROPERTY(QColor tint MEMBER tint_ NOTIFY Changed)

 public:
  explicit ArtItem(QQuickItem* parent = nullptr);

  QString Name() const { return name_; }
  // An empty name shows nothing.
  void SetName(const QString& name);
  void SetLevel(int level);

  void paint(QPainter* painter) override;

 Q_SIGNALS:
  void Changed();

 private:
  QString name_;
  int level_ = 0;
  QColor tint_;
};

// Light that fans out from the middle and fades (Rays in QML).
class RaysItem : public QQuickPaintedItem {
  Q_OBJECT
  Q_PROPERTY(QColor color MEMBER color_ NOTIFY Changed)

 public:
  explicit RaysItem(QQuickItem* parent = nullptr);
  void paint(QPainter* painter) override;

 Q_SIGNALS:
  void Changed();

 private:
  QColor color_;
};
