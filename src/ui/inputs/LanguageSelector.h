#pragma once

// Offers the site's languages: two as buttons side by side, more behind one button that opens a menu, a
// single one not at all. Its template is LanguageSwitch.

#include "ui/inputs/BilingualBtn.h"

// The corner of the language menu that lies at its position.
enum class RectAlignment { TopLeft, TopRight };

class LanguageSelector : public SceneComponent {
 public:
  Part<ButtonItem> LanguageBtn{this, "LanguageBtn"};
  Part<TextItem> LanguageText{this, "LanguageText"};
  PartList<BilingualBtn> BilingualBtns{this, "BilingualBtn"};

  RectAlignment Type = RectAlignment::TopRight;
  QPointF RelativePos;

  // Call it when the screen's layout is final. The selector shows nothing before.
  void SetData(RectAlignment type, QPointF relativePos);
  // Opens the menu. Defined in shell/lobby/PopupOpeners.cpp.
  void ClickLanguageBtn();

 protected:
  void OnCreate() override;

 private:
  Subscription clicked_;
};
