/*
 * Holds the player's invitation link for showing and copying, and sets it again when the profile
 * comes.
 */
#include "agent/referral/ProxyLinkInfo.h"

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "kit/referral/ReferralLink.h"

REGISTER_COMPONENT(ProxyLinkInfo);

void ProxyLinkInfo::OnCreate() {
  OnTap(CopyLinkButton, &ProxyLinkInfo::ClickCopyUrlBtn);
  // The profile, which has the player's code, may come later than his login.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] { SetLinkInfo(); });
  // The profile may have come before this component, and then the callback alone might not run.
  SetLinkInfo();
}

void ProxyLinkInfo::SetLinkInfo() {
  shareUrl_ = ReferralLink::OfPlayer();
  ShowLinkText->SetText(shareUrl_);
}

void ProxyLinkInfo::ClickCopyUrlBtn() {
  // Without a link nothing is copied, not even the tip's text.
  if (shareUrl_.isEmpty()) return;
  CopyWithToast(TextOf("ProxyCopyTip", {{"SiteName", LobbyGameListData::Instance().GameName}}) + ' ' +
                shareUrl_);
}
