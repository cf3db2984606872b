#include "ui/Skin.h"

#include <QFontDatabase>
#include <QQmlEngine>

#include "engine/Console.h"
#include "engine/scene/TextItem.h"
#include "localization/MessageLibrary.h"

namespace {

// What the shared components need before any skin has arrived.
constexpr std::pair<const char*, const char*> kBuiltIn[] = {
    {"background", "#0E1020"}, {"surface", "#181B32"},   {"surfaceRaised", "#222645"},
    {"line", "#2C3157"},       {"accent", "#F5C451"},    {"accentDeep", "#D9982B"},
    {"onAccent", "#2A1A02"},   {"secondary", "#7B61FF"}, {"text", "#F4F5FB"},
    {"textMuted", "#9AA0C3"},  {"success", "#34D399"},   {"danger", "#F4566A"},
    {"overlay", "#B3060714"},
};

}  // namespace

Skin& Skin::Instance() {
  static auto* const instance = new Skin;
  return *instance;
}

Skin::Skin() : QQmlPropertyMap(this, nullptr) {
  QQmlEngine::setObjectOwnership(this, QQmlEngine::CppOwnership);
  for (const auto& [key, colour] : kBuiltIn) insert(QString::fromLatin1(key), QColor(colour));
  Refresh();
}

void Skin::Refresh() {
  QVariantHash colours;
  for (auto entry = MessageLibrary::TextColorData.cbegin(); entry != MessageLibrary::TextColorData.cend();
       ++entry) {
    const QColor colour(entry.value());
    if (colour.isValid()) colours.insert(entry.key(), colour);
  }
  insert(colours);
}

void RegisterUi() {
  static bool registered = false;
  if (std::exchange(registered, true)) return;
  qmlRegisterSingletonInstance("Scene", 1, 0, "Skin", &Skin::Instance());
  if (QFontDatabase::addApplicationFont(QStringLiteral(":/Ui/fonts/MaterialIcons-Regular.ttf")) < 0) {
    Console::Error(QStringLiteral("the icon font can't be read"));
  }
  TextItem::SetKeyResolver([](const QString& key) { return MessageLibrary::GetTextString(key); });
}
