#pragma once

// Floating buttons that move as one and fold away behind a handle. In a template it is a FloatingGroup.
//
//   Group->SetData({{.Key = "gifts", .IconName = "redeem", .Countdown = end, .OnClickAction = open}, ...});
//
// The list hangs from the handle, or rises from it once it has met the bottom of the screen. On a page where
// the group stands out it stays open until the player folds it. Elsewhere, so that it covers nothing for
// long, it soon rests until a tap on its tab brings it back. There a button with IsNoCollapse stays in sight,
// and the others fold away.

#include "engine/scene/Property.h"
#include "engine/scene/Scene.h"
#include "ui/floating/UIButtonDraggable.h"
#include "ui/floating/UIButtonDraggableData.h"
#include "ui/floating/UITriggerRelay.h"

class UICollapseButtonDraggableChild;

class UICollapseButtonDraggable : public UIButtonDraggable {
 public:
  Part<QQuickItem> ChildRoot{this, "ChildRoot"};
  Part<DraggableButtonItem> Handle{this, "Handle"};
  Part<TemplateItem> UnitClone{this, "UnitClone"};
  Part<ButtonItem> Tab{this, "Tab"};
  Part<UITriggerRelay> BoundaryTop{this, "BoundaryTop"};
  Part<UITriggerRelay> BoundaryBottom{this, "BoundaryBottom"};

  // Grows and never shrinks: those beyond the data are hidden and cleared.
  std::vector<std::shared_ptr<UICollapseButtonDraggableChild>> UnitList;

  void SetData(const std::vector<UIButtonDraggableData>& datas);
  void Show() { Object()->SetActive(true); }
  void Hide() { Object()->SetActive(false); }

  // Folds the group away or opens it. A single button never folds.
  void Collapse(bool isCollapse);
  // Does what a tap on the handle does.
  void SwitchCollapse() { FoldByHand(!isCollapse_); }
  bool IsCollapse() const { return isCollapse_; }
  bool EnableCollapse() const { return enableCollapse_; }
  bool Rises() const { return risesProperty_.Get(); }
  // Whether the page in front is one where the group stands out. What rest has folded unfolds there again,
  // and what the player has folded stays so.
  void StandOut(bool standsOut);
  void Wake();
  bool IsResting() const { return restingProperty_.Get(); }
  // Something is waiting behind the handle: it shows a dot while the group is collapsed, as does the tab.
  void SetReddot(bool isShow) { hasNewsProperty_.Set(isShow); }

 protected:
  void OnCreate() override;
  QRectF Body() const override { return {ChildRoot->position(), ChildRoot->size()}; }
  void OnDragAfter() override;
  void Rest() override;

 private:
  bool HasNews(const std::vector<UIButtonDraggableData>& datas);
  void FoldByHand(bool isFolded);
  bool StaysOpen() const;
  void AddUnit();
  bool IsShown(const UICollapseButtonDraggableChild& unit) const;
  void Arrange();
  double LengthOfList() const;
  double RoomBelow() const;
  bool Fits(bool rises) const;
  void Stack();
  void SenseBoundaries();
  void Turn(bool rises);

  bool isCollapse_ = false;
  bool isAtRest_ = false;
  bool standsOut_ = false;
  // What holds where the group stands out. Unset until the player first folds it, or opens it there.
  std::optional<bool> isFoldedByPlayer_;
  bool enableCollapse_ = false;
  int64_t lastTriggerTime_ = 0;  // until then the list doesn't turn again
  Subscription handleClicks_;
  Subscription tabClicks_;
  std::map<QString, QString> lastSaid_;  // by key
  QObject unitConnections_;
  Property<bool> hasNewsProperty_{this, "hasNews"};
  Property<bool> restingProperty_{this, "resting"};
  Property<int> beckonsProperty_{this, "beckons"};
  Property<bool> collapsedProperty_{this, "collapsed"};
  Property<bool> risesProperty_{this, "rises"};
  Property<int> mostOpenProperty_{this, "mostOpen"};
};
