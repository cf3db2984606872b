/*
 * Sends the jackpot's requests and reads each reply into its model. The requests start from Call,
 * except the sum of bet bonuses, which uses ServiceCall directly and so does without MayGiveNone.
 * Posts that apply, give up, claim or mark something add Once(). Request bodies are small structs
 * private to this file, whose Fields() name the JSON keys. Two functions are coroutines, as they
 * check their input before they wait for the reply; the others pass on the Task that ServiceCall
 * gives them.
 */
#include "services/jackpot/JackpotService.h"

#include <QDateTime>

#include "core/api/ApiPaths.h"
#include "core/common/EnumExtensions.h"
#include "services/ServiceCall.h"

namespace JackpotService {
namespace {

// Filled by position, like the other request structs, so the order of the members has to match the
// braces in ApplyExchange.
struct JackpotExchangeApplyModel {
  QString PeriodId;
  Decimal ExchangeAmount;

  static constexpr auto Fields() {
    return std::tuple(Field("periodId", &JackpotExchangeApplyModel::PeriodId),
                      Field("exchangeAmount", &JackpotExchangeApplyModel::ExchangeAmount));
  }
};

// Shared by GiveupExchange and GetExchangeHelp, so a field added for one is part of the other's
// body too.
struct JackpotExchangePeriodModel {
  QString PeriodId;

  static constexpr auto Fields() {
    return std::tuple(Field("periodId", &JackpotExchangePeriodModel::PeriodId));
  }
};

struct JackpotLotteryApplyModel {
  QString InfoId;
  Decimal ParticipateAmount;

  static constexpr auto Fields() {
    return std::tuple(Field("infoId", &JackpotLotteryApplyModel::InfoId),
                      Field("participateAmount", &JackpotLotteryApplyModel::ParticipateAmount));
  }
};

struct JackpotReceiveRewardModel {
  QString InfoDetailId;

  static constexpr auto Fields() {
    return std::tuple(Field("infoDetailId", &JackpotReceiveRewardModel::InfoDetailId));
  }
};

struct PlayerJackpotBonusBetOrderBonusRequest {
  QString Start;
  QString End;

  static constexpr auto Fields() {
    return std::tuple(Field("start", &PlayerJackpotBonusBetOrderBonusRequest::Start),
                      Field("end", &PlayerJackpotBonusBetOrderBonusRequest::End));
  }
};

// Start a new jackpot call from here to keep MayGiveNone, unless a reply without a result has to
// be an error.
ServiceCall Call(const QString& path) {
  return ServiceCall(path).MayGiveNone();
}

}  // namespace

Task<ApiReply<JackpotExchangeData>> GetJackpotExchangeInfo() {
  return Call(ApiPaths::GetJackpotExchangeInfo).AsForm().Get<JackpotExchangeData>();
}

Task<ApiReply<bool>> ApplyExchange(const QString& periodId, const Decimal& exchangeAmount) {
  return Call(ApiPaths::ApplyJackpotExchange)
      .Once()
      .Post<bool>(JackpotExchangeApplyModel{periodId, exchangeAmount});
}

Task<ApiReply<JackpotExchangeScheduleData>> ScheduleExchange() {
  return Call(ApiPaths::ScheduleJackpotExchange).AsForm().Get<JackpotExchangeScheduleData>();
}

Task<ApiReply<bool>> GiveupExchange(const QString& periodId) {
  return Call(ApiPaths::GiveUpJackpotExchange).Once().Post<bool>(JackpotExchangePeriodModel{periodId});
}

Task<ApiReply<JackpotExchangeHelpData>> GetExchangeHelp(const QString& periodId) {
  // Posts to carry the period id in a body; it asks for help, so it goes without the Once() of the
  // posts around it.
  return Call(ApiPaths::GetJackpotExchnageHelp)
      .Post<JackpotExchangeHelpData>(JackpotExchangePeriodModel{periodId});
}

Task<ApiReply<bool>> SetExchangeResultHasDisplayed() {
  return Call(ApiPaths::SetExchangeResultHasDisplayed).Once().Post<bool>();
}

Task<ApiReply<JackpotLotteryInfo>> GetJackpotLotteryInfo() {
  return Call(ApiPaths::GetJackpotLotteryInfo).AsForm().Get<JackpotLotteryInfo>();
}

Task<ApiReply<JackpotLotteryApplyData>> ApplyLottery(const QString& infoId,
                                                     const Decimal& participateAmount) {
  return Call(ApiPaths::ApplyJackpotLottery)
      .Once()
      .Post<JackpotLotteryApplyData>(JackpotLotteryApplyModel{infoId, participateAmount});
}

Task<ApiReply<JackpotLotteryHistory>> GetJackpotLotteryHistory(JackpotLotteryPoolTimeType type) {
  // Relies on None being the first enumerator and week the last. It stops a number cast to the
  // enum from outside that range before a path is built; None itself passes.
  if (type < JackpotLotteryPoolTimeType::None || type > JackpotLotteryPoolTimeType::week)
    throw std::invalid_argument("there is no such period of a pool");
  const QString path =
      ApiPaths::With(ApiPaths::GetJackpotLotteryHistory, EnumExtensions::GetEnumMemberValue(type));
  co_return co_await Call(path).AsForm().Get<JackpotLotteryHistory>();
}

Task<ApiReply<JackpotLotteryHelp>> GetJackpotLotteryHelp(const QString& id) {
  return Call(ApiPaths::With(ApiPaths::GetJackpotLotteryHelp, id)).AsForm().Get<JackpotLotteryHelp>();
}

Task<ApiReply<LotterySummaryData>> GetJackpotLotterySummaryData() {
  return Call(ApiPaths::GetJackpotLotterySummary).Get<LotterySummaryData>();
}

Task<ApiReply<JackpotRankData>> GetTodayRank() {
  return Call(ApiPaths::GetJackpotTodayRank).AsForm().Get<JackpotRankData>();
}

Task<ApiReply<JackpotRankData>> GetYesterdayRank() {
  return Call(ApiPaths::GetJackpotYesterdayRank).AsForm().Get<JackpotRankData>();
}

Task<ApiReply<JackpotReceiveData>> ReceiveJackpotReward(const QString& infoDetailId) {
  return Call(ApiPaths::ReceiveJackpotReward)
      .Once()
      .Post<JackpotReceiveData>(JackpotReceiveRewardModel{infoDetailId});
}

Task<ApiReply<JackpotRankHelp>> GetJackpotRankHelp() {
  return Call(ApiPaths::GetJackpotRankHelp).AsForm().Get<JackpotRankHelp>();
}

Task<ApiReply<PlayGameBetBonusData>> GetSumPlayerBetBonusInTimeBetweenAsync(QString start, UtcTime end) {
  if (start.isEmpty()) co_return nullptr;
  // Qt reads text without an offset as local time, which would shift the start of the span.
  const QDateTime moment = QDateTime::fromString(start, Qt::ISODateWithMs);
  if (!moment.isValid()) throw std::runtime_error("the start of the game is no time");
  // The number already accounts for the offset: 02:00 at +02:00 and 00:00 at UTC give the same
  // milliseconds. One second after the epoch is sent as "1000".
  PlayerJackpotBonusBetOrderBonusRequest span{QString::number(moment.toMSecsSinceEpoch()), {}};
  // UtcTime::min() stands for no end, so End stays empty instead of carrying the count of min().
  if (end != UtcTime::min()) span.End = QString::number(end.time_since_epoch().count());
  co_return co_await ServiceCall(ApiPaths::GetSumPlayerBetBonusInTimeBetween)
      .FailsWith("apiOperation error ")
      .Post<PlayGameBetBonusData>(span);
}

}  // namespace JackpotService
