#pragma once

// A player's bet points or referral coins. They come in lots: the oldest is spent first, and each lapses
// after a week.

#include "core/json/Json.h"
#include "platform/PlatformTime.h"

class PointPurse {
 public:
  void Add(const Decimal& amount, qint64 time = PlatformTime::Now());
  // Spends from the oldest lots. Refuses more than the player has.
  void Spend(const Decimal& amount, qint64 time = PlatformTime::Now());
  // Removes the lots that have lapsed, and returns how much they held.
  Decimal DropLapsed();

  Decimal Held() const;
  Decimal LapsingToday() const;
  // The lots that are "canUse", "hasUse" or "expire", newest first.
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
