#include "vip/jackpot/exchange/JackpotTaskProgressWnd.h"

#include "data/PlayerInformation.h"
#include "services/jackpot/JackpotService.h"
#include "vip/jackpot/PanelData.h"

REGISTER_COMPONENT(JackpotTaskProgressWnd);

void JackpotTaskProgressWnd::OnCreate() {
  OnTap(RetryButton, [this] { return record_.UpdateAction(false); });
  JackpotTaskProgressComponent->SetOnGiveUpFinish([this] { Run(record_.UpdateAction(false)); });
}

Task<> JackpotTaskProgressWnd::SetData(PlatformCurrencyData record, bool) {
  const auto load = loads_.Begin();
  const auto data = co_await PanelData("the exchange", JackpotService::GetJackpotExchangeInfo());
  Ref<JackpotExchangeScheduleData> task;
  if (data && PlayerInformation::Instance().IsLogin())
    task = co_await PanelData("the exchange's task", JackpotService::ScheduleExchange());
  if (!load.IsLatest()) co_return;
  record_ = std::move(record);
  data_ = data;
  hasFailed_.Set(!data);
  SetExchangeScheduleData(task);
}

void JackpotTaskProgressWnd::SetExchangeScheduleData(const Ref<JackpotExchangeScheduleData>& task) {
  const bool isRunning = task && task->Status == ExchangeStatus::InProgress;
  if (isRunning) JackpotTaskProgressComponent->SetData(task->PeriodId, task);
  JackpotTaskProgressComponent->Object()->SetActive(isRunning);
  JackpotRedeemOfferComponent->SetData(record_, data_);
  JackpotRedeemOfferComponent->Object()->SetActive(data_ && !isRunning);
}
