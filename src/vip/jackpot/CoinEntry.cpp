#include "vip/jackpot/CoinEntry.h"

#include "data/LobbyGameListData.h"
#include "engine/scene/TextFieldItem.h"

namespace {

constexpr int kCoinDecimals = 2;

}  // namespace

CoinEntry CoinEntry::Read(const QString& typed, const Decimal& available, const Culture& culture) {
  const qsizetype point = typed.indexOf(QChar(culture.DecimalSeparator));
  const QString text = point < 0 ? typed : typed.left(point + 1 + kCoinDecimals);
  if (point == 0 && text.size() == 1) return {text, 0};
  const auto amount = culture.Parse(text);
  if (!amount || *amount < 0) return {};
  if (*amount <= available) return {text, *amount};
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
