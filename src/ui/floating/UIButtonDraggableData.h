#pragma once

// One button of a floating group. What is left empty doesn't show.

#include <QString>
#include <functional>

#include "engine/assets/Assets.h"

struct UIButtonDraggableData {
  QString Key;
  QString NameText;
  QString ContentText;
  QString ReddotText;

  // The built-in icon: a name of the icon font, or a sprite.
  QString IconName;
  Sprite IconSprite;
  // These take its place. The first two are addresses or paths of the server, the third is a sheet key.
  QString ImgUrl;
  QString GifImageUrl;
  QString AnimAddresableName;

  // The deadline in Unix milliseconds.
  int64_t Countdown = 0;
  std::function<void()> CountdownEndAction;

  // It stays when the group is collapsed.
  bool IsNoCollapse = false;
  std::function<void()> OnClickAction;
};
