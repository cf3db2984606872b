#pragma once

// The parts of a template's RewardHero. It is no component, so what lies in it belongs to the screen:
//
//   RewardHero Hero{this};
//   Hero.ShowMoney(bonus, /*isDue=*/true);

#include "engine/scene/Property.h"
#include "ui/art/CountUpItem.h"
#include "ui/text/Money.h"

struct RewardHero {
  explicit RewardHero(SceneComponent* owner)
      : Caption(owner, "HeroCaption"),
        Amount(owner, "HeroAmount"),
        Note(owner, "HeroNote"),
        IsDue(owner, "Hero", "due") {}

  void ShowMoney(const Decimal& amount, bool isDue = false) const {
    Amount->CountTo(amount, Money::Text);
    IsDue.Set(isDue);
  }

  Part<TextItem> Caption;
  Part<CountUpItem> Amount;
  Part<TextItem> Note;
  Property<bool> IsDue;
};
