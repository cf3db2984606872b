#include "localization/MessageLibrary.h"

#include <QObject>

namespace {

void SetColorProperty(QObject* element, const QString& colorKey, const QString& whenMissing) {
  if (!element) return Console::Warning(whenMissing);
  const QString text = MessageLibrary::GetSystemColor(colorKey);
  if (text.isEmpty()) return Console::Warning(QStringLiteral("Not MatchColorKey:") + colorKey);
  const QColor color = MessageLibrary::GetColor(colorKey);
  if (!QColor::isValidColor(text)) return Console::Warning(QStringLiteral("not a colour: ") + text);
  element->setProperty("color", color);
}

}  // namespace

MessageLibrary& MessageLibrary::Instance() {
  static MessageLibrary instance;
  return instance;
}

ILocalization<VersionInfo::Languages>& MessageLibrary::Localizer() {
  static StringLocalization<VersionInfo::Languages> localizer;
  return localizer;
}

QString MessageLibrary::GetTextString(const QString& key, const TextData& data) {
  auto text = GetChangeRTFColorString(key, data);
  if (text && !text->isEmpty()) return *text;
  Console::Warning(QStringLiteral("GetTextString - Not to found. stringkey: ") + key);
  return {};
}

std::optional<QString> MessageLibrary::GetChangeRTFColorString(const QString& name, const TextData& data,
                                                               const QString& scope) {
  const auto stored = Localizer().GetDictionaryString(false, name);
  if (!stored) {
    if (!TextColorData.contains(name)) {
      Console::Warning(QStringLiteral("String Key : %1 is null.").arg(name));
    }
    return QString();
  }
  return Localizer().Complie(std::get<QString>(*stored), data, scope, name);
}

QString MessageLibrary::GetSystemColor(const QString& colorKey) {
  return Instance().GetTextColor(colorKey);
}

QString MessageLibrary::GetTextColor(const QString& colorKey) {
  const auto found = TextColorData.constFind(colorKey);
  if (found != TextColorData.cend()) return *found;
  Console::Warning(QStringLiteral("沒有對應的編號系統顏色:") + colorKey);
  return {};
}

QColor MessageLibrary::GetColor(const QString& colorKey) {
  const QColor color(GetSystemColor(colorKey));
  return color.isValid() ? color : QColor(Qt::white);
}

void MessageLibrary::SetTextString(QObject* text, const QString& key, const TextData& data) {
  text->setProperty("text", GetChangeRTFColorString(key, data).value_or(QString()));
}

void MessageLibrary::SetTextColor(QObject* text, const QString& colorKey) {
  SetColorProperty(text, colorKey, QStringLiteral("SetTextColor but Text is Null"));
}

void MessageLibrary::SetGraphicColor(QObject* element, const QString& colorKey) {
  SetColorProperty(element, colorKey, QStringLiteral("SetGraphicColor but Text is Null"));
}

QString MessageLibrary::ToNewLine(QString text) {
  return text.replace(QStringLiteral("\\n"), QStringLiteral("\n"));
}
