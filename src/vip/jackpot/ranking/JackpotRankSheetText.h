#pragma once

// Keeps an object behind the last word of a text, on its last line. Nothing in the client places it.

#include "ui/UIComponent.h"

class JackpotRankSheetText : public UIComponent {
 public:
  Part<TextItem> MainText{this, "MainText"};
  Part<QQuickItem> MainObjRect{this, "MainObjRect"};

 protected:
  void OnCreate() override;

 private:
  void Place();

  QObject connections_;
};
