#pragma once

// TypedValues keeps what the player has typed and chosen in the forms of a page, so that nothing is lost when
// he looks at another channel.

#include <map>

#include "kit/forms/DepositInputUnit.h"

class TypedValues {
 public:
  void Keep(const QString& form, const DepositInputUnit& unit) {
    values_[{form, unit.FieldData().FieldKey}] = unit.Value();
  }
  void PutBack(const QString& form, DepositInputUnit& unit) const {
    const auto kept = values_.find({form, unit.FieldData().FieldKey});
    if (kept != values_.end()) unit.PutBack(kept->second);
  }

 private:
  std::map<std::pair<QString, QString>, QString> values_;
};
