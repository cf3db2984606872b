#pragma once

// An example that plays by itself, again and again, while it can be seen. Its template has the timing, and
// says by the value of "Way" how far the figures have come.

#include "bonus_wallet/help/ExampleCard.h"

class Demonstration : public UIComponent {
 public:
  Part<ExampleCard> Example{this, "Example"};

 protected:
  // An override calls it last.
  void OnCreate() override;
  virtual void Show(double way) = 0;

  // The number at that part of the way between the two, rounded up.
  static int Between(int from, int to, double way);

 private:
  Part<FillItem> way_{this, "Way"};
};
