/*
 * Fills the button of one entry and decides at the tap where it leads. SetData and SetPage store
 * the entry and a flag, while the share address is built at each tap from the player's link as it
 * then is.
 */
#include "kit/referral/ProxySocialMediaBtn.h"

#include "core/assets/FilePathMgr.h"
#include "shell/popups/OutsidePage.h"

REGISTER_COMPONENT(ProxySocialMediaBtn);

void ProxySocialMediaBtn::SetData(const CommunityUnitData& data) {
  communityUnitData_ = data;
  leadsToPage_ = false;
  name_.Set(data.Name.isEmpty() ? data.IconId : data.Name);
  Icon->Load(data.IconUrl.isEmpty() ? QString() : FilePathMgr::GetCommunityImaegPath(data.IconUrl));
}

void ProxySocialMediaBtn::SetPage(const CommunityUnitData& data) {
  SetData(data);
  // Set after SetData, which clears the flag.
  leadsToPage_ = !data.LinkUrl.isEmpty();
}

void ProxySocialMediaBtn::ClickUnitBtn() {
  const QString share = ReferralLink::ShareAddress(ReferralLink::NetworkOf(communityUnitData_.IconId),
                                                   ReferralLink::OfPlayer());
  OutsidePage::OpenOrHandOver(leadsToPage_ || share.isEmpty() ? communityUnitData_.LinkUrl : share);
}
