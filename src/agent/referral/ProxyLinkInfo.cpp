#include "agent/referral/ProxyLinkInfo.h"

#include "data/LobbyGameListData.h"
#include "kit/referral/ReferralLink.h"

REGISTER_COMPONENT(ProxyLinkInfo);

void ProxyLinkInfo::OnCreate() {
  OnTap(CopyLinkButton, &ProxyLinkInfo::ClickCopyUrlBtn);
  SetLinkInfo();
}

void ProxyLinkInfo::SetLinkInfo() {
  shareUrl_ = ReferralLink::OfPlayer();
  ShowLinkText->SetText(shareUrl_);
}

void ProxyLinkInfo::ClickCopyUrlBtn() {
  if (shareUrl_.isEmpty()) return;
  CopyWithToast(TextOf("ProxyCopyTip", {{"SiteName", LobbyGameListData::Instance().GameName}}) + ' ' +
                shareUrl_);
}
