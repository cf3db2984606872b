#include "app/push/PushDispatcher.h"

#include "core/log/Log.h"
#include "core/push/UpdateAmountData.h"
#include "core/push/WebsocketManager.h"
#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "data/WebSocketEventManager.h"
#include "data/news/NewsCenterData.h"
#include "engine/TimeSlice.h"

namespace {

void LogPushFailure(const QString& bizType) {
  Console::Error(QStringLiteral("[Exception] Websocket Receive Data - Msg: %1, ST: %2")
                     .arg(DescribeError(std::current_exception()), bizType));
}

QString ContentOf(const JsonValue& push) {
  const JsonValue* const content = push.Find(u"content");
  if (!content) throw std::runtime_error("the push has no content");
  return content->IsText() || content->IsNull() ? content->ToText()
                                                : QString::fromUtf8(Json::Write(*content));
}

}  // namespace

void PushDispatcher::Receive(const QString& data) {
  const Unasked unasked;
  if (!data.isEmpty()) {
    const int number = WebsocketManager::MessageReceiveCounter();
    if (Log::IsHeard())
      Log::GetLogger("Websocket-ReceiveData", QString::number(number).rightJustified(4, u'0')).Debug(data);
  }
  QString bizType;
  try {
    const auto push = Json::Read<JsonValue>(data);
    if (!push.IsObject()) throw std::runtime_error("the push is no JSON object");
    if (!push.Contains(u"bizType")) return;
    bizType = push["bizType"].ToText();
    Dispatch(bizType, ContentOf(push));
  } catch (...) {
    LogPushFailure(bizType);
  }
}

void PushDispatcher::CatchUp() {
  const Unasked unasked;
  Forget("the refresh after a gap", Run(&player_));
  Forget("the refresh after a gap", Run(&unreadNews_));
}

void PushDispatcher::Dispatch(const QString& bizType, const QString& content) {
  if (bizType == WebSocketEventManager::EventUPDATE_AMOUNT) {
    if (!content.isEmpty()) Json::Read<Ref<UpdateAmountData>>(content);
    Forget("the refresh after a push", Run(&player_));
  } else if (bizType == WebSocketEventManager::EventSITE_MSG) {
    Forget("the refresh after a push", Run(&unreadNews_));
  } else if (bizType == WebSocketEventManager::EventSITE_MSG_POPUP) {
    NewsCenterData::Instance().AddDetailDatas(Json::Read<NewsCenterDetailData>(content));
    NewsCenterData::Instance().CallOnNotifyNewsCenterDetail();
  } else {
    waiting_.push_back({bizType, content});
    if (waiting_.size() == 1) ServeLobby();
  }
}

Task<> PushDispatcher::Run(Refresh* refresh) {
  refresh->IsWanted = true;
  if (std::exchange(refresh->IsRunning, true)) co_return;
  while (std::exchange(refresh->IsWanted, false)) {
    try {
      co_await refresh->Fetch();
    } catch (...) {
      LogPushFailure("refresh");
    }
  }
  refresh->IsRunning = false;
}

Task<> PushDispatcher::FetchPlayer() {
  return RefreshBalance();
}

Task<> PushDispatcher::FetchUnreadNews() {
  return NewsCenterData::Instance().RefreshUnreadMessage();
}

void PushDispatcher::ServeLobby() {
  const Unasked unasked;
  const auto self = shared_from_this();  // a handler may reload the application
  for (const TimeSlice slice; !waiting_.empty() && HasLobby() && !slice.IsOver();) {
    const Waiting push = std::move(waiting_.front());
    waiting_.pop_front();
    if (!push.Session.IsCurrent()) continue;
    try {
      HandToLobby(push.BizType, push.Content);
    } catch (...) {
      LogPushFailure(push.BizType);
    }
  }
  if (!waiting_.empty())
    nextLook_ = Clock::Instance().After(HasLobby() ? 1 : kLobbyLookMilliseconds, [this] { ServeLobby(); });
}
