#pragma once

// The window in which a player proves his phone number with a code and is paid the reward for it. It takes a
// mail address too, but no operation of the platform binds one, so there its button stays inactive.

#include "services/account/PlayerModels.h"
#include "services/activity/welcome/PlayerBonus.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/inputs/PhoneCodeInputField.h"
#include "ui/inputs/SmsCaptcha.h"

class SecurityCenterPhoneEmailWnd : public BaseCanvasWnd {
 public:
  Part<PhoneCodeInputField> PhoneFieldButton{this, "PhoneField"};
  Part<InputFieldButton> EmailFieldButton{this, "EmailField"};
  Part<TextItem> ErrorText{this, "ErrorText"};
  Part<SmsCaptcha> CaptchaObj{this, "CodeField"};
  Part<ButtonItem> RemindTextBtn{this, "RemindTextBtn"};
  Part<ButtonItem> EditBtn{this, "EditBtn"};

  Task<> SetData(bool isPhone, Action backAction);

 private:
  InputFieldButton& ContactField() const;
  void SetUpFields(const PlayerInfoData& player);
  void ShowError(bool isWrong);
  bool IsWellFormed() const;
  void ShowSubmitBtn();
  Task<> ShowAward();
  Task<> SendVerifyPhone();

  Ref<PlayerBonusConditionData> playerBonusData_;
  Property<bool> isPhone_{this, "isPhone"};
  Property<bool> isVerified_{this, "verified"};
  Property<bool> takesCode_{this, "takesCode"};
  Property<QString> awardText_{this, "award"};
};
