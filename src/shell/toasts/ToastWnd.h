#pragma once

// Stacks toasts in the order in which they come. When the area is full, the rest waits until every line has
// faded out, and then begins anew. It stands at the foot of the screen, or at the head while the player is
// busy at the foot.

#include <deque>

#include "engine/Clock.h"
#include "engine/scene/Property.h"
#include "engine/scene/Scene.h"
#include "shell/toasts/ToastUnit.h"

class ToastWnd : public SceneComponent {
 public:
  Part<TemplateItem> ToastUnitTemplate{this, "ToastUnitTemplate"};
  Part<QQuickItem> UnitGroupRect{this, "UnitGroupRect"};  // its height is the limit
  Part<QQuickItem> VerticalGroup{this, "VerticalGroup"};

  void RecordToastMessage(ToastData data);
  // Moves the toasts to the head of the screen, because something has just opened at its foot.
  void MoveToHead() { isAtHead_.Set(true); }
  // Nothing in the client calls it.
  double GroupWidth() const { return UnitGroupRect->width(); }
  // Raises the lower edge of the area by that much above where the template has it. Nothing in the client
  // calls it.
  void SetToastWndHeight(double height) { raisedByProperty_.Set(height); }

 protected:
  void OnDisable() override;

 private:
  void UpdateToast();
  void ChoosePlace();
  Task<> MakeToastUnit(ToastData data);
  void CloseToastUnits();
  void DeleteToastUnit();

  std::shared_ptr<ToastUnit> ModelToast;  // never shown: it measures the others
  std::deque<ToastData> ToastDatas;
  std::vector<std::shared_ptr<ToastUnit>> ToastUnits;
  double AllUnitHeight = 0;
  QString Notice;  // the text queued last, until the newest line begins to fade out
  // Runs only for a moment after a line was added, so that lines come one after another.
  std::optional<ClockTimer> tick_;
  Property<bool> isAtHead_{this, "UnitGroupRect", "atHead"};
  Property<double> raisedByProperty_{this, "UnitGroupRect", "raisedBy"};
};
