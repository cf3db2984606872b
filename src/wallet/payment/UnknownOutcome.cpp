/*
 * Shows a prompt whose confirm button leads to the player's transactions.
 */
#include "wallet/payment/UnknownOutcome.h"

#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

namespace {

// Does nothing without a lobby scene. The function hands itself to PassesLoginGate, and this call
// opens the transactions only if the gate lets it through.
void OpenTransactions() {
  LobbyScene* const lobby = LobbyScene::Instance();
  if (lobby && LobbyScene::PassesLoginGate(OpenTransactions)) lobby->OpenAccountDetailWnd();
}

}  // namespace

void TellUnknownOutcome(const char* contentKey) {
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("OrderOutcomeUnknown"),
                                           .Content = TextOf(contentKey),
                                           .ComfirmAction = OpenTransactions,
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("AccountDetailWndTitle"),
                                           .OpenBackgroundClose = false});
}
