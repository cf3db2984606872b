#include "agent/centre/winners/RecommendWinners.h"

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

Task<std::optional<std::vector<RecommendTagCellData>>> FetchWheelWinners() {
  const char* const place = "the referral wheel's winners";
  try {
    const auto reply = co_await ActivityService::RecommendWheelRanksAsync();
    if (reply && reply->IsSuccess()) co_return reply->Data;
    Console::Error(QStringLiteral("%1 could not be read").arg(place));
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return std::nullopt;
}

}  // namespace

REGISTER_COMPONENT(RecommendTagItem);
REGISTER_COMPONENT(RecommendWinners);

Task<> RecommendWinners::LoadData() {
  if (isLoaded_) co_return;
  const auto load = loads_.Begin();
  isLoading_.Set(true);
  const auto winners = co_await FetchWheelWinners();
  if (!load.IsLatest()) co_return;
  isLoading_.Set(false);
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
