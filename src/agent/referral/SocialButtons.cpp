/*
 * Rebuilds the group of network buttons, which stays hidden until the list has come with at least
 * one network.
 */
#include "agent/referral/SocialButtons.h"

#include "data/DataOrToast.h"
#include "engine/Attempt.h"

REGISTER_COMPONENT(SocialButtons);

Task<> SocialButtons::SetLinkInfo() {
  const auto load = loads_.Begin();
  SocialMediaBtns.Clear();
  SharLinkBlock->setVisible(false);
  const auto networks = co_await Quietly(
      [] { return ValueOrToast("the share buttons", CommunityService::GetCommunityPromotionListAsync()); });
  // An answer that a later call has overtaken must not add its buttons to the newer ones.
  if (!networks || !load.IsLatest()) co_return;
  for (const CommunityUnitData& network : *networks) SocialMediaBtns.Add().SetData(network);
  SharLinkBlock->setVisible(!networks->empty());
}
