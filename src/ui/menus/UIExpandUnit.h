#pragma once

// The base of what shows an entry of an expandable menu. Nothing in the client places it.

#include "engine/Clock.h"
#include "engine/scene/SceneComponent.h"
#include "ui/menus/UIExpandUnitData.h"

class UIExpandUnit : public SceneComponent {
 public:
  // The name of the template that it was made from.
  const QString& TypeKey() const { return typeKey_; }
  UIExpandUnit& SetBindData(ExpandEntry data);
  const ExpandEntry& BindData() const { return bindData_; }

  // Called once, when the entry is bound.
  virtual void InitializeView() { WarnWithoutData(); }
  // Called after the entry has been changed, also while the unit is hidden: it may feed a badge elsewhere.
  virtual void UpdateView() { WarnWithoutData(); }

 protected:
  void OnDestroy() override { SetBindData(nullptr); }

 private:
  friend class UIExpand;
  void RefreshSoon();
  void WarnWithoutData() const;

  QString typeKey_;
  ExpandEntry bindData_;
  Subscription changes_;
  ClockTimer refresh_;
};

// A unit that only has to say how its record looks.
template <class T>
class RecordUnit : public UIExpandUnit {
 public:
  void InitializeView() override { UpdateView(); }
  void UpdateView() override {
    if (const T* const record = BindData() ? BindData()->template GetViewData<T>() : nullptr) Show(*record);
  }

 protected:
  virtual void Show(const T& record) = 0;
};
