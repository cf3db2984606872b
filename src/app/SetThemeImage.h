#pragma once

// SetThemeImage exchanges every picture in its object, when that is created, for the sprite of the same file
// name in the downloaded atlases. Hidden pictures count too, so the states of buttons and toggles change with
// the rest. Nothing in the client places it.

#include "engine/scene/SceneComponent.h"

class PictureItem;

class SetThemeImage : public SceneComponent {
 protected:
  void OnCreate() override;
  virtual void Exchange(PictureItem& picture, const QString& spriteName);

 private:
  void ExchangeAll(QQuickItem* item);
};
