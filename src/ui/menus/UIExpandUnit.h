#pragma once

// The base of what shows an entry of an expandable menu.

#include "engine/Clock.h"
#include "engine/scene/SceneComponent.h"
#include "ui/menus/UIExpandUnitData.h"

class UIExpandUnit : public SceneComponent {
 public:
  UIExpandUnit& SetBindData(ExpandEntry data);
  const ExpandEntry& BindData() const { return bindData_; }

  // Once, when the entry is bound.
  virtual void InitializeView() { WarnWithoutData(); }
  // After the entry was changed, as soon as the unit can be seen.
  virtual void UpdateView() { WarnWithoutData(); }

 protected:
  void OnEnable() override { RefreshSoon(); }
  void OnDestroy() override { SetBindData(nullptr); }

 private:
  void RefreshSoon();
  void WarnWithoutData() const;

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
