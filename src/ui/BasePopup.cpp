#include "ui/BasePopup.h"

void BasePopup::BindClose(Action closeAction, Background background) {
  CloseAction = std::move(closeAction);
  if (std::exchange(isCloseBound_, true)) return;
  OnTap(CloseBtn, &BasePopup::ClickCloseBtn);
  if (background == Background::Closes) OnTap(BackgroundBtn, &BasePopup::ClickCloseBtn);
}
