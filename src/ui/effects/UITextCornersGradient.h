#pragma once

// Inside a text: each letter gets all four colours. Nothing in the client places it.

#include "ui/effects/UICornersGradient.h"

class UITextCornersGradient : public UICornersGradient {
  Q_OBJECT

 public:
  using UICornersGradient::UICornersGradient;

 protected:
  void Modify(std::vector<Shape>& shapes, const QRectF&) const override;
};
