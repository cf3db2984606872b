#pragma once

// The item behind every Icon. Its text is a name that the icon font draws as a picture.

#include "engine/scene/TextItem.h"

class IconItem : public TextItem {
  Q_OBJECT

 public:
  explicit IconItem(QQuickItem* parent = nullptr) : TextItem(parent) {}

 protected:
  void componentComplete() override;

 private:
  void CheckName() const;
};
