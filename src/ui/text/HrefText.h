#pragma once

// A text with links, written as <a href=CODE>label</a>. A tap on a label reports its code. In a template it
// is a LinkLabel.
//
//   links_ = Agreement->OnHrefClick.Subscribe([](const QString& code) { ... });

#include "engine/Event.h"
#include "engine/scene/PointerTarget.h"
#include "ui/text/UITextString.h"

class HrefText : public UITextString, public PointerTarget {
  Q_OBJECT

 public:
  explicit HrefText(QQuickItem* parent = nullptr) : UITextString(parent) {}

  Event<const QString&> OnHrefClick;

  void SetText(const QString& text);

  // Only the links take taps. Beside them a tap reaches the item below the text, such as a check box's row.
  bool contains(const QPointF& point) const override;
  bool TakesPress() const override { return true; }
  void OnClick(const PointerEvent& event) override;
  bool ActsOnClick() const override { return true; }
};
