/*
 * Writes the same text into both text items and passes the fill amount on unchanged.
 */
#include "ui/widgets/UIProgressBar.h"

REGISTER_COMPONENT(UIProgressBar);

void UIProgressBar::SetData(const QString& content, double fillAmount) {
  FrontText->SetText(content);
  BackText->SetText(content);
  FillAmountImage->SetValue(fillAmount);
}
