/*
 * Holds what the captcha pages share: SetBackground decodes the picture and records the captcha's
 * id and size, which the pages later use in their answers.
 */
#include "ui/captcha/VerificationPage.h"

#include "core/common/ImageTool.h"

void VerificationPage::OnCreate() {
  subscriptions_.push_back(RefreshBtn->Clicked.Subscribe([this] { ClickRefreshBtn(); }));
}

void VerificationPage::SetLocked(bool locked) {
  isLocked_ = locked;
  lockedProperty_.Set(locked);
}

bool VerificationPage::SetBackground(const VerificationInitialData& data) {
  const CaptchaData& captcha = *data.CaptchaData;
  const QImage picture = ImageTool::Base64ToSprite(captcha.BackgroundImage);
  // Leaves before the id, size and shown picture are touched.
  if (picture.isNull()) return false;
  id_ = data.Id;
  backgroundSize_ = SizeOf(picture, {captcha.BgImageWidth, captcha.BgImageHeight});
  BackgroundImage->SetImage(picture);
  backgroundSizeProperty_.Set(backgroundSize_);
  return true;
}

QSizeF VerificationPage::SizeOf(const QImage& picture, QSizeF stated) {
  // One missing side is enough to reject the stated size: 300 by 0 gives the picture's own.
  return stated.isEmpty() ? QSizeF(picture.size()) : stated;
}
