#include "ui/floating/UICollapseButtonDraggable.h"

#include "engine/scene/ContentBox.h"
#include "ui/floating/UICollapseButtonDraggableChild.h"

REGISTER_COMPONENT(UICollapseButtonDraggable);

namespace {

// A list that reaches both boundaries would otherwise turn without end.
constexpr int kTriggerPauseMilliseconds = 200;

}  // namespace

void UICollapseButtonDraggable::OnCreate() {
  UIButtonDraggable::OnCreate();
  isAtRest_ = restingProperty_.Get();
  CarryBy(*Handle);
  handleClicks_ = Handle->Clicked.Subscribe([this] {
    SwitchCollapse();
    Wake();
  });
  tabClicks_ = Tab->Clicked.Subscribe([this] {
    Wake();
    FoldByHand(false);
  });
  BoundaryTop->SetTriggerEnterAction([this](QQuickItem&) { Turn(false); });
  BoundaryBottom->SetTriggerEnterAction([this](QQuickItem&) { Turn(true); });
  Arrange();
}

void UICollapseButtonDraggable::SetData(const std::vector<UIButtonDraggableData>& datas) {
  while (UnitList.size() < datas.size()) AddUnit();
  for (size_t index = 0; index < UnitList.size(); ++index) {
    if (index < datas.size()) {
      UnitList[index]->SetData(datas[index]);
    } else {
      UnitList[index]->Clear();
    }
  }
  enableCollapse_ = datas.size() > 1;
  LayOutNow(ChildRoot.Get());
  Arrange();
  if (isAtRest_) Rest();
  if (HasNews(datas)) beckonsProperty_.Set(beckonsProperty_.Get() + 1);
}

bool UICollapseButtonDraggable::HasNews(const std::vector<UIButtonDraggableData>& datas) {
  bool hasNews = false;
  for (const UIButtonDraggableData& data : datas) {
    const QString says = data.ReddotText + data.ContentText;
    const auto [last, isNew] = lastSaid_.try_emplace(data.Key, says);
    hasNews |= isNew || (std::exchange(last->second, says) != says && !says.isEmpty());
  }
  return hasNews;
}

void UICollapseButtonDraggable::Rest() {
  isAtRest_ = true;
  const bool staysOpen = StaysOpen();
  const bool staysInSight = staysOpen || std::ranges::any_of(UnitList, [](const auto& unit) {
                              return !unit->IsClear() && unit->IsNoCollapse();
                            });
  restingProperty_.Set(!staysInSight);
  if (staysInSight) Collapse(!staysOpen);
}

// A single button has no handle, and so stays where the player puts it.
bool UICollapseButtonDraggable::StaysOpen() const {
  const auto count = std::ranges::count_if(UnitList, [](const auto& unit) { return !unit->IsClear(); });
  const bool areTooMany = count > mostOpenProperty_.Get();
  return standsOut_ && !(enableCollapse_ && isFoldedByPlayer_.value_or(areTooMany));
}

void UICollapseButtonDraggable::StandOut(bool standsOut) {
  if (std::exchange(standsOut_, standsOut) != standsOut) Rest();
}

void UICollapseButtonDraggable::FoldByHand(bool isFolded) {
  Collapse(isFolded);
  // Elsewhere the player opens the group only for a look, which changes nothing where it stands out.
  if (enableCollapse_ && (isFolded || standsOut_)) isFoldedByPlayer_ = isFolded;
}

void UICollapseButtonDraggable::Wake() {
  isAtRest_ = false;
  restingProperty_.Set(false);
  AwaitRest();
}

void UICollapseButtonDraggable::AddUnit() {
  const auto unit = Scene::Make<UICollapseButtonDraggableChild>(*UnitClone, ChildRoot.Get());
  CarryBy(*unit->ButtonComponent);
  QObject::connect(unit->Object(), &QQuickItem::heightChanged, &unitConnections_, [this] {
    if (IsAlive()) Stack();
  });
  UnitList.push_back(unit);
}

void UICollapseButtonDraggable::Collapse(bool isCollapse) {
  if (!enableCollapse_) return;
  isCollapse_ = isCollapse;
  Arrange();
}

void UICollapseButtonDraggable::OnDragAfter() {
  // A group at rest hides again with the next data, which would take this one from under the finger.
  isAtRest_ = false;
  if (!isCollapse_) FoldByHand(true);
  SenseBoundaries();
}

bool UICollapseButtonDraggable::IsShown(const UICollapseButtonDraggableChild& unit) const {
  // Buttons are folded away only where the group has a handle: nothing could bring them back otherwise.
  return !unit.IsClear() && (unit.IsNoCollapse() || !isCollapse_ || !enableCollapse_);
}

void UICollapseButtonDraggable::Arrange() {
  collapsedProperty_.Set(isCollapse_);
  Handle->setVisible(enableCollapse_);
  for (const auto& unit : UnitList) IsShown(*unit) ? unit->Show() : unit->Hide();
  Stack();
  SenseBoundaries();
  KeepInside();
}

double UICollapseButtonDraggable::LengthOfList() const {
  double length = 0;
  for (const auto& unit : UnitList) {
    if (IsShown(*unit)) length += unit->Object()->height();
  }
  return length;
}

double UICollapseButtonDraggable::RoomBelow() const {
  const QQuickItem* const parent = Object()->parentItem();
  return parent ? parent->height() - Object()->y() - Object()->height() : 0;
}

bool UICollapseButtonDraggable::Fits(bool rises) const {
  return LengthOfList() <= (rises ? Object()->y() : RoomBelow());
}

// The handle stays where it is, whichever way the list grows. One that is too long for either side stands on
// both. A single button that hangs leaves the handle's place free, and needn't move when others join it.
void UICollapseButtonDraggable::Stack() {
  std::vector<QQuickItem*> rows;
  if (enableCollapse_) rows.push_back(Handle.Get());
  for (const auto& unit : UnitList) {
    if (IsShown(*unit)) rows.push_back(unit->Object());
  }
  if (enableCollapse_ && !Fits(true) && !Fits(false)) {
    double below = LengthOfList();
    for (size_t next = 1; next < rows.size() && below > RoomBelow(); ++next) {
      below -= rows[next]->height();
      std::swap(rows[next - 1], rows[next]);
    }
  } else if (Rises()) {
    std::ranges::reverse(rows);
  }
  double height = 0;
  for (QQuickItem* row : rows) {
    row->setY(height);
    height += row->height();
  }
  ChildRoot->setHeight(height);
  ChildRoot->setY(enableCollapse_ ? -Handle->y() : Object()->height() - (Rises() ? height : 0));
}

// A single button is the whole list. It would jump from under the finger if it turned.
void UICollapseButtonDraggable::SenseBoundaries() {
  if (!enableCollapse_) return;
  BoundaryTop->Sense(*ChildRoot);
  BoundaryBottom->Sense(*ChildRoot);
}

void UICollapseButtonDraggable::Turn(bool rises) {
  const int64_t now = Clock::Instance().Milliseconds();
  if (now < lastTriggerTime_ || !Fits(rises)) return;
  lastTriggerTime_ = now + kTriggerPauseMilliseconds;
  risesProperty_.Set(rises);
  Stack();
}
