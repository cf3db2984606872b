#pragma once

// PaymentWnd is the base of the windows in which a deposit is paid. It has the way home, and shows the
// channel's picture and name.

#include "core/numbers/Decimal.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/pictures/PictureSlot.h"

class PaymentWnd : public BaseCanvasWnd {
 public:
  Part<ButtonItem> HomeBtn{this, "HomeBtn"};
  Part<PictureSlot> FullImage{this, "FullImage"};
  Part<TextItem> DepositWayOptionText{this, "DepositWayOptionText"};
  Part<TextItem> MoneyText{this, "MoneyText"};
  Part<QQuickItem> QRCodeObj{this, "QRCodeObj"};
  Part<PictureSlot> QRCodeImage{this, "QRCodeImage"};

 protected:
  void OnCreate() override;
  void ShowHead(const QString& name, const QString& picture, const Decimal& amount);
};
