#pragma once

// The buttons of the site's communities at the foot of the side menu. Without any the group takes no room.

#include "kit/referral/ProxySocialMediaBtn.h"
#include "ui/lists/UnitGroup.h"

class SidebarCommunityGroup : public UIComponent {
 public:
  UnitGroup<ProxySocialMediaBtn> SocialMediaBtns{this, "ButtonTemplate"};

 protected:
  void OnCreate() override { Run(UpdateCommunity()); }

 private:
  Task<> UpdateCommunity();

  Property<bool> hasEntries_{this, "hasEntries"};
};
