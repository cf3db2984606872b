#pragma once

// The number on the lobby's news badges, and the messages that wait to pop up. Both go with their player.

#include <QSet>

#include "core/common/Singleton.h"
#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "services/news/NewsModels.h"

class NewsCenterData : public Singleton<NewsCenterData> {
 public:
  Event<> OnUpdateTotalUnreadNum;
  Event<> OnNotifyNewsCenterDetail;               // DetailDatas has new messages
  std::vector<NewsCenterDetailData> DetailDatas;  // until they have popped up

  int TotalUnreadNum() const { return totalUnreadNum_; }
  void SetTotalUnreadNum(int value);
  // Adds up the categories. Without their list the total stays.
  Task<> RefreshUnreadMessage();
  // Asks for the total. Never fails: it then stays.
  Task<> RefreshTotalUnreadNum();

  void UpdateDetailDatas(std::vector<NewsCenterDetailData> messages) { DetailDatas = std::move(messages); }
  void AddDetailDatas(NewsCenterDetailData item) { DetailDatas.push_back(std::move(item)); }
  // The server goes on listing a message until it has heard that it was read.
  void SetPoppedUp(const QString& id) {
    if (!id.isEmpty()) poppedUp_.insert(id);
  }
  bool HasPoppedUp(const QString& id) const { return poppedUp_.contains(id); }
  void CallOnNotifyNewsCenterDetail() const { OnNotifyNewsCenterDetail.Raise(); }

 private:
  void Clear();

  int totalUnreadNum_ = 0;
  QSet<QString> poppedUp_;
  // A count that a later one has overtaken may hold a message that has been read since.
  LatestCall counts_;
  Subscription playerChanged_ = PlayerSession::Changed().Subscribe([this] { Clear(); });
};
