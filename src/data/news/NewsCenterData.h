#pragma once

// NewsCenterData holds the number on the lobby's news badges, and the messages that wait to pop up. Both are
// dropped when the player changes.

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
  std::vector<NewsCenterDetailData> DetailDatas;  // the messages that wait to pop up

  int TotalUnreadNum() const { return totalUnreadNum_; }
  void SetTotalUnreadNum(int value);
  // Sets the total to the sum of all categories. It stays when their list can't be had.
  Task<> RefreshUnreadMessage();
  // Asks the server for the total, which stays when there is no answer. Never fails.
  Task<> RefreshTotalUnreadNum();

  void UpdateDetailDatas(std::vector<NewsCenterDetailData> messages) { DetailDatas = std::move(messages); }
  void AddDetailDatas(NewsCenterDetailData item) { DetailDatas.push_back(std::move(item)); }
  // Notes that a message has popped up, since the server goes on listing it until it knows that it was read.
  void SetPoppedUp(const QString& id) {
    if (!id.isEmpty()) poppedUp_.insert(id);
  }
  bool HasPoppedUp(const QString& id) const { return poppedUp_.contains(id); }
  void CallOnNotifyNewsCenterDetail() const { OnNotifyNewsCenterDetail.Raise(); }

 private:
  void Clear();

  int totalUnreadNum_ = 0;
  QSet<QString> poppedUp_;
  // Lets only the latest count pass: an earlier one may include messages that have been read since.
  LatestCall counts_;
  Subscription playerChanged_ = PlayerSession::Changed().Subscribe([this] { Clear(); });
};
