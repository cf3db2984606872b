#pragma once

// A rebate on the bets in one category of games: what is due, and the games or providers that count. A
// provider leads to a second level with its games. It is the lobby's sports tab, or lies in a RebackWaterWnd.

#include "activities/bet_rebates/RebackWaterGames.h"
#include "activities/bet_rebates/RebackWaterTopUnit.h"
#include "kit/activity/AwardHistory.h"
#include "ui/lists/PagedList.h"
#include "ui/loading/PageFigures.h"

class RebackWaterPage : public ClosableComponent {
 public:
  // Without an id the page closes at once.
  Task<> SetData(QString activityId, Action backAction);
  // Goes back from the second level to the first, and from there out of the page.
  void StepBack();

 protected:
  void OnCreate() override;

 private:
  const RebackWaterDetailData& DetailData() const { return *ActivityDetail->RebackWaterDetailData; }
  bool IsYesterdayDue() const;
  bool ListsProviders() const;

  // Loads the activity. A list that shows already keeps its place.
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
  // The provider whose games show. Set on the second level only.
  std::optional<ApiInfo> provider_;
  // The chosen type of games, empty for all. It is never a null text, which would be sent as null.
  QString GameTypeId = QStringLiteral("");
  AwardRecords RecordDatas;
  std::optional<Decimal> earlierAmount_;

  Part<PagedList> LoopScroller{this, "Rebates"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};
};
