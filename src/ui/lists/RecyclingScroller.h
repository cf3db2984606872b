#pragma once

// A scroll view that makes cells only for the rows in view and uses them again as they scroll out. The
// Templates inside it are its cell templates, known by their object names; a data source says what the rows
// are. Positions count along the list, and the normalised one is 0 at the top.
//
// Screens use it through ScrollerEX, which is the data source for a list of rows.

#include <map>

#include "ui/lists/CellPool.h"
#include "ui/lists/RowLayout.h"
#include "ui/lists/ScrollViewEX.h"

class ScrollerDataSource {
 public:
  virtual ~ScrollerDataSource() = default;

  virtual int GetNumberOfCells() = 0;
  // A row of size 0 has neither a cell nor a spacing.
  virtual double GetCellViewSize(int dataIndex) = 0;
  // A filled cell from the scroller's Cells().Take, or null to leave the place empty.
  virtual ScrollerCellView* GetCellView(int dataIndex) = 0;
};

enum class LoopJumpDirection { Closest, Forward, Backward };

// JumpTo(7, {.ScrollerOffset = 0.5, .CellOffset = 0.5, .Seconds = 0.3}) glides row 7 to the middle.
struct JumpOptions {
  // The point of the view and the point of the row that meet: 0 is the start, 1 the end.
  double ScrollerOffset = 0;
  double CellOffset = 0;
  // The row keeps a spacing's distance from the view's edge.
  bool UseSpacing = true;
  double Seconds = 0;
  Ease Easing = Ease::Out;
  LoopJumpDirection Direction = LoopJumpDirection::Closest;
  // Runs on arrival, and also when the glide is cut short: see ScrollViewItem::ScrollTo.
  std::function<void()> Ended;
};

class RecyclingScroller : public ScrollViewEX {
  Q_OBJECT
  Q_PROPERTY(double spacing MEMBER Spacing)
  Q_PROPERTY(bool loop MEMBER Loop)
  Q_PROPERTY(double lookAhead MEMBER LookAhead WRITE SetLookAhead)
  Q_PROPERTY(bool snapping MEMBER Snapping)
  Q_PROPERTY(double snapTweenTime MEMBER SnapTweenTime)

 public:
  explicit RecyclingScroller(QQuickItem* parent = nullptr);

  // Spacing and Loop take effect at the next reload or resize.
  double Spacing = 0;
  bool Loop = false;
  // Rows this far outside the view have their cells already.
  double LookAhead = 0;
  void SetLookAhead(double distance);
  // A drag ends with a row at the view's start.
  bool Snapping = false;
  double SnapTweenTime = 0;

  // Raised after every move, with ScrollPosition.
  Event<double> Scrolled;
  // Raised when the list comes to rest on a row, with its data index.
  Event<int> Snapped;
  Event<ScrollerCellView&> CellVisibilityChanged;
  Event<ScrollerCellView&> CellWillRecycle;

  // The source must stay as long as the scroller, or be replaced before it goes.
  void SetDataSource(ScrollerDataSource* source) { source_ = source; }
  CellPool& Cells();
  // Sets the templates of the cells in place of those inside the list. Only before the list is first used.
  void SetCellViewTypeTemplateList(const std::vector<TemplateItem*>& templates) { pool_.Add(templates); }

  // Reload and resize ask the source anew, and may be called from inside its answers. A reload stops the
  // list. A resize that keeps the position lets it roll on, and leaves the cells of the rows before
  // `firstChanged` alone. With the number of rows as `firstChanged` it only places the cells anew, after a
  // row has changed its size.
  void ReloadData(double scrollPositionFactor = 0, bool keepPosition = false);
  void Resize(bool keepPosition, int firstChanged = 0);
  // No rows until the next reload.
  void ClearAll();

  // Stays within the list while an end is stretched.
  double ScrollPosition() const;
  void SetScrollPosition(double position);
  double NormalizedScrollPosition() const;
  double LinearVelocity() const { return Along(Velocity()); }
  bool FillsView() const { return rows_.Length() > Along(InnerSize()); }
  // An index outside the rows is ignored.
  void JumpTo(int dataIndex, JumpOptions options = {});

  ScrollerCellView* GetCellViewAtDataIndex(int dataIndex) const;
  std::vector<ScrollerCellView*> ActiveCells() const;

  double Along(QPointF point) const { return IsHorizontal() ? point.x() : point.y(); }
  double Along(QSizeF size) const { return IsHorizontal() ? size.width() : size.height(); }

 protected:
  // The view has another size, and with it the templates may. `across` when rows may wrap differently.
  virtual void OnTemplatesResized(bool /*across*/) {}

  QSizeF MeasureContent() const override;
  void OnViewResized() override;
  void OnMoved() override;

 private:
  using Cell = std::shared_ptr<ScrollerCellView>;

  QPointF OnAxis(double value) const { return IsHorizontal() ? QPointF(value, 0) : QPointF(0, value); }
  void Rearrange(const std::function<void()>& change);
  void BuildRows();
  void UpdateCells();
  bool FillView();
  void Place(const ScrollerCellView& cell, int cellIndex);
  void RecycleIf(const std::function<bool(int cellIndex, const Cell&)>& goes);
  void Recycle(ScrollerCellView& cell);
  void ReturnToFirstRound();
  void SnapToNearest();

  ScrollerDataSource* source_ = nullptr;
  CellPool pool_;
  RowLayout rows_;
  // The cells in use by cell index. Null where the source gave none.
  std::map<int, Cell> active_;
  QSizeF viewSize_{0, 0};
  // Counts the changes of the rows, so that a fill notices one that its own cell has caused.
  int version_ = 0;
  int rearranging_ = 0;
  bool filling_ = false;
  bool loaded_ = false;
  Subscription dragBegins_;
  Subscription dragEnds_;
};
