// The popup that shows all that one channel pays back, with a strip to choose the channel.

#include "activities/payment_rebates/RebateTerms.h"
#include "core/assets/FilePathMgr.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/text/Money.h"
#include "wallet/deposit/DepositWayScroll.h"

namespace {

// Shows one channel at a time. SetData keeps the active channels in DetailLists, and both the
// strip and the figures draw on that list: a tap on the strip finds the channel by its code and
// calls ShowInformation again.
class PopPerRebateDetail : public BasePopup {
 public:
  void SetData(const Ref<PerRebateDetailData>& detailData, Action closeAction) {
    BindClose(std::move(closeAction));
    if (detailData) DetailLists = RebateTerms::ActiveChannels(detailData->DetailLists);
    // Covers missing terms as well as terms without an active channel. It must come before
    // DetailLists.front() below, which needs an entry, and after BindClose, so that the close
    // action is already in place.
    if (DetailLists.empty()) return Close();
    TitleText->SetText(detailData->ActivityName);
    // RebateType is asked only for deposits: a withdrawal has a single wording, whatever its
    // RebateType says. ShowInformation reads the key, so it is set first.
    amountKey_ = detailData->Type == ActivityType::Per_Withdraw_Rebate ? "PopPerRebateSingleWithdrawal"
                 : detailData->RebateType == RebateType::Total         ? "PopPerRebateTotalDeposit"
                                                                       : "PopPerRebateSingleDeposit";
    Run(SetDepositWayScroll());
    // Doesn't wait for the strip, which needs the channel names first. The first channel's figures
    // need no names.
    ShowInformation(DetailLists.front());
  }

 private:
  Task<> SetDepositWayScroll() {
    const ChannelNames names = co_await ChannelNames::Load();
    std::vector<RechargeChannelsData> tags;
    for (const RebateDetailList& channel : DetailLists) {
      RechargeChannelsData& tag = tags.emplace_back();
      tag.Code = channel.Channel;
      tag.Name = names.Of(channel.Channel);
      tag.ImagePath = FilePathMgr::GetChannelImagePath(channel.ChannelImagePath, channel.Channel);
      tag.IsRecommend = channel.RecommendTag;
    }
    Ways->SetData(tags, nullptr, {}, [this](const RechargeChannelsData& tag) {
      // The tags are made from DetailLists, so the code of a tapped one is found there and the
      // result can be read unchecked. Keep the two in step if channels are ever left out of the
      // strip. Of two channels with the same code the first is shown.
      ShowInformation(*std::ranges::find(DetailLists, tag.Code, &RebateDetailList::Channel));
    });
  }

  void ShowInformation(const RebateDetailList& channel) {
    using RebateTerms::CashbackText;
    FirstCashbackRewardText->SetText(CashbackText(channel.FirstBonusType, channel.FirstBonus));
    DailyFirstCashbackRewardText->SetText(CashbackText(channel.DayFirstBonusType, channel.DayFirstBonus));
    isRecommended_.Set(channel.RecommendTag);

    std::vector<TierTable::Row> rows;
    // A tier from 500 with a bonus of 1.5 by rate becomes a row with the sum 500 and "1.5%". The
    // type belongs to the channel, so its tiers are either all rates or all sums.
    for (const PerBonusItem& tier : channel.PerBonusItems)
      rows.push_back({{Money::Text(tier.Amount), CashbackText(channel.PerBonusType, tier.Bonus)}});
    CashbackDetailsTable->SetData(
        rows.empty() ? QStringList() : QStringList{TextOf(amountKey_), TextOf("PopPerRebateCashback")}, rows);
  }

  Part<TextItem> TitleText{this, "TitleText"};
  Part<DepositWayScroll> Ways{this, "DepositWayScroll"};
  Part<TextItem> FirstCashbackRewardText{this, "FirstCashbackRewardText"};
  Part<TextItem> DailyFirstCashbackRewardText{this, "DailyFirstCashbackRewardText"};
  Part<TierTable> CashbackDetailsTable{this, "CashbackDetailsTable"};
  Property<bool> isRecommended_{this, "recommended"};

  std::vector<RebateDetailList> DetailLists;
  QString amountKey_;
};

}  // namespace

REGISTER_COMPONENT(PopPerRebateDetail);

void DialogManager::ShowPopPerRebateDetail(const Ref<PerRebateDetailData>& detailData, Action closeAction) {
  Show<PopPerRebateDetail>(PopPerRebateDetailAssetsName, std::move(closeAction), detailData);
}
