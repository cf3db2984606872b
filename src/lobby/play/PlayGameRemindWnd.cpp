/*
 * Fills the popup with one text and binds the caller's action to its closing, which the confirm
 * button starts.
 */
#include "lobby/play/PlayGameRemindWnd.h"

REGISTER_COMPONENT(PlayGameRemindWnd);

void PlayGameRemindWnd::OnCreate() {
  OnTap(ConfirmButton, [this] { Close(); });
}

void PlayGameRemindWnd::SetData(const QString& contentText, Action closeAction) {
  BindClose(std::move(closeAction), Background::Stays);
  ContentText->SetText(contentText);
}
