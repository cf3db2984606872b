/*
 * Shows a period as a button and passes its type to the stored action on a tap. Both texts get the
 * same caption, as SelectFilterBtn swaps the button for SelectObj.
 */
#include "agent/commission/TeamBonusFilterBtn.h"

REGISTER_COMPONENT(TeamBonusFilterBtn);

void TeamBonusFilterBtn::OnCreate() {
  OnTap(UnitBtn, [this] {
    if (clickAction_) clickAction_(type_);
  });
}

void TeamBonusFilterBtn::SetData(CommissionDateType type, ClickPeriod clickAction) {
  type_ = type;
  clickAction_ = std::move(clickAction);
  SetFilterText();
}

void TeamBonusFilterBtn::SetFilterText() {
  const auto show = [this](const char* key) {
    FilterText->SetText(TextOf(key));
    SelectFilterText->SetText(TextOf(key));
  };
  switch (type_) {
    case CommissionDateType::ALL:
      // This type has no caption here, so both texts keep what they had.
      return;
    case CommissionDateType::WEEK:
      return show("TeamBonusFilterWeek");
    case CommissionDateType::CURRENT_MONTH:
      return show("TeamBonusFilterCurrentMonth");
    case CommissionDateType::LAST_MONTH:
      return show("TeamBonusFilterLastMonth");
  }
}

void TeamBonusFilterBtn::SelectFilterBtn(bool isSelect) {
  SelectObj->setVisible(isSelect);
  // Hidden while selected, the button can't be tapped a second time.
  UnitBtn->setVisible(!isSelect);
}
