#pragma once

// The base of the two advertisement popups: a poster that leads somewhere, and the ways to close it. Their
// template is an AdFrame.

#include "engine/scene/ScrollViewItem.h"
#include "services/rewards/ActivityType.h"
#include "ui/BasePopup.h"
#include "ui/pictures/PictureSlot.h"

class FullPageAd : public BasePopup {
 public:
  Part<ScrollViewItem> ScrollView{this, "AdScroll"};
  Part<PictureSlot> AdImage{this, "AdImage"};
  // The button that holds the poster. It shows the advertisement's name if the picture can't be loaded.
  Part<ButtonItem> AdImageButton{this, "AdImageButton"};
  Part<ButtonItem> AdNotShowToggle{this, "AdNotShowToggle"};

 protected:
  void OnCreate() override;
  virtual void ClickAdImage() = 0;

  // Shows the picture; if it can't be loaded, the name.
  void ShowPoster(const QString& url, const QString& name);
  bool IsToggleOn() const { return isToggleOn_.Get(); }
  // Opens the activity's page, or the list of all activities for one without a page.
  static void OpenActivity(ActivityType type, const QString& activityId);

 private:
  Property<bool> isToggleOn_{this, "hiddenToday"};
  Property<QString> name_{this, "adName"};
};
