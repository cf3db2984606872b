#include "ui/text/Money.h"

#include "data/LobbyGameListData.h"
#include "ui/text/PatternExtensions.h"

namespace Money {

QString Sign() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site ? site->MainCurrencySign : QString();
}

QString Figure(const Decimal& amount) {
  return PatternExtensions::ToCustomString(amount, QStringLiteral("N2"));
}

QString Text(const Decimal& amount) {
  return Signed(Figure(amount));
}

QString Signed(const QString& figure) {
  const QString sign = Sign();
  return sign.isEmpty() ? figure : sign + ' ' + figure;
}

Decimal Ratio(const Decimal& part, const Decimal& whole) {
  return whole.IsZero() ? Decimal() : part / whole;
}

// Multiplies before it divides and cuts, so 2 of 7 is 200 / 7 = 28.57, cut to 28 and shown as
// "28%".
QString Percent(const Decimal& part, const Decimal& whole, int decimals) {
  return Figure(Ratio(part * 100, whole).Truncate(decimals)) + '%';
}

}  // namespace Money
