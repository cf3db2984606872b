#pragma once

// The foot of the home page: the site's extra links, and its groups in social networks.

#include "kit/referral/ProxySocialMediaBtn.h"
#include "lobby/about/OtherLinkUnit.h"
#include "ui/lists/UnitGroup.h"

class LobbyAboutUS : public UIComponent {
 public:
  Part<QQuickItem> FollowUs{this, "FollowUs"};
  Part<QQuickItem> LinkListArea{this, "LinkListArea"};
  UnitGroup<ProxySocialMediaBtn> SocialMediaBtns{this, "SocialMediaBtnTemplate"};
  UnitGroup<OtherLinkUnit> OtherLinks{this, "CloneOtherLinkItem"};

  Task<> RefreshData();

 private:
  void ShowOtherLinks();
};
