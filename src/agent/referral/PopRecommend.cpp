#include "agent/referral/PopRecommend.h"

#include "data/DataOrToast.h"
#include "services/activity/referral/Referrals.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

class RecommendRecordUnit : public RecordCell<RecommendRewardDetailsData> {
 protected:
  void Show(const RecommendRewardDetailsData& record) override {
    // In the order of RecommendRewardType.
    static constexpr std::pair<const char*, const char*> kKinds[] = {
        {"PopRecommendRegister", "gift"},
        {"PopRecommendTopUp", "wallet"},
        {"PopRecommendBet", "coins"},
        {"PopRecommendAdditionalRewards", "chest"}};
    const auto kind = static_cast<size_t>(record.Type);
    const bool isKnown = kind < std::size(kKinds);
    recordTitle_->SetText(isKnown ? TextOf(kKinds[kind].first) : QString());
    art_.Set(isKnown ? kKinds[kind].second : "coin");
    playerNameText_->SetText(record.Username);
    bonusText_->SetText(Money::Text(record.Bonus));
    dateText_->SetText(Moment::Text(record.ReceiveTime()));
  }

 private:
  Part<TextItem> recordTitle_{this, "RecordTitle"};
  Part<TextItem> playerNameText_{this, "PlayerNameText"};
  Part<TextItem> bonusText_{this, "BonusAmount"};
  Part<TextItem> dateText_{this, "DateText"};
  Property<QString> art_{this, "art"};
};

Task<PageReply> FetchReferralRewards(PageRequest page) {
  const auto records = co_await DataOrToast(
      "the referral records", ActivityService::RecommendRecordAsync(page.PageNo, page.PageSize));
  if (!records) co_return std::nullopt;
  co_return ListPage{MakeRows("Record", records->RewardDetails),
                     !records->Paging || records->Paging->LastPage};
}

}  // namespace

REGISTER_COMPONENT(RecommendRecordUnit);
REGISTER_COMPONENT(PopRecommend);

void DialogManager::ShowPopRecommend(Action closeAction) {
  Show<PopRecommend>(PopRecommendAssetsName, std::move(closeAction));
}

void PopRecommend::SetData(Action closeAction) {
  BindClose(std::move(closeAction));
  Listen(PlayerSession::Changed(), [this] { Close(); });
  Run(Load());
}

Task<> PopRecommend::Load() {
  co_await ScrollerView->Load(FetchReferralRewards);
}
