/*
 * Shows the picture of one activity and decides where a tap on it leads. SetData keeps the
 * activity's id and loads its picture. ClickActivityUnit takes the first way that fits: the site's
 * own link, the popup for visitors, a page from the activity list, or the agent window with the
 * kept id.
 */
#include "account/personal/PersonalActivityUnit.h"

#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "kit/activity/StandardBanner.h"
#include "services/activity/ActivityDetail.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"

namespace {

void FollowSiteLink(const QString& name, const OtherLinkInfoUnit& link) {
  if (link.LinkType == LinkType::CustomLink) {
    OutsidePage::OpenOrHandOver(link.Link);
  } else if (link.LinkType == LinkType::InnerLink) {
    LobbyScene::Instance()->OpenWebViewWndByUrl(link.Link, {}, name);
  } else {
    Console::Warning(QStringLiteral("找不到 LinkType : %1").arg(EnumExtensions::GetEnumName(link.LinkType)));
  }
}

}  // namespace

REGISTER_COMPONENT(PersonalActivityUnit);

Task<> PersonalActivityUnit::SetData(ActivityListData data) {
  const auto load = loads_.Begin();
  activityId_ = data.ActivityId;
  // The old picture goes before the wait, so that it doesn't stand beside the new id. A later
  // SetData makes this load stale, and its picture is then dropped.
  ActivityImage->Clear();
  const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(data.ActivityId);
  if (!load.IsLatest()) co_return;
  const bool hasOwn = detail && !detail->ActivityPopImage.isEmpty();
  ActivityImage->Load(hasOwn ? detail->ActivityPopImage : StandardBannerUrl("accountRecommend"));
}

void PersonalActivityUnit::ClickActivityUnit() {
  const SiteSettingData& settings = SiteSettingData::Instance();
  for (const auto& [name, link] : settings.OtherLinkInfoDic) {
    // This link comes before the login check, so a visitor can follow it too.
    if (name == u"Handshake") return FollowSiteLink(name, link);
  }
  const QString id = activityId_;
  if (!PlayerInformation::Instance().IsLogin())
    return UIGlobal::DialogManager().ShowPopNotLogInAgentActivity(id);

  const ActivityData& activities = ActivityData::Instance();
  auto page = activities.GetActivityDataByActivityTypeFromList(ActivityType::RecommendWheel);
  // The id from the settings is tried only when the list has no RecommendWheel activity.
  if (!page) page = activities.GetActivityDataByIdFromList(settings.CustomUniversalAgentActivityId);
  LobbyScene& lobby = *LobbyScene::Instance();
  // The id and the page were fetched before this call, so nothing after it reads a member of this
  // unit.
  lobby.ClosePersonalWnd();
  if (page) return lobby.OpenAgentActivityPage(page->ActivityId, {}, AgentTagType::Invite);
  lobby.OpenAgentWnd(id, {}, AgentTagType::Invite);
}
