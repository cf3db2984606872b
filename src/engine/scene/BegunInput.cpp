/*
 * Searches the item tree for a busy button, then the screen's text fields for one in use, and
 * stops at the first hit.
 */
#include "engine/scene/BegunInput.h"

#include <algorithm>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/TabOrder.h"
#include "engine/scene/TextFieldItem.h"

namespace {

bool HasBusyButton(const QQuickItem* item) {
  const auto* const button = qobject_cast<const ButtonItem*>(item);
  return (button && button->IsBusy()) || std::ranges::any_of(item->childItems(), HasBusyButton);
}

}  // namespace

bool HasBegunInput(QQuickItem& screen) {
  const auto fields = TabOrder::FieldsIn(&screen);
  // Text left in a search field doesn't count once the field is no longer being edited.
  return HasBusyButton(&screen) || std::ranges::any_of(fields, [](const TextFieldItem* field) {
           return field->IsEditing() || (field->IsTyped() && !field->IsForSearch());
         });
}
