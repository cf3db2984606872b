#include "vip/jackpot/JackpotWnd.h"

#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "engine/Unasked.h"
#include "engine/WaitAtMost.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"
#include "services/activity/ActivityInfo.h"
#include "services/rewards/ActivityCall.h"
#include "shell/entry/TurnQueue.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/layout/UIMoneBehaviourUtils.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

namespace {

constexpr double kToExchangeSeconds = 0.3;

}  // namespace

REGISTER_COMPONENT(JackpotWnd);

void LobbyScene::OpenJackpotWnd(Action closeAction, bool jumpToExchange,
                                std::optional<JackpotLotteryPoolTimeType> draw) {
  // A jackpot window that is open stays as it is, with all that the player has typed there.
  if (!jumpToExchange && IsCurrentWnd(LobbyWindows::JackpotWndAssets.AssetsName)) return;
  ShowWnd<JackpotWnd>(LobbyWindows::JackpotWndAssets, std::move(closeAction), jumpToExchange, draw);
}

void JackpotWnd::OnCreate() {
  OnTap(RetryBtn, [this] { return InitBase(false); });
  Keep(WebSocketEventManager::Instance().RegisterEventHandler(WebSocketEventManager::EventJackpotWalletChange,
                                                              [this](const QString& content) {
                                                                pushedCoins_ = Decimal::Parse(content);
                                                                if (pushedCoins_ && isLoaded_.Get())
                                                                  ShowCoins(*pushedCoins_);
                                                                // The coins may have been exchanged on
                                                                // another device, so the exchange's task may
                                                                // be old, too.
                                                                isOld_ = true;
                                                                if (IsEnabled()) LookForLateFigures();
                                                              }));
  // The message about a prize pops up here, where the player waits for it, also if another popup has led him
  // here.
  Listen(NewsCenterData::Instance().OnNotifyNewsCenterDetail, [this] {
    if (IsEnabled()) TurnQueue::Instance().EndVisit();
    UIGlobal::DialogManager().ShowPushedNews();
  });
  Listen(PlayerInformation::Instance().LoginStateChange, [this] {
    // One player's coins and stakes must not stay for the next.
    isLoaded_.Set(false);
    pushedCoins_.reset();
    Run(InitBase(false));
  });
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] {
    pushedCoins_.reset();
    isOld_ = true;
    if (IsEnabled()) Run(Renew());
  });
}

void JackpotWnd::OnEnable() {
  if (isOld_) Run(Renew());
}

Task<> JackpotWnd::SetData(bool jumpToExchange, std::optional<JackpotLotteryPoolTimeType> draw,
                           Action closeAction) {
  CloseAction = std::move(closeAction);
  pushedCoins_.reset();
  // A jackpot that is known to be closed promises no pool while the page loads.
  if (const auto& infos = ActivityData::Instance().ActivityInfoData) isEmpty_.Set(!infos->HasJackpot());
  if (draw) JackpotLottery->Choose(*draw);
  co_await InitBase(false);
  if (jumpToExchange)
    UIMoneBehaviourUtils::ScrollToChild(*ScrollArea, *JackpotTaskProgressWnd->Object(), kToExchangeSeconds);
}

Task<> JackpotWnd::InitBase(bool isWait) {
  LoadingScope loading;
  // After a stake or an exchange, which has been answered by now, the player needn't wait for this load for
  // long.
  ClockTimer patience;
  if (Unasked::Now() == Asked::Answered)
    patience = Clock::Instance().After(kAsidePatienceMilliseconds, [&loading] { loading.End(); });
  const auto load = loads_.Begin();
  if (!Unasked::IsNow()) hasFailed_.Set(false);
  bool isFilled = false;
  try {
    isFilled = co_await Load(load, isWait);
  } catch (const ObjectGone&) {
  } catch (...) {
    LogError("the jackpot", std::current_exception());
  }
  if (!IsAlive() || !load.IsLatest()) co_return;
  // A load that nobody has asked for, as after the end of a draw, takes nothing away from the player when it
  // fails.
  if (!isFilled && isLoaded_.Get() && Unasked::IsNow()) co_return;
  isLoaded_.Set(isFilled);
  hasFailed_.Set(!isFilled);
}

Task<bool> JackpotWnd::Load(LatestCall::Ticket load, bool isWait) {
  // A kept reply would bring back the coins that have just been spent, and the pool before them.
  DropKeptBalances();
  ServiceCaches::Drop({ActivityService::ActivityInfoCacheKey});
  ActivityData& activities = ActivityData::Instance();
  co_await activities.GetActivityInfo();
  if (!load.IsLatest() || !IsAlive()) co_return false;
  PrizePool->Refresh();
  if (!activities.ActivityInfoData) {
    UserNotices::ToastFault(QStringLiteral("Jackpot Info NULL"));
    co_return false;
  }
  Ref<JackpotInfo> info = activities.ActivityInfoData->JackpotInfoData;
  // A site without a jackpot has no switches for it.
  if (!info) info = Ref<JackpotInfo>::Make();
  const Ref<AmountInfo> amounts = co_await GetAmountInfo();
  if (!amounts || !load.IsLatest()) co_return false;

  const PlatformCurrencyData record = RecordOf(*amounts);
  std::vector<Task<>> panels;
  if (info->Lottery) panels.push_back(JackpotLottery->SetData(record));
  if (info->Exchange) panels.push_back(JackpotTaskProgressWnd->SetData(record, isWait));
  if (info->Ranking) panels.push_back(JackpotRankSheet->SetData(::JackpotRankSheet::SheetPage::today));
  JackpotLottery->Object()->SetActive(info->Lottery);
  JackpotTaskProgressWnd->Object()->SetActive(info->Exchange);
  JackpotRankSheet->Object()->SetActive(info->Ranking);
  isEmpty_.Set(panels.empty());
  co_await WhenAll(std::move(panels));
  if (pushedCoins_ && load.IsLatest() && IsAlive()) ShowCoins(*pushedCoins_);
  co_return true;
}

Task<> JackpotWnd::Renew() {
  isOld_ = false;
  if (isLoaded_.Get())
    co_await WhenAll(
        {RenewCoins(), JackpotLottery->Renew(), JackpotTaskProgressWnd->Renew(), JackpotRankSheet->Renew()});
}

Task<> JackpotWnd::RenewCoins() {
  const Ref<AmountInfo> amounts = co_await GetAmountInfo();
  if (amounts && IsAlive() && isLoaded_.Get()) ShowCoins(pushedCoins_.value_or(amounts->UsableCurrency));
}

void JackpotWnd::ShowCoins(const Decimal& coins) {
  JackpotLottery->ShowCoins(coins);
  JackpotTaskProgressWnd->ShowCoins(coins);
}

Task<Ref<AmountInfo>> JackpotWnd::GetAmountInfo() {
  if (!PlayerInformation::Instance().IsLogin()) co_return Ref<AmountInfo>::Make();
  co_return co_await DataOrToast("the jackpot's coins", AccountService::GetAmountInfo());
}

PlatformCurrencyData JackpotWnd::RecordOf(const AmountInfo& amounts) {
  return {
      .MainCurrencyName = Money::Sign(),
      .MainCurrency = amounts.AvailableBalanceResult ? amounts.AvailableBalanceResult->Balance : Decimal(),
      .PlatformCurrencyName = LobbyGameListData::Instance().CurrencyName,
      .PlatformCurrency = amounts.UsableCurrency,
      .UpdateAction = [this, window = weak_from_this()](bool isWait) {
        return !window.expired() && IsAlive() ? InitBase(isWait) : WhenAll({});
      }};
}
