#pragma once

// The buttons of the networks on which the site promotes itself. The group sets itself up, and takes no room
// without any.

#include "engine/LatestCall.h"
#include "kit/referral/ProxySocialMediaBtn.h"
#include "ui/lists/UnitGroup.h"

class SocialButtons : public UIComponent {
 public:
  Part<QQuickItem> SharLinkBlock{this, "SharLinkBlock"};
  UnitGroup<ProxySocialMediaBtn> SocialMediaBtns{this, "SocialMediaBtnTemplate"};

  Task<> SetLinkInfo();

 protected:
  void OnStart() override { Run(SetLinkInfo()); }

 private:
  LatestCall loads_;
};
