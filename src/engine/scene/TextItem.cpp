#include "engine/scene/TextItem.h"

namespace {

QString (*resolveKey)(const QString&) = [](const QString& key) { return key; };

}  // namespace

TextItem::TextItem(QQuickItem* parent) : QQuickText(parent) {
  setTextFormat(PlainText);
}

void TextItem::SetTextKey(const QString& key) {
  if (textKey_ == key) return;
  textKey_ = key;
  setText(key.isEmpty() ? QString() : resolveKey(key));
  Q_EMIT TextKeyChanged();
}

void TextItem::SetKeyResolver(QString (*resolve)(const QString&)) {
  resolveKey = resolve;
}
