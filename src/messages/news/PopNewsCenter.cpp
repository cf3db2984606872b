/*
 * Opens the popup of news messages, or hands new messages to one that is open or still loading.
 * SetData wires the close actions and the pager before UpdateData fills the pages. Arrows and
 * swipes both end in SetPageIndex, which marks a message as popped up and reports it when the
 * player gets further than before. Reports under way are counted, because the unread number may be
 * asked for only when they are done.
 */
#include "messages/news/PopNewsCenter.h"

#include "data/news/NewsCenterData.h"
#include "engine/Attempt.h"
#include "messages/news/NewsMessageCell.h"
#include "services/PlayerSession.h"
#include "services/news/NewsCenterService.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"

namespace {

class PopNewsCenterCellView : public NewsMessageCell {
 protected:
  bool HasButton(const NewsCenterDetailData& message) const override {
    return message.JumpLinkType == JumpType::Inside || message.JumpLinkType == JumpType::Outside;
  }
};

struct NewsPopupRequest {
  std::vector<NewsCenterDetailData> Messages;
  std::function<void()> CloseAction;
  PlayerSession::Ticket Session;
};

// The latest opening of the popup. A push that comes while the popup still loads hands its messages to it.
std::weak_ptr<NewsPopupRequest> lastNewsPopupRequest;

}  // namespace

REGISTER_COMPONENT(PopNewsCenterCellView);
REGISTER_COMPONENT(PopNewsCenter);

void DialogManager::ShowPopupNewsCenter(const std::vector<NewsCenterDetailData>& datas, int index,
                                        Action closeAction) {
  // The open popup only takes the new messages. The index and closeAction of this call are not
  // used.
  if (const SceneObject* const open = GetOpenDialogWnd(PopupNewsCenterAssetsName))
    return open->FindComponent<PopNewsCenter>()->UpdateData(datas);
  // A living request doesn't prove that loading goes on, since an open popup's close action holds
  // it too.
  if (const auto loading = lastNewsPopupRequest.lock();
      loading && IsDialogLoading(PopupNewsCenterAssetsName)) {
    loading->Messages = datas;
    return;
  }

  const auto request = std::make_shared<NewsPopupRequest>(datas, std::move(closeAction));
  lastNewsPopupRequest = request;
  Forget("opening the news popup", Open<PopNewsCenter>(PopupNewsCenterAssetsName, {},
                                                       [request, index](PopNewsCenter& popup, Action close) {
                                                         // The ticket dates from the request, so a popup that
                                                         // loads across a change of session closes without
                                                         // showing its messages.
                                                         if (!request->Session.IsCurrent()) return close();
                                                         popup.SetData(request->Messages, index, close,
                                                                       [request, close] {
                                                                         close();
                                                                         if (request->CloseAction)
                                                                           request->CloseAction();
                                                                       });
                                                       }));
}

void PopNewsCenter::OnCreate() {
  OnTap(NextPageButton, [this] { TurnTo(NowPageIndex + 1); });
  OnTap(PreviousPageButton, [this] { TurnTo(NowPageIndex - 1); });
}

// Forgets the messages of this popup, so that the next one pops up without them.
void PopNewsCenter::OnDestroy() {
  std::erase_if(NewsCenterData::Instance().DetailDatas, [this](const NewsCenterDetailData& waiting) {
    return std::ranges::count(NewsCenterDetailDatas, waiting.Id, &NewsCenterDetailData::Id) > 0;
  });
}

void PopNewsCenter::SetData(const std::vector<NewsCenterDetailData>& messages, int index,
                            Action linkCloseAction, Action closeButtonAction) {
  // Bound first, so that Close has its action even when the list is empty.
  BindClose(std::move(closeButtonAction), Background::Stays);
  linkCloseAction_ = std::move(linkCloseAction);
  if (messages.empty()) return Close();
  // Calls a copy, because closing may destroy this popup and the member with it.
  Listen(PlayerSession::Changed(), [this] { Action{linkCloseAction_}(); });
  PageEX->ActOnJumpsSnap([this](int page, int) { SetPageIndex(page); });
  NowPageIndex = index;
  UpdateData(messages);
  Run(links_->LoadActivities());
}

void PopNewsCenter::UpdateData(const std::vector<NewsCenterDetailData>& messages) {
  if (messages.empty()) return;
  // Kept aside, because a snap that the new rows cause would overwrite NowPageIndex through
  // SetPageIndex.
  const int page = NowPageIndex;
  NewsCenterDetailDatas = messages;
  pageCount_.Set(static_cast<int>(messages.size()));
  PageEX->GetSnap()->IsDisableDragging = messages.size() < 2;
  PageEX->SetInteractive(messages.size() > 1);
  PageEX->SetData(NewsMessageCell::RowsOf(messages, std::bind_front(&PopNewsCenter::ClickLinkPage, this)), 0,
                  true);
  TurnTo(page);
}

void PopNewsCenter::TurnTo(int index) {
  SetPageIndex(index);
  PageEX->JumpToDataIndex(NowPageIndex);
}

void PopNewsCenter::SetPageIndex(int index) {
  // Needs at least one message, or the upper bound would be -1; SetData and UpdateData turn back
  // on an empty list. With three messages, the next arrow on the last page asks for 3 and stays at
  // 2.
  NowPageIndex = std::clamp(index, 0, static_cast<int>(NewsCenterDetailDatas.size()) - 1);
  pageIndex_.Set(NowPageIndex);
  // Going from page 0 to 1, back to 0 and to 1 again sends two reports, not four.
  if (NowPageIndex <= IsReadIndex) return;
  IsReadIndex = NowPageIndex;
  NewsCenterData::Instance().SetPoppedUp(NewsCenterDetailDatas[NowPageIndex].Id);
  // The player doesn't wait for the report, although his tap on an arrow may have led to it.
  Run(Quietly([this] { return SendIsRead(NewsCenterDetailDatas[NowPageIndex].Id); }));
}

// Takes the id by value, because the messages may be replaced while the report is under way.
Task<> PopNewsCenter::SendIsRead(QString id) {
  ++reportsUnderWay_;
  try {
    co_await NewsCenterService::ReadNewCenterMessage(id);
  } catch (...) {
    LogError("reporting a message as read", std::current_exception());
  }
  // Counted down after a failure too, or a recount would wait forever.
  --reportsUnderWay_;
  if (wantsRecount_) RecountWhenReported();
}

void PopNewsCenter::ClickLinkPage(NewsCenterDetailData message) {
  // The close action may release the popup while this method still runs.
  const auto keptAlive = shared_from_this();
  if (message.JumpLinkType == JumpType::Outside) {
    if (!message.LinkUrl.isEmpty()) OutsidePage::OpenOrHandOver(message.LinkUrl);
  } else if (links_->Follow(message.LinkType, message.ActivityType, message.ActivityId)) {
    RecountWhenReported();
    linkCloseAction_();
  }
}

void PopNewsCenter::ClickCloseBtn() {
  // Who closes the popup is done with the pages that he hasn't turned to, too.
  for (const NewsCenterDetailData& message : NewsCenterDetailDatas)
    NewsCenterData::Instance().SetPoppedUp(message.Id);
  RecountWhenReported();
  Close();
}

// Waits for the reports that are on their way: a count that overtook one would still include its message.
void PopNewsCenter::RecountWhenReported() {
  // With two reports under way the wish is kept. The first to end calls this again and finds one
  // left; the second finds none and starts the count.
  wantsRecount_ = reportsUnderWay_ > 0;
  if (!wantsRecount_) Run(NewsCenterData::Instance().RefreshTotalUnreadNum());
}
