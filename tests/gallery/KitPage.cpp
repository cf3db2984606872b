/*
 * Shows a required field, an optional one and a picker of bonus times, each with sample data.
 */
#include "kit/forms/DepositInputUnit.h"
#include "kit/records/BonusTimePicker.h"

namespace {

class KitPage : public SceneComponent {
  Part<DepositInputUnit> phone_{this, "Phone"};
  Part<DepositInputUnit> bank_{this, "Bank"};
  Part<BonusTimePicker> picker_{this, "Picker"};

  void OnStart() override {
    phone_->SetData({.FieldKey = "phone", .FieldName = TextOf("PopLoginPhoneCode"), .IsRequire = true}, {},
                    {}, true);
    // The returned content is not used. The call is made for its effect on a required field that
    // is still empty.
    phone_->GetInputContent();
    bank_->SetData({.FieldKey = "bankId", .FieldName = TextOf("BankName")}, {}, {}, true);
    picker_->SetData(RecordFilter::LastDays(), {TextOf("TypeSlots")}, {});
  }
};

}  // namespace

REGISTER_COMPONENT(KitPage);
