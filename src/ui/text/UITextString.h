#pragma once

// The item behind every Label: a text that takes its words, its colour and its font by key.
//
//   Label { textKey: "DepositPageTitle"; colorKey: "a01"; useContents: UITextString.Special }

#include "engine/scene/TextItem.h"

class UITextString : public TextItem {
  Q_OBJECT
  Q_PROPERTY(QString colorKey READ ColorKey WRITE SetColorKey NOTIFY ColorKeyChanged)
  // Which of the downloaded fonts it is set in.
  Q_PROPERTY(Contents useContents MEMBER UseContents)
  Q_PROPERTY(bool noSetColor MEMBER NoSetColor)
  Q_PROPERTY(bool noSetFont MEMBER NoSetFont)
  Q_PROPERTY(bool noSetFontHeight MEMBER NoSetFontHeight)

 public:
  enum Contents { Custom, API, Special };
  Q_ENUM(Contents)

  explicit UITextString(QQuickItem* parent = nullptr) : TextItem(parent) {}

  Contents UseContents = Custom;
  bool NoSetColor = false;
  bool NoSetFont = false;
  bool NoSetFontHeight = false;

  QString ColorKey() const { return colorKey_; }
  void SetColorKey(const QString& key);

  // All have run when the template is made, and may run again. An unknown key leaves what the template wrote.
  void SetFontStyle();
  void SetTextContent();
  void SetTextColor();
  // Makes room for the letters of the legacy fonts; nothing happens without those.
  void SetTextFontHeight();

  // How any text shows its textKey.
  static void ShowKey(TextItem& text, const QString& key);

 Q_SIGNALS:
  void ColorKeyChanged();

 protected:
  void componentComplete() override;

 private:
  void Enlarge(double lineSpacing, int moreSize, double moreHeight);

  QString colorKey_;
};
