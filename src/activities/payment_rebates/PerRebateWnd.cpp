// The window of the rebate on each deposit or withdrawal: what the channels pay, and the way to them.

#include "activities/payment_rebates/RebateTerms.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"

namespace {

// Draw fills the window and keeps the detail in DetailData, which both buttons read when they are
// tapped: one opens the popup with the full terms, the other leads to the deposit or the
// withdrawal window, as the activity's type says.
class PerRebateWnd : public ActivityPageWnd {
  // Withdrawal terms win if a detail carries both kinds. The result is null if it carries neither,
  // so ShowCover, DescriptionOf and Draw check it before they read from it.
  static Ref<PerRebateDetailData> TermsOf(const ActivityDetailData& detail) {
    return detail.PerWithdrawRebateDetail ? detail.PerWithdrawRebateDetail : detail.PerRechargeRebateDetail;
  }

  void OnCreate() override {
    OnTap(ViewAllBtn, [this] { UIGlobal::DialogManager().ShowPopPerRebateDetail(TermsOf(*DetailData)); });
    OnTap(GetCashbackBtn, [this] {
      if (DetailData->ActivityType == ActivityType::Per_Recharge_Rebate) GoDeposit();
      if (DetailData->ActivityType == ActivityType::Per_Withdraw_Rebate)
        LobbyScene::Instance()->OpenWithdrawWnd();
    });
  }

  void ShowCover(const ActivityDetailData& detail) override {
    if (const auto terms = TermsOf(detail)) Cover->Load(terms->ActivityPopImage);
  }

  QString DescriptionOf(const ActivityDetailData& detail) const override {
    const auto terms = TermsOf(detail);
    return terms ? terms->ActivityDescription : QString();
  }

  Task<> Draw(Ref<ActivityDetailData> detail) override {
    const auto terms = TermsOf(*detail);
    if (!terms) {
      UserNotices::Toast(TextOf("AccountDetailNoDataActivities"));
      co_return Close();
    }
    DetailData = detail;
    isForWithdrawals_.Set(static_cast<bool>(detail->PerWithdrawRebateDetail));
    const QString best = RebateTerms::BestText(terms->DetailLists);
    // BestText is empty if no active channel pays back anything, and then paysAnything turns
    // false.
    Hero.Amount->SetText(best);
    paysAnything_.Set(!best.isEmpty());

    // The head is already filled at this point, so the best rebate shows while the channel names
    // are still loading.
    const RebateTerms::Table table = RebateTerms::Overview(*terms, co_await ChannelNames::Load());
    QStringList heads;
    for (const QString& key : table.HeadKeys) heads << TextOf(key);
    Channels->SetData(heads, table.Rows);
    // The table has no rows if no channel is active, and then there is nothing for the popup to
    // show.
    ViewAllBtn->setVisible(!table.Rows.empty());
  }

  RewardHero Hero{this};
  Part<TierTable> Channels{this, "Channels"};
  Part<ButtonItem> ViewAllBtn{this, "ViewAllBtn"};
  Part<ButtonItem> GetCashbackBtn{this, "GetCashbackBtn"};
  Property<bool> isForWithdrawals_{this, "forWithdrawals"};
  Property<bool> paysAnything_{this, "paysAnything"};

  Ref<ActivityDetailData> DetailData;
};

}  // namespace

REGISTER_COMPONENT(PerRebateWnd);

void LobbyScene::OpenPerRebateWnd(const QString& activityId, Action closeAction) {
  ShowWnd<PerRebateWnd>(LobbyWindows::PerRebateWndAssets, std::move(closeAction), activityId);
}
