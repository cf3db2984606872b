/*
 * Loads the rankings and lays them out as a strip of panels with a tab for each. Refresh gathers
 * the data, PanelsOf picks the panels and their order, and SetData hands them to the strip and, if
 * they are other ones, to the tabs. Tabs and strip drive each other: a tab slides the strip, and a
 * strip that snaps selects its tab.
 */
#include "lobby/ranks/LobbyRank.h"

#include "data/DataOrLog.h"
#include "data/activity/ActivityData.h"
#include "data/game/RankData.h"
#include "lobby/matches/RankUnitMatchSchedule.h"
#include "lobby/ranks/RankUnitHonor.h"
#include "lobby/ranks/RankUnitVIPRank.h"
#include "services/PlayerSession.h"
#include "services/jackpot/JackpotService.h"

namespace {

// Each names a panel's template and the text of its tab.
constexpr QLatin1String kRecentWinnerPanel("RankUnitRecentWinner");
constexpr QLatin1String kWeeklyElitePanel("RankUnitWeeklyElite");
constexpr QLatin1String kVipRankPanel("RankUnitVIPRank");
constexpr QLatin1String kMatchSchedulePanel("RankUnitMatchSchedule");

constexpr double kPanelSlideSeconds = 0.25;

// Winners that haven't been loaded give an empty board, so the panel and its tab are there all the
// same.
CellRow BoardOf(const QString& typeKey, const std::optional<std::vector<RankUnitData>>& wins) {
  return MakeRow(typeKey, RankUnitHonorCellViewData{wins.value_or(std::vector<RankUnitData>())});
}

}  // namespace

REGISTER_COMPONENT(LobbyRank);

void LobbyRank::OnCreate() {
  Listen(RankEX->Snapped, [this](int index) { SelectTab(index); });
  // One player's own rows must not stay for the next.
  Listen(PlayerSession::Changed(), [this] {
    // A load under way for the former player finds itself outdated and returns without clearing
    // isLoading_, which is why that is done here.
    loads_.Drop();
    vipRank_ = nullptr;
    todayRank_ = nullptr;
    isLoaded_.Set(false);
    isLoading_.Set(false);
  });
}

Task<> LobbyRank::Refresh() {
  const auto load = loads_.Begin();
  isLoading_.Set(true);
  const auto today = DataOrLog("GetTodayRank", JackpotService::GetTodayRank());
  const bool hasVip = co_await ActivityData::Instance().CheckPlayerActivityAsync(ActivityType::VIP);
  Ref<VIPRankData> vipRank;
  if (hasVip) vipRank = co_await DataOrLog("GetVIPRankData", RankService::GetVIPRank());
  const Ref<JackpotRankData> todayRank = co_await today;
  // Only the newest load may go on. An older one leaves isLoading_ set, because the newer one is
  // still running and will clear it.
  if (!load.IsLatest() || !IsAlive()) co_return;
  isLoading_.Set(false);
  if (vipRank) vipRank_ = vipRank;
  if (todayRank) todayRank_ = todayRank;
  SetData(PanelsOf(hasVip));
}

CellRows LobbyRank::PanelsOf(bool hasVip) {
  const RankData& ranks = RankData::Instance();
  const auto retry = [this] { return Refresh(); };
  CellRows panels;
  // The VIP ranking takes the place of the recent winners: a site has either winners, elite and
  // matches, or elite, VIP ranking and matches.
  if (!hasVip) panels.push_back(BoardOf(kRecentWinnerPanel, ranks.rankUnitRecentWinnerData));
  panels.push_back(BoardOf(kWeeklyElitePanel, ranks.rankUnitWeeklyEliteData));
  if (hasVip) panels.push_back(MakeRow(kVipRankPanel, RankUnitVIPRankCellViewData{vipRank_, retry}));
  panels.push_back(MakeRow(kMatchSchedulePanel, RankUnitMatchScheduleCellViewData{todayRank_, retry}));
  return panels;
}

// The strip stays where it is, unless the panels are other ones.
void LobbyRank::SetData(CellRows panels) {
  QStringList typeKeys, titles;
  for (const CellRow& panel : panels) {
    typeKeys << panel->TypeKey;
    titles << TextOf(panel->TypeKey);
  }
  // exchange returns the former keys, so this compares old with new. A retry from within a panel
  // thus keeps the player's place and tab.
  const bool areTheSame = std::exchange(typeKeys_, typeKeys) == typeKeys;
  isLoaded_.Set(true);
  RankEX->SetData(std::move(panels), 0, areTheSame);
  if (areTheSame) return;
  Tabs->SetData(titles, [this](int index, const QString&) {
    RankEX->JumpTo(index, {.UseSpacing = false, .Seconds = kPanelSlideSeconds});
  });
}

void LobbyRank::JumpsToVIPRank() {
  // Without the panel indexOf gives -1, which SelectTab ignores.
  SelectTab(static_cast<int>(typeKeys_.indexOf(kVipRankPanel)));
}

void LobbyRank::SelectTab(int index) {
  const auto& tabs = Tabs->TabButtons();
  // Skipping a selected tab ends the circle in which a snap selects a tab and the tab slides the
  // strip.
  if (index >= 0 && index < std::ssize(tabs) && !tabs[index]->IsSelected())
    Tabs->HandleTabSelected(*tabs[index]);
}
