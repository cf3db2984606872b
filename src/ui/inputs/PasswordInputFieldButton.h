#pragma once

// The eye that shows and hides the password of the text field in which it lies. A password begins hidden.

#include <QString>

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
  // For a password that was remembered, not typed: there is no eye until the player has replaced all of it.
  void ShieldRemembered();

 protected:
  void OnCreate() override;

 private:
  void SetOpen(bool open);
  void FollowText(const QString& text);

  bool isShielded_ = false;
  bool isAllSelected_ = false;
  Subscription clicked_, changed_, activated_;
};
