#pragma once

// The popup that tells, above a game, that the exchange's task is complete or has expired.

#include "ui/BasePopup.h"

class PlayGameRemindWnd : public BasePopup {
 public:
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> ConfirmButton{this, "ConfirmButton"};

  void SetData(const QString& contentText, Action closeAction);

 protected:
  void OnCreate() override;
};
