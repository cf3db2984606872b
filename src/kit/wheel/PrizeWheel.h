#pragma once

// A wheel of equal slices that turns until one of them is under its pointer. It knows no prizes and no
// server:
//
//   PrizeWheel { objectName: "Wheel"; slice: Component { SliceLabel { text: parent.prize } } }
//
//   Wheel->SetSlices({"x2", "5%", ...});
//   co_await Wheel->SpinTo(3);
//
// It asks for frames only while it spins.

#include "ui/UIComponent.h"

class PrizeWheel : public UIComponent {
 public:
  Part<ButtonItem> DrawBtn{this, "HubButton"};

  // One value for each slice, clockwise from the top. With new ones a wheel that stands returns to its start.
  void SetSlices(const QVariantList& slices);
  // Puts that slice under the pointer at once, unless the wheel spins.
  void PointTo(int slice);
  // Spins to that slice. Ends after the pause in which the slice is shown off.
  Task<> SpinTo(int slice);
  // Nothing in the client calls it.
  bool IsAnimation() const { return isAnimation_; }

 private:
  double AngleOf(int slice) const;

  bool isAnimation_ = false;
  Property<QVariantList> slices_{this, "slices"};
  Property<double> angle_{this, "angle"};
  Property<double> cheer_{this, "cheer"};
  Property<double> duration_{this, "duration"};
  Property<int> round_{this, "rounds"};
  Property<double> waitTimeShowEnd_{this, "pause"};
};
