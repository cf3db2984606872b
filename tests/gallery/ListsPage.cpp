/*
 * Shows a paged list in each of its states by giving it prepared replies in place of a server's. A
 * reply without a value stands for a failed request, and a list whose pages run out is left
 * waiting.
 */
#include "support/samples/NumberCell.h"
#include "ui/lists/PagedList.h"

namespace {

class ListsPage : public SceneComponent {
  Part<PagedList> More{this, "More"};
  Part<PagedList> MoreFailed{this, "MoreFailed"};
  Part<PagedList> Ended{this, "Ended"};
  Part<PagedList> Empty{this, "Empty"};
  Part<PagedList> Failed{this, "Failed"};
  Part<PagedList> Loading{this, "Loading"};

  // Fills a list with the given pages. Requests for further ones get no reply until the gallery's page
  // closes.
  void Serve(PagedList& list, std::vector<PageReply> pages) {
    Forget("a sample list", list.Load([pages, late = late_](PageRequest request) {
      // Page numbers start at 1. MoreFailed has two replies: request 1 gets rows, request 2 fails,
      // and a third would wait.
      if (request.PageNo > std::ssize(pages)) return late.GetTask();
      const Completion<PageReply> reply;
      reply.Set(pages[request.PageNo - 1]);
      return reply.GetTask();
    }));
  }

  void OnCreate() override {
    const CellRows row = NumberCell::Rows(1, 1250);
    Serve(*More, {ListPage{row, false}});
    Serve(*MoreFailed, {ListPage{row, false}, std::nullopt});
    Serve(*Ended, {ListPage{row, true}});
    Serve(*Empty, {ListPage{}});
    Serve(*Failed, {std::nullopt});
    Serve(*Loading, {});
  }
  // This answers the requests that are still waiting, so that none outlives the page unfinished.
  void OnDestroy() override { late_.Set(std::nullopt); }

  Completion<PageReply> late_;
};

}  // namespace

REGISTER_COMPONENT(ListsPage);
