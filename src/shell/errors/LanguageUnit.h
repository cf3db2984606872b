#pragma once

// One entry of a language menu.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"

class LanguageUnit : public SceneComponent {
 public:
  Part<TextItem> LanguageText{this, "LanguageText"};
  Part<ButtonItem> UnitBtn{this, "UnitBtn"};

  QString Language;  // the code, "hi_IN"
  bool IsSelect = false;

  // Without a name or a code the entry removes itself. A tap on the selected entry does nothing.
  void SetData(const QString& languageName, const QString& language, bool isSelect,
               std::function<void(LanguageUnit&)> clickAction);
  void SelectLanguage(bool isSelect);

 private:
  Subscription tap_;
  Property<bool> selectedProperty_{this, "selected"};
};
