/*
 * Loads a picture into a slot and falls back to a sprite of the skin when none comes. SetData
 * stores the callback and starts the load; its end sets the visibility, puts in the sprite if
 * needed, and then hides the loading sign and calls back.
 */
#include "ui/pictures/UIImageUrlLoading.h"

void UIImageUrlLoading::OnCreate() {
  LocalSprite = Object()->property("localSprite").toString();
  Initial();
  ShowLoading(false);
}

void UIImageUrlLoading::SetData(const QString& url, const QString& localSprite, bool showLoading,
                                std::function<void()> callback, bool initial) {
  if (initial) Initial();
  // An empty name keeps the former sprite.
  if (!localSprite.isEmpty()) LocalSprite = localSprite;
  callback_ = std::move(callback);
  ShowLoading(showLoading);
  TargetImage->Load(url, {.Zoom = RemoteTexture::ZoomMode::ByRectWidth, .Done = [this](bool isShown) {
                            TargetImage->setVisible(isShown);
                            if (!isShown) SetLocalIcon();
                            EndLoading();
                          }});
}

void UIImageUrlLoading::ShowLoading(bool isShow) {
  if (LoadingObject) LoadingObject->setVisible(isShow);
}

void UIImageUrlLoading::SetLocalIcon() {
  if (LocalSprite.isEmpty()) return;
  TargetImage->SetFallback(SkinSpriteUrl(LocalSprite));
  // When called after a failed load the slot is Failed already, and no second load is started.
  if (TargetImage->GetStatus() != PictureSlot::Failed) TargetImage->Load({});
  // Undoes the hiding by Done, but only if the skin has the sprite.
  TargetImage->setVisible(!TargetImage->Fallback().isEmpty());
  ShowLoading(false);
}

void UIImageUrlLoading::EndLoading() {
  ShowLoading(false);
  // A copy: it may set new data.
  if (const auto callback = callback_) callback();
}

REGISTER_COMPONENT(UIImageUrlLoading);
