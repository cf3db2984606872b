/*
 * Words the limits as a range, a minimum alone or a mere prompt, depending on which are set.
 */
#include "wallet/payment/AmountLimits.h"

#include "localization/MessageLibrary.h"

QString AmountLimits::Text(const QString& sign) const {
  if (HasMaximum()) {
    const Decimal least = HasMinimum() ? MinMoney : Decimal();
    // An empty sign leaves a space in front, which trimmed() removes.
    return (sign + ' ' + Money::Figure(least)).trimmed() + " ~ " + Money::Figure(MaxMoney);
  }
  if (MinMoney <= 0) return MessageLibrary::GetTextString("InputMoneyPlaceholder");
  return MessageLibrary::GetTextString("WithdrawalMinimumMoney",
                                       {{"Currency", sign}, {"Money", Money::Figure(MinMoney)}})
      .simplified();
}
