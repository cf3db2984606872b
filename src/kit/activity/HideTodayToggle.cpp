/*
 * Reads the tick as the opposite of PreferenceData's answer for the key, and hands a tapped change
 * back under the same key.
 */
#include "kit/activity/HideTodayToggle.h"

#include "data/PreferenceData.h"

REGISTER_COMPONENT(HideTodayToggle);

void HideTodayToggle::OnCreate() {
  OnTap(button_, [this] {
    isChecked_.Set(!isChecked_.Get());
    PreferenceData::IsShowToggleByToDay(key_, true, isChecked_.Get());
  });
}

void HideTodayToggle::SetData(const QString& key, bool isOffered) {
  key_ = key;
  isChecked_.Set(!PreferenceData::IsShowToggleByToDay(key));
  Object()->SetActive(isOffered);
}
