#pragma once

// How scrolled content moves along one axis: it follows the finger, rolls out, and springs back from beyond
// its ends. Offsets count from the content's start, in pixels.

struct ScrollAxis {
  double Offset = 0;
  double Velocity = 0;  // pixels a second
  double Range = 0;     // the content's size less the view's
  double View = 0;
  bool Elastic = true;
  bool Endless = false;

  double Clamped(double offset) const;
  // Negative before the start.
  double Overshoot() const { return Offset - Clamped(Offset); }
  bool CanMove(double by) const;
  bool IsResting() const { return Velocity == 0 && Overshoot() == 0; }

  // Content that shrank takes the offset with it.
  void Resize(double content, double view);
  void Pull(double by);
  void Step(double seconds);

 private:
  void Roll(double seconds);
  void Spring(double seconds);
};
