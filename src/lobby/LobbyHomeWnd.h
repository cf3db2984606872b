#pragma once

// The lobby's first page: the site's logo and name, and tiles that lead to the other windows.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/TextItem.h"
#include "ui/BaseCanvasWnd.h"

class LobbyHomeWnd : public BaseCanvasWnd {
 public:
  Part<PictureItem> Logo{this, "Logo"};
  Part<TextItem> SiteNameText{this, "SiteNameText"};
  // Each names its window in the property "opens".
  PartList<ButtonItem> Tiles{this, "Tile"};
  bool IsJumpToVIPRank = false;
  bool ForceClosePopShow = false;

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  std::vector<Subscription> clicks_;
};
