#include "engine/scene/TextFieldItem.h"

#include <private/qquickclipnode_p.h>
#include <private/qquicktextinput_p_p.h>

#include <QGuiApplication>
#include <QScopedValueRollback>
#include <QValidator>

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/TypedAmount.h"

REGISTER_ITEM(TextFieldItem, "TextFieldItem");

namespace {

constexpr int kDoubleTapMilliseconds = 350;
constexpr double kCursorWidth = 2;
// Handlers that disagree about a text must not hang the program.
constexpr int kMostCorrections = 8;

Qt::InputMethodHints KeyboardFor(TextFieldItem::ContentType type) {
  using enum TextFieldItem::ContentType;
  constexpr auto asTyped = Qt::ImhNoAutoUppercase | Qt::ImhNoPredictiveText;
  switch (type) {
    case PhoneNumber:
      return Qt::ImhDialableCharactersOnly;
    case DecimalNumber:
      return Qt::ImhFormattedNumbersOnly;
    case Alphanumeric:
      return asTyped | Qt::ImhLatinOnly;
    case EmailAddress:
      return asTyped | Qt::ImhEmailCharactersOnly;
    case Password:
      return asTyped | Qt::ImhSensitiveData;
    case Standard:
      break;
  }
  return Qt::ImhNone;
}

// Marks of direction and the like, which come along when a number is copied. Joiners belong to the writing.
bool IsInvisible(QChar letter) {
  return letter.category() == QChar::Other_Control ||
         (letter.category() == QChar::Other_Format && letter != u'\u200c' && letter != u'\u200d');
}

}  // namespace

// Keeps of an edit what the field allows, so that a pasted "(11) 9876-5432" becomes its digits.
class TextFieldItem::Filter : public QValidator {
 public:
  explicit Filter(TextFieldItem* field) : QValidator(field), field_(field) {}

  State validate(QString& text, int& cursor) const override {
    if (!IsEdit) return Acceptable;
    // Qt asks once more about a text that was corrected.
    if (text == accepted_ && std::exchange(isCorrected_, false)) return Acceptable;
    const QString typed = text;
    const QString& before = field_->announced_;
    // Only the letters that have just come in are judged. They end at the cursor and begin where the old and
    // the new text part.
    const int end = std::clamp<int>(cursor, 0, text.size());
    const int sharedHead = std::min<int>(end, before.size() - (text.size() - end));
    int begin = 0;
    while (begin < sharedHead && text[begin] == before[begin]) ++begin;
    if (field_->contentType_ == ContentType::DecimalNumber) {
      const bool isAtEnd = begin == before.size() && end == text.size();
      if (end == begin) {
        typed_ = text;
      } else if (!ReadAmount(text, isAtEnd ? text.mid(begin) : QString())) {
        return Invalid;
      }
      cursor = std::max<int>(0, end - (typed.size() - text.size()));
    } else {
      QString added = Allowed(QStringView(text).mid(begin, end - begin));
      if (field_->characterLimit_ > 0) {
        added.truncate(std::max<int>(0, field_->characterLimit_ - (text.size() - (end - begin))));
        if (!added.isEmpty() && added.back().isHighSurrogate()) added.chop(1);
      }
      // A refused key must not take the selection with it.
      if (added.isEmpty() && end > begin) return Invalid;
      text.replace(begin, end - begin, added);
      cursor = begin + added.size();
    }
    accepted_ = text;
    isCorrected_ = text != typed;
    return Acceptable;
  }

  // Whether the player is typing.
  bool IsEdit = false;

 private:
  // Reads an amount. What is typed at its end is read together with all keys before it, also refused ones:
  // "1.000" has too many decimals, until ",50" shows that it means a thousand.
  bool ReadAmount(QString& text, const QString& addedAtEnd) const {
    const QString& shown = field_->announced_;
    const QChar separator = field_->decimalSeparator_.front();
    if (shown != accepted_) typed_ = shown;
    const QString whole = addedAtEnd.isEmpty() ? text : typed_ + addedAtEnd;
    for (const QString& meant : {whole, text}) {
      const auto amount = TypedAmount::Read(meant, separator);
      if (!amount || (field_->characterLimit_ > 0 && amount->size() > field_->characterLimit_)) continue;
      typed_ = meant;
      text = *amount;
      return true;
    }
    typed_ = addedAtEnd.size() == 1 ? whole : shown;
    accepted_ = shown;
    return false;
  }

  QString Allowed(QStringView typed) const {
    using enum ContentType;
    const ContentType type = field_->contentType_;
    if (type == EmailAddress) typed = typed.trimmed();
    while (!typed.isEmpty() && IsInvisible(typed.back())) typed.chop(1);
    const bool isKey = typed.toUcs4().size() == 1;
    QString kept;
    for (const QChar letter : typed) {
      if (IsInvisible(letter)) {
        // A line break becomes a blank, so that two lines stay two words.
        if (type == Standard && letter.isSpace()) kept += u' ';
      } else if (type == Standard || type == Password) {
        kept += letter;
      } else if (letter.isDigit()) {
        kept += QChar(u'0' + letter.digitValue());
      } else if (Belongs(letter) || !(isKey || IsFormatting(letter))) {
        kept += letter;
      }
    }
    return kept;
  }

  bool Belongs(QChar letter) const {
    using enum ContentType;
    if (field_->contentType_ == PhoneNumber) return letter == u'+';
    return field_->contentType_ == EmailAddress || (letter.unicode() < 128 && letter.isLetter());
  }

  static bool IsFormatting(QChar letter) {
    return letter.isSpace() || letter.category() == QChar::Punctuation_Dash ||
           QStringView(u"()./").contains(letter);
  }

  TextFieldItem* field_;
  // The last edit's result, and what the player typed for it.
  mutable QString accepted_;
  mutable QString typed_;
  mutable bool isCorrected_ = false;
};

TextFieldItem::TextFieldItem(QQuickItem* parent) : QQuickTextInput(parent), filter_(new Filter(this)) {
  setValidator(filter_);
  setAutoScroll(false);
  connect(this, &QQuickTextInput::textChanged, this, &TextFieldItem::AnnounceText);
  for (const auto signal : {&QQuickItem::focusChanged, &QQuickItem::activeFocusChanged})
    connect(this, signal, this, &TextFieldItem::UpdateEditing);

  // Qt leaves the keys with a field that is hidden.
  const auto closeIfShut = [this] {
    if (!IsOpen()) Deactivate();
  };
  connect(this, &QQuickItem::visibleChanged, this, closeIfShut);
  connect(this, &QQuickItem::enabledChanged, this, closeIfShut);
  connect(this, &QQuickTextInput::readOnlyChanged, this, closeIfShut);
}

TextFieldItem::~TextFieldItem() {
  // The item gives up its focus and its parent after our members are gone.
  disconnect(this, nullptr, this, nullptr);
}

TextFieldItem* TextFieldItem::Around(QQuickItem* item) {
  if (auto* const field = NearestItem<TextFieldItem>(item)) return field;
  throw std::runtime_error("a field's button lies outside of a field");
}

void TextFieldItem::SetText(const QString& text) {
  const QScopedValueRollback fromCode(filter_->IsEdit, false);
  // A text that a handler of ValueChanged has corrected still counts as typed by the player.
  if (!announcing_) isTyped_ = false;
  if (text == Text()) return;
  const qsizetype behindCursor = Text().size() - cursorPosition();
  setText(text);
  if (editing_ && announcing_)
    setCursorPosition(static_cast<int>(std::max<qsizetype>(0, text.size() - behindCursor)));
}

void TextFieldItem::SetTextWithoutNotify(const QString& text) {
  announced_ = text;
  SetText(text);
}

void TextFieldItem::SetTypedText(const QString& text) {
  SetText(text);
  isTyped_ = true;
}

// Raises ValueChanged. A change that a handler makes is told once all handlers have heard of the one before,
// so that the last they hear is true.
void TextFieldItem::AnnounceText() {
  if (announcing_) return;
  const QScopedValueRollback announcing(announcing_, true);
  isTyped_ |= filter_->IsEdit;
  for (int round = 0; round < kMostCorrections && announced_ != text(); ++round) {
    announced_ = text();
    ValueChanged.Raise(text());
  }
  announced_ = text();
}

void TextFieldItem::SetPlaceholder(const QString& placeholder) {
  if (std::exchange(placeholder_, placeholder) != placeholder) Q_EMIT PlaceholderChanged();
}

void TextFieldItem::SetContentType(ContentType type) {
  contentType_ = type;
  SetMasked(type == ContentType::Password);
  Q_EMIT RulesChanged();
}

void TextFieldItem::SetCharacterLimit(int limit) {
  characterLimit_ = limit;
  Q_EMIT RulesChanged();
}

void TextFieldItem::SetDecimalSeparator(const QString& separator) {
  decimalSeparator_ = separator;
  Q_EMIT RulesChanged();
}

void TextFieldItem::SetMasked(bool masked) {
  setEchoMode(masked ? Password : Normal);
  setInputMethodHints(KeyboardFor(contentType_));
}

void TextFieldItem::Activate() {
  if (!IsOpen()) return;
  forceActiveFocus();
  QGuiApplication::inputMethod()->show();
}

void TextFieldItem::UpdateEditing() {
  const bool editing = hasActiveFocus() || (hasFocus() && window() && !window()->isActive());
  if (std::exchange(editing_, editing) == editing) return;
  // While nobody types, a long text shows its beginning. Qt draws it anew only when told that it has moved.
  setAutoScroll(editing);
  QQuickTextInputPrivate::get(this)->textLayoutDirty = true;
  Q_EMIT EditingChanged();
  if (editing) return BeginEdit.Raise();
  const bool isTyped = isTyped_;
  EndEdit.Raise(text());
  isTyped_ = isTyped;
}

int TextFieldItem::PositionAt(QPointF inWindow) {
  return QQuickTextInputPrivate::get(this)->positionAt(mapFromScene(inWindow));
}

void TextFieldItem::OnClick(const PointerEvent& event) {
  if (!IsOpen() || selecting_) return;
  const bool again = editing_ && lastTap_ && event.Milliseconds - *lastTap_ < kDoubleTapMilliseconds;
  lastTap_ = event.Milliseconds;
  QGuiApplication::inputMethod()->commit();
  setCursorPosition(PositionAt(event.Position));
  if (again) selectWord();
  Activate();
}

bool TextFieldItem::TakesDrag(const PointerEvent& event) {
  return editing_ && event.PressedItem == this && std::abs(event.Moved().x()) > std::abs(event.Moved().y());
}

void TextFieldItem::OnBeginDrag(const PointerEvent& event) {
  selecting_ = true;
  setCursorPosition(PositionAt(event.Pressed));
  OnDrag(event);
}

void TextFieldItem::OnDrag(const PointerEvent& event) {
  moveCursorSelection(PositionAt(event.Position));
}

void TextFieldItem::keyPressEvent(QKeyEvent* event) {
  if (event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter) {
    Deactivate();
    return Submitted.Raise(text());
  }
  // Going back and forth restores texts that were allowed already, but no password that was there before:
  // whoever replaces one may have no business reading it.
  const bool restores = event->matches(QKeySequence::Undo) || event->matches(QKeySequence::Redo);
  if (restores && contentType_ == ContentType::Password) return;
  const QScopedValueRollback byPlayer(filter_->IsEdit, !restores);
  QQuickTextInput::keyPressEvent(event);
}

void TextFieldItem::inputMethodEvent(QInputMethodEvent* event) {
  const QScopedValueRollback byPlayer(filter_->IsEdit, true);
  QQuickTextInput::inputMethodEvent(event);
}

// The middle button pastes.
void TextFieldItem::mouseReleaseEvent(QMouseEvent* event) {
  const QScopedValueRollback byPlayer(filter_->IsEdit, true);
  QQuickTextInput::mouseReleaseEvent(event);
}

QSGNode* TextFieldItem::updatePaintNode(QSGNode* oldNode, UpdatePaintNodeData* data) {
  auto* const clip = oldNode ? static_cast<QQuickDefaultClipNode*>(oldNode) : new QQuickDefaultClipNode({});
  QSGNode* const text = QQuickTextInput::updatePaintNode(clip->firstChild(), data);
  if (text && !text->parent()) clip->appendChildNode(text);
  clip->setRect({leftPadding(), 0, width() - leftPadding() - rightPadding() + kCursorWidth, height()});
  clip->update();
  return clip;
}
