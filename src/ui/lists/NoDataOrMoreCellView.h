#pragma once

// The last row of a list whose owner loads the pages itself (LoadMoreCell in QML; a PagedList needs none).
// It asks for the next page when it comes into view or, in button mode, shows how much is loaded and a
// button.

#include "engine/scene/TextItem.h"
#include "ui/lists/ScrollerCellViewEX.h"
#include "ui/widgets/FillItem.h"

struct NoDataOrMoreCellViewData : CellViewData {
  using CellViewData::CellViewData;

  bool IsHidden() const override { return IsUsingClosed && IsClosed; }

  // The owner sets it while a page is on its way.
  bool IsWaitLoading = false;
  bool IsNoMore = false;
  bool IsAutoLoadMore = true;
  std::function<void()> RunLoadingAction;
  // Set by the cell; the owner runs it when the page has arrived.
  std::function<void()> CloseLoading;
  double ProcessTotalNum = 0;
  double ProcessIsLoadedNum = 0;
  // The row disappears once its button was used.
  bool IsUsingClosed = false;
  bool IsClosed = false;
};

class NoDataOrMoreCellView : public ScrollerCellViewEX {
 public:
  Part<QQuickItem> LoadingMoreObj{this, "LoadingMoreObj", Optional};
  Part<QQuickItem> NoMoreObj{this, "NoMoreObj", Optional};
  Part<ButtonItem> MoreButton{this, "MoreButton", Optional};
  // A ProgressBar.
  Part<FillItem> ProgressFill{this, "ProgressFill", Optional};
  PartList<TextItem> ProgressTexts{this, "ProgressText", Optional};

  void SetData(const CellRow& row) override;
  void OnFinish() override;
  void OnClickMoreButton();
  void UpdateProcess(const NoDataOrMoreCellViewData& record);

 protected:
  void OnCreate() override;
  void DynamicRelease() override;

 private:
  std::shared_ptr<NoDataOrMoreCellViewData> Record() const;
  void AskForMore();

  Subscription clicks_;
};
