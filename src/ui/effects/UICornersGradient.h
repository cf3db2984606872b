#pragma once

// Four colours, one in each corner of a plate, a picture or a whole text. Nothing in the client places it.

#include "ui/effects/GraphicEffect.h"

class UICornersGradient : public GraphicEffect {
  Q_OBJECT
  Q_PROPERTY(QColor topLeftColor MEMBER topLeftColor_ NOTIFY LookChanged)
  Q_PROPERTY(QColor topRightColor MEMBER topRightColor_ NOTIFY LookChanged)
  Q_PROPERTY(QColor bottomRightColor MEMBER bottomRightColor_ NOTIFY LookChanged)
  Q_PROPERTY(QColor bottomLeftColor MEMBER bottomLeftColor_ NOTIFY LookChanged)

 public:
  using GraphicEffect::GraphicEffect;

 protected:
  void Modify(std::vector<Shape>& shapes, const QRectF& graphic) const override;
  void Fill(Shape& shape, const QRectF& span) const;

 private:
  QColor topLeftColor_ = Qt::white;
  QColor topRightColor_ = Qt::white;
  QColor bottomRightColor_ = Qt::white;
  QColor bottomLeftColor_ = Qt::white;
};
