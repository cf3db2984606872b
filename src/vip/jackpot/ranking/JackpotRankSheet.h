#pragma once

// The ranking by turnover: today's as it runs, and yesterday's as it ended.

#include <map>

#include "data/AnswerOf.h"
#include "vip/jackpot/ranking/JackpotRankSheetUnit.h"

class JackpotRankSheet : public UIComponent {
 public:
  enum class SheetPage { today, yesterday };

  Part<ButtonItem> LeftButton{this, "LeftButton"};
  Part<ButtonItem> RightButton{this, "RightButton"};
  Part<TextItem> GameTitleText{this, "GameTitleText"};
  Part<TextItem> DateTimeText{this, "DateTimeText"};
  Part<TextItem> RemindText{this, "RankRemindText"};
  Part<TextItem> BottomText{this, "BottomText"};
  Part<JackpotRankSheetUnit> SelfUnit{this, "SelfUnit"};
  // The rows of the template, which are as many as the ranking shows at most.
  PartList<JackpotRankSheetUnit> Units{this, "RankUnit"};
  // The template keeps it hidden: the prize is claimed among the waiting rewards.
  Part<ButtonItem> ReceiveButton{this, "ReceiveButton"};
  Part<ButtonItem> HelpButton{this, "RankHelpButton"};
  Part<ButtonItem> RetryButton{this, "ReloadButton"};

  // Claims the prize of that place in the ranking. Tells the player when no answer came, and never fails.
  static Task<Answer<JackpotReceiveData>> ReceiveJackpotRewardAsync(QString infoDetailId);

  // Forgets both rankings, and loads and shows that one.
  Task<> SetData(SheetPage page);
  // Renews today's ranking, which changes with each bet. Where it doesn't come, what is shown stays.
  Task<> Renew();

 protected:
  void OnCreate() override;

 private:
  Task<> SetSheet(SheetPage page);
  static Task<Ref<JackpotRankData>> GetRankData(SheetPage page);
  void SetRank(const Ref<JackpotRankData>& data);
  void SetPage(const Ref<JackpotRankData>& data, SheetPage page);
  Task<> ClickReceiveButton();

  SheetPage page_ = SheetPage::today;
  std::map<SheetPage, Ref<JackpotRankData>> pages_;
  Ref<PlayerRank> selfRank_;
  LatestCall loads_;
  Property<bool> hasFailed_{this, "failed"};
  Property<bool> isEmpty_{this, "empty"};
  Property<bool> hasPrizes_{this, "prizes"};
};
