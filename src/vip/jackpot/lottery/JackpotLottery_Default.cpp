// The lottery on a home page: the clock of the next draw, in one text, and the way to the jackpot's tab,
// where stakes are made. It works by itself, and stays out of sight while there is no draw.

#include "data/AskAgain.h"
#include "data/DataOrLog.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/activity/ActivityInfo.h"
#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "vip/jackpot/lottery/JackpotLottery.h"

namespace {

class JackpotLottery_Default : public JackpotLottery {
  void OnCreate() override {
    JackpotLottery::OnCreate();
    Listen(PlayerInformation::Instance().LoginStateChange,
           [this] { Forget("the next draw", RefreshData()); });
    Listen(AskAgain(), [this] {
      if (IsEnabled()) Refresh();
    });
  }
  void OnEnable() override { Refresh(); }

  void SetJoin(const JackpotLotteryPool&) override {}
  void ClickJoinButton() override {
    LobbyScene::Instance()->ClearWnd();
    LobbyScene::Instance()->OpenJackpotWnd({}, false, Chosen());
  }

  void Refresh() {
    Forget("the next draw", Attempt("the next draw", [this] { return RefreshData(); }));
  }
  // Loads the next draw. After a failure the panel stays as it is.
  Task<> RefreshData() {
    const auto load = refreshes_.Begin();
    co_await Attempt("the activities' switches", [] { return ActivityData::Instance().GetActivityInfo(); });
    const auto& infos = ActivityData::Instance().ActivityInfoData;
    const Ref<JackpotInfo> jackpot = infos ? infos->JackpotInfoData : nullptr;
    if (!jackpot || !jackpot->Lottery) co_return;
    const auto info = co_await DataOrLog("GetJackpotLotteryInfo", JackpotService::GetJackpotLotteryInfo());
    if (!info || !load.IsLatest() || !IsAlive()) co_return;
    ShowPools(
        {.UpdateAction = [this, panel = weak_from_this()](
                             bool) { return !panel.expired() && IsAlive() ? RefreshData() : WhenAll({}); }},
        info);
  }

  LatestCall refreshes_;
};

}  // namespace

REGISTER_COMPONENT(JackpotLottery_Default);
