/*
 * Shows a text in a QQuickText without handing it a long one whole. SetText and SetMarkup settle
 * the format and meet in Show, which gives the base the first part only; the rest goes to a
 * TextTail in an article and gives way to an ellipsis elsewhere. SetTextKey passes its key to a
 * replaceable function, which by default shows the key itself.
 */
#include "engine/scene/TextItem.h"

#include <private/qquicktext_p_p.h>

#include <QRegularExpression>

#include "engine/scene/TextParts.h"
#include "engine/scene/TextTail.h"

namespace {

constexpr qsizetype kLettersOfACaption = 1000;
constexpr qsizetype kLettersOfAPart = 4000;

// "+₹ 9,000" stays on one line.
QString KeepAmountsWhole(QString text) {
  static const QRegularExpression kPlus(R"(([+-])(?=(R?\p{Sc}|Rp) ?\d))");
  static const QRegularExpression kSign(R"((\p{Sc}|\bRp) (?=-?\d))");
  const auto beginsSign = [](QChar c) { return c == u'R' || c.category() == QChar::Symbol_Currency; };
  if (std::ranges::none_of(text, beginsSign)) return text;
  // The plus or minus goes first, because its pattern looks for an ordinary blank, which the
  // second replacement turns into a no-break space.
  return text.replace(kPlus, QStringLiteral("\\1\u2060")).replace(kSign, QStringLiteral("\\1\u00A0"));
}

void (*showText)(TextItem&, const QString&) = [](TextItem& text, const QString& key) { text.SetText(key); };

}  // namespace

TextItem::TextItem(QQuickItem* parent) : QQuickText(parent) {
  // The setter would lay the empty text out in a font that no template uses.
  QQuickTextPrivate::get(this)->format = PlainText;
}

TextItem::~TextItem() = default;

qsizetype TextItem::LettersAtOnce() const {
  return IsArticle ? kLettersOfAPart : kLettersOfACaption;
}

void TextItem::SetText(const QString& text) {
  if (ownFormat_) setTextFormat(*ownFormat_);
  ownFormat_.reset();
  setText(text);
}

void TextItem::SetMarkup(const QStringList& parts, TextFormat format) {
  // Only the first markup saves the format: a second would save the markup's own, and SetText
  // could not restore the item's.
  if (!ownFormat_) ownFormat_ = textFormat();
  setTextFormat(format);
  Show(parts.join(QString()), parts);
}

void TextItem::setText(const QString& words) {
  Show(words, TextParts::Split(words, LettersAtOnce()));
}

void TextItem::Show(const QString& words, const QStringList& parts) {
  if (words == words_) return;
  words_ = words;
  if (std::exchange(tail_, nullptr)) resetBottomPadding();
  const bool isLong = parts.size() > 1;
  QQuickText::setText(KeepAmountsWhole(parts.front()) + (isLong && !IsArticle ? "…" : ""));
  if (isLong && IsArticle) tail_ = std::make_unique<TextTail>(this, parts.mid(1));
  Q_EMIT WordsChanged();
}

QSGNode* TextItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) {
  // Qt asks hidden texts, too. They need no drawing yet, and the base remembers that they will.
  return isVisible() ? QQuickText::updatePaintNode(old, data) : old;
}

void TextItem::itemChange(ItemChange change, const ItemChangeData& data) {
  QQuickText::itemChange(change, data);
  // While the item was hidden, updatePaintNode let the drawing pass, so it is asked for again
  // here.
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

// Holds for every TextItem from now on, but keys shown before are not resolved again.
void TextItem::SetKeyResolver(void (*show)(TextItem&, const QString&)) {
  showText = show;
}
