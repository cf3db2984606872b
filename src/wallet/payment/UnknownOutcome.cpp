#include "wallet/payment/UnknownOutcome.h"

#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

void TellUnknownOutcome(const char* contentKey) {
  const auto lookUp = [] {
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->OpenAccountDetailWnd();
  };
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("OrderOutcomeUnknown"),
                                           .Content = TextOf(contentKey),
                                           .ComfirmAction = lookUp,
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("AccountDetailWndTitle"),
                                           .OpenBackgroundClose = false});
}
