#pragma once

// A reel of the relief draw. Its template draws the faces around "position", which counts faces and goes
// round and round.

#include "engine/Tween.h"
#include "ui/UIComponent.h"

class InfiniteSlotMachine : public UIComponent {
 public:
  void SetData(const QStringList& faces);
  // Spins until it is stopped.
  void Player();
  // Lets the reel run on to the face at that index, where it rests.
  void Stop(int index);

 protected:
  void OnDestroy() override;

 private:
  Property<QStringList> faces_{this, "faces"};
  Property<double> position_{this, "position"};
  Property<bool> isSpinning_{this, "spinning"};
  Subscription spin_;
  Tween landing_;
};
