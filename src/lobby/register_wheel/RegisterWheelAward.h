#pragma once

// What the register wheel gave, and the cash voucher for registering: promised to a visitor or guest, and
// told as handed over when he has registered.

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

  // Closes at once when there is nothing to award. The slice may be absent.
  void SetData(const Ref<RegisterWheelDetail>& data, bool hasArrived, Action closeAction);
  void ClickCloseBtn() override;

  struct Line {
    QString Art;
    const char* DirectionsKey;
    QString Award;
    // What is only promised has neither a button nor a place.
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
