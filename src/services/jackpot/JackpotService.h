#pragma once

// The jackpot's exchange, lottery and ranking. An unreadable body gives no result.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/jackpot/JackpotExchangeModels.h"
#include "services/jackpot/JackpotLotteryModels.h"
#include "services/jackpot/JackpotRankModels.h"

namespace JackpotService {

Task<ApiReply<JackpotExchangeData>> GetJackpotExchangeInfo();
Task<ApiReply<bool>> ApplyExchange(const QString& periodId, const Decimal& exchangeAmount);
Task<ApiReply<JackpotExchangeScheduleData>> ScheduleExchange();
Task<ApiReply<bool>> GiveupExchange(const QString& periodId);
Task<ApiReply<JackpotExchangeHelpData>> GetExchangeHelp(const QString& periodId);
Task<ApiReply<bool>> SetExchangeResultHasDisplayed();

Task<ApiReply<JackpotLotteryInfo>> GetJackpotLotteryInfo();
Task<ApiReply<JackpotLotteryApplyData>> ApplyLottery(const QString& infoId, const Decimal& participateAmount);
Task<ApiReply<JackpotLotteryHistory>> GetJackpotLotteryHistory(JackpotLotteryPoolTimeType type);
Task<ApiReply<JackpotLotteryHelp>> GetJackpotLotteryHelp(const QString& id);
// Nothing in the client calls it.
Task<ApiReply<LotterySummaryData>> GetJackpotLotterySummaryData();

Task<ApiReply<JackpotRankData>> GetTodayRank();
Task<ApiReply<JackpotRankData>> GetYesterdayRank();
Task<ApiReply<JackpotReceiveData>> ReceiveJackpotReward(const QString& infoDetailId);
Task<ApiReply<JackpotRankHelp>> GetJackpotRankHelp();

// The coins that bets have earned since a game began. `start` is in ISO 8601 with its offset; without it
// there is no result. An unreadable body is an error here.
Task<ApiReply<PlayGameBetBonusData>> GetSumPlayerBetBonusInTimeBetweenAsync(QString start,
                                                                            UtcTime end = UtcTime::min());

}  // namespace JackpotService
