#pragma once

// The popup with the wheel that a visitor may spin before he has an account.

#include "kit/wheel/Roulette.h"
#include "ui/BasePopup.h"
#include "ui/web/IWebview.h"

class PopupRegisterWheel : public BasePopup, public IWebview {
 public:
  PopupRegisterWheel() : IWebview(this) {}

  Part<TextItem> TitleText{this, "TitleText"};
  Part<Roulette> DiamondRoulette{this, "Wheel"};
  Part<TextItem> RegisterWheelContentText{this, "RegisterWheelContentText"};
  Part<ButtonItem> DrawBtn{this, "DrawBtn"};

  void SetData(Action backAction);
  void ClickCloseBtn() override;

 private:
  Task<> Open();
  Task<> ShowContentLine();
  Task<> ClickDrawBtn();
  Task<> ShowDrawEnd(Ref<RegisterWheelDetail> slice);

  Ref<RegisterWheelInfo> wheel_;
  Property<bool> isDrawing_{this, "drawing"};
};
