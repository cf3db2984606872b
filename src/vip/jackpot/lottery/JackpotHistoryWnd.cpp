/*
 * Shows the last draw of one kind as a list of rows. SetData keeps the kind and starts
 * InitJackpotHistory, which the retry button runs again. The reply is flattened by HistoryRowsOf
 * into rows that each name their cell, and the cells copy the finished strings into their texts.
 */
#include "vip/jackpot/lottery/JackpotHistoryWnd.h"

#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "vip/jackpot/PageRecord.h"
#include "vip/jackpot/lottery/DrawPeriod.h"

namespace {

// Holds text that is already formatted, so the cell needs neither the draw's kind nor its raw
// amounts.
struct JackpotHistoryDetailsCellViewData {
  QString NameText;
  QString TimeText;
  QString PoolMoneyText;
};

class JackpotHistoryDetailsCellView : public RecordCell<JackpotHistoryDetailsCellViewData> {
  void Show(const JackpotHistoryDetailsCellViewData& draw) override {
    NameText->SetText(draw.NameText);
    TimeText->SetText(draw.TimeText);
    PoolMoneyText->SetText(draw.PoolMoneyText);
  }

  Part<TextItem> NameText{this, "PeriodText"};
  Part<TextItem> TimeText{this, "TimeText"};
  Part<TextItem> PoolMoneyText{this, "PoolMoneyText"};
};

struct JackpotHistoryPoolMoneyCellViewData {
  int Place = 0;
  QString NameText;
  QString MoneyText;
};

class JackpotHistoryPoolMoneyCellView : public RecordCell<JackpotHistoryPoolMoneyCellViewData> {
  void Show(const JackpotHistoryPoolMoneyCellViewData& winner) override {
    Place.Set(QString::number(winner.Place));
    NameText->SetText(winner.NameText);
    MoneyText->SetText(winner.MoneyText);
  }

  Property<QString> Place{this, "RankIcon", "place"};
  Part<TextItem> NameText{this, "NameText"};
  Part<TextItem> MoneyText{this, "MoneyText"};
};

// The order of the rows is the order on screen: details, title, winners, bottom. Three winners
// make six rows; without winners only the details row is returned, with no empty frame around
// nothing.
CellRows HistoryRowsOf(JackpotLotteryPoolTimeType type, const JackpotLotteryHistory& draw) {
  CellRows rows{
      MakeRow("JackpotHistoryDetailsCellView",
              JackpotHistoryDetailsCellViewData{DrawPeriod::Name(type),
                                                DrawPeriod::OfPast(type, draw.StartTime(), draw.EndTime()),
                                                Money::Text(draw.PoolAmount)})};
  if (draw.WinningPlayer.empty()) return rows;
  rows.push_back(MakeRow("JackpotHistoryPoolMoneyTitleCellView"));
  // Places are counted here, from 1, so they follow the order in which the winners arrive.
  for (int place = 0; const JackpotLotteryWinningPlayer& winner : draw.WinningPlayer) {
    rows.push_back(MakeRow(
        "JackpotHistoryPoolMoneyCellView",
        JackpotHistoryPoolMoneyCellViewData{++place, winner.PlayerName, Money::Text(winner.WinningAmount)}));
  }
  rows.push_back(MakeRow("JackpotHistoryPoolMoneyBottomCellView"));
  return rows;
}

}  // namespace

REGISTER_COMPONENT(JackpotHistoryDetailsCellView);
REGISTER_COMPONENT(JackpotHistoryPoolMoneyCellView);
REGISTER_COMPONENT(JackpotHistoryWnd);

void LobbyScene::OpenJackpotHistoryWnd(JackpotLotteryPoolTimeType type, Action closeAction) {
  ShowWnd<JackpotHistoryWnd>(LobbyWindows::JackpotHistoryWndAssets, std::move(closeAction), type);
}

Task<> JackpotHistoryWnd::SetData(JackpotLotteryPoolTimeType type, Action backAction) {
  BindBack(std::move(backAction));
  OnTap(RetryBtn, &JackpotHistoryWnd::InitJackpotHistory);
  // Must be set before the load below, which reads it, and it is kept so that a retry asks for the
  // same kind.
  type_ = type;
  return InitJackpotHistory();
}

Task<> JackpotHistoryWnd::InitJackpotHistory() {
  const LoadingScope loading;
  const auto reply = co_await PageRecord("the last draw", JackpotService::GetJackpotLotteryHistory(type_));
  // Two cases meet in this null: no reply means that the request failed, and a reply holding null
  // means that there is no draw. The flags below keep them apart by testing reply for the one and
  // draw for the other.
  const auto draw = reply.value_or(nullptr);
  hasFailed_.Set(!reply);
  hasRecord_.Set(static_cast<bool>(draw));
  // Also visible for a draw that nobody won, though the list then still shows the draw's details.
  NoDataObj->setVisible(!draw || draw->WinningPlayer.empty());
  // Without a draw the list is given no rows, which replaces what an earlier load had put there.
  ViewList->SetData(draw ? HistoryRowsOf(type_, *draw) : CellRows());
}
