#pragma once

// The drop-down of the site's languages. Choosing another one loads the application anew in it.

#include "shell/errors/LanguageUnit.h"
#include "ui/BasePopup.h"
#include "ui/inputs/LanguageSelector.h"
#include "ui/lists/UnitGroup.h"

class SwitchLanguageMenu : public BasePopup {
 public:
  UnitGroup<LanguageUnit> Units{this, "LanguageUnitTemplate"};

  // Lists the site's languages. The menu closes at once when there are none.
  void SetData(RectAlignment type, QPointF relativePos, Action closeAction);

 private:
  Property<QPointF> corner_{this, "corner"};
  Property<bool> isRightCorner_{this, "rightCorner"};
};
