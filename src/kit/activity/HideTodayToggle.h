#pragma once

// The tick with which the player hides a popup for the rest of the day.

#include "ui/UIComponent.h"

class HideTodayToggle : public UIComponent {
 public:
  // The key is one of PreferenceData's.
  void SetData(const QString& key, bool isOffered = true);

 protected:
  void OnCreate() override;

 private:
  QString key_;
  Part<ButtonItem> button_{this, "NotShowButton"};
  Property<bool> isChecked_{this, "checked"};
};
