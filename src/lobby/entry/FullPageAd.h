#pragma once

// What the two advertisement popups share: a poster that leads somewhere, and the ways to close it. Their
// template is an AdFrame.

#include "engine/scene/ScrollViewItem.h"
#include "services/rewards/ActivityType.h"
#include "ui/BasePopup.h"
#include "ui/pictures/PictureSlot.h"

class FullPageAd : public BasePopup {
 public:
  Part<ScrollViewItem> ScrollView{this, "AdScroll"};
  Part<PictureSlot> AdImage{this, "AdImage"};
  // Also stands in for a picture that can't be had.
  Part<ButtonItem> AdImageButton{this, "AdImageButton"};
  Part<ButtonItem> AdNotShowToggle{this, "AdNotShowToggle"};

 protected:
  void OnCreate() override;
  virtual void ClickAdImage() = 0;

  // The name is read when there is no picture.
  void ShowPoster(const QString& url, const QString& name);
  bool IsToggleOn() const { return isToggleOn_.Get(); }
  // Its page, or the list of all when it has none.
  static void OpenActivity(ActivityType type, const QString& activityId);

 private:
  Property<bool> isToggleOn_{this, "hiddenToday"};
  Property<QString> name_{this, "adName"};
};
