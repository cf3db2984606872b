/*
 * Turns the template's network name into a share address with the player's link, and opens it.
 */
#include "agent/commission/CommissionSocialMediaBtn.h"

#include "data/LobbyGameListData.h"
#include "kit/referral/ReferralLink.h"
#include "shell/popups/OutsidePage.h"

REGISTER_COMPONENT(CommissionSocialMediaBtn);

void CommissionSocialMediaBtn::ClickUnitBtn() {
  const LobbyGameListData& lobby = LobbyGameListData::Instance();
  const SocialMediaType network = ReferralLink::NetworkOf(network_.Get());
  // Telegram gets the site's name once SiteData is there; until then, and for other networks, the
  // game's name is used.
  const QString name =
      network == SocialMediaType::Telegram && lobby.SiteData ? lobby.SiteData->SiteName : lobby.GameName;
  OutsidePage::OpenOrHandOver(ReferralLink::ShareAddressFor(name, network, ReferralLink::OfPlayer()));
}
