/*
 * Fills the foot of the home page from two sources: links that SiteSettingData already holds, and
 * communities that RefreshData requests. Each of the two areas is hidden while its list is empty.
 */
#include "lobby/about/LobbyAboutUS.h"

#include "data/DataOrToast.h"
#include "data/SiteSettingData.h"
#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(LobbyAboutUS);

void LobbyAboutUS::OnCreate() {
  OnTap(PrivacyPolicyBtn, [] { LobbyScene::Instance()->OpenPrivacyPolicyWnd(); });
  OnTap(TermsOfUseBtn, [] { LobbyScene::Instance()->OpenTermsOfUseWnd(); });
}

Task<> LobbyAboutUS::RefreshData() {
  // Runs before the wait, so the links don't depend on the request.
  ShowOtherLinks();
  const std::vector<CommunityUnitData> communities =
      co_await DataOrToast("the site's communities", CommunityService::GetCommunityListAsync());
  FollowUs->setVisible(!communities.empty());
  SocialMediaBtns.Clear();
  for (const CommunityUnitData& community : communities) SocialMediaBtns.Add().SetPage(community);
}

void LobbyAboutUS::ShowOtherLinks() {
  OtherLinks.Clear();
  for (const auto& [key, link] : SiteSettingData::Instance().OtherLinkInfoDic) {
    // These two keys get no tile; if the site has no others, the whole area is hidden.
    const bool isReserved = key == u"RTPSlots" || key == u"Handshake";
    if (!isReserved) OtherLinks.Add().SetData(link);
  }
  LinkListArea->setVisible(!OtherLinks.empty());
}
