/*
 * Keeps a typed number of coins within what the player has. Take reads the field, lets Read judge
 * the text and writes back a corrected one.
 */
#include "vip/jackpot/CoinEntry.h"

#include "data/LobbyGameListData.h"
#include "engine/scene/TextFieldItem.h"

namespace {

constexpr int kCoinDecimals = 2;

}  // namespace

CoinEntry CoinEntry::Read(const QString& typed, const Decimal& available, const Culture& culture) {
  // A lone separator may be the start of ".5", so it stays and counts as 0.
  if (typed == QChar(culture.DecimalSeparator)) return {typed, 0};
  const auto amount = culture.Parse(typed);
  if (!amount || *amount < 0) return {};
  if (*amount <= available) return {typed, *amount};
  // Cuts instead of rounding, which could exceed the coins: 12.349 becomes 12.34, not 12.35.
  const Decimal most = std::max(available, Decimal()).Truncate(kCoinDecimals);
  return {culture.Format(most, QStringLiteral("G29")), most};
}

Decimal CoinEntry::Take(TextFieldItem& field, const Decimal& available) {
  const CoinEntry entry = Read(field.Text(), available, LobbyGameListData::Instance().MoneyPattern());
  if (entry.Text != field.Text()) field.SetText(entry.Text);
  return entry.Amount;
}

void CoinEntry::Prepare(TextFieldItem& field) {
  field.SetDecimalSeparator(QChar(LobbyGameListData::Instance().MoneyPattern().DecimalSeparator));
  field.SetText({});
}
