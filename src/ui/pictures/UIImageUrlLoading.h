#pragma once

// A picture from a server at its item's width, with a sprite of the skin in its place when there is none. In
// a template: UrlIcon.

#include "engine/scene/SceneComponent.h"
#include "ui/pictures/PictureSlot.h"

class UIImageUrlLoading : public SceneComponent {
 public:
  Part<PictureSlot> TargetImage{this, "TargetImage"};
  // Lies beside the image, not inside it, because the image is hidden during its first load.
  Part<QQuickItem> LoadingObject{this, "LoadingObject", Optional};
  QString LocalSprite;  // the name of a sprite that comes with the skin

  // The callback runs when the load has ended either way. With `initial` the image is hidden until then.
  void SetData(const QString& url, const QString& localSprite = {}, bool showLoading = true,
               std::function<void()> callback = {}, bool initial = false);

  void Initial() { TargetImage->setVisible(false); }
  void ShowLoading(bool isShow);
  void SetLocalIcon();
  void EndLoading();

 protected:
  void OnCreate() override;

 private:
  std::function<void()> callback_;
};

// The address of a sprite of the skin. Empty when no atlas holds the name.
QUrl SkinSpriteUrl(const QString& spriteName);
