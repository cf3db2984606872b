#pragma once

// The player's invitation link with its copy button. It sets itself up, as do the SocialButtons below it.

#include "ui/UIComponent.h"

class ProxyLinkInfo : public UIComponent {
 public:
  Part<TextItem> ShowLinkText{this, "LinkTxt"};
  Part<ButtonItem> CopyLinkButton{this, "CopyBtn"};

  void SetLinkInfo();

 protected:
  void OnCreate() override;

 private:
  void ClickCopyUrlBtn();

  QString shareUrl_;
};
