/*
 * Loads the banner of the listed commission activity, unless the picture is shown already.
 */
#include "agent/commission/CommissionActivityPage.h"

#include "agent/ListedActivityDetail.h"
#include "agent/ReferralBanner.h"

REGISTER_COMPONENT(CommissionActivityPage);

Task<> CommissionActivityPage::Load() {
  if (ActivityImage->GetStatus() == PictureSlot::Shown) co_return;
  const auto detail = co_await ListedActivityDetail(ActivityType::Commission);
  // Without a detail the slot gets an empty address.
  ActivityImage->Load(detail ? ReferralBannerUrl(*detail, "commission") : QString());
}
