#pragma once

// A text field. A tap begins the editing; Enter, a press elsewhere or hiding the field ends it. A drag up or
// down that begins here scrolls the list around the field, and one across is never the back gesture. Buttons
// inside the field leave the editing alone, and the text never runs under the padding.

#include <private/qquicktextinput_p.h>

#include "engine/Event.h"
#include "engine/scene/PointerTarget.h"

class TextFieldItem : public QQuickTextInput, public PointerTarget {
  Q_OBJECT
  Q_PROPERTY(ContentType contentType MEMBER contentType_ WRITE SetContentType NOTIFY RulesChanged)
  Q_PROPERTY(int characterLimit READ CharacterLimit WRITE SetCharacterLimit NOTIFY RulesChanged)
  // The decimal separator of an amount. Players may type the other one, too, and group the digits.
  Q_PROPERTY(QString decimalSeparator MEMBER decimalSeparator_ WRITE SetDecimalSeparator NOTIFY RulesChanged)
  Q_PROPERTY(bool forSearch MEMBER forSearch_ NOTIFY RulesChanged)
  Q_PROPERTY(QString placeholder READ Placeholder WRITE SetPlaceholder NOTIFY PlaceholderChanged)
  Q_PROPERTY(bool editing READ IsEditing NOTIFY EditingChanged)

 public:
  // Chooses the keyboard and what can be typed or pasted. Digits of every script arrive as 0 to 9, an amount
  // has at most two decimals. Of a pasted number, code or address only the formatting is left out: without
  // the rest it might be somebody else's, so the screen has to mark it.
  enum class ContentType { Standard, PhoneNumber, DecimalNumber, Alphanumeric, EmailAddress, Password };
  Q_ENUM(ContentType)

  explicit TextFieldItem(QQuickItem* parent = nullptr);
  ~TextFieldItem() override;

  // The field in which an item lies; throws when there is none.
  static TextFieldItem* Around(QQuickItem* item);

  // Raised after each change of the text, by the player or from code.
  Event<const QString&> ValueChanged;
  Event<> BeginEdit;
  Event<const QString&> EndEdit;
  // Raised by Enter, after EndEdit. While a later field of the form is empty, Enter leads there instead.
  Event<const QString&> Submitted;

  QString Text() const { return text(); }
  // Content type and limit hold for the player only: a text from code is shown as it is. A handler of
  // ValueChanged may correct the text with it; the cursor keeps its place then.
  void SetText(const QString& text);
  void SetTextWithoutNotify(const QString& text);
  // Puts back what the player typed before, and it counts as typed again.
  void SetTypedText(const QString& text);

  QString Placeholder() const { return placeholder_; }
  void SetPlaceholder(const QString& placeholder);

  ContentType TypeOfContent() const { return contentType_; }
  void SetContentType(ContentType type);
  // The longest text in UTF-16 units; 0 or less is no limit. Longer texts are cut, so never limit a field
  // that names an account. Longer amounts are refused.
  int CharacterLimit() const { return characterLimit_; }
  void SetCharacterLimit(int limit);
  void SetDecimalSeparator(const QString& separator);
  // A password is masked until this says otherwise; the keyboard learns nothing of it either way.
  bool IsMasked() const { return echoMode() == Password; }
  void SetMasked(bool masked);
  bool IsReadOnly() const { return isReadOnly(); }
  void SetReadOnly(bool readOnly) { setReadOnly(readOnly); }

  // Whether the text is the player's own and has been neither sent nor replaced since. Code says either by
  // SetText.
  bool IsTyped() const { return isTyped_ && !text().isEmpty(); }
  bool IsForSearch() const { return forSearch_; }

  // Editing lasts while the player looks something up in another program.
  bool IsEditing() const { return editing_; }
  bool IsOpen() const { return !isReadOnly() && isEnabled() && isVisible(); }
  // Does nothing for a field that isn't open.
  Q_INVOKABLE void Activate();
  void Deactivate() { setFocus(false); }

  bool TakesPress() const override { return true; }
  void OnPress(const PointerEvent&) override { selecting_ = false; }
  void OnClick(const PointerEvent& event) override;
  bool TakesDrag(const PointerEvent& event) override;
  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  bool ScrollsHorizontally() const override { return true; }

 Q_SIGNALS:
  void RulesChanged();
  void PlaceholderChanged();
  void EditingChanged();

 protected:
  void keyPressEvent(QKeyEvent* event) override;
  void inputMethodEvent(QInputMethodEvent* event) override;
  void mouseReleaseEvent(QMouseEvent* event) override;
  QSGNode* updatePaintNode(QSGNode* oldNode, UpdatePaintNodeData* data) override;

 private:
  class Filter;

  int PositionAt(QPointF inWindow);
  void UpdateEditing();
  void AnnounceText();

  Filter* filter_;
  ContentType contentType_ = ContentType::Standard;
  int characterLimit_ = 0;
  QString decimalSeparator_ = QStringLiteral(".");
  QString placeholder_;
  QString announced_;
  std::optional<int64_t> lastTap_;
  bool announcing_ = false;
  bool editing_ = false;
  bool isTyped_ = false;
  bool forSearch_ = false;
  bool selecting_ = false;
};
