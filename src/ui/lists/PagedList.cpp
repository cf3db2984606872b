/*
 * Keeps its rows in a fixed order: an optional head, the records, and one last row that tells the
 * state. A load takes a ticket, asks the fetch function through Ask, and passes the page to Show,
 * which swaps the last row for the new records and a new last row. A reply whose ticket is no
 * longer the latest is dropped. Further pages are asked for when the list is scrolled near its end
 * or when the rows don't fill the view, and state_ keeps two requests from overlapping there.
 */
#include "ui/lists/PagedList.h"

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/PointerRouter.h"

REGISTER_ITEM(PagedList, "PagedListItem");

namespace {

constexpr double kAskOnAt = 0.8;

class PageFailedCell : public ScrollerCellViewEX {
 public:
  Part<ButtonItem> RetryButton{this, "RetryButton"};

 protected:
  void OnCreate() override {
    clicks_ = RetryButton->Clicked.Subscribe([this] {
      if (auto* list = qobject_cast<PagedList*>(scrollerEX.data())) list->LoadMore();
    });
  }

 private:
  Subscription clicks_;
};

}  // namespace

REGISTER_COMPONENT(PageFailedCell);

PagedList::PagedList(QQuickItem* parent) : ScrollerEX(parent) {
  subscriptions_ = {Scrolled.Subscribe([this](double) { AskOnIfNearEnd(); }),
                    DragBegan.Subscribe([this](const PointerEvent&) { mayRetry_ = true; })};
}

void PagedList::SetHead(CellRow head) {
  // HeadCount still goes by the old head here, so this copy must be made before head_ changes.
  CellRows rows(DataList().begin() + HeadCount(), DataList().end());
  // A head without a template becomes null, so that HeadCount agrees with the rows that are really
  // there.
  head_ = head && Cells().Has(head->TypeKey) ? std::move(head) : nullptr;
  if (head_) rows.insert(rows.begin(), head_);
  ReplaceRowsFrom(0, std::move(rows));
}

Task<bool> PagedList::Load(Fetch fetch) {
  fetch_ = std::move(fetch);
  return Reload();
}

Task<bool> PagedList::Reload() {
  pageNo_ = 0;
  // Set before the scroll below, whose Scrolled event could otherwise ask for a page through
  // AskOnIfNearEnd.
  state_ = State::Loading;
  ScrollTo({});
  return LoadNextPage();
}

Task<> PagedList::Renew(Fetch fetch, OnFailure onFailure) {
  fetch_ = fetch;
  if (pageNo_ == 0) {
    co_await Reload();
    co_return;
  }
  const LatestCall::Ticket load = loads_.Begin();
  // A scroll asks for no further page meanwhile.
  state_ = State::Loading;
  ListPage all;
  int pageNo = 0;
  for (const int shown = pageNo_; pageNo < shown && !all.IsLast; ++pageNo) {
    PageReply page = co_await Ask(load, fetch, {pageNo + 1, PageSize});
    if (!load.IsLatest() || IsDestroyed()) co_return;
    if (!page && onFailure == OnFailure::KeepsRows) {
      // state_ was overwritten with Loading above, so isWhole_ tells which state to go back to.
      // Show gets no rows and keeps the present records.
      Show(isWhole_ ? State::Complete : State::HasMore);
      AskOnIfViewIsNotFull();
      co_return;
    }
    if (!page) {
      co_await Reload();
      co_return;
    }
    all.IsLast = page->IsLast || page->Rows.empty();
    std::ranges::move(page->Rows, std::back_inserter(all.Rows));
  }
  co_await PointerRouter::UntilLifted();
  // Another load may have begun during the wait for the pointer.
  if (!load.IsLatest() || IsDestroyed()) co_return;
  // With page number 0, Show replaces all the records instead of adding to them. Afterwards the
  // number of pages fetched is put back, so that after three pages the next request is for page 4.
  pageNo_ = 0;
  Show(all.IsLast ? State::Complete : State::HasMore, std::move(all.Rows));
  pageNo_ = pageNo;
  AskOnIfViewIsNotFull();
}

void PagedList::LoadMore() {
  if (state_ == State::HasMore || state_ == State::Failed) Forget("loading a page", LoadNextPage());
}

Task<bool> PagedList::LoadNextPage() {
  const LatestCall::Ticket load = loads_.Begin();
  // The function is copied, because another filter may replace it while it is running.
  const Fetch fetch = fetch_;
  const PageRequest request{pageNo_ + 1, PageSize};
  // Further pages find the loading row there already.
  if (std::exchange(state_, State::Loading) != State::HasMore) Show(State::Loading);

  PageReply page = co_await Ask(load, fetch, request);
  if (!load.IsLatest() || IsDestroyed()) co_return false;

  if (!page) {
    mayRetry_ = false;
    Show(State::Failed);
    // pageNo_ hasn't moved, so the retry asks for the same page. It is skipped if the user has
    // retried meanwhile.
    tries_.After([this] {
      if (state_ == State::Failed) LoadMore();
    });
    co_return false;
  }
  tries_.Reset();
  pageNo_ = request.PageNo;
  const State next = page->IsLast || page->Rows.empty() ? State::Complete : State::HasMore;
  Show(next, std::move(page->Rows));
  AskOnIfViewIsNotFull();
  co_return true;
}

Task<PageReply> PagedList::Ask(LatestCall::Ticket load, Fetch fetch, PageRequest request) {
  try {
    co_return co_await fetch(request);
  } catch (...) {
    // An outdated request fails silently, because nobody waits for its rows any more.
    if (load.IsLatest() && !IsDestroyed()) LogError("loading a page", std::current_exception());
  }
  co_return std::nullopt;
}

void PagedList::Show(State state, CellRows added) {
  // With a head, 20 records and a last row, 20 records are kept and the new rows start at index
  // 21, in place of the old last row.
  const int kept = pageNo_ > 0 ? RecordCount() : 0;
  std::erase_if(added, [this](const CellRow& row) { return !row || !Cells().Has(row->TypeKey); });
  state_ = state;
  isWhole_ = state == State::Complete;
  // LastRow reads state_, so the state must be set by now. Rows without a template are already
  // gone, so a page made up of them counts as empty.
  added.push_back(LastRow(kept == 0 && added.empty()));
  ReplaceRowsFrom(HeadCount() + kept, std::move(added));
}

// Alone, the standard rows stand in the middle of the view; after records they are a line.
CellRow PagedList::LastRow(bool alone) {
  const QString name = state_ == State::Failed     ? "Failed"
                       : state_ != State::Complete ? "Loading"
                       : alone                     ? "NoData"
                                                   : "End";
  // A template under the plain name wins. Otherwise a failed first page gives "AloneFailed", and a
  // failed later one "LastFailed".
  if (Cells().Has(name)) return MakeRow(name);
  return MakeRow((alone ? "Alone" : "Last") + name);
}

void PagedList::AskOnIfNearEnd() {
  if (NormalizedScrollPosition() >= kAskOnAt && (state_ != State::Failed || mayRetry_)) LoadMore();
}

// Asks later, so that pages from a cache don't call each other ever deeper.
void PagedList::AskOnIfViewIsNotFull() {
  fillCheck_ = Clock::Instance().After(0, [this] {
    if (IsDestroyed() || state_ != State::HasMore) return;
    const bool endInView = GetCellViewAtDataIndex(GetNumberOfCells() - 1) != nullptr;
    // A view without a length yet would seem unfilled by any number of rows.
    if (Along(InnerSize()) > 0 && (!FillsView() || endInView)) LoadMore();
  });
}

void PagedList::OnTemplatesResized(bool across) {
  ScrollerEX::OnTemplatesResized(across);
  AskOnIfViewIsNotFull();
}
