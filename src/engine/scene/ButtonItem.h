#pragma once

// A button. It has no look of its own: its template draws into it.

#include "engine/Event.h"
#include "engine/scene/PointerTarget.h"

class ButtonItem : public QQuickItem, public PointerTarget {
  Q_OBJECT
  Q_PROPERTY(bool pressed READ IsPressed NOTIFY PressedChanged)
  // False while it can't be used; it then still keeps presses from what lies below.
  Q_PROPERTY(bool interactable READ IsInteractable WRITE SetInteractable NOTIFY InteractableChanged)
  // True while the routine that its last tap started is under way.
  Q_PROPERTY(bool busy READ IsBusy WRITE SetBusy NOTIFY BusyChanged)

 public:
  explicit ButtonItem(QQuickItem* parent = nullptr);
  ~ButtonItem() override;

  // Every one that exists.
  static const std::vector<ButtonItem*>& All();

  Event<> Clicked;

  // Identifies what the button is for, whichever object shows it: a digest of its own name and those of the
  // units around it, with the subjects that they stand for.
  size_t Name() const;
  // Whether the button belongs to a row that has named its subject: see SceneObject::SetSubject.
  bool HasSubject() const;
  void ForgetName() { name_ = 0; }

  // Clicks the button from code, as a key that stands for it does.
  void Click();

  bool IsPressed() const { return pressed_; }
  bool IsInteractable() const { return interactable_; }
  void SetInteractable(bool interactable);
  bool IsBusy() const { return busy_; }
  void SetBusy(bool busy);
  // Sets the caption of a button whose template has a "text". Throws for any other button.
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
