#pragma once

// The row of one withdrawal channel, with the account that is bound to it.

#include "services/wallet/WithdrawModels.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class SecurityCenterAccountUnit : public UIComponent {
 public:
  Part<ButtonItem> UnitBtn{this, "UnitBtn"};
  Part<PictureSlot> IconImage{this, "IconImage"};
  Part<TextItem> TitleText{this, "ChannelName"};
  // Room below the row, for a form that opens in place.
  Part<QQuickItem> Drawer{this, "Drawer"};

  Action ClickAction;

  void SetData(bool isFiatMoney, const MonetaryInfoData& data);
  const MonetaryInfoData& InfoData() const { return infoData_; }

 protected:
  void OnCreate() override;

 private:
  MonetaryInfoData infoData_;
  Property<bool> isBound_{this, "bound"};
  Property<QStringList> infoTitles_{this, "infoTitles"};
  Property<QStringList> infoValues_{this, "infoValues"};
};
