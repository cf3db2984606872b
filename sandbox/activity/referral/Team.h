#pragma once

// Those below a player: friends, their friends and theirs, and the commission that their play brings.

#include "platform/Platform.h"

struct TeamMember {
  const Account* Player;
  // 1 for the player's own friends.
  int Level;
};

// The commission of one day, as far as it is claimed or not.
struct Settlement {
  qint64 Time;
  Decimal Amount;
  bool IsClaimed;
};

class Team {
 public:
  static constexpr int kLevels = 3;
  // Of the first level; each further one gets half of the one before.
  static Decimal BetRate() { return 0.01_m; }
  static Decimal DepositRate() { return 0.02_m; }

  Team(Platform& platform, Account& leader);

  // The newest first.
  const std::vector<TeamMember>& Members() const { return members_; }
  int64_t CountOn(int level) const;
  // "teamNumMap"
  JsonValue Levels() const;

  static Decimal CommissionFrom(const TeamMember& member);
  // The newest first.
  std::vector<Settlement> Settlements(Period period = {}) const;
  Decimal Unclaimed() const;
  void MarkClaimed(Period period = {});

 private:
  Account& leader_;
  std::vector<TeamMember> members_;
};
