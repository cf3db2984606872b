/*
 * Gives the wheels their picture names and prize texts. It keeps no state of its own: the currency
 * name and the kind of site are read from LobbyGameListData at each call, so they follow what is
 * loaded there.
 */
#include "kit/wheel/WheelPrizes.h"

#include <QRegularExpression>

#include "core/common/EnumTable.h"
#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace WheelPrizes {

QString ArtOf(RouletteBonusItemType kind) {
  using enum RouletteBonusItemType;
  static constexpr EnumTable<RouletteBonusItemType, const char*> kArt{{{Null, "empty"},
                                                                       {FixedBrl, "coins"},
                                                                       {RandomBrl, "envelope"},
                                                                       {RandomJackpot, "star"},
                                                                       {Coupon, "ticket"},
                                                                       {Custom, "gift"},
                                                                       {VIPWheel, "trophy"},
                                                                       {Other, "gift"},
                                                                       {FixedLive, "gem"}}};
  return kArt[kind];
}

QString ArtOf(VIPRewardType currency) {
  // There is no default and nothing follows the switch, so a value added to VIPRewardType needs a
  // case here.
  switch (currency) {
    case VIPRewardType::JACKPOT:
      return "star";
    case VIPRewardType::LIVE:
      return "gem";
    case VIPRewardType::PLATFORM_AND_WALLET:
      return "chest_open";
    case VIPRewardType::LIVE_AND_WALLET:
      return "gift";
    case VIPRewardType::WALLET:
    case VIPRewardType::WALLET_WITHDRAWABLE:
      return "coins";
  }
}

QString AsHeading(const QString& key) {
  // Only the brackets go, not the word inside them: "(coupon)" becomes "Coupon".
  const QString word = TextOf(key).remove('(').remove(')').trimmed();
  return word.left(1).toUpper() + word.mid(1);
}

QStringList AmountsOf(const RegisterWheelDetail& slice) {
  // A slice is narrow, and a line would break within a Chinese word.
  static const QRegularExpression kWithinWord(QStringLiteral(R"((?<=\p{Han})(?=\p{Han}))"));
  QStringList amounts;
  // An amount of zero or less is left out, so the list has no, one or two entries, coins first.
  if (slice.PlatformAmount > 0) {
    QString coins = LobbyGameListData::Instance().CurrencyName;
    // Puts a word joiner between neighbouring Han characters, two in a name of three; a Latin name
    // stays as it is. The work is done on a copy, so the shared name does not change.
    amounts << coins.replace(kWithinWord, QStringLiteral("\u2060")) + ' ' +
                   Money::Figure(slice.PlatformAmount);
  }
  if (slice.WalletAmount > 0) amounts << Money::Text(slice.WalletAmount);
  return amounts;
}

bool IsLiveSite() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  // Until the site's data is there, the answer is false.
  return site && site->TemplateCode == TemplateCodeType::Live;
}

}  // namespace WheelPrizes
