/*
 * Draws a ranking that may have failed to load. Show writes the total, the countdown and the rows
 * from one record and sets three properties beside them. An empty ranking stands in for a missing
 * one, so a failure also overwrites what an earlier ranking left behind. The retry button runs the
 * Retry of the panel that is shown at the time of the tap.
 */
#include "lobby/matches/RankUnitMatchSchedule.h"

#include <QDate>

#include "ui/text/Money.h"
#include "vip/jackpot/ranking/JackpotRankSheetUnit.h"

namespace {

struct RankUnitMatchScheduleUnitCellViewData {
  PlayerRank PlayerRankData;
  bool IsSelf = false;
};

class RankUnitMatchScheduleUnit : public RecordCell<RankUnitMatchScheduleUnitCellViewData> {
  void Show(const RankUnitMatchScheduleUnitCellViewData& row) override {
    Row->SetData(&row.PlayerRankData, 0);
    // Comes after SetData, so that the dash has the last word in a row without a nickname.
    if (row.PlayerRankData.Nickname.isEmpty()) Row->IDText->SetText(QStringLiteral("-"));
    isSelf_.Set(row.IsSelf);
  }

  Part<JackpotRankSheetUnit> Row{this, "MatchRow"};
  Property<bool> isSelf_{this, "own"};
};

CellRows MatchRowsOf(const JackpotRankData& ranking) {
  std::vector<PlayerRank> best = ranking.PlayerRank;
  // The minimum leaves a short list as it is: resize(10) alone would pad 3 players with 7 empty
  // ones.
  best.resize(std::min(best.size(), RankUnitMatchSchedule::LIST_COUNT));
  // Rank is a text and is compared as a number, or "10" would come before "2". A text that is no
  // number counts as 0 and goes first, and equal ranks keep their order.
  std::ranges::stable_sort(best, {}, [](const PlayerRank& player) { return player.Rank.toInt(); });
  std::vector<RankUnitMatchScheduleUnitCellViewData> rows;
  if (ranking.SelfRank) rows.push_back({*ranking.SelfRank, true});
  for (const PlayerRank& player : best) rows.push_back({player});
  return MakeRows("RankUnitMatchScheduleUnit", rows);
}

// The end of the day that the text names. If it names none, a time long past.
SiteTime EndOfRankingDay(const QString& period) {
  const QDate day = QDate::fromString(period, Qt::ISODate);
  // daysTo leads to the start of the day, and the + 1 to the midnight that ends it: the second day
  // of 1970 gives 1 + 1 = 2 days.
  return SiteTime(std::chrono::days(day.isValid() ? QDate(1970, 1, 1).daysTo(day) + 1 : 0));
}

}  // namespace

REGISTER_COMPONENT(RankUnitMatchScheduleUnit);
REGISTER_COMPONENT(RankUnitMatchSchedule);

void RankUnitMatchSchedule::OnCreate() {
  RecordCell::OnCreate();
  Keep(RetryButton->Clicked.Subscribe([this] { Forget("today's ranking", Shown().Retry()); }));
}

void RankUnitMatchSchedule::Show(const RankUnitMatchScheduleCellViewData& panel) {
  const JackpotRankData ranking = panel.Data ? *panel.Data : JackpotRankData();
  hasFailed_.Set(!panel.Data);
  isEmpty_.Set(ranking.PlayerRank.empty());
  showsAward_.Set(ranking.RankingConfigSwitch);
  TotalText->SetText(panel.Data
                         ? TextOf("HomeScheduleTotalPrizeAmount",
                                  {{"Sign", Money::Sign()}, {"Amount", Money::Figure(ranking.PrizeAmount)}})
                         : QString());
  CountdownText->Start(EndOfRankingDay(ranking.Period));
  RankEX->SetData(MatchRowsOf(ranking));
}
