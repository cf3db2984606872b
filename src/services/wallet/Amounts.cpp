#include "services/wallet/Amounts.h"

Decimal Amounts::Largest() {
  static const Decimal largest = *Decimal::Parse(std::string_view("79228162514264337593543950335"));
  return largest;
}

std::optional<Decimal> Amounts::Parse(QString text) {
  return Decimal::Parse(QStringView(text.remove(u',')));
}
