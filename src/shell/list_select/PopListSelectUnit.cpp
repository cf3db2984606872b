/*
 * Puts an item's icon, text and alignment into a row and ties the row's button to the click
 * action, with the index that the row was given.
 */
#include "shell/list_select/PopListSelectUnit.h"

REGISTER_COMPONENT(PopListSelectUnit);

void PopListSelectUnit::SetData(int index, const PopListSelectUnitData& data,
                                std::function<void(int index)> clickAction) {
  Object()->setObjectName(QStringLiteral("Row%1").arg(index));
  if (!data.IconUrl.isEmpty()) Icon->Load(data.IconUrl);
  Text->SetText(data.ContentText);
  Text->setHAlign(static_cast<QQuickText::HAlignment>(HorizontalOf(data.GetTextAnchor())));
  Text->setVAlign(static_cast<QQuickText::VAlignment>(VerticalOf(data.GetTextAnchor())));
  // Assigning to tap_ replaces the former subscription, so a row that is filled again keeps one
  // handler.
  tap_ = Button->Clicked.Subscribe([index, clickAction = std::move(clickAction)] { clickAction(index); });
}

void PopListSelectUnit::SetSelected(bool isSelected) {
  IsSelected = isSelected;
  selectedProperty_.Set(isSelected);
}
