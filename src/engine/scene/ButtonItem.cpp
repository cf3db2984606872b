#include "engine/scene/ButtonItem.h"

#include "engine/audio/ClickSound.h"

void ButtonItem::SetInteractable(bool interactable) {
  if (interactable_ == interactable) return;
  interactable_ = interactable;
  if (!interactable) SetPressed(false);
  Q_EMIT InteractableChanged();
}

void ButtonItem::SetBusy(bool busy) {
  if (busy_ == busy) return;
  busy_ = busy;
  Q_EMIT BusyChanged();
}

void ButtonItem::SetCaption(const QString& caption) {
  if (!setProperty("text", caption)) throw std::logic_error(objectName().toStdString() + " has no caption");
}

void ButtonItem::SetPressed(bool pressed) {
  if (pressed_ == pressed) return;
  pressed_ = pressed;
  Q_EMIT PressedChanged();
}

void ButtonItem::OnPress(const PointerEvent&) {
  SetPressed(interactable_);
}
void ButtonItem::OnPressCancelled() {
  SetPressed(false);
}
void ButtonItem::OnRelease(const PointerEvent&) {
  SetPressed(false);
}

void ButtonItem::OnClick(const PointerEvent&) {
  if (!interactable_) return;
  const QPointer<ButtonItem> self(this);
  if (PlayClickSound) PlayClickSound();
  Clicked.Raise();
  if (self) Q_EMIT clicked();
}
