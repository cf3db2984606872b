#pragma once

// The site's pool on reels that roll when it changes. It works by itself wherever a template has it, and
// shows no digits while the site has named no figure.

#include "core/numbers/Decimal.h"
#include "engine/scene/Sight.h"
#include "ui/UIComponent.h"

class JackpotPrizePoolAmount : public UIComponent {
 public:
  // The amount as a whole number, with its digits in groups.
  static QString FormatAmount(const Decimal& amount);

  // Shows the store's figure. Call it after fetching the activities' infos, because the store announces only
  // pushed figures.
  void Refresh();

 protected:
  void OnCreate() override;
  void OnEnable() override { Refresh(); }

 private:
  FramesInSight firstSight_;
  ClockTimer sightLasts_;
  Property<QString> sign_{this, "sign"};
  Property<QString> figure_{this, "figure"};
  Property<bool> rolls_{this, "rolls"};
  // All reels spin once when this becomes true.
  Property<bool> isSeen_{this, "seen"};
};
