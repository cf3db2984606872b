#pragma once

// Pictures that are painted by the program itself: the family's art, and light.

#include <QQuickItem>

class QPainter;

// Shows a square picture, as large as fits and in its middle. All items that look alike share one painting.
class PaintedPicture : public QQuickItem {
 protected:
  explicit PaintedPicture(QQuickItem* parent) : QQuickItem(parent) { setFlag(ItemHasContents); }

  // Names all that the painting depends on but its size. Empty shows nothing.
  virtual QString Look() const = 0;
  // Paints the picture on a canvas of 100 by 100.
  virtual void Paint(QPainter& canvas) const = 0;

  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
  void geometryChange(const QRectF& now, const QRectF& before) override;
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  QImage Painting(int pixels) const;
};

// An item that shows one of the program's own vector pictures (Art in QML).
class ArtItem : public PaintedPicture {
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

 Q_SIGNALS:
  void Changed();

 protected:
  QString Look() const override;
  void Paint(QPainter& canvas) const override;

 private:
  QString name_;
  int level_ = 0;
  QColor tint_;
};

// Light that fans out from the middle and fades (Rays in QML).
class RaysItem : public PaintedPicture {
  Q_OBJECT
  Q_PROPERTY(QColor color MEMBER color_ NOTIFY Changed)

 public:
  explicit RaysItem(QQuickItem* parent = nullptr);

 Q_SIGNALS:
  void Changed();

 protected:
  QString Look() const override;
  void Paint(QPainter& canvas) const override;

 private:
  QColor color_;
};
