#pragma once

// Offers the site's languages: two as buttons side by side, more behind one button that opens a menu, a
// single one not at all. Its template is LanguageSwitch.

#include "ui/inputs/BilingualBtn.h"

class LanguageSelector : public SceneComponent {
 public:
  // The corner of the menu that lies at its position.
  enum class RectAlignment { TopLeft, TopRight };

  Part<ButtonItem> LanguageBtn{this, "LanguageBtn"};
  Part<TextItem> LanguageText{this, "LanguageText"};
  PartList<BilingualBtn> BilingualBtns{this, "BilingualBtn"};

  RectAlignment Type = RectAlignment::TopRight;
  QPointF RelativePos;

  // For the language menu, which stands on a higher floor.
  static inline Event<RectAlignment, QPointF> MenuWanted;

  // Once the screen's layout is final. Nothing shows before.
  void SetData(RectAlignment type, QPointF relativePos);
  void ClickLanguageBtn() { MenuWanted.Raise(Type, RelativePos); }

 protected:
  void OnCreate() override;

 private:
  Subscription clicked_;
};
