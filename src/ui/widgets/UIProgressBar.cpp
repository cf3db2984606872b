#include "ui/widgets/UIProgressBar.h"

REGISTER_COMPONENT(UIProgressBar);

void UIProgressBar::SetData(const QString& content, double fillAmount) {
  FrontText->SetText(content);
  BackText->SetText(content);
  // Nothing of nothing, which is no number, is empty too.
  FillAmountImage->setProperty("value", fillAmount > 0 ? std::min(fillAmount, 1.0) : 0.0);
}
