#include "wallet/payment/AmountLimits.h"

#include "localization/MessageLibrary.h"
#include "ui/text/Money.h"

QString AmountLimits::Text() const {
  if (HasMaximum()) return Money::Text(HasMinimum() ? MinMoney : Decimal()) + " ~ " + Money::Figure(MaxMoney);
  if (MinMoney <= 0) return MessageLibrary::GetTextString("InputMoneyPlaceholder");
  return MessageLibrary::GetTextString("WithdrawalMinimumMoney",
                                       {{"Currency", Money::Sign()}, {"Money", Money::Figure(MinMoney)}});
}
