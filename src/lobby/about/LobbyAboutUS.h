#pragma once

// The foot of the home page: the site's extra links, its groups in social networks, and the buttons to its
// privacy policy and terms of use.

#include "kit/referral/ProxySocialMediaBtn.h"
#include "lobby/about/OtherLinkUnit.h"
#include "ui/lists/UnitGroup.h"

class LobbyAboutUS : public UIComponent {
 public:
  Part<QQuickItem> FollowUs{this, "FollowUs"};
  Part<QQuickItem> LinkListArea{this, "LinkListArea"};
  UnitGroup<ProxySocialMediaBtn> SocialMediaBtns{this, "SocialMediaBtnTemplate"};
  UnitGroup<OtherLinkUnit> OtherLinks{this, "CloneOtherLinkItem"};

  Part<ButtonItem> PrivacyPolicyBtn{this, "PrivacyPolicyButton"};
  Part<ButtonItem> TermsOfUseBtn{this, "TermsOfUseButton"};

  Task<> RefreshData();

 protected:
  void OnCreate() override;

 private:
  void ShowOtherLinks();
};
