#include "engine/scene/TextItem.h"

#include <private/qquicktext_p_p.h>

namespace {

void (*showText)(TextItem&, const QString&) = [](TextItem& text, const QString& key) { text.SetText(key); };

}  // namespace

TextItem::TextItem(QQuickItem* parent) : QQuickText(parent) {
  // The setter would lay the empty text out in a font that no template uses.
  QQuickTextPrivate::get(this)->format = PlainText;
}

void TextItem::SetText(const QString& text) {
  if (ownFormat_) setTextFormat(*ownFormat_);
  ownFormat_.reset();
  setText(text);
}

void TextItem::SetMarkup(const QString& markup, TextFormat format) {
  if (!ownFormat_) ownFormat_ = textFormat();
  setTextFormat(format);
  setText(markup);
}

void TextItem::SetTextKey(const QString& key) {
  if (textKey_ == key) return;
  textKey_ = key;
  if (key.isEmpty()) {
    SetText({});
  } else {
    showText(*this, key);
  }
  Q_EMIT TextKeyChanged();
}

void TextItem::SetKeyResolver(void (*show)(TextItem&, const QString&)) {
  showText = show;
}
