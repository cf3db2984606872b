#pragma once

// The base of gradients and bent texts. Inside a text or a picture an effect draws that in its stead;
// anywhere else it draws a plate of its own size. It draws anew only when something changes, and needs no
// graphics card.

#include <QBrush>
#include <QImage>
#include <QPainterPath>
#include <QQuickPaintedItem>
#include <vector>

class PictureItem;
class QQuickText;

class GraphicEffect : public QQuickPaintedItem {
  Q_OBJECT
  // The corner radius of the plate that the effect draws when it stands alone.
  Q_PROPERTY(double radius MEMBER radius_ NOTIFY LookChanged)

 public:
  explicit GraphicEffect(QQuickItem* parent = nullptr);

  void paint(QPainter* painter) override;

 Q_SIGNALS:
  void LookChanged();

 protected:
  // A letter or the plate, in the coordinates of the graphic.
  struct Shape {
    QPainterPath Outline;
    QBrush Fill;
  };
  // Changes the shapes, which come in the graphic's own colour.
  virtual void Modify(std::vector<Shape>& shapes, const QRectF& graphic) const = 0;
  static void MovePoints(std::vector<Shape>& shapes, const std::function<QPointF(QPointF)>& move);
  QQuickText* Text() const;

  void componentComplete() override;
  void updatePolish() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  PictureItem* Picture() const;
  void PaintShapes(QPainter& painter) const;
  QImage Shade(const PictureItem& picture) const;

  double radius_ = 0;
  std::vector<Shape> shapes_;
  QImage shaded_;
};
