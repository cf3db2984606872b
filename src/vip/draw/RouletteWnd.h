/*
 * Declares the page's parts, which are bound by name, and the state behind them. The stored detail
 * is the source of what is shown, and the properties at the end pass the derived state on under
 * their quoted names.
 */
#pragma once

// The VIP lucky draw: the wheel of each tier, what the player may do on it, and the prizes of every medal.

#include "engine/Backoff.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/wheel/Roulette.h"
#include "ui/text/CountDown.h"
#include "ui/widgets/NoticeController.h"
#include "vip/draw/RoulettePrizePager.h"

class RouletteWnd : public ActivityPageWnd {
 public:
  Part<Roulette> Wheel{this, "Wheel"};
  Part<ButtonItem> SilverBtn{this, "SilverBtn"};
  Part<ButtonItem> GoldBtn{this, "GoldBtn"};
  Part<ButtonItem> DiamondBtn{this, "DiamondBtn"};
  Part<ButtonItem> DrawBtn{this, "DrawBtn"};
  Part<ButtonItem> RecordBtn{this, "RecordBtn"};
  Part<TextItem> LockTimeText{this, "LockTimeText"};
  Part<TextItem> LevelRestrictionText{this, "LevelRestrictionText"};
  Part<NoticeController> PanelNotice{this, "PanelNotice"};
  Part<RoulettePrizePager> PrizePager{this, "PrizePager"};
  Part<QQuickItem> SpiningMask{this, "SpiningMask"};

 protected:
  void OnCreate() override;
  void OnDestroy() override;
  Task<> Draw(Ref<ActivityDetailData> detail) override;
  QString DescriptionOf(const ActivityDetailData& detail) const override;

 private:
  // Call it only once Draw has accepted a detail. The reference is mutable, and Spin uses that to
  // write the new draw state back.
  RoulettePrizeData& Prizes() const { return *activityDetail_->RouletteDetailData->PrizeData; }
  void ShowWinners(const std::vector<RouletteAwardAnnouncementData>& winners);
  void ShowDailyCounts();
  Task<> LoadGameNames();

  void ClickRouletteBtn(RouletteType tier);
  void ShowWheel(const QString& medal);
  void ShowDrawState();
  void ShowCountdown(std::chrono::seconds left);
  Task<> ReloadAfterCountdown();

  void ClickRouletteDrawBtn();
  Task<> ClickDrawBtn();
  Task<Ref<RouletteDrawResultData>> LuckyDrawAsync();
  Task<> Spin(QString medal, Ref<RouletteDrawResultData> result);

  // Replaced as a whole by Draw, so comparing the pointer before and after a wait tells whether a
  // load came in between.
  Ref<ActivityDetailData> activityDetail_;
  // May differ from the player's own medal while he looks at another tier.
  QString shownMedal_;
  bool isDrawing_ = false;
  CountDown countdown_;
  // Loads anew when the countdown has ended but the server's clock still lags behind ours.
  Backoff reload_{2000, 64'000};

  Property<int> tier_{this, "tier"};
  // Holds "draw", "wait" or "level" once ShowDrawState has run. ClickRouletteDrawBtn compares
  // these words, so change them in both places.
  Property<QString> drawState_{this, "drawState"};
  Property<bool> isDrawingShown_{this, "drawing"};
  Property<bool> hasWinners_{this, "hasWinners"};
  Property<QVariantList> dailyCounts_{this, "dailyCounts"};
};
