/*
 * Offers one language on a button, coloured by whether it is the one in use, and switches to it on
 * a click. SetData stores the language that the click handler from OnCreate later reads.
 */
#include "ui/inputs/BilingualBtn.h"

#include "core/common/EnumExtensions.h"
#include "localization/MessageLibrary.h"

REGISTER_COMPONENT(BilingualBtn);

void BilingualBtn::OnCreate() {
  clicked_ = MainBtn->Clicked.Subscribe([this] { ClickMainBtn(); });
}

void BilingualBtn::SetData(const QString& language) {
  // An empty name leaves the button as it was, while an unknown one deactivates it.
  if (language.isEmpty()) return;
  try {
    MainLanguage = EnumExtensions::GetValueByDescription<VersionInfo::Languages>(language);
  } catch (const std::invalid_argument& unknown) {
    Object()->SetActive(false);
    return Console::Warning(QString::fromUtf8(unknown.what()));
  }
  // Brings back a button that an earlier unknown name had deactivated.
  Object()->SetActive(true);
  MainText->SetText(ShortLabel(language));

  const bool current = MainLanguage == VersionSetup::Version.UseLanguage;
  const auto color = [this](const char* key) { return GetColor(Object()->property(key).toString()); };
  MainImage->setProperty("color", color(current ? "selectImageColorKey" : "notSelectImageColorKey"));
  MainText->SetColor(color(current ? "selectTextColorKey" : "notSelectTextColorKey"));
}

void BilingualBtn::ClickMainBtn() {
  if (MainLanguage != VersionSetup::Version.UseLanguage) ChangeUseLanguage(MainLanguage);
}

QColor BilingualBtn::GetColor(const QString& colorKey) {
  return MessageLibrary::GetColor(colorKey, Qt::green);
}
