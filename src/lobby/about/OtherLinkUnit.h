#pragma once

// One of the site's extra links. It leads to the system browser or to the questions and answers.

#include "services/site/SiteSettingInfo.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class OtherLinkUnit : public UIComponent {
 public:
  Part<ButtonItem> UnitButton{this, "UnitButton"};
  Part<PictureSlot> UnitImage{this, "UnitImage"};
  Part<TextItem> NameText{this, "NameText"};

  void SetData(const OtherLinkInfoUnit& data);

 protected:
  void OnCreate() override { OnTap(UnitButton, &OtherLinkUnit::Follow); }

 private:
  void ShowCover();
  void Follow();

  OtherLinkInfoUnit data_;
};
