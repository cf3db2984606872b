#include "ui/pictures/UIImageUrlLoading.h"

void UIImageUrlLoading::OnCreate() {
  Initial();
  ShowLoading(false);
}

void UIImageUrlLoading::SetData(const QString& url, const QUrl& localSprite, bool showLoading,
                                std::function<void()> callback, bool initial) {
  if (initial) Initial();
  if (!localSprite.isEmpty()) TargetImage->SetFallback(localSprite);
  callback_ = std::move(callback);
  ShowLoading(showLoading);
  TargetImage->Load(url, {.Zoom = RemoteTexture::ZoomMode::ByRectWidth, .Done = [this](bool isShown) {
                            TargetImage->setVisible(isShown || !TargetImage->Fallback().isEmpty());
                            EndLoading();
                          }});
}

void UIImageUrlLoading::ShowLoading(bool isShow) {
  if (LoadingObject) LoadingObject->setVisible(isShow);
}

void UIImageUrlLoading::SetLocalIcon() {
  if (TargetImage->Fallback().isEmpty()) return;
  TargetImage->Load({});
  TargetImage->setVisible(true);
  ShowLoading(false);
}

void UIImageUrlLoading::EndLoading() {
  ShowLoading(false);
  // A copy: it may set new data.
  if (const auto callback = callback_) callback();
}

REGISTER_COMPONENT(UIImageUrlLoading);
