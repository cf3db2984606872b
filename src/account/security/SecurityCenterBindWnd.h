#pragma once

// The binding form of one withdrawal channel, as a window of its own.

#include "account/security/SecurityCenterBind.h"
#include "ui/BaseCanvasWnd.h"

class SecurityCenterBindWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> ChannelText{this, "ChannelText"};
  Part<SecurityCenterBind> Form{this, "Form"};

  void SetData(const MonetaryInfoData& data, const std::vector<BankListData>& banks,
               SecurityCenterBind::EditAction editAction, Action closeAction);
};
