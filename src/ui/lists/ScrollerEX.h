#pragma once

// The list view of every screen (RecyclingList in QML). Each row names the template that shows it:
//
//     RecyclingList {
//         objectName: "Bets"
//         Template { objectName: "Bet"; ListCell { component: "BetCell"; implicitHeight: 64; ... } }
//     }
//
//     class BetCell : public RecordCell<Bet> { void Show(const Bet& bet) override; };
//     Part<ScrollerEX> Bets{this, "Bets"};
//     Bets->SetData(MakeRows("Bet", bets));
//
// A cell is as wide as the list and as high as its template (the other way round in a horizontal list); a
// template without that size fills the view.

#include "ui/lists/CellViewSnap.h"
#include "ui/lists/RecyclingScroller.h"
#include "ui/lists/ScrollerCellViewEX.h"

class ScrollerEX : public RecyclingScroller, public ScrollerDataSource {
  Q_OBJECT
  Q_PROPERTY(double scrollerOffset MEMBER ScrollerOffset)
  Q_PROPERTY(bool dynamicSize MEMBER IsEnableDynamicSize)
  Q_PROPERTY(CellViewSnap* snap READ GetSnap WRITE SetSnap)

 public:
  explicit ScrollerEX(QQuickItem* parent = nullptr);

  // The place in the view, from 0 to 1, at which JumpToDataIndex puts the row's start.
  double ScrollerOffset = 0;
  // Every row is filled once and measured. For hundreds of rows; give thousands their CellSize.
  bool IsEnableDynamicSize = false;
  QPointer<ScrollerEX> LinkScroller;

  // Raised when the player taps a cell with a trigger zone, with the data index.
  Event<int> RowTapped;
  // The screen's callbacks for Snapped, Scrolled and ScrollingChanged; they need no subscription kept.
  std::function<void(int dataIndex)> ActScrollerSnappedDelegate;
  std::function<void(double scrollPosition)> ActScrollerScrolledDelegate;
  std::function<void(bool scrolling)> ActScrollerScrollingChangedDelegate;

  // Rows whose template is unknown are dropped.
  void SetData(CellRows rows, double scrollPositionFactor = 0, bool keepPosition = false);
  void UpdateData(CellRows rows, bool keepPosition = true);
  // The rows before `first` keep their cells and their measures.
  void ReplaceRowsFrom(int first, CellRows rows);
  bool IsInitData() const { return isInitData_; }
  const CellRows& DataList() const { return dataList_; }
  template <class Record>
  Record& RecordAt(int dataIndex) const {
    return dynamic_cast<RecordRow<Record>&>(*dataList_.at(dataIndex)).Record;
  }

  // A RangeSnap or LocatorSnap never calls the completion.
  void JumpToDataIndex(int dataIndex, std::function<void()> completion = {});
  // Null, and a warning in the log, for a row out of view. Throws for a cell of another class.
  template <class T>
  T* GetSelectCellViewEX(int dataIndex) const {
    ScrollerCellView* const cell = SelectCell(dataIndex);
    return cell ? &dynamic_cast<T&>(*cell) : nullptr;
  }

  CellViewSnap* GetSnap() const { return snap_; }
  void SetSnap(CellViewSnap* snap);
  // Each adds a snap, unless the list has one already.
  CellViewSnap& AddRangSnap();
  CellViewSnap& AddLocatorSnap();
  void SetTabSnapTriggerOffset(int offset);
  // The functions below set the snap's callbacks. A list without a snap drops them.
  void ActOnBeginDragSnap(CellViewSnap::DragAction action);
  void ActOnDragSnap(CellViewSnap::DragAction action);
  void ActOnEndDragSnap(CellViewSnap::DragAction action);
  void ActOnJumpsSnap(CellViewSnap::JumpAction action);

  // The places of the rows by which the snaps go, as if all had their templates' sizes. Each row starts where
  // the spacing before it does, and a first row that was dropped leaves its spacing. A looping list has two
  // rounds here, and PostIndex also the end of the second.
  std::vector<double> PostIndex;
  std::vector<QSizeF> SizeIndex;
  QSizeF TotalSzie{0, 0};

  int GetNumberOfCells() override { return static_cast<int>(dataList_.size()); }
  double GetCellViewSize(int dataIndex) override;
  ScrollerCellView* GetCellView(int dataIndex) override;

  void OnDrag(const PointerEvent& event) override;
  bool OnScroll(const PointerEvent& event, QPointF pixels) override;

 protected:
  void OnTemplatesResized(bool across) override;

 private:
  void TakeRows(int first, CellRows rows);
  void BuildIndex();
  void Measure(int first);
  ScrollerCellView* Fill(CellRow row, void (ScrollerCellViewEX::*finish)());
  ScrollerCellView* SelectCell(int dataIndex) const;
  void OnCellVisibilityChanged(ScrollerCellView& cell);

  CellRows dataList_;
  QPointer<CellViewSnap> snap_;
  int triggerOffset_ = -1;
  bool isInitData_ = false;
  bool dropsFirstRow_ = false;
  std::vector<Subscription> subscriptions_;
};
