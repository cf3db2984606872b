/*
 * Fills one entry of a language menu, keeps its selected mark and passes taps on to the menu's
 * owner, which moves the mark through SelectLanguage().
 */
#include "shell/errors/LanguageUnit.h"

REGISTER_COMPONENT(LanguageUnit);

void LanguageUnit::SetData(const QString& languageName, const QString& language, bool isSelect,
                           std::function<void(LanguageUnit&)> clickAction) {
  // An unusable entry removes itself, so callers must check IsAlive() afterwards.
  if (languageName.isEmpty() || language.isEmpty()) return Destroy();
  Language = language;
  Object()->setObjectName(language);
  LanguageText->SetText(languageName);
  SelectLanguage(isSelect);
  tap_ = UnitBtn->Clicked.Subscribe([this, clickAction = std::move(clickAction)] { clickAction(*this); });
}

void LanguageUnit::SelectLanguage(bool isSelect) {
  IsSelect = isSelect;
  selectedProperty_.Set(isSelect);
}
