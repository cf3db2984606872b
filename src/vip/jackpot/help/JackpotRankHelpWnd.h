/*
 * Binds the window's picture, day, prize sheet, row template and reload button to the scene.
 * SetData takes the back action, while Init needs no arguments and can therefore serve the reload
 * button too.
 */
#pragma once

// Explains the day's ranking, and lists the prize of each place.

#include "engine/scene/Scene.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/web/BaseCanvasUsedWebviewWnd.h"

class JackpotRankHelpWnd : public BaseCanvasUsedWebviewWnd {
 public:
  Part<PictureSlot> CoverImage{this, "CoverImage"};
  Part<TextItem> TimeText{this, "TimeText"};
  Part<QQuickItem> SheetObj{this, "SheetObj"};
  Part<QQuickItem> ItemParent{this, "ItemParent"};
  Part<TemplateItem> ItemTemplate{this, "ItemTemplate"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  Task<> SetData(Action backAction);

 private:
  static constexpr int kPageFontSize = 16;

  Task<> Init();

  Property<bool> hasFailed_{this, "failed"};
};
