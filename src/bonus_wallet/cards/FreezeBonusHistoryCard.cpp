/*
 * Fills the common card face and binds the status as the enum member's value.
 */
#include "bonus_wallet/cards/FreezeBonusHistoryCard.h"

#include "core/common/EnumExtensions.h"

REGISTER_COMPONENT(FreezeBonusHistoryCard);

void FreezeBonusHistoryCard::Show(const BonusCardData& card) {
  Face->SetData(card);
  status_.Set(EnumExtensions::GetEnumMemberValue(card.Status));
}
