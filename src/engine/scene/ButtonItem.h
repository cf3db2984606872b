#pragma once

// What the player taps. It looks like what its template draws into it.

#include "engine/Event.h"
#include "engine/scene/PointerTarget.h"

class ButtonItem : public QQuickItem, public PointerTarget {
  Q_OBJECT
  Q_PROPERTY(bool pressed READ IsPressed NOTIFY PressedChanged)
  // False while it can't be used; it then still keeps presses from what lies below.
  Q_PROPERTY(bool interactable READ IsInteractable WRITE SetInteractable NOTIFY InteractableChanged)
  // Its routine is under way.
  Q_PROPERTY(bool busy READ IsBusy WRITE SetBusy NOTIFY BusyChanged)

 public:
  explicit ButtonItem(QQuickItem* parent = nullptr);
  ~ButtonItem() override;

  // Every one that exists.
  static const std::vector<ButtonItem*>& All();

  Event<> Clicked;

  // What it is for, whichever object shows it: its own name and those of the units around it, with the
  // subjects that they stand for.
  size_t Name() const;
  // Whether it belongs to a row that has told what it stands for.
  bool HasSubject() const;
  void ForgetName() { name_ = 0; }

  // As a key does it that stands for the button.
  void Click();

  bool IsPressed() const { return pressed_; }
  bool IsInteractable() const { return interactable_; }
  void SetInteractable(bool interactable);
  bool IsBusy() const { return busy_; }
  void SetBusy(bool busy);
  // Of a button whose template has a "text"; throws for another.
  void SetCaption(const QString& caption);

  bool TakesPress() const override { return true; }
  void OnPress(const PointerEvent& event) override;
  void OnPressCancelled() override;
  void OnRelease(const PointerEvent& event) override;
  void OnClick(const PointerEvent& event) override;
  bool ActsOnClick() const override { return true; }

 Q_SIGNALS:
  void PressedChanged();
  void InteractableChanged();
  void BusyChanged();
  void clicked();

 private:
  void SetPressed(bool pressed);
  void Act();

  size_t index_ = 0;
  mutable size_t name_ = 0;
  bool pressed_ = false;
  bool interactable_ = true;
  bool busy_ = false;
};
