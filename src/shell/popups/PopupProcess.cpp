/*
 * Keeps the popups of pushes in one list, each with a session ticket, until they are triggered.
 */
#include "shell/popups/PopupProcess.h"

#include "app/UIGlobal.h"
#include "services/PlayerSession.h"

namespace {

struct HeldPush {
  std::function<void()> Handler;
  PlayerSession::Ticket Session{};
};

std::vector<HeldPush> heldPushes;

}  // namespace

void PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent(std::function<void()> endAction) {
  UIGlobal::IsPlayGameWndExit = false;
  if (endAction) endAction();
}

void PopupProcess::RegisterWebSocketEvent(std::function<void()> handler) {
  if (handler) heldPushes.push_back({std::move(handler)});
}

void PopupProcess::TriggerWebSocketEvents() {
  // The list is emptied before the first handler runs, so a push registered by a handler waits for
  // the next call.
  for (const HeldPush& push : std::exchange(heldPushes, {})) {
    if (push.Session.IsCurrent()) Guarded("the popup of a push", push.Handler);
  }
}
