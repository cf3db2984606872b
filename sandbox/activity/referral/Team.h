#pragma once

// A player's team: the friends whom he has invited, their friends and the friends of those. Their deposits
// and bets bring him commission.

#include "platform/Platform.h"

struct TeamMember {
  const Account* Player;
  // 1 for the player's own friends, 2 for theirs, and so on.
  int Level;
};

// The commission of one day. A day has two of these if only a part was claimed.
struct Settlement {
  qint64 Time;
  Decimal Amount;
  bool IsClaimed;
};

class Team {
 public:
  static constexpr int kLevels = 3;
  // The player's share of bets and deposits on the first level. Each further level brings half of the one
  // before.
  static Decimal BetRate() { return 0.01_m; }
  static Decimal DepositRate() { return 0.02_m; }

  Team(Platform& platform, Account& leader);

  // The team's members, newest first.
  const std::vector<TeamMember>& Members() const { return members_; }
  int64_t CountOn(int level) const;
  // The number of members on each level, which the replies call "teamNumMap".
  JsonValue Levels() const;

  static Decimal CommissionFrom(const TeamMember& member);
  // The commission by days, newest first.
  std::vector<Settlement> Settlements(Period period = {}) const;
  Decimal Unclaimed() const;
  void MarkClaimed(Period period = {});

 private:
  Account& leader_;
  std::vector<TeamMember> members_;
};
