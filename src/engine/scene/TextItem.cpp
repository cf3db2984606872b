#include "engine/scene/TextItem.h"

#include <private/qquicktext_p_p.h>

namespace {

constexpr qsizetype kMostShownLetters = 4000;

void (*showText)(TextItem&, const QString&) = [](TextItem& text, const QString& key) { text.SetText(key); };

}  // namespace

TextItem::TextItem(QQuickItem* parent) : QQuickText(parent) {
  // The setter would lay the empty text out in a font that no template uses.
  QQuickTextPrivate::get(this)->format = PlainText;
}

void TextItem::SetText(const QString& text) {
  if (ownFormat_) setTextFormat(*ownFormat_);
  ownFormat_.reset();
  // Eliding and fitting lay all of a text out, again and again; only one that wraps freely can show it all.
  const bool showsAll = wrapMode() != NoWrap && elideMode() == ElideNone && fontSizeMode() == FixedSize;
  setText(showsAll || text.size() <= kMostShownLetters ? text : text.left(kMostShownLetters) + u'…');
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
