#pragma once

// The parts of a template's RewardHero. It is no component, so what lies in it belongs to the screen:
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
    // Only what is his runs up.
    Amount->CountTo(amount, Money::Text, isDue ? 0.8 : 0);
    IsDue.Set(isDue);
  }

  // What an offer may bring while it holds nothing: "Get up to 8%".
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
