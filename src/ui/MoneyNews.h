#pragma once

// Whether money has moved while a page lay out of sight, so that its figures may be old. It then asks for
// them when it is back:
//
//   void OnEnable() override {
//     if (money_.Take()) ReloadData();
//   }
//   MoneyNews money_{*this};

#include "data/PlayerInformation.h"
#include "engine/scene/SceneComponent.h"

class MoneyNews {
 public:
  explicit MoneyNews(const SceneComponent& page)
      : balance_(PlayerInformation::Instance().PlayerInfoDataCallBack.Subscribe(
            [this, &page] { hasMoved_ |= !page.IsEnabled(); })),
        // A game's last bets may be told only after it.
        game_(
            PlayerInformation::Instance().EnterPlayGameWndCallBack.Subscribe([this] { hasMoved_ = true; })) {}

  bool Take() { return std::exchange(hasMoved_, false); }

 private:
  bool hasMoved_ = false;
  Subscription balance_, game_;
};
