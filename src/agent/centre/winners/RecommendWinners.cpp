#include "agent/centre/winners/RecommendWinners.h"

#include "data/DataOrToast.h"
#include "services/activity/referral/ReferralWheel.h"
#include "ui/text/Money.h"

using Tavlo::Services::RecommendTagCellData;

namespace {

// Pixels a second.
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
  if (isLoaded_) co_return;
  const auto load = loads_.Begin();
  phase_.Set("loading");
  const auto winners =
      co_await ValueOrToast("the referral wheel's winners", ActivityService::RecommendWheelRanksAsync());
  if (!load.IsLatest()) co_return;
  phase_.Set(!winners ? "failed" : winners->empty() ? "empty" : "ready");
  if (!winners) co_return;

  isLoaded_ = true;
  count_.Set(static_cast<int>(winners->size()));
  LoopScroller->Loop = count_.Get() > rowsInView_.Get();
  LoopScroller->SetData(MakeRows("Winner", *winners));
  if (!LoopScroller->Loop) co_return;
  frames_.Start(LoopScroller.Get(), [this](double seconds) {
    LoopScroller->SetScrollPosition(LoopScroller->ScrollPosition() + kWinnersScrollSpeed * seconds);
  });
}
