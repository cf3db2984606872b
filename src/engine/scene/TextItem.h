#pragma once

// Text on the screen. What comes from servers and players is plain text: markup needs a template's or a
// widget's explicit wish.

#include <private/qquicktext_p.h>

#include <memory>
#include <optional>

class TextTail;

class TextItem : public QQuickText {
  Q_OBJECT
  Q_PROPERTY(QString text READ Text WRITE setText NOTIFY WordsChanged)
  // The key of a text of the program; what it stands for in the chosen language is set as text.
  Q_PROPERTY(QString textKey READ TextKey WRITE SetTextKey NOTIFY TextKeyChanged)
  // A text of any length, such as news and terms: all of it can be read. Any other is a caption, in which "…"
  // takes the place of what no screen has room for. To be set before the text; the bottom padding is its own.
  Q_PROPERTY(bool article MEMBER IsArticle)

 public:
  explicit TextItem(QQuickItem* parent = nullptr);
  ~TextItem() override;

  // The text as it was set. What is drawn differs: there the end of a line never tears an amount from its
  // currency sign.
  QString Text() const { return words_; }
  void SetText(const QString& text);
  // Shows one of the program's own texts with its markup, until the next text is set. A long one is given in
  // parts of LettersAtOnce.
  void SetMarkup(const QStringList& parts, TextFormat format);
  void SetColor(const QColor& color) { setColor(color); }

  QString TextKey() const { return textKey_; }
  void SetTextKey(const QString& key);

  bool IsArticle = false;
  // How many are laid out together.
  qsizetype LettersAtOnce() const;

  // Set once by the floor that knows the texts.
  static void SetKeyResolver(void (*show)(TextItem& text, const QString& key));

 Q_SIGNALS:
  void WordsChanged();
  void TextKeyChanged();

 protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) override;
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  // Sets the text from a template.
  void setText(const QString& words);
  void Show(const QString& words, const QStringList& parts);

  QString words_;
  QString textKey_;
  std::optional<TextFormat> ownFormat_;  // the template's format, kept while markup is shown
  std::unique_ptr<TextTail> tail_;
};
