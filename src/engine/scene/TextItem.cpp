#include "engine/scene/TextItem.h"

#include <private/qquicktext_p_p.h>

#include <QRegularExpression>

namespace {

constexpr qsizetype kMostShownLetters = 4000;

// "+₹ 9,000" stays on one line.
QString KeepAmountsWhole(QString text) {
  static const QRegularExpression kPlus(R"(([+-])(?=(R?\p{Sc}|Rp) ?\d))");
  static const QRegularExpression kSign(R"((\p{Sc}|\bRp) (?=-?\d))");
  const auto beginsSign = [](QChar c) { return c == u'R' || c.category() == QChar::Symbol_Currency; };
  if (std::ranges::none_of(text, beginsSign)) return text;
  return text.replace(kPlus, QStringLiteral("\\1\u2060")).replace(kSign, QStringLiteral("\\1\u00A0"));
}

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

void TextItem::setText(const QString& words) {
  if (words == words_) return;
  words_ = words;
  QQuickText::setText(KeepAmountsWhole(words));
  Q_EMIT WordsChanged();
}

QSGNode* TextItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) {
  // Asked also of the hidden. The base remembers that it still has to draw.
  return isVisible() ? QQuickText::updatePaintNode(old, data) : old;
}

void TextItem::itemChange(ItemChange change, const ItemChangeData& data) {
  QQuickText::itemChange(change, data);
  if (change == ItemVisibleHasChanged && data.boolValue) update();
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
