#pragma once

// A rebate on the bets in one category of games: what is due, and the games or providers that count. A
// provider leads to a second level with its games. It is the lobby's sports tab, or lies in a RebackWaterWnd.

#include "activities/rebates/RebackWaterGames.h"
#include "activities/rebates/RebackWaterTopUnit.h"
#include "kit/activity/AwardHistory.h"
#include "ui/lists/PagedList.h"
#include "ui/loading/PageFigures.h"

class RebackWaterPage : public ClosableComponent {
 public:
  // Without an id it goes back at once.
  Task<> SetData(QString activityId, Action backAction);
  // To the first level, and from there out.
  void StepBack();

 protected:
  void OnCreate() override;

 private:
  const RebackWaterDetailData& DetailData() const { return *ActivityDetail->RebackWaterDetailData; }
  bool IsYesterdayDue() const;
  bool ListsProviders() const;

  // The list keeps its place, if there is one.
  Task<> Load();
  Task<> LoadWithRewards();
  Task<bool> LoadCategory();
  void ShowTop();
  void ReloadData();
  Task<PageReply> FetchRows(std::shared_ptr<RebackWaterGames> games);
  CellRows ProviderRows() const;
  CellRow ActivityStrip();

  void ClickGameTypeBtn(const GameType& type);
  void JumpToGameManufacturer(const ApiInfo& provider);
  Task<> OpenPopRebackWaterRecord();
  Task<> ClickReceiveBtn();

  QString activityId_;
  PageFigures figures_{this};
  Ref<ActivityDetailData> ActivityDetail;
  bool hasCategories_ = false;
  std::optional<CategoryNavigation> TypeData;
  // Set on the second level.
  std::optional<ApiInfo> provider_;
  // Empty for all; a null text would travel as null.
  QString GameTypeId = QStringLiteral("");
  AwardRecords RecordDatas;
  std::optional<Decimal> earlierAmount_;

  Part<PagedList> LoopScroller{this, "Rebates"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};
};
