#pragma once

// The site's pool on reels that roll when it changes. It works by itself wherever a template has it, and
// shows no digits while the site has named no figure.

#include "core/numbers/Decimal.h"
#include "engine/scene/Sight.h"
#include "ui/UIComponent.h"

class JackpotPrizePoolAmount : public UIComponent {
 public:
  // A whole number in groups.
  static QString FormatAmount(const Decimal& amount);

  // For whoever has fetched the activities' infos; the store announces only pushed figures.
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
  // Turning true spins all reels once.
  Property<bool> isSeen_{this, "seen"};
};
