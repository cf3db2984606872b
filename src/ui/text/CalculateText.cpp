/*
 * Measures the text on one unbroken line without an ellipsis and gives the cell that width,
 * rounded up to a whole number.
 */
#include "ui/text/CalculateText.h"

REGISTER_COMPONENT(CalculateText);

void CalculateText::SetData(const QString& setText) {
  TargetText->setWrapMode(QQuickText::NoWrap);
  TargetText->setElideMode(QQuickText::ElideNone);
  TargetText->SetText(setText);
  UpdateWidthToText();
}

void CalculateText::UpdateWidthToText() {
  TargetText->forceLayout();
  ModifyPreferredWidth(std::ceil(TargetText->implicitWidth()));
}
