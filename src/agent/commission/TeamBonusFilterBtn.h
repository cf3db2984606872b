#pragma once

// A button that chooses the period of the settlements. Its action may be
// CommissionBonusPage::ClickBonusFilterBtn. Nothing in the client places it.

#include "services/activity/referral/Commission.h"
#include "ui/UIComponent.h"

class TeamBonusFilterBtn : public UIComponent {
 public:
  Part<ButtonItem> UnitBtn{this, "UnitBtn"};
  Part<TextItem> FilterText{this, "FilterText"};
  Part<TextItem> SelectFilterText{this, "SelectFilterText"};
  Part<QQuickItem> SelectObj{this, "SelectObj"};

  using ClickPeriod = std::function<void(CommissionDateType)>;
  void SetData(CommissionDateType type, ClickPeriod clickAction);
  void SelectFilterBtn(bool isSelect);

 protected:
  void OnCreate() override;

 private:
  void SetFilterText();

  CommissionDateType type_ = CommissionDateType::WEEK;
  ClickPeriod clickAction_;
};
