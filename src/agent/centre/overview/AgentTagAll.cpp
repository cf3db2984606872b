/*
 * Fills the agent centre's first tab with three requests that don't depend on one another: the
 * figures, the ranking and the rules page. SetData starts them together, and each handles its own
 * failure, so that the others can still appear. PageFigures holds the state of the figures,
 * rankPhase_ that of the ranking, and hasRulesPage_ tells that there are rules to show. That flag
 * also has a part in hiding the floating buttons.
 */
#include "agent/centre/overview/AgentTagAll.h"

#include "agent/centre/AgentEventData.h"
#include "data/DataOrLog.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityDetail.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/CustomerServiceController.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(AgentTagAll);

namespace {

constexpr int kRankedAgents = 10;

// The sum that the rule text gives as an example, by the site's country.
constexpr std::pair<const char*, int64_t> CountryRanges[] = {
    {"BR", 327'162},   {"PH", 3'519'719},     {"ID", 1'000'000'000}, {"IN", 5'122'457},
    {"TH", 2'222'222}, {"VN", 1'543'210'000}, {"BD", 7'390}};

// Takes what follows the last underscore of the site's language as its country: "pt_BR" gives BR
// and so 327,162. Without site data, or for a country that isn't listed, there is no amount, and
// DrawRuleTexts leaves RuleText as it is.
std::optional<Decimal> ExampleAmount() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  for (const auto& [country, amount] : CountryRanges)
    if (site && site->MainLanguage.section('_', -1) == country) return Decimal(amount);
  return std::nullopt;
}

}  // namespace

void AgentTagAll::SetData(Action actionGoToViewAll, const QString& activityId) {
  OnTap(ViewAllBtn, std::move(actionGoToViewAll));
  OnTap(LinkButton, [] { CustomerServiceController::OpenPopup(); });
  CustomerServiceController::HideWithoutPage(*LinkButton);
  // A retry asks for the figures and the ranking, but not for the rules page.
  for (ButtonItem* const button : RetryBtns.All())
    OnTap(button, [this] { return WhenAll({LoadFigures(), LoadRanking()}); });
  Keep(LobbyScene::Instance()->AddChangeStacWndEvent(
      [this](const QString&, const QString&) { UpdateFloatingButtons(); }));

  DrawRuleTexts();
  figures_.RenewBy([this] { Run(LoadFigures()); });
  Run(WhenAll({LoadFigures(), LoadRanking(), LoadRulesPage(activityId)}));
}

Task<> AgentTagAll::LoadFigures() {
  const auto load = figures_.Begin();
  const auto figures = co_await DataOrLog("the agent's overview", ActivityService::PoxyOverviewAsync());
  if (!figures_.Take(load, figures)) co_return;
  income_.Set({AgentEventData("AgentTodayIncome", Money::Text(figures->TodayIncome)),
               AgentEventData("AgentYesterdayIncome", Money::Text(figures->YesterdayIncome)),
               AgentEventData("AgentTotalIncome", Money::Text(figures->AllIncome))});
  referrals_.Set(
      {AgentEventData("AgentRegister", Money::Figure(figures->RecommendedNum)),
       AgentEventData("AgentValidInvitation", Money::Figure(figures->ValidRecommendedNum)),
       AgentEventData("AgentTotalRechargeAmount", Money::Text(figures->SubordinatesRechargeAmount))});
}

Task<> AgentTagAll::LoadRanking() {
  // A ranking that is already on show stays there while it is loaded again, and also if that
  // fails. Only an empty one gives way to the loading and failed phases.
  if (ranks_.Get().isEmpty()) rankPhase_.Set("loading");
  const auto agents = co_await ValueOrToast("the agents' ranking", ActivityService::PoxyBonusRankAsync());
  if (!agents) {
    if (ranks_.Get().isEmpty()) rankPhase_.Set("failed");
    co_return;
  }
  QVariantList places;
  for (const PoxyBonusRankDetailData& agent : *agents) {
    // Keeps the server's order and stops at the limit: of 25 agents, the first 10 are shown.
    if (places.size() == kRankedAgents) break;
    places << QVariantMap{{"rank", agent.Rank},
                          {"name", agent.PlayerName},
                          {"icon", agent.ProfileIcon},
                          {"amount", Money::Text(agent.BonusAmount)}};
  }
  ranks_.Set(places);
  rankPhase_.Set("ready");
}

void AgentTagAll::DrawRuleTexts() {
  if (const auto amount = ExampleAmount())
    RuleText->SetText(TextOf("AgentRewardRuleTipRules", {{"WebTitle", LobbyGameListData::Instance().GameName},
                                                         {"Currency", Money::Sign()},
                                                         {"Money", Money::Figure(*amount)}}));
  RuleTipText->SetText(TextOf("AgentRewardRuleTip", {{"Currency", Money::Sign()}}));
}

Task<> AgentTagAll::LoadRulesPage(QString activityId) {
  const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(activityId);
  if (!detail) co_return;
  const auto rules = detail->ExtJson().Reommend;
  if (!rules.HasComissionRewardRules || rules.ComissionRewardRules.isEmpty()) co_return;
  // Has to be set before UpdateFloatingButtons, which reads it. That call is needed here because
  // the tab may have been enabled long before the page came, and no other event would hide the
  // buttons now.
  hasRulesPage_.Set(true);
  HostWebView->ShowFragment(rules.ComissionRewardRules);
  UpdateFloatingButtons();
}

// Runs when the tab is enabled, when the lobby's window changes and when the rules page arrives,
// as each of these can change the outcome. The tab can be shown in either of two windows, so both
// count as being on screen.
void AgentTagAll::UpdateFloatingButtons() {
  using namespace LobbyWindows;
  const LobbyScene* const lobby = LobbyScene::Instance();
  const bool isOnScreen = hasRulesPage_.Get() && IsEnabled() && lobby &&
                          (lobby->IsCurrentWnd(AgentWndAssets.AssetsName) ||
                           lobby->IsCurrentWnd(AgentActivityPageAssets.AssetsName));
  // The buttons stay hidden for as long as this subscription is held. An empty one in its place
  // ends the hiding, as OnDisable does with End.
  floatingButtonsHidden_ = isOnScreen ? FloatingLayer::HideForWebPage() : Subscription();
}
