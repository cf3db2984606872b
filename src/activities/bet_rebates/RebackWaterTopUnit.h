#pragma once

// The head of the rebate's list: its rate, the figures of two days, the claim, and the heading of what
// follows.

#include "activities/bet_rebates/RebackWaterGameMenu.h"
#include "kit/activity/RewardHero.h"
#include "services/activity/ActivityDetail.h"
#include "ui/lists/ScrollerCellViewEX.h"

struct RebackWaterTopData {
  Ref<ActivityDetailData> Activity;  // always with its RebackWaterDetailData
  QString TypeName;
  // An award of an earlier day that the next claim will pay.
  std::optional<Decimal> EarlierAmount;

  QString Heading;
  bool IsSecondPage = false;
  std::vector<GameType> MenuTypes;
  QString GameTypeId;

  std::function<void()> TermsAction;
  std::function<Task<>()> DetailsAction;
  std::function<Task<>()> ReceiveAction;
  std::function<void()> StepBackAction;
  RebackWaterGameMenu::JumpAction JumpAction;
};

class RebackWaterTopUnit : public RecordCell<RebackWaterTopData> {
 protected:
  void OnCreate() override;
  void Show(const RebackWaterTopData& top) override;

 private:
  void ShowFigures(const RebackWaterDetailData& detail);

  Part<PictureSlot> TitleFrameImage{this, "TitleFrameImage"};
  RewardHero Hero{this};
  Part<TextItem> BetAndProfitTitle{this, "BetAndProfitTitle"};
  Part<TextItem> YesterdayBetAndProfitText{this, "YesterdayBetAndProfitText"};
  Part<TextItem> TodayBetAndProfitText{this, "TodayBetAndProfitText"};
  Part<ButtonItem> ReceiveBtn{this, "ReceiveBtn"};
  Part<ButtonItem> TermsConditionsBtn{this, "TermsConditionsBtn"};
  Part<ButtonItem> HistoricalDetailsBtn{this, "HistoricalDetailsBtn"};
  Part<ButtonItem> ProvidersBtn{this, "ProvidersBtn"};
  Part<TextItem> HeadingText{this, "HeadingText"};
  Part<RebackWaterGameMenu> GameMenu{this, "GameMenu"};
  Property<QString> status_{this, "status"};
};
