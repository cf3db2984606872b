/*
 * Keeps a list of all buttons and turns a tap or a call of Click into one action. The pointer
 * events move the pressed state, while OnClick and Click meet in Act, which tells the C++
 * listeners first and QML after them.
 */
#include "engine/scene/ButtonItem.h"

#include "engine/audio/ClickSound.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Wishes.h"

namespace {

// Never destroyed: the last buttons go with the program.
std::vector<ButtonItem*>& Buttons() {
  static auto* const buttons = new std::vector<ButtonItem*>;
  return *buttons;
}

}  // namespace

ButtonItem::ButtonItem(QQuickItem* parent) : QQuickItem(parent), index_(Buttons().size()) {
  Buttons().push_back(this);
}

ButtonItem::~ButtonItem() {
  // The last button fills the gap, so removal takes no search but changes the order of the list.
  // For the last button itself the first two lines change nothing.
  Buttons().back()->index_ = index_;
  Buttons()[index_] = Buttons().back();
  Buttons().pop_back();
}

const std::vector<ButtonItem*>& ButtonItem::All() {
  return Buttons();
}

size_t ButtonItem::Name() const {
  // Zero means not yet computed. The digest depends on the parents and their subjects, so after a
  // change of these it stays stale until ForgetName.
  if (name_) return name_;
  name_ = qHash(objectName());
  for (const QQuickItem* item = parentItem(); item; item = item->parentItem()) {
    if (const auto* const object = qobject_cast<const SceneObject*>(item))
      name_ = qHashMulti(name_, object->ComponentName(), object->Subject());
  }
  return name_;
}

bool ButtonItem::HasSubject() const {
  for (const QQuickItem* item = parentItem(); item; item = item->parentItem()) {
    if (const auto* const object = qobject_cast<const SceneObject*>(item);
        object && !object->Subject().isEmpty())
      return true;
  }
  return false;
}

void ButtonItem::SetInteractable(bool interactable) {
  if (interactable_ == interactable) return;
  interactable_ = interactable;
  // A button that is switched off under the finger must not stay pressed.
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
  Act();
}

void ButtonItem::Click() {
  if (Wishes::Takes(mapToScene(boundingRect().center()), this)) Act();
}

void ButtonItem::Act() {
  if (!interactable_) return;
  const Wishes::Tap tap(*this);
  // A handler of Clicked may destroy the button, and then the signal must not be emitted.
  const QPointer<ButtonItem> self(this);
  if (PlayClickSound) PlayClickSound();
  Clicked.Raise();
  if (self) Q_EMIT clicked();
}
