#pragma once

// Turns pages: a drag moves the list one row back or on, or leaves it where it was.

#include "ui/lists/CellViewSnap.h"

class RangeSnap : public CellViewSnap {
  Q_OBJECT
  Q_PROPERTY(bool animated MEMBER IsAnimated)
  Q_PROPERTY(double snapTweenTime MEMBER SnapTweenTime)

 public:
  using CellViewSnap::CellViewSnap;

  bool IsAnimated = false;
  double SnapTweenTime = 0.3;

  void JumpToDataIndex(int dataIndex, std::function<void()> completion) override;

 protected:
  void OnBeginDragSnap(const PointerEvent& event) override;
  void OnEndDragDragSnap(const PointerEvent& event) override;

 private:
  QPointF dragStart_;
  int entry_ = -1;
};
