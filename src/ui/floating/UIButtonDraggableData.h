#pragma once

// The description of one button of a floating group. Parts that are left empty don't show.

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
  // The pictures below take the icon's place. The first two are addresses or paths of the server, the third
  // is a key of the template sheet.
  QString ImgUrl;
  QString GifImageUrl;
  QString AnimAddresableName;

  // The deadline in Unix milliseconds.
  int64_t Countdown = 0;
  std::function<void()> CountdownEndAction;

  // True for a button that stays visible when the group is collapsed.
  bool IsNoCollapse = false;
  std::function<void()> OnClickAction;
};
