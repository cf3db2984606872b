#pragma once

// A list that fetches its rows page by page, and shows by itself that it loads, failed, ended or is empty.
//
//     PagedList { objectName: "Bets"; Template { objectName: "Bet"; ... } }
//
//     co_await Bets->Load([this, filter](PageRequest page) { return FetchBets(filter, page); });
//
//     Task<PageReply> BetWnd::FetchBets(Filter filter, PageRequest page) {
//       const auto reply = co_await ...(page.PageNo, page.PageSize);
//       if (!reply.IsSuccess()) co_return std::nullopt;
//       co_return ListPage{MakeRows("Bet", reply.Data->Items), reply.Data->Paging.LastPage};
//     }
//
// A template named "Loading", "Failed", "End" or "NoData" takes the place of the standard row. To change
// records, give UpdateData a changed copy of DataList, with the head and the last row in their places.

#include "engine/Backoff.h"
#include "ui/lists/ScrollerEX.h"

struct PageRequest {
  int PageNo = 1;
  int PageSize = 0;
};

struct ListPage {
  CellRows Rows;
  // A page without rows is the last too.
  bool IsLast = false;
};

// Nothing, or an error, is a failed page.
using PageReply = std::optional<ListPage>;

class PagedList : public ScrollerEX {
  Q_OBJECT
  Q_PROPERTY(int pageSize MEMBER PageSize)

 public:
  using Fetch = std::function<Task<PageReply>(PageRequest)>;
  enum class State { Idle, Loading, HasMore, Failed, Complete };

  explicit PagedList(QQuickItem* parent = nullptr);

  int PageSize = 20;

  // A row above the records that stays while they change. Null for none.
  void SetHead(CellRow head);

  // Starts at the top with page 1; what was asked before is dropped when it comes. Ends with the first page,
  // true when that is shown.
  Task<bool> Load(Fetch fetch);
  Task<bool> Reload();
  // Fetches anew what has come so far. It stays where it is until the new rows are there. When they can't be
  // had, the list begins anew: a claim in it may be old. One without claims can keep its rows.
  enum class OnFailure { BeginsAnew, KeepsRows };
  Task<> Renew(Fetch fetch, OnFailure onFailure = OnFailure::BeginsAnew);
  // Asks for the next page, or again for a failed one, unless one is on its way.
  void LoadMore();

  State GetState() const { return state_; }
  // The last page that has arrived.
  int PageNo() const { return pageNo_; }
  // The number of records, without the head and the last row.
  int RecordCount() const { return std::max(0, static_cast<int>(DataList().size()) - HeadCount() - 1); }

 protected:
  void OnTemplatesResized(bool across) override;

 private:
  Task<bool> LoadNextPage();
  Task<PageReply> Ask(LatestCall::Ticket load, Fetch fetch, PageRequest request);
  void Show(State state, CellRows added = {});
  CellRow LastRow(bool alone);
  void AskOnIfNearEnd();
  void AskOnIfViewIsNotFull();
  int HeadCount() const { return head_ ? 1 : 0; }

  Fetch fetch_;
  CellRow head_;
  State state_ = State::Idle;
  // True once the last page has come. The last row says so, also while the rows are renewed.
  bool isWhole_ = false;
  int pageNo_ = 0;
  // A failed page is asked again once a gesture, not once a frame.
  bool mayRetry_ = false;
  LatestCall loads_;
  ClockTimer fillCheck_;
  Backoff tries_;
  std::vector<Subscription> subscriptions_;
};
