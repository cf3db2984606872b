#pragma once

// The link with which a player invites friends, and the addresses under which the social networks pass it on.

#include <QString>

enum class SocialMediaType {
  Facebook,
  Telegram,
  Whatsapp,
  Twitter,
  Line,
  Tiktok,
  Messenger,
  Instagram,
  Threads,
  RedBook,
  Youtube,
  X,
  Default
};

namespace ReferralLink {

// The player's link. Empty while nobody is logged in, and on a site that names no page for it.
QString OfPlayer();

// The network that the site calls by that name, in exactly that spelling. Default for any other name.
SocialMediaType NetworkOf(const QString& iconId);
// The network's share page with the link, or its home page if it has none. Its host is the one that the
// shipped "socialNetworks.json" names. Empty for Default, and without a host.
QString ShareAddress(SocialMediaType network, const QString& link);
// Like ShareAddress, but the invitation names `projectName` in place of the site, and WhatsApp gets its short
// page.
QString ShareAddressFor(const QString& projectName, SocialMediaType network, const QString& link);
// Like ShareAddress, but with the link alone in place of the invitation.
QString BareShareAddress(SocialMediaType network, const QString& link);

}  // namespace ReferralLink
