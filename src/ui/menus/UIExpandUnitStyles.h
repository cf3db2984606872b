/*
 * Declares two entries for a menu, each a plain record paired with a RecordUnit that takes that
 * record through its Show override. The record carries what varies from entry to entry, including
 * the action for a tap, while the unit holds its parts and the subscription. The styles share no
 * state and differ in their extras: the first has gradient colours, a texture and an on/off red
 * dot, the second a picture with a path to fall back on and a numeric tip.
 */
#pragma once

// Two more looks for the entries of an expandable menu. Nothing in the client places them.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/TextItem.h"
#include "ui/effects/UIGradient.h"
#include "ui/menus/UIExpandUnit.h"
#include "ui/pictures/PictureSlot.h"

struct UIExpandUnitStyle01ViewData {
  // Empty unless the caller sets it, and calling an empty std::function throws, so test it before
  // the call.
  std::function<void()> OnClickAction;
  QString Name;
  bool IsShowReddot = false;
  // Colour keys
  QString BackgroundImageColor01;
  QString BackgroundImageColor02;
  QUrl TextureImage;
  QUrl IconImage;
};

class UIExpandUnitStyle01 : public RecordUnit<UIExpandUnitStyle01ViewData> {
 public:
  Part<ButtonItem> UnitButton{this, "UnitButton"};
  Part<UIGradient> BackgroundImageGradient{this, "BackgroundImageGradient"};
  Part<PictureItem> TextureImage{this, "TextureImage"};
  Part<PictureItem> IconImage{this, "IconImage"};
  Part<TextItem> NameText{this, "NameText"};
  Part<QQuickItem> ReddotObj{this, "ReddotObj"};

  void InitializeView() override;

 protected:
  void Show(const UIExpandUnitStyle01ViewData& record) override;

 private:
  // Declared after the parts, so it is destroyed before them when the unit goes.
  Subscription taps_;
};

struct UIExpandUnitStyle02ViewData {
  std::function<void()> OnClickAction;
  QString Name;
  QString IconImagePath;  // asked for when there is no picture
  QUrl IconImage;
  int TipCount = 0;
};

class UIExpandUnitStyle02 : public RecordUnit<UIExpandUnitStyle02ViewData> {
 public:
  Part<ButtonItem> UnitButton{this, "UnitButton"};
  Part<PictureSlot> IconImage{this, "IconImage"};
  Part<TextItem> NameText{this, "NameText"};
  Part<QQuickItem> TipObject{this, "TipObject"};
  Part<TextItem> TipText{this, "TipText"};

  void InitializeView() override;

 protected:
  void Show(const UIExpandUnitStyle02ViewData& record) override;

 private:
  // As in the first style, it has to stay below the parts to be destroyed before them.
  Subscription taps_;
};
