#pragma once

// Inside a text: each letter gets the whole gradient. Nothing in the client places it.

#include "ui/effects/UIGradient.h"

class UITextGradient : public UIGradient {
  Q_OBJECT

 public:
  using UIGradient::UIGradient;

 protected:
  void Modify(std::vector<Shape>& shapes, const QRectF&) const override;
};
