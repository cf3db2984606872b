/*
 * Shows won prizes as rows, with buttons that lead to where each prize lies. SetData binds the
 * closing and starts Draw, which merges the lines by ByPlace and makes a unit for each award. Draw
 * then waits a limited time for the data on which the ways depend, and after that each unit passes
 * its line and a pair of buttons to BindWays. A single award uses the popup's own buttons in place
 * of the row's.
 */
#include "kit/rewards/PopActivityMultipleAward.h"

#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

namespace {

using Prize = RouletteBonusItemType;

// The switch has no default, so the compiler can warn of a kind without a case. Null, the blank
// prize, ends in the empty text.
QString AwardTextOf(const ActivityBonusData& line) {
  const QString figure = Money::Figure(line.BonusNumber);
  switch (line.BonusItemType) {
    case Prize::FixedBrl:
    case Prize::RandomBrl:
      return Money::Text(line.BonusNumber);
    case Prize::RandomJackpot:
      return figure + ' ' +
             TextOf("RouletteRewardJackpot", {{"Jackpot", LobbyGameListData::Instance().CurrencyName}});
    case Prize::Coupon:
      return TextOf("RouletteRewardItemCoupon",
                    {{"TypeName", line.ApiTypeName}, {"Money", Money::Text(line.BonusNumber)}});
    case Prize::Custom:
      return TextOf("RouletteWndAwardPrice",
                    {{"Award", line.BonusName}, {"Currency", Money::Sign()}, {"Money", figure}});
    case Prize::VIPWheel:
      return TextOf("RedeemCodeReceiveVipWheel", {{"count", figure}});
    case Prize::FixedLive:
      return figure + ' ' + TextOf("RouletteRewardDiamond");
    case Prize::Other:
      return line.BonusName;
    case Prize::Null:
      break;
  }
  return {};
}

// A frozen prize gets no text of its place. A blank one gets an encouragement, which names the
// draws that are left: with a CanDrawCount of 2 it says 2, with 0 it leaves the count out.
QString PlaceTextOf(const ActivityBonusData& line) {
  if (line.BonusItemType != Prize::Null) return line.IsFrozen() ? QString() : RewardPlace::TextOf(line);
  if (line.CanDrawCount <= 0) return TextOf("RouletteWndEncourage");
  return TextOf("RouletteWndEncourageTimes", {{"Times", Money::Figure(line.CanDrawCount)}});
}

// Two money lines share a row if both are frozen or neither is. Where either isn't money, only two
// jackpot prizes do, so two coupons stay two rows.
bool LieTogether(const ActivityBonusData& one, const ActivityBonusData& other) {
  if (!one.IsMoney() || !other.IsMoney())
    return one.BonusItemType == Prize::RandomJackpot && other.BonusItemType == Prize::RandomJackpot;
  return one.IsFrozen() == other.IsFrozen();
}

void ExplainFrozenBonus() {
  UIGlobal::DialogManager().ShowPopUseFreezePointHelp(UseFreezePointHelpType::Guide);
}

// The row of one award. SetData has to run before ShowWays, which reads the line and isOnly_ that
// it keeps.
class MultipleAwardUnit : public UIComponent {
 public:
  Part<RewardIcon> AwardIcon{this, "AwardIcon"};
  Part<TextItem> NameText{this, "NameText"};
  Part<TextItem> AwardText{this, "AwardText"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> CheckBtn{this, "RowCheckBtn"};
  Part<ButtonItem> ViewBtn{this, "RowViewBtn"};
  Part<ButtonItem> InstructionsBtn{this, "InstructionsBtn"};

  void SetData(const PopActivityMultipleAward::Award& award, bool isOnly) {
    line_ = award.Line;
    isOnly_.Set(isOnly);
    isFrozen_.Set(award.Line.IsFrozen());
    parts_.Set(award.Parts);
    AwardIcon->Show(award.Line);
    const QString amount = AwardTextOf(award.Line);
    AwardText->SetText(amount);
    // Keeps the name from standing twice, as with Other, whose amount is the name itself. An empty
    // name counts as contained, so a merged award, whose name ByPlace clears, sets none either.
    if (!amount.contains(award.Line.BonusName)) NameText->SetText(award.Line.BonusName);
    ContentText->SetText(PlaceTextOf(award.Line));
    OnTap(InstructionsBtn, ExplainFrozenBonus);
  }
  // Binds the buttons that lead to the prize. A row that is the only one uses the popup's buttons.
  void ShowWays(PopActivityMultipleAward& popup) {
    unlocksByCoins_.Set(popup.IsRecommendCoinActive);
    popup.BindWays(line_, isOnly_.Get() ? popup.GoToBtn.Get() : CheckBtn.Get(),
                   isOnly_.Get() ? popup.ViewBtn.Get() : ViewBtn.Get());
  }

 private:
  ActivityBonusData line_;
  Property<bool> isOnly_{this, "only"};
  Property<bool> isFrozen_{this, "frozen"};
  Property<bool> unlocksByCoins_{this, "unlocksByCoins"};
  Property<QVariantList> parts_{this, "parts"};
};

}  // namespace

REGISTER_COMPONENT(MultipleAwardUnit);
REGISTER_COMPONENT(PopActivityMultipleAward);

void PopActivityMultipleAward::SetData(std::vector<ActivityBonusData> lines, Action confirmAction,
                                       Action closeAction) {
  // Bound before the check for an empty list, so that the Close there already has its action.
  BindClose(std::move(closeAction), Background::Stays);
  if (lines.empty()) return Close();
  // ConfirmBtn just closes the popup. This action is kept for the ways that lead to a page, see
  // Bind.
  confirmAction_ = std::move(confirmAction);
  OnTap(ConfirmBtn, &PopActivityMultipleAward::Close);
  Run(Draw(std::move(lines)));
}

Task<> PopActivityMultipleAward::Draw(std::vector<ActivityBonusData> lines) {
  // One line that isn't blank is enough for the celebration.
  const bool hasWon =
      std::ranges::any_of(lines, [](const auto& line) { return line.BonusItemType != Prize::Null; });
  celebrates_.Set(hasWon);
  Title->SetTextKey(hasWon ? "CongratulationsGet" : "RouletteWndUnfortunately");
  const std::vector<Award> awards = ByPlace(lines);
  std::vector<std::shared_ptr<MultipleAwardUnit>> units;
  for (const Award& award : awards) {
    units.push_back(Scene::Make<MultipleAwardUnit>(*UnitTemplate, AwardUnitRect.Get()));
    // Counts the awards after merging: three unfrozen money lines make one award, which then uses
    // the popup's buttons.
    units.back()->SetData(award, awards.size() == 1);
  }
  // The rows are already filled, so a slow reply holds up just the buttons. They are bound once:
  // an answer that comes after the time is up no longer changes them.
  co_await WaitAtMost(kAsidePatienceMilliseconds,
                      Attempt("the ways to what was won", [this] { return ReadWhatToOffer(); }));
  // The popup may have been closed during the wait, and the lines below use its members.
  if (!IsAlive()) co_return;
  for (const auto& unit : units) unit->ShowWays(*this);
  isReady_.Set(true);
}

Task<> PopActivityMultipleAward::ReadWhatToOffer() {
  // The ways to the VIP wheel and to the unlock coins are looked up in the list that this fetches.
  co_await ActivityData::Instance().CheckPlayerActivityAsync(ActivityType::Wheel);
  // Unlock coins are of use only where bonuses can be frozen and the site has the activity for
  // them. Otherwise the wallet isn't asked and the flag stays as it was.
  if (!LobbyGameListData::Instance().FreezesBonuses() ||
      ActivityData::Instance().GetCustomUniversalAgentActivityId().isEmpty())
    co_return;
  try {
    const auto cards = co_await ActivityService::GetAuditBonusCardsAsync(1, 1, AuditBonusSendWay::All,
                                                                         AuditBonusCardStatus::Process);
    // A refusal or a reply without data counts as no offer of unlock coins.
    IsRecommendCoinActive = UserNotices::Accepted(cards) && cards->Data && cards->Data->IsRecommendCoinActive;
  } catch (...) {
    LogError("the bonus wallet's first card", std::current_exception());
  }
}

// Merges lines that lie together, in the order in which their groups first appear. Money of 5, a
// coupon and money of 3, none of it frozen, give two awards: 8 with the parts 5 and 3, then the
// coupon without parts.
std::vector<PopActivityMultipleAward::Award> PopActivityMultipleAward::ByPlace(const Lines& lines) {
  std::vector<Award> awards;
  const auto partOf = [](const ActivityBonusData& line) {
    return QVariantMap{{"name", line.BonusName.isEmpty() ? TextOf("BonusTitle") : line.BonusName},
                       {"amount", AwardTextOf(line)}};
  };
  for (const ActivityBonusData& line : lines) {
    const auto known =
        std::ranges::find_if(awards, [&](const Award& award) { return LieTogether(award.Line, line); });
    if (known == awards.end()) {
      awards.push_back({line});
      continue;
    }
    // The first line becomes a part when a second one joins it. That has to happen before the sum
    // grows, or the parts of 5 and 3 would read 8 and 3.
    if (known->Parts.isEmpty()) known->Parts.append(partOf(known->Line));
    known->Parts.append(partOf(line));
    known->Line.BonusNumber += line.BonusNumber;
    // The strictest audit stands for the whole sum: 1 and 3 give 3.
    known->Line.Audit = std::max(known->Line.Audit, line.Audit);
    // No single name fits the sum; the names stay in the parts.
    known->Line.BonusName.clear();
  }
  return awards;
}

// For a frozen prize with unlock coins on offer, the main button leads to the coins and the other
// to the prize's place. Otherwise the main button gets the place and the other an empty way, which
// hides it.
void PopActivityMultipleAward::BindWays(const ActivityBonusData& line, ButtonItem* main, ButtonItem* other) {
  const RewardPlace::Way place = RewardPlace::To(line);
  const RewardPlace::Way invite =
      line.IsFrozen() && IsRecommendCoinActive ? RewardPlace::ToUnlockCoins() : RewardPlace::Way();
  Bind(main, invite ? invite : place);
  Bind(other, invite ? place : RewardPlace::Way());
}

void PopActivityMultipleAward::Bind(ButtonItem* button, const RewardPlace::Way& way) {
  button->setVisible(static_cast<bool>(way));
  if (!way) return;
  button->SetCaption(TextOf(way.CaptionKey));
  OnTap(button, [this, way] {
    // Closing may release the popup and this handler with its captured way, so both the popup and
    // the function to run are held until the end.
    const auto self = shared_from_this();
    const auto go = way.Go;
    // A way that leads to no page leaves the popup open. For a page, the popup is closed before go
    // runs.
    if (way.LeadsToPage) {
      if (confirmAction_) confirmAction_();
      Close();
    }
    go();
  });
}
