/*
 * Lays out all rows by their sizes, but keeps cells only for those in or near the view, in active_
 * by cell index. In a loop the cell index runs on over the rounds, and the data index is the row
 * it stands for. Changes of rows go through Rearrange, which builds the layout first and then has
 * UpdateCells recycle and fill cells once. Each change or move raises version_, by which FillView
 * notices that its work is outdated and starts again. ReloadData must have run, or Resize, before
 * any row appears.
 */
#include "ui/lists/RecyclingScroller.h"

#include <QScopedValueRollback>
#include <QTimer>

namespace {

// A snapping list settles where a fling would have carried it in this time.
constexpr double kSnapLeadSeconds = 0.2;

}  // namespace

RecyclingScroller::RecyclingScroller(QQuickItem* parent) : ScrollViewEX(parent), pool_(Content()) {
  // The rows give the content its size, not the few cells that exist.
  disconnect(Content(), &ContentBox::ExtentChanged, this, nullptr);
  dragBegins_ = DragBegan.Subscribe([this](const PointerEvent&) { ReturnToFirstRound(); });
  dragEnds_ = DragEnded.Subscribe([this](const PointerEvent&) {
    if (Snapping) SnapToNearest();
  });
}

CellPool& RecyclingScroller::Cells() {
  // Templates are looked up on first use, because the children don't exist yet in the constructor.
  // Those set through SetCellViewTypeTemplateList come first.
  if (!pool_.IsEmpty()) return pool_;
  std::vector<TemplateItem*> templates;
  for (QQuickItem* child : Content()->childItems()) {
    if (auto* found = qobject_cast<TemplateItem*>(child)) templates.push_back(found);
  }
  pool_.Add(templates);
  return pool_;
}

// Rows

void RecyclingScroller::ReloadData(double scrollPositionFactor, bool keepPosition) {
  Rearrange([&] {
    RecycleIf([](int, const Cell&) { return true; });
    loaded_ = true;
    BuildRows();
    // Range must be read after BuildRows, so that a factor of 1 means the end of the new rows.
    ScrollTo(keepPosition ? Offset() : Range() * scrollPositionFactor);
  });
}

void RecyclingScroller::Resize(bool keepPosition, int firstChanged) {
  Rearrange([&] {
    // In a loop the row count decides which row a cell index stands for, so no cell can be spared
    // by its index.
    RecycleIf([&](int cellIndex, const Cell&) { return Loop || cellIndex >= firstChanged; });
    loaded_ = true;
    BuildRows();
    if (!keepPosition) ScrollTo({});
  });
}

void RecyclingScroller::ClearAll() {
  Rearrange([&] {
    RecycleIf([](int, const Cell&) { return true; });
    loaded_ = false;
    BuildRows();
    ScrollTo({});
  });
}

// No cell is filled, and nobody is told of a position, until the change is complete.
void RecyclingScroller::Rearrange(const std::function<void()>& change) {
  const double before = ScrollPosition();
  ++version_;
  {
    // The depth must drop again before UpdateCells, which does nothing while it is above 0. In
    // nested calls only the outermost one fills cells and raises Scrolled.
    const QScopedValueRollback depth(rearranging_, rearranging_ + 1);
    change();
  }
  UpdateCells();
  if (rearranging_ == 0 && ScrollPosition() != before) Scrolled.Raise(ScrollPosition());
}

void RecyclingScroller::BuildRows() {
  const int count = source_ && loaded_ ? source_->GetNumberOfCells() : 0;
  rows_.Build(count, Spacing, Loop, [this](int row) { return source_->GetCellViewSize(row); });
  // A loop has valid cell indexes below 0 and beyond the count, so only a plain list drops them
  // here.
  RecycleIf(
      [&](int cellIndex, const Cell&) { return !rows_.Loops() && (cellIndex < 0 || cellIndex >= count); });
  for (const auto& [cellIndex, cell] : active_) {
    if (cell) Place(*cell, cellIndex);
  }
  SetEndless(rows_.Loops());
  UpdateLayout();
}

QSizeF RecyclingScroller::MeasureContent() const {
  return {rows_.Length(), rows_.Length()};
}

// The row at the view's start stays there.
void RecyclingScroller::OnViewResized() {
  const QSizeF before = std::exchange(viewSize_, InnerSize());
  pool_.SetView(viewSize_, IsHorizontal());
  if (rows_.Count() == 0 || IsDestroyed()) return UpdateLayout();
  // A view that is as long as its rows resizes because they do.
  const bool across = Along(before.transposed()) != Along(viewSize_.transposed());
  // The change under way places the cells itself. Only another width across the list needs the
  // templates measured again.
  if (rearranging_ > 0 && !across) return UpdateLayout();
  const auto followTemplates = [this](bool across) {
    // Pages without a size all lie at 0.
    const int anchor = Offset().isNull() ? 0 : rows_.CellAt(Along(Offset()));
    const double into = Along(Offset()) - rows_.Start(anchor);
    const double size = rows_.Size(anchor);
    OnTemplatesResized(across);
    BuildRows();
    if (rows_.Count() == 0) return;
    // The share of the row that is scrolled past is kept: 30 into a row of 100 becomes 60 when the
    // row grows to 200.
    const double kept =
        rows_.Start(anchor) + (into > 0 && size > 0 ? into * rows_.Size(anchor) / size : into);
    if (std::abs(kept - Along(Offset())) > 0.01) ScrollTo(OnAxis(kept));
  };
  Rearrange([&] { followTemplates(across); });
  // A template that goes by what surrounds the view may get its size only after it.
  QTimer::singleShot(0, this, [this, followTemplates] {
    if (rows_.Count() > 0 && !IsDestroyed()) Rearrange([&] { followTemplates(false); });
  });
}

// Cells

void RecyclingScroller::OnMoved() {
  if (rearranging_ > 0) return;
  // A fill that is running when the list moves has to start over from the new offset.
  ++version_;
  UpdateCells();
  Scrolled.Raise(ScrollPosition());
}

void RecyclingScroller::SetLookAhead(double distance) {
  LookAhead = distance;
  UpdateCells();
}

void RecyclingScroller::UpdateCells() {
  // A cell being filled may call back into the list. The inner call returns here, and the loop of
  // the outer one fills again if the version has changed.
  if (rearranging_ > 0 || filling_) return;
  const QScopedValueRollback filling(filling_, true);
  while (!IsDestroyed() && !FillView()) {
  }
}

// False when a cell has changed the list meanwhile.
bool RecyclingScroller::FillView() {
  if (!source_ || rows_.Count() == 0) return true;
  const int version = version_;
  const double margin = Along(Padding()) + LookAhead;
  const double from = Along(Offset()) - margin;
  const double to = Along(Offset()) + Along(InnerSize()) + margin;
  const int first = rows_.CellAt(from);
  const int last = rows_.CellAt(to);
  RecycleIf([&](int cellIndex, const Cell&) { return cellIndex < first || cellIndex > last; });
  for (int cellIndex = first; cellIndex <= last && version == version_ && !IsDestroyed(); ++cellIndex) {
    // A place the source left empty is in active_ too, as null, so it isn't asked for again while
    // it stays in view.
    if (active_.contains(cellIndex) || rows_.Size(cellIndex) <= 0 || rows_.Start(cellIndex) >= to) continue;
    const int dataIndex = rows_.DataIndex(cellIndex);
    ScrollerCellView* cell = nullptr;
    Guarded("filling a cell", [&] { cell = source_->GetCellView(dataIndex); });
    // The source changed the list while it made this cell, so the cell index may now stand for
    // another row. The cell goes back unplaced.
    if (version != version_ || IsDestroyed()) {
      if (cell && !IsDestroyed()) Recycle(*cell);
      break;
    }
    active_[cellIndex] =
        cell ? std::static_pointer_cast<ScrollerCellView>(cell->shared_from_this()) : nullptr;
    if (!cell) continue;
    cell->DataIndex = dataIndex;
    cell->Active = true;
    Place(*cell, cellIndex);
    CellVisibilityChanged.Raise(*cell);
  }
  return version == version_;
}

void RecyclingScroller::Place(const ScrollerCellView& cell, int cellIndex) {
  if (!cell.IsAlive()) return;
  // Both edges are rounded, not the size. A row from 10.4 with size 20.4 covers 10 to 31, and a
  // row that follows without spacing starts at 31; rounding the size to 20 would leave a gap.
  const double start = std::round(rows_.Start(cellIndex));
  const double size = std::round(rows_.Start(cellIndex) + rows_.Size(cellIndex)) - start;
  cell.Object()->setSize(IsHorizontal() ? QSizeF(size, viewSize_.height()) : QSizeF(viewSize_.width(), size));
  cell.Object()->setPosition(OnAxis(start));
}

void RecyclingScroller::RecycleIf(const std::function<bool(int, const Cell&)>& goes) {
  // The cells leave active_ before any of them is recycled, because handlers of the recycle events
  // may look at the list or change it.
  std::vector<Cell> leaving;
  std::erase_if(active_, [&](const auto& entry) {
    if (!goes(entry.first, entry.second)) return false;
    if (entry.second) leaving.push_back(entry.second);
    return true;
  });
  // Last first, so that unchanged rows get their own cells back.
  for (auto cell = leaving.rbegin(); cell != leaving.rend(); ++cell) Recycle(**cell);
}

void RecyclingScroller::Recycle(ScrollerCellView& cell) {
  if (!cell.IsAlive()) return;
  // Keeps the cell alive through the handlers and its return to the pool.
  const auto kept = cell.shared_from_this();
  cell.Active = false;
  CellVisibilityChanged.Raise(cell);
  CellWillRecycle.Raise(cell);
  pool_.GiveBack(cell);
}

std::vector<ScrollerCellView*> RecyclingScroller::ActiveCells() const {
  std::vector<ScrollerCellView*> cells;
  for (const auto& [cellIndex, cell] : active_) {
    if (cell && cell->IsAlive()) cells.push_back(cell.get());
  }
  return cells;
}

ScrollerCellView* RecyclingScroller::GetCellViewAtDataIndex(int dataIndex) const {
  for (ScrollerCellView* cell : ActiveCells()) {
    if (cell->DataIndex == dataIndex) return cell;
  }
  return nullptr;
}

// Position

double RecyclingScroller::ScrollPosition() const {
  const double offset = Along(Offset());
  if (!rows_.Loops()) return std::clamp(offset, 0.0, Along(Range()));
  // Rounding down also brings negative offsets into the first round: with a period of 500, -30
  // becomes 470.
  return offset - std::floor(offset / rows_.Period()) * rows_.Period();
}

void RecyclingScroller::SetScrollPosition(double position) {
  ScrollTo(OnAxis(position));
}

double RecyclingScroller::NormalizedScrollPosition() const {
  const double whole = rows_.Loops() ? rows_.Period() : Along(Range());
  return whole > 0 ? ScrollPosition() / whole : 0;
}

void RecyclingScroller::JumpTo(int dataIndex, JumpOptions options) {
  if (dataIndex < 0 || dataIndex >= rows_.Count()) return;
  ReturnToFirstRound();
  const double distance = options.UseSpacing ? std::max(0.0, Spacing - Along(Padding())) : 0;
  // For a row of 100 at 700 in a view of 500, offsets of 0.5 give 700 + 50 - 250 = 500, so both
  // middles meet. The distance cancels out there and counts in full at either edge.
  double target = rows_.Start(dataIndex) - distance +
                  options.CellOffset * (rows_.Size(dataIndex) + 2 * distance) -
                  options.ScrollerOffset * Along(InnerSize());
  if (rows_.Loops()) {
    // The number of rounds from the target to the present offset. With a period of 1000, an offset
    // of 900 and a target of 100 it is 0.8: Closest and Forward go on to 1100, Backward returns to
    // 100.
    const double rounds = (Along(Offset()) - target) / rows_.Period();
    // A row that stands at its place but for the spacing isn't fetched from a round away.
    const double slack = (distance + 0.5) / rows_.Period();
    target +=
        rows_.Period() * (options.Direction == LoopJumpDirection::Forward    ? std::ceil(rounds - slack)
                          : options.Direction == LoopJumpDirection::Backward ? std::floor(rounds + slack)
                                                                             : std::floor(rounds + 0.5));
  }
  ScrollTo(OnAxis(target), options.Seconds, options.Easing, std::move(options.Ended));
}

// A list that loops for days would otherwise drift to where the renderer's numbers are too coarse.
void RecyclingScroller::ReturnToFirstRound() {
  const int rounds = rows_.Loops() ? static_cast<int>(std::floor(Along(Offset()) / rows_.Period())) : 0;
  if (rounds == 0) return;
  Rearrange([&] {
    // The map is emptied first, since a renamed cell could land on an index still in use. With 10
    // rows and two rounds to undo, cell 23 becomes 3 and shows the same row. The offset moves by
    // the same length, so nothing seems to jump.
    for (auto& [cellIndex, cell] : std::exchange(active_, {})) {
      const int renamed = cellIndex - rounds * rows_.Count();
      if (cell) Place(*cell, renamed);
      active_[renamed] = std::move(cell);
    }
    ShiftOffset(OnAxis(-rounds * rows_.Period()));
  });
}

void RecyclingScroller::SnapToNearest() {
  if (rows_.Count() == 0) return;
  // At offset 400 and a velocity of 500 the landing is 500. If it lies beyond the middle of its
  // row, the next row is taken.
  const double landing = Along(Offset()) + LinearVelocity() * kSnapLeadSeconds;
  int cellIndex = rows_.CellAt(landing);
  const bool hasNext = rows_.Loops() || cellIndex + 1 < rows_.Count();
  if (hasNext && landing > rows_.Start(cellIndex) + rows_.Size(cellIndex) / 2) ++cellIndex;
  const int dataIndex = rows_.DataIndex(cellIndex);
  // In a loop the row may be reached either way round, and this keeps the glide on the side where
  // it was found.
  const bool ahead = rows_.Start(cellIndex) >= Along(Offset());
  JumpTo(dataIndex, {.UseSpacing = false,
                     .Seconds = SnapTweenTime,
                     .Direction = ahead ? LoopJumpDirection::Forward : LoopJumpDirection::Backward,
                     .Ended = [this, dataIndex] {
                       // Ended also runs when another movement cuts the glide short, and then the
                       // list hasn't come to rest. Without a tween time there is no glide to wait
                       // for.
                       if (!IsScrolling() || SnapTweenTime <= 0) Snapped.Raise(dataIndex);
                     }});
}
