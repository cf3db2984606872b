#include "messages/sidebar/SidebarCommunityGroup.h"

REGISTER_COMPONENT(SidebarCommunityGroup);

Task<> SidebarCommunityGroup::UpdateCommunity() {
  try {
    const auto reply = co_await CommunityService::GetCommunityListAsync();
    if (!IsAlive() || !reply || !UserNotices::Accepted(reply)) co_return;
    for (const CommunityUnitData& entry : reply->Data) SocialMediaBtns.Add().SetData(entry);
    hasEntries_.Set(!SocialMediaBtns.empty());
  } catch (...) {
    LogError("the communities", std::current_exception());
  }
}
