#pragma once

// A button for each network on which the site promotes itself. It sets itself up, and without any takes no
// room.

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
