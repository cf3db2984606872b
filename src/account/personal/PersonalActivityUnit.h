#pragma once

// The picture of the site's agent activity on the account page. A tap leads to inviting friends.

#include "services/activity/ActivityList.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class PersonalActivityUnit : public UIComponent {
 public:
  Part<ButtonItem> UnitBtn{this, "UnitBtn"};
  Part<PictureSlot> ActivityImage{this, "ActivityImage"};

  Task<> SetData(ActivityListData data);

 protected:
  void OnCreate() override { OnTap(UnitBtn, &PersonalActivityUnit::ClickActivityUnit); }

 private:
  void ClickActivityUnit();

  QString activityId_;
  LatestCall loads_;
};
