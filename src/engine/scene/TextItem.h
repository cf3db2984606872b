#pragma once

// Text on the screen. What comes from servers and players is plain text: markup needs a template's or a
// widget's explicit wish.

#include <private/qquicktext_p.h>

#include <optional>

class TextItem : public QQuickText {
  Q_OBJECT
  Q_PROPERTY(QString text READ Text WRITE setText NOTIFY WordsChanged)
  // The key of a text of the program; what it stands for in the chosen language is set as text.
  Q_PROPERTY(QString textKey READ TextKey WRITE SetTextKey NOTIFY TextKeyChanged)

 public:
  explicit TextItem(QQuickItem* parent = nullptr);

  // As it was set. On the screen an amount isn't torn from its currency sign by the end of a line.
  QString Text() const { return words_; }
  void SetText(const QString& text);
  // For the program's own texts, until the next text is set.
  void SetMarkup(const QString& markup, TextFormat format);
  void SetColor(const QColor& color) { setColor(color); }

  QString TextKey() const { return textKey_; }
  void SetTextKey(const QString& key);

  // Set once by the floor that knows the texts.
  static void SetKeyResolver(void (*show)(TextItem& text, const QString& key));

 Q_SIGNALS:
  void WordsChanged();
  void TextKeyChanged();

 protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) override;
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  // What templates write.
  void setText(const QString& words);

  QString words_;
  QString textKey_;
  std::optional<TextFormat> ownFormat_;  // while markup is shown
};
