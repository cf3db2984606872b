#pragma once

// RewardHero gives a screen the parts of the RewardHero in its template. That is no component, so its parts
// belong to the screen:
//
//   RewardHero Hero{this};
//   Hero.ShowMoney(bonus, /*isDue=*/true);

#include "engine/scene/Property.h"
#include "ui/UIComponent.h"
#include "ui/art/CountUpItem.h"
#include "ui/text/Money.h"

struct RewardHero {
  explicit RewardHero(SceneComponent* owner)
      : Caption(owner, "HeroCaption"),
        Amount(owner, "HeroAmount"),
        Note(owner, "HeroNote"),
        IsDue(owner, "Hero", "due") {}

  void ShowMoney(const Decimal& amount, bool isDue = false) const {
    // Only an amount that the player can claim counts up.
    Amount->CountTo(amount, Money::Text, isDue ? 0.8 : 0);
    IsDue.Set(isDue);
  }

  // Shows what an offer may bring while there is nothing to claim: "Get up to 8%".
  void ShowRate(const Decimal& percent) const {
    Caption->SetText(TextOf("ActivityUpTo"));
    Amount->CountTo(percent, [](const Decimal& rate) { return Money::Figure(rate) + u'%'; }, 0);
    IsDue.Set(false);
  }

  Part<TextItem> Caption;
  Part<CountUpItem> Amount;
  Part<TextItem> Note;
  Property<bool> IsDue;
};
