#pragma once

// The club's levels side by side, a card for each with its privileges.

#include "core/common/Ref.h"
#include "ui/lists/ScrollerEX.h"
#include "vip/club/VIPMedal.h"

class VIPGradeStrip : public UIComponent {
 public:
  Part<ScrollerEX> GradeScrollerEX{this, "GradeScrollerEX"};
  Part<ButtonItem> GradeLeftBtn{this, "GradeLeftBtn"};
  Part<ButtonItem> GradeRightBtn{this, "GradeRightBtn"};

  // Fills the strip. It starts at the player's level (-1 for none), and stays where the player has left it
  // until that changes.
  void SetCellViewDatas(const Ref<VIPDetailData>& club, int ownPlace);

 protected:
  void OnCreate() override;

 private:
  void Step(int by) { GradeScrollerEX->JumpToDataIndex(VIPGradeUnitIndex.Get() + by); }

  Property<int> VIPGradeUnitIndex{this, "index"};
  Property<int> count_{this, "count"};
  Property<int> ownPlace_{this, "own"};
  Property<int> mostPrivileges_{this, "mostPrivileges"};
};
