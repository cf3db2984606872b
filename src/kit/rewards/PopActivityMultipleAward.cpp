#include "kit/rewards/PopActivityMultipleAward.h"

#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/CustomerServiceController.h"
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
  if (line.BonusItemType == Prize::Custom)
    return CustomerServiceController::HasPage() ? "AccountDetailCustomerBtn" : nullptr;
  if (line.BonusItemType == Prize::VIPWheel && popup.Participate) return "GoToVIPRouletteBtn";
  return line.BonusItemType == Prize::FixedLive ? "Check" : nullptr;
}

void OpenReferralUnlockPage() {
  const ActivityData& activities = ActivityData::Instance();
  const auto wheel = activities.GetActivityDataByActivityTypeFromList(ActivityType::RecommendWheel);
  const QString id = wheel ? wheel->ActivityId : activities.GetCustomUniversalAgentActivityId();
  if (!id.isEmpty()) LobbyScene::Instance()->OpenAgentWnd(id, {}, AgentTagType::UnlockCoins);
}

void ExplainFrozenBonus() {
  UIGlobal::DialogManager().ShowPopUseFreezePointHelp(UseFreezePointHelpType::Guide);
}

// What a row says and offers beside its prize.
struct RowTerms {
  QString Text;
  QString Way;  // the caption of the button that leads to the prize
  bool IsFrozen = false;
  bool CanView = false;

  bool operator==(const RowTerms&) const = default;
};

RowTerms TermsOf(const ActivityBonusData& line, const PopActivityMultipleAward& popup) {
  RowTerms terms{.Text = ContentTextOf(line)};
  terms.IsFrozen = line.IsMoney() && SiteFreezes() && line.BonusSendWay != ActivityBonusSendWayEnum::Withdraw;
  terms.CanView = terms.IsFrozen && popup.IsRecommendCoinActive;
  const bool isFree = line.IsMoney() && !terms.IsFrozen;
  const char* way = isFree ? "Check" : WayTo(line, popup);
  if (line.BonusItemType == Prize::FixedLive) way = popup.Participate ? "GoToVIPRouletteBtn" : nullptr;
  if (way) terms.Way = TextOf(way);
  return terms;
}

class MultipleAwardUnit : public UIComponent {
 public:
  Part<RewardIcon> AwardIcon{this, "AwardIcon"};
  Part<TextItem> NameText{this, "NameText"};
  Part<TextItem> AwardText{this, "AwardText"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> CheckBtn{this, "RowCheckBtn"};
  Part<ButtonItem> ViewBtn{this, "RowViewBtn"};
  Part<ButtonItem> InstructionsBtn{this, "InstructionsBtn"};

  // The only row leaves its buttons to the popup.
  void SetData(const ActivityBonusData& line, const RowTerms& terms, bool isOnly,
               PopActivityMultipleAward& popup) {
    isOnly_.Set(isOnly);
    isFrozen_.Set(terms.IsFrozen);
    unlocksByCoins_.Set(popup.IsRecommendCoinActive);
    AwardIcon->Show(line);
    const QString award = AwardTextOf(line);
    AwardText->SetText(award);
    if (!isOnly && !award.contains(line.BonusName)) NameText->SetText(line.BonusName);
    ContentText->SetText(terms.Text);
    CheckBtn->setVisible(!terms.Way.isEmpty() && !isOnly);
    CheckBtn->SetCaption(terms.Way);
    ViewBtn->setVisible(terms.CanView && !isOnly);
    OnTap(CheckBtn, [&popup, line] { popup.FollowAward(line); });
    OnTap(ViewBtn, [&popup] { popup.ViewWhereItWent(); });
    OnTap(InstructionsBtn, ExplainFrozenBonus);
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
  OnTap(InstructionsBtn, ExplainFrozenBonus);
  Run(Draw(std::move(lines)));
}

Task<> PopActivityMultipleAward::Draw(std::vector<ActivityBonusData> lines) {
  const bool hasWon =
      std::ranges::any_of(lines, [](const auto& line) { return line.BonusItemType != Prize::Null; });
  celebrates_.Set(hasWon);
  Title->SetTextKey(hasWon ? "CongratulationsGet" : "RouletteWndUnfortunately");
  co_await ReadWhatToOffer();
  lines.size() == 1 ? ShowOnly(lines.front()) : ShowSeveral(lines);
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

void PopActivityMultipleAward::ShowOnly(const ActivityBonusData& line) {
  Scene::Make<MultipleAwardUnit>(*UnitTemplate, AwardUnitRect.Get())
      ->SetData(line, TermsOf(line, *this), true, *this);
  const char* const way = WayTo(line, *this);
  OnTap(GoToBtn, [this, line] { FollowAward(line); });
  const bool isFrozenMoney = way && line.IsMoney() && SiteFreezes();
  GoToBtn->setVisible(way);
  if (way) GoToBtn->SetCaption(TextOf(way));
  ViewBtn->setVisible(isFrozenMoney && IsRecommendCoinActive);
  ConfirmBtn->setVisible(!isFrozenMoney);
}

// What frozen bonuses are, and else what holds for every row that has something to say, stands once below
// them.
void PopActivityMultipleAward::ShowSeveral(const std::vector<ActivityBonusData>& lines) {
  std::vector<RowTerms> rows;
  Decimal total;
  for (const ActivityBonusData& line : lines) {
    rows.push_back(TermsOf(line, *this));
    if (line.IsMoney()) total += line.BonusNumber;
  }
  if (std::ranges::count_if(lines, &ActivityBonusData::IsMoney) > 1) TotalAmount->CountTo(total, Money::Text);

  auto first = std::ranges::find(rows, true, &RowTerms::IsFrozen);
  if (first == rows.end())
    first = std::ranges::find_if(rows, [](const RowTerms& row) { return row != RowTerms(); });
  const bool isShared =
      first != rows.end() && (first->IsFrozen || std::ranges::all_of(rows, [&](const RowTerms& row) {
                                return row == *first || row == RowTerms();
                              }));
  const RowTerms shared = isShared ? *first : RowTerms();
  TermsText->SetText(shared.Text);
  isFrozen_.Set(shared.IsFrozen);
  ViewBtn->setVisible(shared.CanView);
  ConfirmBtn->setVisible(!shared.CanView);
  GoToBtn->setVisible(!shared.Way.isEmpty());
  GoToBtn->SetCaption(shared.Way);
  if (isShared) OnTap(GoToBtn, [this, line = lines[first - rows.begin()]] { FollowAward(line); });

  // Among others a frozen one is marked.
  const bool isMixed = std::ranges::count(rows, true, &RowTerms::IsFrozen) < std::ssize(rows);
  const RowTerms mark{.Text = shared.IsFrozen && isMixed ? TextOf("EventAndRewardRequiresAudit") : QString()};
  for (size_t i = 0; i < lines.size(); ++i)
    Scene::Make<MultipleAwardUnit>(*UnitTemplate, AwardUnitRect.Get())
        ->SetData(lines[i], rows[i] == shared ? mark : rows[i], false, *this);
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
