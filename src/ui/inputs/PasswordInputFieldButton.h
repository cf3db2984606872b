#pragma once

// The eye that shows and hides the password of the text field in which it lies. A password begins hidden.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"

class PasswordInputFieldButton : public SceneComponent {
 public:
  Part<ButtonItem> ShowPasswordBtn{this, "ShowPasswordBtn"};
  Part<QQuickItem> EyeClose{this, "EyeClose", Optional};
  Part<QQuickItem> EyeOpen{this, "EyeOpen", Optional};

  // Whether the password can be read.
  bool IsOpen() const;
  void ClickEyeButton() { SetOpen(!IsOpen()); }

 protected:
  void OnCreate() override;

 private:
  void SetOpen(bool open);

  Subscription clicked_;
};
