#include "ui/Skin.h"

#include <QFontDatabase>
#include <QGuiApplication>
#include <QResource>
#include <QQmlEngine>

#include "engine/Console.h"
#include "localization/HtmlColor.h"
#include "localization/MessageLibrary.h"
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
  // Of two fonts with one name the later counts, so the system's are read first.
  QFontDatabase::styles({});
  // It lies uncompressed in the program, so nothing is copied.
  const QResource icons(QStringLiteral(":/Ui/fonts/MaterialIcons-Regular.ttf"));
  if (QFontDatabase::addApplicationFontFromData(icons.uncompressedData()) < 0) {
    Console::Error(QStringLiteral("the icon font can't be read"));
  }
  // Empty texts are measured in the default font, which would otherwise be one more to find and open.
  QFont plain(QStringLiteral("Roboto"));
  plain.setPixelSize(13);
  QGuiApplication::setFont(plain);
  TextItem::SetKeyResolver(UITextString::ShowKey);
}
