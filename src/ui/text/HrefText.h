#pragma once

// A text with links, written as <a href=CODE>label</a>. A tap on a label reports its code.

#include "engine/Event.h"
#include "engine/scene/PointerTarget.h"
#include "engine/scene/TextItem.h"

class HrefText : public TextItem, public PointerTarget {
  Q_OBJECT
 public:
  explicit HrefText(QQuickItem* parent = nullptr) : TextItem(parent) {}

  Event<const QString&> OnHrefClick;

  void SetText(const QString& text);

  bool TakesPress() const override { return true; }
  void OnClick(const PointerEvent& event) override;

 Q_SIGNALS:
  void hrefClicked(const QString& code);
};
