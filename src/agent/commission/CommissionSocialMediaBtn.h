#pragma once

// Opens the share page of the network that its template names, with the player's link.

#include "ui/UIComponent.h"

class CommissionSocialMediaBtn : public UIComponent {
 public:
  Part<ButtonItem> UnitBtn{this, "UnitBtn"};

 protected:
  void OnCreate() override { OnTap(UnitBtn, &CommissionSocialMediaBtn::ClickUnitBtn); }

 private:
  void ClickUnitBtn();

  Property<QString> network_{this, "name"};
};
