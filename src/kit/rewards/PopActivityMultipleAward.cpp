#include "kit/rewards/PopActivityMultipleAward.h"

#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

namespace {

using Prize = RouletteBonusItemType;

bool SiteFreezes() {
  return LobbyGameListData::Instance().FreezesBonuses();
}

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

QString ContentTextOf(const ActivityBonusData& line) {
  if (line.BonusItemType == Prize::FixedLive) return TextOf("RouletteRewardDiamondTip");
  if (line.IsMoney() && !SiteFreezes()) return TextOf("AuditAwardContent");
  if (line.BonusItemType != Prize::Null) return {};
  if (line.CanDrawCount <= 0) return TextOf("RouletteWndEncourage");
  return TextOf("RouletteWndEncourageTimes", {{"Times", Money::Figure(line.CanDrawCount)}});
}

// The text key of the button that leads to the prize; null where there is no way.
const char* WayTo(const ActivityBonusData& line, const PopActivityMultipleAward& popup) {
  if (line.IsMoney()) return popup.IsRecommendCoinActive ? "MultipleAwardUnitInviteFriends" : "Check";
  if (line.BonusItemType == Prize::Coupon) return "GoToVouchersBtn";
  if (line.BonusItemType == Prize::Custom) return "AccountDetailCustomerBtn";
  if (line.BonusItemType == Prize::VIPWheel && popup.Participate) return "GoToVIPRouletteBtn";
  return line.BonusItemType == Prize::FixedLive ? "Check" : nullptr;
}

void OpenReferralUnlockPage() {
  const ActivityData& activities = ActivityData::Instance();
  const auto wheel = activities.GetActivityDataByActivityTypeFromList(ActivityType::RecommendWheel);
  const QString id = wheel ? wheel->ActivityId : activities.GetCustomUniversalAgentActivityId();
  if (!id.isEmpty()) LobbyScene::Instance()->OpenAgentWnd(id, {}, AgentTagType::UnlockCoins);
}

class MultipleAwardUnit : public UIComponent {
 public:
  Part<RewardIcon> AwardIcon{this, "AwardIcon"};
  Part<TextItem> AwardText{this, "AwardText"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> CheckBtn{this, "RowCheckBtn"};
  Part<ButtonItem> ViewBtn{this, "RowViewBtn"};
  Part<ButtonItem> InstructionsBtn{this, "InstructionsBtn"};

  // The only row leaves its buttons to the popup.
  void SetData(const ActivityBonusData& line, bool isOnly, PopActivityMultipleAward& popup) {
    const bool isFrozen =
        line.IsMoney() && SiteFreezes() && line.BonusSendWay != ActivityBonusSendWayEnum::Withdraw;
    isOnly_.Set(isOnly);
    isFrozen_.Set(isFrozen);
    unlocksByCoins_.Set(popup.IsRecommendCoinActive);
    AwardIcon->Show(line);
    AwardText->SetText(AwardTextOf(line));
    const bool isSaidAbove = line.IsMoney() && !popup.TermsText->Text().isEmpty();
    ContentText->SetText(isSaidAbove ? QString() : ContentTextOf(line));

    const bool isFree = line.IsMoney() && !isFrozen;
    const char* way = isFree ? "Check" : WayTo(line, popup);
    if (line.BonusItemType == Prize::FixedLive) way = popup.Participate ? "GoToVIPRouletteBtn" : nullptr;
    CheckBtn->setVisible(way && !isOnly);
    if (way) CheckBtn->SetCaption(TextOf(way));
    ViewBtn->setVisible(isFrozen && popup.IsRecommendCoinActive && !isOnly);
    OnTap(CheckBtn, [&popup, line] { popup.FollowAward(line); });
    OnTap(ViewBtn, [&popup] { popup.ViewWhereItWent(); });
    OnTap(InstructionsBtn,
          [] { UIGlobal::DialogManager().ShowPopUseFreezePointHelp(UseFreezePointHelpType::Guide); });
  }

 private:
  Property<bool> isOnly_{this, "only"};
  Property<bool> isFrozen_{this, "frozen"};
  Property<bool> unlocksByCoins_{this, "unlocksByCoins"};
};

}  // namespace

REGISTER_COMPONENT(MultipleAwardUnit);
REGISTER_COMPONENT(PopActivityMultipleAward);

void PopActivityMultipleAward::SetData(std::vector<ActivityBonusData> lines, Action confirmAction,
                                       Action closeAction) {
  BindClose(std::move(closeAction), Background::Stays);
  if (lines.empty()) return Close();
  confirmAction_ = std::move(confirmAction);
  OnTap(ConfirmBtn, &PopActivityMultipleAward::Close);
  OnTap(ViewBtn, &PopActivityMultipleAward::ViewWhereItWent);
  OnTap(GoToBtn, [this, first = lines.front()] { FollowAward(first); });
  Run(Draw(std::move(lines)));
}

Task<> PopActivityMultipleAward::Draw(std::vector<ActivityBonusData> lines) {
  const bool hasWon =
      std::ranges::any_of(lines, [](const auto& line) { return line.BonusItemType != Prize::Null; });
  celebrates_.Set(hasWon);
  Title->SetTextKey(hasWon ? "CongratulationsGet" : "RouletteWndUnfortunately");
  co_await ReadWhatToOffer();
  ShowSummary(lines);
  for (const ActivityBonusData& line : lines)
    Scene::Make<MultipleAwardUnit>(*UnitTemplate, AwardUnitRect.Get())
        ->SetData(line, lines.size() == 1, *this);
  ShowButtons(lines);
  isReady_.Set(true);
}

Task<> PopActivityMultipleAward::ReadWhatToOffer() {
  // This fetches the list in which the agent activity is looked up, too.
  Participate = co_await ActivityData::Instance().CheckPlayerActivityAsync(ActivityType::Wheel);
  if (!SiteFreezes() || ActivityData::Instance().GetCustomUniversalAgentActivityId().isEmpty()) co_return;
  try {
    const auto cards = co_await ActivityService::GetAuditBonusCardsAsync(1, 1, AuditBonusSendWay::All,
                                                                         AuditBonusCardStatus::Process);
    IsRecommendCoinActive = UserNotices::Accepted(cards) && cards->Data && cards->Data->IsRecommendCoinActive;
  } catch (...) {
    LogError("the bonus wallet's first card", std::current_exception());
  }
}

void PopActivityMultipleAward::ShowSummary(const std::vector<ActivityBonusData>& lines) {
  Decimal total;
  int sums = 0;
  for (const ActivityBonusData& line : lines) {
    if (!line.IsMoney()) continue;
    total += line.BonusNumber;
    ++sums;
  }
  if (sums > 1) TotalAmount->CountTo(total, Money::Text);
  if (sums > 1 && !SiteFreezes()) TermsText->SetText(TextOf("AuditAwardContent"));
}

void PopActivityMultipleAward::ShowButtons(const std::vector<ActivityBonusData>& lines) {
  const ActivityBonusData& first = lines.front();
  const char* const way = lines.size() == 1 ? WayTo(first, *this) : nullptr;
  const bool isFrozenMoney = way && first.IsMoney() && SiteFreezes();
  GoToBtn->setVisible(way);
  if (way) GoToBtn->SetCaption(TextOf(way));
  ViewBtn->setVisible(isFrozenMoney && IsRecommendCoinActive);
  ConfirmBtn->setVisible(!isFrozenMoney);
}

void PopActivityMultipleAward::FollowAward(const ActivityBonusData& line) {
  const auto self = shared_from_this();
  LobbyScene& lobby = *LobbyScene::Instance();
  switch (line.BonusItemType) {
    case Prize::Null:
    case Prize::Other:
      return;
    case Prize::Custom:
      return UIGlobal::DialogManager().ShowCustomerService();
    case Prize::Coupon:
      lobby.OpenCouponWnd();
      break;
    case Prize::VIPWheel: {
      const auto wheel = ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Wheel);
      if (!wheel) return;
      if (confirmAction_) confirmAction_();
      lobby.CloseLobbyHomeWnd();
      lobby.OpenActivityWnd({}, ActivityType::Wheel, wheel->ActivityId);
      break;
    }
    default:
      if (!IsRecommendCoinActive) return ViewWhereItWent();
      OpenReferralUnlockPage();
  }
  Close();
}

void PopActivityMultipleAward::ViewWhereItWent() {
  SiteFreezes() ? LobbyScene::Instance()->OpenFreezeBonusWnd()
                : LobbyScene::Instance()->OpenAccountDetailWnd();
  Close();
}
