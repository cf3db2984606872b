#pragma once

// The figures of a page: what can be claimed, what is left, what an offer gives. The template's `phase` is
// "loading", "ready" or "failed".
//
//   Task<> OfferWnd::Load() {
//     const auto load = figures_.Begin();
//     const auto offer = co_await FetchOffer();
//     if (!figures_.Take(load, offer)) co_return;
//     AmountText->SetText(Money::Text(offer->Amount));
//   }
//   PageFigures figures_{this};
//
// Every write may change them. So when a load fails, what is shown stays only if none has ended since it was
// read: nobody knows whether it still holds, and the next tap might pay again.

#include "engine/Event.h"
#include "engine/LatestCall.h"
#include "engine/scene/Property.h"

class PageFigures {
 public:
  class Ticket : public LatestCall::Ticket {
    friend class PageFigures;
    explicit Ticket(LatestCall& calls);
    int endedWrites_;
  };

  explicit PageFigures(SceneComponent* page) : page_(*page), phase_(page, "phase") {}

  // Loads anew without a word: for another player, at the word of a login, when money has moved, and when a
  // write has ended that was on its way during the last load. A page out of sight waits until it is seen.
  // What this starts must come to a Take, or the page stays in "loading", and leaves what the player has
  // opened, chosen or typed.
  void RenewBy(std::function<void()> load);

  Ticket Begin();
  // Whether the reply can be drawn. It can't if it has failed, or came after another load has begun.
  template <class Reply>
  bool Take(const Ticket& load, const Reply& reply) {
    return TakeOrFail(load, static_cast<bool>(reply));
  }
  // The reply of the load that is running will be ignored.
  void Drop();
  // Ignores the running load, and takes the figures from the screen.
  void Forget();
  // Shows the "failed" phase after a load that this class didn't start.
  void Fail();

  // Shows another phase that the page's template knows, such as "empty".
  void Show(const char* phase) { phase_.Set(phase); }
  bool IsReady() const { return phase_.Get() == "ready"; }

 private:
  bool TakeOrFail(const Ticket& load, bool hasCome);
  void Renew();
  void BecomeOld();
  void RenewInSight();

  static constexpr int kUnknown = -1;

  SceneComponent& page_;
  Property<QString> phase_;
  LatestCall calls_;
  // How many writes had ended when the figures were asked for.
  int endedWrites_ = kUnknown;
  bool isVisitors_ = false;
  bool isEarly_ = false;
  // False until the first load: a tab that the player hasn't opened yet needs no renewal.
  bool hasBegun_ = false;
  bool isLoading_ = false;
  // True when something has happened since the figures were asked for that may have changed them.
  bool isOld_ = false;
  std::function<void()> load_;
  std::vector<Subscription> news_;
  QObject sight_;
};
