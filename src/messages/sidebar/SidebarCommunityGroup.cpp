/*
 * Loads the communities when the group is created and adds a button for each, so that hasEntries
 * tells whether there is anything to show.
 */
#include "messages/sidebar/SidebarCommunityGroup.h"

#include "data/DataOrToast.h"
#include "engine/Attempt.h"

REGISTER_COMPONENT(SidebarCommunityGroup);

Task<> SidebarCommunityGroup::UpdateCommunity() {
  const std::vector<CommunityUnitData> communities = co_await Quietly(
      [] { return DataOrToast("the site's communities", CommunityService::GetCommunityListAsync()); });
  if (!IsAlive()) co_return;
  for (const CommunityUnitData& entry : communities) SocialMediaBtns.Add().SetPage(entry);
  hasEntries_.Set(!SocialMediaBtns.empty());
}
