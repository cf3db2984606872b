#include "ui/BasePopup.h"

#include "engine/scene/PointerRouter.h"

void BasePopup::BindClose(Action closeAction, Background background) {
  CloseAction = std::move(closeAction);
  if (std::exchange(isCloseBound_, true)) return;
  OnTap(CloseBtn, &BasePopup::ClickCloseBtn);
  if (background == Background::Stays) return;
  OnTap(BackgroundBtn, [this] {
    if (!PointerRouter::EndedTyping()) ClickCloseBtn();
  });
}
