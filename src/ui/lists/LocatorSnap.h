#pragma once

// Settles on the row under the middle of the view and glides it to the view's start. In a looping list
// `direction` says where the row is looked for and where it goes: the middle, the start or the end.

#include "ui/lists/CellViewSnap.h"

class LocatorSnap : public CellViewSnap {
  Q_OBJECT
  Q_PROPERTY(DirectionType direction MEMBER Direction)

 public:
  using CellViewSnap::CellViewSnap;

  enum DirectionType { Center, Forward, Afterward };
  Q_ENUM(DirectionType)

  DirectionType Direction = Center;

  void JumpToDataIndex(int dataIndex, std::function<void()> completion) override;

 protected:
  void OnEndDragDragSnap(const PointerEvent& event) override;

 private:
  void SettleOn(int entry);
};
