#pragma once

// The base of every cell of a ScrollerEX. A cell is filled (SetData, then OnFinish), comes into view
// (DynamicLoading), leaves it (DynamicRelease), and is filled again with another row: SetData has to set
// everything that any row sets. The template's root is best a ListCell.

#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/Scene.h"
#include "ui/lists/CellViewData.h"
#include "ui/lists/ScrollerCellView.h"

class ScrollerEX;

class ScrollerCellViewEX : public ScrollerCellView {
 public:
  // A tap on it raises the list's RowTapped.
  Part<ButtonItem> TriggerZone{this, "TriggerZone", Optional};
  // Shown over the cell while DynamicLoading runs: a part of the cell, or made from this template when first
  // needed.
  Part<QQuickItem> LoadingComponent{this, "LoadingComponent", Optional};
  Part<TemplateItem> CloneLoadingComponent{this, "CloneLoadingComponent", Optional};

  virtual void SetData(const CellRow& row) { data = row; }
  // The row is filled for showing, not for measuring.
  virtual void OnFinish() {}
  virtual void IsShowSelectEffect(bool /*isEnable*/) {}
  // The size of the filled cell along the list. Asked only in a list with dynamic size.
  virtual double DynamicCalculatorSize();
  virtual void SetDynamicCalculatorSize();

  // Null, and an error in the log, without a row. Throws for a row of another class.
  template <class T>
  T* GetData() const {
    return HasData() ? &dynamic_cast<T&>(*data) : nullptr;
  }

  // Called by the list that takes the cell.
  void Join(ScrollerEX& list);
  void Loading(const CellRow& row);
  void Release();
  void WillRecycle();

 protected:
  // Loads the parts of a row that take time. After every co_await, go on only `if (load.IsLatest())`: the
  // cell may show another row by then.
  virtual Task<> DynamicLoading(CellRow row, LatestCall::Ticket load);
  virtual void DynamicRelease() {}

  // An override has to call it.
  void OnEnable() override;
  void OnDestroy() override { loads_.Drop(); }

  CellRow data;
  QPointer<ScrollerEX> scrollerEX;

 private:
  bool HasData() const;
  // An article becomes longer while it is read.
  void GrowRow();
  Task<> RunLoading(CellRow row);
  void ShowLoading(bool shown);

  LatestCall loads_;
  CellRow waitLoading_;
  QPointer<QQuickItem> madeLoading_;
  Subscription taps_;
};

// The cell for rows from MakeRow and MakeRows.
template <class Record>
class RecordCell : public ScrollerCellViewEX {
 public:
  void SetData(const CellRow& row) override {
    ScrollerCellViewEX::SetData(row);
    RefreshCellView();
  }
  void RefreshCellView() override {
    if (data) Show(Shown());
  }

 protected:
  virtual void Show(const Record& record) = 0;
  // The record that the cell shows. Call it only while the cell has a row.
  Record& Shown() const { return dynamic_cast<RecordRow<Record>&>(*data).Record; }
};
