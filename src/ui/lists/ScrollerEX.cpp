/*
 * Holds the rows of a list and serves them to RecyclingScroller as its data source. New rows go
 * through TakeRows, which drops those of unknown templates, rebuilds the index for the snaps and,
 * with dynamic size, measures the rows; only then is the scroller told to reload or resize. The
 * scroller asks back for the count, sizes and cells, and Fill joins and fills a cell from the
 * pool. A snap, once set, takes over the jumps and shuts off the wheel.
 */
#include "ui/lists/ScrollerEX.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/lists/LocatorSnap.h"
#include "ui/lists/RangeSnap.h"

REGISTER_ITEM(ScrollerEX, "ScrollerEX");

namespace {

// The subscription refers to the callback member itself, so a screen can set or replace it at any
// time. The call goes through a copy, which lives on if the callback replaces itself while it
// runs.
template <class Value>
Subscription Forward(Event<Value>& event, const std::function<void(Value)>& callback) {
  return event.Subscribe([&callback](Value value) {
    if (const auto kept = callback) kept(value);
  });
}

}  // namespace

ScrollerEX::ScrollerEX(QQuickItem* parent) : RecyclingScroller(parent) {
  subscriptions_ = {
      Forward(Snapped, ActScrollerSnappedDelegate),
      Forward(Scrolled, ActScrollerScrolledDelegate),
      Forward(ScrollingChanged, ActScrollerScrollingChangedDelegate),
      CellVisibilityChanged.Subscribe([this](ScrollerCellView& cell) { OnCellVisibilityChanged(cell); }),
      CellWillRecycle.Subscribe([](ScrollerCellView& cell) {
        if (auto* loading = dynamic_cast<ScrollerCellViewEX*>(&cell)) loading->WillRecycle();
      }),
      DragBegan.Subscribe([this](const PointerEvent& event) {
        if (snap_) snap_->OnBeginDrag(event);
      }),
      DragEnded.Subscribe([this](const PointerEvent& event) {
        if (snap_) snap_->OnEndDrag(event);
      })};
}

// Rows

void ScrollerEX::SetData(CellRows rows, double scrollPositionFactor, bool keepPosition) {
  TakeRows(0, std::move(rows));
  SetDataSource(this);
  isInitData_ = true;
  ReloadData(scrollPositionFactor, keepPosition);
}

void ScrollerEX::UpdateData(CellRows rows, bool keepPosition) {
  if (!isInitData_) return Console::Error(QStringLiteral("Please first call Get Data before Update Data."));
  TakeRows(0, std::move(rows));
  Resize(keepPosition);
}

void ScrollerEX::ReplaceRowsFrom(int first, CellRows rows) {
  // Before the first SetData there are no rows to keep, so the given ones become the whole list,
  // whatever first says.
  if (!isInitData_) return SetData(std::move(rows));
  first = std::clamp(first, 0, GetNumberOfCells());
  TakeRows(first, std::move(rows));
  Resize(true, first);
}

void ScrollerEX::TakeRows(int first, CellRows rows) {
  const CellPool& cells = Cells();
  // Worked out before the loop below moves the rows away. Rows that are replaced further down
  // leave the flag as it was.
  if (first == 0) dropsFirstRow_ = !rows.empty() && !(rows[0] && cells.Has(rows[0]->TypeKey));
  dataList_.resize(first);
  for (CellRow& row : rows) {
    if (row && cells.Has(row->TypeKey)) dataList_.push_back(std::move(row));
  }
  BuildIndex();
  Measure(first);
  if (snap_ && IsEnableDynamicSize) Console::Warning(QStringLiteral("DynamicSize does not support Snap."));
}

void ScrollerEX::BuildIndex() {
  PostIndex.clear();
  SizeIndex.clear();
  TotalSzie = {0, 0};
  CellPool& cells = Cells();
  for (int round = Loop ? 2 : 1; round > 0; --round) {
    for (const CellRow& row : dataList_) {
      // Sizes 100 and 50 with spacing 10 give starts 0 and 100 and a total of 160. The second
      // round of a looping list goes on with 160 and 270 and ends at 330. After a dropped first
      // row, the starts would be 0 and 110.
      const double spacing = PostIndex.empty() && !dropsFirstRow_ ? 0 : Spacing;
      PostIndex.push_back(Along(TotalSzie));
      TotalSzie += SizeIndex.emplace_back(cells.TemplateSize(row->TypeKey)) + QSizeF(spacing, spacing);
    }
  }
  if (Loop && !dataList_.empty()) PostIndex.push_back(Along(TotalSzie));
  if (snap_) snap_->MaxDataElements = GetNumberOfCells();
}

void ScrollerEX::Measure(int first) {
  if (!IsEnableDynamicSize) return;
  for (int index = first; index < GetNumberOfCells(); ++index) {
    // The size is written into the row, not the cell, so any cell of the template can do the
    // measuring.
    ScrollerCellView* const cell = Fill(dataList_[index], &ScrollerCellViewEX::SetDynamicCalculatorSize);
    if (!cell) continue;
    // Releases an inactive cell, so that it doesn't go back to the pool with the row still in it.
    OnCellVisibilityChanged(*cell);
    Cells().GiveBack(*cell);
  }
}

void ScrollerEX::OnTemplatesResized(bool across) {
  BuildIndex();
  if (across) Measure(0);
}

// Cells

double ScrollerEX::GetCellViewSize(int dataIndex) {
  const CellViewData& row = *dataList_[dataIndex];
  if (row.IsHidden()) return 0;
  // A given or measured CellSize comes before the template's size. The first round in SizeIndex
  // has the same order as the rows, so the data index fits in a looping list too.
  return row.CellSize > 0 ? row.CellSize : Along(SizeIndex[dataIndex]);
}

ScrollerCellView* ScrollerEX::GetCellView(int dataIndex) {
  return Fill(dataList_.at(dataIndex), &ScrollerCellViewEX::OnFinish);
}

// The row by value: filling may replace the rows.
ScrollerCellView* ScrollerEX::Fill(CellRow row, void (ScrollerCellViewEX::*finish)()) {
  ScrollerCellView* const taken = Cells().Take(row->TypeKey);
  auto* const cell = dynamic_cast<ScrollerCellViewEX*>(taken);
  if (!cell) return taken;
  // SetData may destroy the cell. This keeps the object valid until IsAlive has been asked, and a
  // destroyed cell is returned as null.
  const auto kept = cell->shared_from_this();
  try {
    cell->Join(*this);
    cell->SetData(row);
    (cell->*finish)();
    return cell->IsAlive() ? cell : nullptr;
  } catch (...) {
    Console::Warning(
        QStringLiteral("Exception: %1,ST: %2").arg(DescribeError(std::current_exception()), row->TypeKey));
  }
  // A new one, since a used cell still shows the figures of another row.
  cell->Destroy();
  // Filling may have destroyed the list as well, and then no replacement is made.
  return IsDestroyed() ? nullptr : Cells().MakeNew(row->TypeKey);
}

void ScrollerEX::OnCellVisibilityChanged(ScrollerCellView& changed) {
  auto* const cell = dynamic_cast<ScrollerCellViewEX*>(&changed);
  if (!cell) return;
  cell->Join(*this);
  // After the rows have become fewer, an active cell can still have an index past the end. It is
  // neither loaded nor released here.
  if (cell->Active && cell->DataIndex < GetNumberOfCells()) return cell->Loading(dataList_[cell->DataIndex]);
  if (!cell->Active) Guarded("releasing a cell", [&] { cell->Release(); });
}

ScrollerCellView* ScrollerEX::SelectCell(int dataIndex) const {
  ScrollerCellView* const cell = GetCellViewAtDataIndex(dataIndex);
  if (!cell)
    Console::Warning(QStringLiteral("GetSelectCellViewEX - view is null. dataIndex: %1").arg(dataIndex));
  return cell;
}

// Jumps and snaps

void ScrollerEX::JumpToDataIndex(int dataIndex, std::function<void()> completion) {
  // For an index out of range the completion isn't called either.
  if (dataIndex < 0 || dataIndex >= GetNumberOfCells()) return;
  if (snap_) return snap_->JumpToDataIndex(dataIndex, std::move(completion));
  JumpTo(dataIndex,
         {.ScrollerOffset = ScrollerOffset, .Seconds = SnapTweenTime, .Ended = std::move(completion)});
}

void ScrollerEX::SetSnap(CellViewSnap* snap) {
  snap_ = snap;
  if (!snap) return;
  // The snap object takes the place of the scroller's own snapping.
  Snapping = false;
  snap->List = this;
  snap->MaxDataElements = GetNumberOfCells();
  // The offset may have been set before there was a snap. The initial -1 leaves the snap its own
  // value.
  if (triggerOffset_ > 0) snap->TriggerOffset = triggerOffset_;
}

CellViewSnap& ScrollerEX::AddRangSnap() {
  if (!snap_) SetSnap(new RangeSnap(this));
  return *snap_;
}

CellViewSnap& ScrollerEX::AddLocatorSnap() {
  if (!snap_) SetSnap(new LocatorSnap(this));
  return *snap_;
}

void ScrollerEX::ActOnBeginDragSnap(CellViewSnap::DragAction action) {
  if (snap_) snap_->ActOnBeginDragSnap = std::move(action);
}

void ScrollerEX::ActOnDragSnap(CellViewSnap::DragAction action) {
  if (snap_) snap_->ActOnDragSnap = std::move(action);
}

void ScrollerEX::ActOnEndDragSnap(CellViewSnap::DragAction action) {
  if (snap_) snap_->ActOnEndDragSnap = std::move(action);
}

void ScrollerEX::ActOnJumpsSnap(CellViewSnap::JumpAction action) {
  if (snap_) snap_->ActOnJumpsSnap = std::move(action);
}

void ScrollerEX::SetTabSnapTriggerOffset(int offset) {
  triggerOffset_ = offset;
  if (snap_) snap_->TriggerOffset = offset;
}

void ScrollerEX::OnDrag(const PointerEvent& event) {
  RecyclingScroller::OnDrag(event);
  // Asked after the base class has handled the event, so the snap hears only of drags that the
  // list is still making.
  if (snap_ && IsDragging()) snap_->OnDrag(event);
}

// The wheel would leave a snapping list between two rows.
bool ScrollerEX::OnScroll(const PointerEvent& event, QPointF pixels) {
  return !snap_ && !Snapping && RecyclingScroller::OnScroll(event, pixels);
}
