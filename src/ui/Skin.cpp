#include "ui/Skin.h"

#include <QQmlEngine>

#include "localization/HtmlColor.h"
#include "localization/MessageLibrary.h"
#include "ui/fonts/CustomFont.h"
#include "ui/text/UITextString.h"

Skin& Skin::Instance() {
  static auto* const instance = new Skin;
  return *instance;
}

Skin::Skin() : QQmlPropertyMap(this, nullptr) {
  QQmlEngine::setObjectOwnership(this, QQmlEngine::CppOwnership);
  if (MessageLibrary::TextColorData.isEmpty()) MessageLibrary::Instance().InitializeDefaultTextColor();
  Refresh();
}

void Skin::Refresh() {
  QVariantHash colours;
  for (auto entry = MessageLibrary::TextColorData.cbegin(); entry != MessageLibrary::TextColorData.cend();
       ++entry) {
    const QColor colour = ParseHtmlColor(entry.value());
    if (colour.isValid()) colours.insert(entry.key(), colour);
  }
  colours.insert(QStringLiteral("isLight"), colours.value("background").value<QColor>().lightnessF() > 0.5F);
  insert(colours);
}

void RegisterUi() {
  static bool registered = false;
  if (std::exchange(registered, true)) return;
  qmlRegisterSingletonInstance("Scene", 1, 0, "Skin", &Skin::Instance());
  CustomFont::Install();
  TextItem::SetKeyResolver(UITextString::ShowKey);
}
