#pragma once

// Two colours that run into each other at any angle, over a plate, a picture or a whole text.
//
//   UIGradient { anchors.fill: parent; radius: Style.radius; color1Key: "accent"; color2Key: "accentDeep" }
//   Label { color: "white"; UIGradient { color1: Skin.text; color2: Skin.accent } }

#include "ui/effects/GraphicEffect.h"

class UIGradient : public GraphicEffect {
  Q_OBJECT
  Q_PROPERTY(QColor color1 MEMBER color1_ NOTIFY LookChanged)
  Q_PROPERTY(QColor color2 MEMBER color2_ NOTIFY LookChanged)
  Q_PROPERTY(QString color1Key READ Color1Key WRITE SetColor1Key NOTIFY LookChanged)
  Q_PROPERTY(QString color2Key READ Color2Key WRITE SetColor2Key NOTIFY LookChanged)
  // The gradient's direction in degrees. At 0 the first colour lies at the top, at 90 on the right.
  Q_PROPERTY(double angle MEMBER angle_ NOTIFY LookChanged)
  // The angle is that of a square, stretched: 45 runs from corner to corner.
  Q_PROPERTY(bool ignoreRatio MEMBER ignoreRatio_ NOTIFY LookChanged)

 public:
  using GraphicEffect::GraphicEffect;

  // An empty key leaves its end as it is, an unknown one its colour.
  void SetImageColor(const QString& color1Key, const QString& color2Key);
  void SetColor1Key(const QString& key) { SetImageColor(key, {}); }
  void SetColor2Key(const QString& key) { SetImageColor({}, key); }

  QColor Color1() const { return color1_; }
  QColor Color2() const { return color2_; }
  QString Color1Key() const { return color1Key_; }
  QString Color2Key() const { return color2Key_; }
  // The skin's colour texts of the keys.
  QString Color1Str() const;
  QString Color2Str() const;

 protected:
  void componentComplete() override;
  void Modify(std::vector<Shape>& shapes, const QRectF& graphic) const override;
  void Fill(Shape& shape, const QRectF& span) const;

 private:
  QColor color1_ = Qt::white;
  QColor color2_ = Qt::white;
  QString color1Key_;
  QString color2Key_;
  double angle_ = 0;
  bool ignoreRatio_ = true;
};
