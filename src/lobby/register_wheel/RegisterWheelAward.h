#pragma once

// The popup that tells what the register wheel gave, and the cash voucher for registering: promised to a
// visitor or guest, and told as handed over when he has registered.

#include "engine/scene/Scene.h"
#include "services/activity/welcome/RegisterWheel.h"
#include "ui/BasePopup.h"

class RegisterWheelAward : public BasePopup {
 public:
  Part<TextItem> NickNameText{this, "NickNameText"};
  Part<TextItem> FundRewardsText{this, "FundRewardsText"};
  Part<QQuickItem> ListRoot{this, "ListRoot"};
  Part<TemplateItem> ListUnit{this, "ListUnit"};
  Part<ButtonItem> RegisterButton{this, "RegisterButton"};

  // `data` is the wheel's slice, and may be absent. The popup closes at once when there is nothing to award.
  void SetData(const Ref<RegisterWheelDetail>& data, bool hasArrived, Action closeAction);
  void ClickCloseBtn() override;

  struct Line {
    QString Art;
    const char* DirectionsKey;
    QString Award;
    // The fields below stay empty for an award that is only promised.
    const char* ButtonKey = nullptr;
    Action OnClickAction;
    QString Place;
  };

 private:
  void Register();
  Task<> Open(Ref<RegisterWheelDetail> data);
  static Line PromisedLine(const RegisterWheelDetail& slice);
  std::vector<Line> ArrivedLines(const RegisterWheelDetail& slice, bool standsAlone);
  Line VoucherLine(bool standsAlone);

  Property<bool> isReceived_{this, "received"};
  Property<int> lineCount_{this, "lineCount"};
};
