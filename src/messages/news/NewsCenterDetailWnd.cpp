/*
 * Shows the messages of one category and follows their links. SetData starts two loads that don't
 * wait for each other: the activities, by which ended links are known, and the list, which gets
 * its pages from FetchPage. A tapped message comes back to FollowLink.
 */
#include "messages/news/NewsCenterDetailWnd.h"

#include "data/activity/ActivityData.h"
#include "messages/news/NewsMessageCell.h"
#include "messages/news/NewsTexts.h"
#include "services/news/NewsCenterService.h"
#include "shell/lobby/LobbyScene.h"

namespace {

class NewsCenterDetailItem : public NewsMessageCell {
 protected:
  bool HasButton(const NewsCenterDetailData& message) const override {
    // An outside link needs an address and an inside one a target. Any other jump type gets no
    // button.
    return message.JumpLinkType == JumpType::Outside
               ? !message.LinkUrl.isEmpty()
               : message.JumpLinkType == JumpType::Inside && message.LinkType != LinkTarget2::None;
  }
  void Show(const NewsMessageRow& row) override {
    NewsMessageCell::Show(row);
    TimeText->SetText(NewsTexts::ListedTime(row.Data));
  }
};

}  // namespace

REGISTER_COMPONENT(NewsCenterDetailItem);
REGISTER_COMPONENT(NewsCenterDetailWnd);

void NewsCenterDetailWnd::SetData(const NewsCenterUnitData& category) {
  title_.Set(category.Name);
  Run(links_->LoadActivities());
  Run(Init(category.Category));
}

Task<> NewsCenterDetailWnd::Init(QString category) {
  const PagedList::Fetch fetch = [this, category](PageRequest page) { return FetchPage(category, page); };
  co_await Messages->Load(fetch);
}

Task<PageReply> NewsCenterDetailWnd::FetchPage(QString category, PageRequest page) {
  const auto reply = co_await NewsCenterService::GetNewCenterDetail(category, page.PageNo, page.PageSize);
  // The window may be gone after the wait. A refused reply gives no page, whereas an accepted one
  // without data gives a default page.
  if (!IsAlive() || !UserNotices::Accepted(reply)) co_return std::nullopt;
  if (!reply->Data) co_return ListPage();
  const NewsCenterDetailDataList& found = *reply->Data;
  // Page 3 of size 20 with 5 messages makes 2 * 20 + 5 = 45, so a total of 45 ends the list.
  // Without paging data this page is the last.
  const int loaded = (page.PageNo - 1) * page.PageSize + static_cast<int>(found.List.size());
  co_return ListPage{
      NewsMessageCell::RowsOf(found.List, std::bind_front(&NewsCenterDetailWnd::FollowLink, this)),
      !found.Paging || loaded >= found.Paging->TotalCount};
}

void NewsCenterDetailWnd::FollowLink(NewsCenterDetailData message) {
  const auto keptAlive = shared_from_this();
  LobbyScene& lobby = *LobbyScene::Instance();
  if (message.JumpLinkType == JumpType::Outside) return lobby.OpenWebViewWndByUrl(message.LinkUrl);

  // The sports rebate opens as a tab of the lobby, which would lie beneath this window.
  const QString& id = message.ActivityId;
  // An ended activity closes nothing here, since Follow then only shows a toast.
  if (message.LinkType == LinkTarget2::Activity && !id.isEmpty() && !links_->HasEnded(id) &&
      id == ActivityData::Instance().SportReWaterActivityId())
    lobby.ClearWnd();
  links_->Follow(message.LinkType, message.ActivityType, id);
}
