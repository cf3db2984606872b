/*
 * Loads the referral wheel's winners and lets them go round in an endless list. LoadData returns
 * at once when they are already there, so it can be called at each selection of the tab.
 */
#include "agent/centre/winners/RecommendWinners.h"

#include "data/DataOrToast.h"
#include "services/activity/referral/ReferralWheel.h"
#include "ui/text/Money.h"

using Tavlo::Services::RecommendTagCellData;

namespace {

// How fast the winners go round, in pixels a second.
constexpr double kWinnersScrollSpeed = 120;

class RecommendTagItem : public RecordCell<RecommendTagCellData> {
  Part<TextItem> phoneNumber_{this, "PhoneNumber"};
  Part<TextItem> amount_{this, "WinnerAmount"};

  void Show(const RecommendTagCellData& winner) override {
    phoneNumber_->SetText(winner.PlayerCode);
    amount_->SetText(Money::Text(winner.Amount));
  }
};

}  // namespace

REGISTER_COMPONENT(RecommendTagItem);
REGISTER_COMPONENT(RecommendWinners);

Task<> RecommendWinners::LoadData() {
  if (figures_.IsReady()) co_return;
  const auto load = figures_.Begin();
  const auto winners =
      co_await ValueOrToast("the referral wheel's winners", ActivityService::RecommendWheelRanksAsync());
  if (!figures_.Take(load, winners)) co_return;
  // Goes on after this, so that the count and the list are emptied as well.
  if (winners->empty()) figures_.Show("empty");

  count_.Set(static_cast<int>(winners->size()));
  // Only a list longer than the view goes round: with five rows in view, five winners stand still
  // and six move.
  LoopScroller->Loop = count_.Get() > rowsInView_.Get();
  LoopScroller->SetData(MakeRows("Winner", *winners));
  if (!LoopScroller->Loop) co_return;
  // Each frame moves the list by the time it took, which keeps the speed the same at any frame
  // rate: 0.05 seconds make 6 pixels.
  frames_.Start(LoopScroller.Get(), [this](double seconds) {
    LoopScroller->SetScrollPosition(LoopScroller->ScrollPosition() + kWinnersScrollSpeed * seconds);
  });
}
