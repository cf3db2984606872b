#pragma once

// The button of a social network or a community (SocialButton in QML).

#include "kit/referral/ReferralLink.h"
#include "services/site/CommunityService.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class ProxySocialMediaBtn : public UIComponent {
 public:
  Part<ButtonItem> UnitBtn{this, "UnitBtn"};
  Part<PictureSlot> Icon{this, "Icon"};

  // Makes the button open the network's page for sharing the player's link, or the entry's own page where the
  // network has none.
  void SetData(const CommunityUnitData& data);
  // Makes the button open the entry's own page, where the site can be followed, or the network's page for
  // sharing where the entry has none.
  void SetPage(const CommunityUnitData& data);

 protected:
  void OnCreate() override { OnTap(UnitBtn, &ProxySocialMediaBtn::ClickUnitBtn); }

 private:
  void ClickUnitBtn();

  CommunityUnitData communityUnitData_;
  bool leadsToPage_ = false;
  Property<QString> name_{this, "name"};
};
