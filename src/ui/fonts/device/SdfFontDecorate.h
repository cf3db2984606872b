#pragma once

// Draws a free text with the device's fonts, and loads another when the text has a character that they lack.
// Without such fonts the text keeps its own. Nothing in the client places it.

#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"

class SdfFontDecorate : public SceneComponent {
 public:
  Part<TextItem> EmojiText{this, "EmojiText"};

 protected:
  void OnCreate() override;

 private:
  static void FitFont(TextItem& text);
};
