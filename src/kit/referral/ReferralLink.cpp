/*
 * Builds the player's invitation link and the addresses that hand it to a social network. An
 * address joins a host from a shipped JSON file with a path from the table here, whose
 * placeholders AddressOf fills. The public functions for addresses differ in the table entry and
 * the texts that they pass down to it. An empty result means that there is no address.
 */
#include "kit/referral/ReferralLink.h"

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "engine/OutsideAddress.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "ui/UIComponent.h"

namespace ReferralLink {
namespace {

// Name serves both as the icon id that NetworkOf compares and as the key of the host in the JSON
// file. Page has to begin with a slash, as it is put straight after the host.
struct Network {
  const char* Name;
  const char* Page;
  const char* OtherName = nullptr;
};

// The networks in the order of SocialMediaType.
constexpr Network kNetworks[] = {
    {"Facebook", "/sharer.php?u={link}"},
    {"Telegram", "/share/url?url={link}&text={invitation}"},
    {"Whatsapp", "/send?text={text}"},
    {"Twitter", "/intent/tweet?text={text}"},
    {"Line", "/lineit/share?url={link}"},
    {"Tiktok", "/"},
    {"Messenger", "/?link={link}"},
    {"Instagram", "/"},
    {"Threads", "/?hl=zh-tw"},
    {"RedBook", "/explore", "小紅書"},
    {"Youtube", "/", "youtube"},
    {"X", "/"},
};

// Kept out of kNetworks, where it would shift the indexes that stand for types.
constexpr Network kShortWhatsapp{"WhatsappShort", "/?text={text}"};

// The network of that type, null for Default.
const Network* Find(SocialMediaType type) {
  // The type is the index, so the enum and the table must change together: Telegram is 1 and gives
  // the second entry.
  return type == SocialMediaType::Default ? nullptr : &kNetworks[static_cast<int>(type)];
}

QString HostOf(const Network& network) {
  const auto file = AtomicFile::Read(Paths::Shipped() + "/socialNetworks.json").value_or(QByteArray());
  return Json::TryRead<JsonValue>(file).value_or(JsonValue())[network.Name].ToText();
}

QString Encoded(const QString& value) {
  return QString::fromLatin1(QUrl::toPercentEncoding(value));
}

QString ShortName() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site && site->SiteSettingsModel ? site->SiteSettingsModel->SiteShortName : QString();
}

// Trimmed because an empty link can leave blanks where it would have stood.
QString Invitation(const QString& projectName, const QString& link) {
  return TextOf("SharePayloadShareUrl", {{"ProjectName", projectName}, {"ShareUrl", link}}).trimmed();
}

QString AddressOf(const Network* network, const QString& link, const QString& invitation,
                  const QString& text) {
  const QString host = network ? HostOf(*network) : QString();
  if (host.isEmpty()) return {};
  // Encoding turns "?c=" into "%3Fc%3D", so the link can't be taken for part of the page's own
  // query. It also encodes braces, so no later replacement can hit a text that was put in before.
  return "https://" + host +
         QString(network->Page)
             .replace("{link}", Encoded(link))
             .replace("{invitation}", Encoded(invitation))
             .replace("{text}", Encoded(text));
}

QString InvitingAddress(const Network* network, const QString& projectName, const QString& link) {
  // Pages with a field for the link, such as Telegram's, get the invitation without it. Pages with
  // {text} get both in one.
  return AddressOf(network, link, Invitation(projectName, {}), Invitation(projectName, link));
}

}  // namespace

QString OfPlayer() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (!player || !site) return {};
  // Friends get the link as a text, in which only a whole address becomes a link.
  QString page = OutsideAddress::Complete(site->AppShareDomain);
  if (page.isEmpty()) page = OutsideAddress::Complete(SiteSettingData::Instance().PromotionUrl);
  // A page that already has a query gets "&c=", since a second question mark wouldn't begin a new
  // parameter.
  return page.isEmpty() ? QString() : page + (page.contains('?') ? "&c=" : "?c=") + player->RegistCode;
}

SocialMediaType NetworkOf(const QString& iconId) {
  const auto found = std::ranges::find_if(kNetworks, [&](const Network& network) {
    return iconId == network.Name || (network.OtherName && iconId == network.OtherName);
  });
  // Without a match, the result is the table's end, index 12, which is Default as long as that
  // stays the last enumerator.
  return static_cast<SocialMediaType>(found - std::begin(kNetworks));
}

QString ShareAddress(SocialMediaType type, const QString& link) {
  return InvitingAddress(Find(type), ShortName(), link);
}

QString ShareAddressFor(const QString& projectName, SocialMediaType type, const QString& link) {
  return InvitingAddress(type == SocialMediaType::Whatsapp ? &kShortWhatsapp : Find(type), projectName, link);
}

QString BareShareAddress(SocialMediaType type, const QString& link) {
  // With the empty invitation Telegram's address ends in "&text=".
  return AddressOf(Find(type), link, {}, link);
}

}  // namespace ReferralLink
