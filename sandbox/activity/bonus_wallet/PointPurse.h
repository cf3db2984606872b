#pragma once

// Bet points or referral coins. They come in lots, of which the oldest is spent first and each lapses a week
// on.

#include "core/json/Json.h"
#include "platform/PlatformTime.h"

class PointPurse {
 public:
  void Add(const Decimal& amount, qint64 time = PlatformTime::Now());
  // Refuses more than is held.
  void Spend(const Decimal& amount, qint64 time = PlatformTime::Now());
  // Gives how much has lapsed since the last time.
  Decimal DropLapsed();

  Decimal Held() const;
  Decimal LapsingToday() const;
  // "canUse", "hasUse" or "expire"; the newest first.
  std::vector<JsonValue> Records(const QString& status) const;

 private:
  struct Lot {
    Decimal Amount;
    qint64 CreatedAt;
    qint64 LapsesAt;
    qint64 ChangedAt;
  };

  std::vector<Lot> held_;
  std::vector<Lot> spent_;
  std::vector<Lot> lapsed_;
};
