#pragma once

// Decides on which row a list settles after a drag, and tells the screen: `snap: RangeSnap {}` in the list's
// template. This base only keeps the selection and moves nothing.

#include <QObject>
#include <functional>

#include "engine/scene/PointerTarget.h"

class ScrollerEX;

class CellViewSnap : public QObject {
  Q_OBJECT
  Q_PROPERTY(double triggerOffset MEMBER TriggerOffset)
  Q_PROPERTY(bool disableDragging MEMBER IsDisableDragging)

 public:
  using QObject::QObject;
  using DragAction = std::function<void(const PointerEvent&, int dataIndex, int cellIndex)>;
  using JumpAction = std::function<void(int dataIndex, int lastDataIndex)>;

  DragAction ActOnBeginDragSnap;
  DragAction ActOnDragSnap;
  DragAction ActOnEndDragSnap;
  // Whenever a row is selected; the last one is -1 the first time.
  JumpAction ActOnJumpsSnap;

  // How far a finger has to go for a RangeSnap to change the row.
  double TriggerOffset = 30;
  bool IsDisableDragging = false;
  int LastSelectDataIndex = -1;
  int SelectDataIndex = -1;
  // An entry of the list's PostIndex.
  int SelectCellIndex = -1;

  // Set by the list.
  ScrollerEX* List = nullptr;
  int MaxDataElements = 0;

  void OnBeginDrag(const PointerEvent& event);
  void OnDrag(const PointerEvent& event);
  void OnEndDrag(const PointerEvent& event);
  virtual void JumpToDataIndex(int dataIndex, std::function<void()> completion);

 protected:
  virtual void OnBeginDragSnap(const PointerEvent&) {}
  virtual void OnDragSnap(const PointerEvent&) {}
  // Called only after a drag has begun, and only for a list with rows.
  virtual void OnEndDragDragSnap(const PointerEvent&) {}

  void Select(int dataIndex, const std::function<void()>& completion = {});
  // The last entry of PostIndex that starts before the position or just after it, or the first.
  int EntryAt(double position) const;

 private:
  void Tell(const DragAction& action, const PointerEvent& event) const;

  bool isDragging_ = false;
};
