#pragma once

// Floating buttons that move as one and fold away behind a handle. In a template it is a FloatingGroup.
//
//   Group->SetData({{.Key = "gifts", .IconName = "redeem", .Countdown = end, .OnClickAction = open}, ...});
//
// The list hangs from the handle, or rises from it once it has met the bottom of the screen. So that it
// covers nothing for long it soon rests, until a tap on its tab or something new brings it back. A button
// with IsNoCollapse stays in sight, and the others fold away.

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
  void SwitchCollapse() { Collapse(!isCollapse_); }
  bool IsCollapse() const { return isCollapse_; }
  bool EnableCollapse() const { return enableCollapse_; }
  bool Rises() const { return risesProperty_.Get(); }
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
};
