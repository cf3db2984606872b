// The guide of the first visit to the bonus wallet: its cards, its funds, and the help.

#include "bonus_wallet/cards/FundUnit.h"
#include "bonus_wallet/help/HelpPages.h"
#include "engine/scene/ScrollViewItem.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

// Steps through the pages of the template by the number in page_. Its cards and funds hold fixed
// figures that are set once, when the guide opens, so nothing here depends on the player's own
// wallet. The help pages at its end get the same flag as the help popup gives them.
class PopFirstUserFreezeBonus : public BasePopup {
 public:
  Part<ScrollViewItem> ScrollView{this, "ScrollView"};
  Part<ExampleCard> FrozenCard{this, "FrozenCard"};
  Part<ExampleCard> PlayableCard{this, "PlayableCard"};
  Part<ExampleCard> LargeCard{this, "LargeCard"};
  Part<ExampleCard> SmallCard{this, "SmallCard"};
  Part<FundUnit> BetVolume{this, "BetVolume"};
  Part<FundUnit> RecommendCoin{this, "RecommendCoin"};
  Part<HelpPages> Pages{this, "HelpPages"};
  Part<ButtonItem> ForwardBtn{this, "ForwardBtn"};
  Part<ButtonItem> NextBtn{this, "NextBtn"};
  Part<ButtonItem> DoneBtn{this, "DoneBtn"};

  void SetData(bool isRecommendCoinRedeem, Action closeAction) {
    BindClose(std::move(closeAction), Background::Stays);
    // Despite its name, ForwardBtn goes back one page, and NextBtn goes on to the following one.
    OnTap(ForwardBtn, [this] { Turn(-1); });
    OnTap(NextBtn, [this] { Turn(1); });
    OnTap(DoneBtn, [this] { Close(); });
    ShowExamples();
    // A player who leaves for the invitation from the help closes the whole guide as well.
    Pages->SetData(isRecommendCoinRedeem, [this] { Close(); });
  }

 private:
  void ShowExamples() {
    using namespace std::chrono;
    FrozenCard->SetData({100, 664, 1000});
    // A fixed moment, 16 February 2024 at 23:30:30, so the example reads the same on any day.
    const SiteTime end(local_days(2024y / 2 / 16) + 23h + 30min + 30s);
    FrozenCard->EffectiveEndTimeText->SetText(
        TextOf("FreezeBonusCardValidUntil", {{"Time", Moment::Text(end)}}));
    PlayableCard->SetData({99900, 199, 999000}, AuditBonusSendWay::Withdraw);
    LargeCard->SetData({99900, 0, 99000});
    SmallCard->SetData({3000, 0, 999}, AuditBonusSendWay::Withdraw);
    ShowFund(*BetVolume, 1900.63_m, 900.63_m);
    // The amount is the one that the button on the example cards names, so that the two agree.
    ShowFund(*RecommendCoin, ExampleCard::kCoinsHeld, 25);
  }

  // Shows an example of a fund. Its countdown stands still.
  static void ShowFund(FundUnit& fund, const Decimal& amount, const Decimal& expireToday) {
    using namespace std::chrono;
    // The order matters: SetData fills the unit first, then the countdown is stopped, and the
    // fixed 14 h 25 min 26 s goes in last, where no later tick replaces it.
    fund.SetData(amount, expireToday);
    fund.ExpirationText->Stop();
    fund.ExpirationText->SetText(fund.ExpirationText->Format(14h + 25min + 26s));
  }

  void Turn(int by) {
    page_.Set(page_.Get() + by);
    // A new page starts at its top, even when the last one was scrolled down.
    ScrollView->ScrollTo({});
  }

  Property<int> page_{this, "page"};
};

}  // namespace

REGISTER_COMPONENT(PopFirstUserFreezeBonus);

void DialogManager::ShowPopFirstUserFreezeBonus(bool isRecommendCoinRedeem, Action closeAction) {
  // Show takes the close action before the data, while SetData receives it last.
  Show<PopFirstUserFreezeBonus>(PopFirstUserFreezeBonusAssetsName, std::move(closeAction),
                                isRecommendCoinRedeem);
}
