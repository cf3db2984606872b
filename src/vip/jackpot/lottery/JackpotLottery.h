#pragma once

// The lottery's panel: a tag for each pool and, of the chosen one, prize, time left, stakes and the way in.

#include <map>

#include "core/common/Ref.h"
#include "engine/LatestCall.h"
#include "engine/scene/Scene.h"
#include "ui/text/CountdownText.h"
#include "ui/widgets/SelectTag.h"
#include "vip/jackpot/PlatformCurrencyData.h"
#include "vip/jackpot/lottery/JackpotWinPlayer.h"

// What has been staked on a pool, by the player and by all.
class JackpotStakes : public UIComponent {
 public:
  Property<QString> MyMoneyTitleText{this, "MyStake", "title"};
  Property<QString> MyMoneyText{this, "MyStake", "figure"};
  Property<QString> JackpotProbabilityText{this, "MyChance", "figure"};
  Property<QString> JoinPlayerCountText{this, "Players", "figure"};
  Property<QString> TotalMoneyTitleText{this, "AllStakes", "title"};
  Property<QString> TotalMoneyText{this, "AllStakes", "figure"};

  void SetData(const JackpotLotteryPool& pool, const QString& currencyName);
};

class JackpotLottery : public UIComponent {
 public:
  Part<JackpotWinPlayer> WinPlayer{this, "WinPlayer", Optional};
  Part<TemplateItem> TagTemplate{this, "TagTemplate"};
  Part<QQuickItem> TagParent{this, "TagParent"};
  Part<TextItem> TimeRangeText{this, "TimeRangeText"};
  Part<TextItem> JackpotPrizeTotalText{this, "PrizeAmount"};
  // The time left until the draw. The template shows the text as it is, or draws its hours, minutes and
  // seconds apart.
  Part<CountdownText> TimeText{this, "TimeText"};
  Part<JackpotStakes> Stakes{this, "Stakes", Optional};
  Part<PictureSlot> IconCoinImage{this, "IconCoinImage", Optional};
  Part<TextItem> PlayerMoneyText{this, "PlayerMoneyText", Optional};
  Part<ButtonItem> JoinButton{this, "JoinButton"};
  Part<ButtonItem> HistoryButton{this, "HistoryButton", Optional};
  Part<ButtonItem> HelpButton{this, "LotteryHelpButton", Optional};
  Part<ButtonItem> RetryButton{this, "ReloadButton", Optional};

  // "1,000" and "1,000.50": unlike Money::Figure it keeps the second decimal's zero.
  static QString FormatCurrencyValue(const Decimal& value);

  // Chooses the pool with which the next data begins.
  void Choose(JackpotLotteryPoolTimeType type) { chosen_ = type; }
  Task<> SetData(PlatformCurrencyData record);
  // Renews the stakes. Where they don't come, what is shown stays.
  Task<> Renew();
  void ShowCoins(const Decimal& coins);

 protected:
  void OnCreate() override;
  // Shows the pools. Without info the panel says that they couldn't be loaded.
  void ShowPools(PlatformCurrencyData record, const Ref<JackpotLotteryInfo>& info);
  virtual void SetJoin(const JackpotLotteryPool& pool);
  virtual void ClickJoinButton();
  // The kind of the chosen pool. None before the first data.
  std::optional<JackpotLotteryPoolTimeType> Chosen() const { return chosen_; }

 private:
  void InitTimeTags();
  void ClickTag(size_t index);
  void SetReciprocal(const JackpotLotteryPool& pool);
  void OnDrawEnded(JackpotLotteryPoolTimeType type, int64_t end);
  Task<> LookForNextDraw(JackpotLotteryPoolTimeType type, int64_t end);
  void ClickHistoryButton();
  void ClickHelpButton();

  PlatformCurrencyData record_;
  std::vector<JackpotLotteryPool> pools_;
  std::vector<std::shared_ptr<SelectTag>> tags_;
  std::optional<JackpotLotteryPool> selected_;
  std::optional<JackpotLotteryPoolTimeType> chosen_;
  // For each kind of pool, the end of the latest draw after which the window was reloaded.
  std::map<JackpotLotteryPoolTimeType, int64_t> reloadedEnds_;
  ClockTimer nextLook_;
  LatestCall loads_;
  Property<bool> hasPool_{this, "hasPool"};
  Property<bool> hasFailed_{this, "failed"};
};
