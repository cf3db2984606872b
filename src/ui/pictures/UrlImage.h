#pragma once

// A picture of a page at the page's width, with a placeholder when there is none. In a template: UrlPicture.

#include "engine/scene/SceneComponent.h"
#include "ui/pictures/PictureSlot.h"

class UrlImage : public SceneComponent {
 public:
  Part<PictureSlot> ActivityImage{this, "ActivityImage"};
  Part<QQuickItem> NoneImageObj{this, "NoneImageObj"};

  // The callback runs when a load has ended either way; an empty address starts none.
  void SetData(const QString& imgeUrl, std::function<void()> callback = {});

 protected:
  void OnCreate() override;
};
