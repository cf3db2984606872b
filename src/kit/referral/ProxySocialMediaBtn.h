#pragma once

// The button of a social network or a community (SocialButton in QML). It opens the network's share page with
// the player's link, or the community's own page.

#include "kit/referral/ReferralLink.h"
#include "services/site/CommunityService.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class ProxySocialMediaBtn : public UIComponent {
 public:
  Part<ButtonItem> UnitBtn{this, "UnitBtn"};
  Part<PictureSlot> Icon{this, "Icon"};

  void SetData(const CommunityUnitData& data);

 protected:
  void OnCreate() override { OnTap(UnitBtn, &ProxySocialMediaBtn::ClickUnitBtn); }

 private:
  void ClickUnitBtn();

  CommunityUnitData communityUnitData_;
  Property<QString> name_{this, "name"};
};
