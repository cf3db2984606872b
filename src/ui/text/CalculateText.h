#pragma once

// A cell that is as wide as its text, for the heads of tables. Its template gives it no width of its own.
// Nothing in the client places it.

#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"

class CalculateText : public SceneComponent {
 public:
  Part<TextItem> TargetText{this, "TargetText"};

  QString Text() const { return TargetText->Text(); }
  void SetData(const QString& setText);
  void UpdateWidthToText();

  // Sets the column's least width.
  void ModifyPreferredWidth(qreal width) { Object()->setImplicitWidth(width); }
  qreal GetPreferredWidth() const { return Object()->implicitWidth(); }
};
