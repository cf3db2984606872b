#pragma once

// The base of popups. Its template is a PopupFrame, or has buttons of these names.

#include "ui/UIComponent.h"

class BasePopup : public ClosableComponent {
 public:
  Part<ButtonItem> CloseBtn{this, "CloseButton", Optional};
  Part<ButtonItem> BackgroundBtn{this, "BackgroundButton", Optional};

  // Called by the close button and by a tap beside the card, unless that tap only ends the typing.
  virtual void ClickCloseBtn() { Close(); }

 protected:
  enum class Background { Closes, Stays };

  // Stores the action and lets the buttons close the popup. Call it before the first wait.
  void BindClose(Action closeAction, Background background = Background::Closes);

 private:
  bool isCloseBound_ = false;
};
