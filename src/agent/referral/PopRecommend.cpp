/*
 * Lists the player's referral rewards in a popup. PopRecommend hands FetchReferralRewards to the
 * paged list, which gets its pages from it, and RecommendRecordUnit draws a single record. The
 * popup closes when the player session changes, as the records belong to one player.
 */
#include "agent/referral/PopRecommend.h"

#include "core/common/EnumTable.h"
#include "data/DataOrToast.h"
#include "services/activity/referral/Referrals.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

class RecommendRecordUnit : public RecordCell<RecommendRewardDetailsData> {
 protected:
  void Show(const RecommendRewardDetailsData& record) override {
    using enum RecommendRewardType;
    // Pairs a kind's title key with the name of its art. A new RecommendRewardType needs an entry
    // here too.
    static constexpr EnumTable<RecommendRewardType, std::pair<const char*, const char*>> kKinds{
        {{Register, {"PopRecommendRegister", "gift"}},
         {Recharge, {"PopRecommendTopUp", "wallet"}},
         {Bet, {"PopRecommendBet", "coins"}},
         {AdditionalReward, {"PopRecommendAdditionalRewards", "chest"}}}};
    const auto [titleKey, art] = kKinds[record.Type];
    recordTitle_->SetText(TextOf(titleKey));
    art_.Set(art);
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
  // No value stands for a failure, which keeps it apart from a page that came without rows.
  if (!records) co_return std::nullopt;
  // A reply without paging counts as the last page, so the list has no reason to ask for another.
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
  // Listening begins before the load, so a change during the first page closes the popup too.
  Listen(PlayerSession::Changed(), [this] { Close(); });
  Run(Load());
}

Task<> PopRecommend::Load() {
  co_await ScrollerView->Load(FetchReferralRewards);
}
