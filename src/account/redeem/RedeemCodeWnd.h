#pragma once

// The window in which a player turns a code that the site has handed out into its rewards.

#include "services/PlayerSession.h"
#include "services/account/RedeemCodes.h"
#include "ui/inputs/InputFieldButton.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/web/BaseCanvasUsedWebviewWnd.h"

class RedeemCodeWnd : public BaseCanvasUsedWebviewWnd {
 public:
  Part<PictureSlot> CoverImage{this, "CoverImage"};
  Part<InputFieldButton> CodeInputBtn{this, "CodeField"};
  Part<ButtonItem> SubmitButton{this, "SubmitButton"};
  Part<QQuickItem> Rules{this, "Rules"};
  Part<TextItem> DescriptionText{this, "DescriptionText"};

  void SetData(Action backAction);
  void SetWebView(const QString& content, int baseFontSize) override;

 private:
  Task<> LoadHeader();
  Task<> Submit();
  void ShowRewards(const std::vector<RedeemCodeData>& rewards, const PlayerSession::Owner& owner);

  bool isSubmitting_ = false;
};
