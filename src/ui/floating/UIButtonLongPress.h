#pragma once

// A button that acts when it has been held long enough. In a template it is a HoldButton.

#include "engine/scene/ButtonItem.h"

class UIButtonLongPress : public ButtonItem {
  Q_OBJECT
  Q_PROPERTY(double holdTime MEMBER fHoldTime)
  // The part of the hold time that has passed; 0 while nobody holds it.
  Q_PROPERTY(double progress READ Progress NOTIFY ProgressChanged)

 public:
  using ButtonItem::ButtonItem;
  ~UIButtonLongPress() override;

  // Seconds.
  double fHoldTime = 1;

  Event<> _onTimingStrat;
  Event<double> _onTiming;  // the progress, once a frame
  Event<> _onLongPress;
  Event<double> _onTimingEnd;  // the seconds held
  // The press has ended, also after a long one.
  Event<> _onCancelLongPress;

  // Ends the timing and not the press.
  void stopTiming();
  double Progress() const { return timing_ && fHoldTime > 0 ? std::min(1.0, held_ / fHoldTime) : 0; }

  void OnPress(const PointerEvent& event) override;
  void OnPressCancelled() override;
  void OnRelease(const PointerEvent&) override { OnPressCancelled(); }
  bool TakesDrag(const PointerEvent&) override { return true; }
  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;

 Q_SIGNALS:
  void ProgressChanged();

 protected:
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void Time(double seconds);

  double held_ = 0;
  Subscription timing_;
};
