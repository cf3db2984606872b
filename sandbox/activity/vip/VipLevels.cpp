/*
 * Holds the fixed tables of grades and medals and works out a player's grade from them. GradeOf
 * takes the deposits and the turnover from the ledger, and GradeFor compares them with the table.
 * The grade isn't stored, so a booking takes effect at the next call.
 */
#include "activity/vip/VipLevels.h"

namespace Vip {

// The first row needs nothing, which puts every new player at grade 0.
std::span<const Grade> Grades() {
  static constexpr Grade kGrades[] = {
      {0, 0, 0, 0, 0, 0, 0},
      {100, 1'000, 10, 2, 20, 5, 10},
      {1'000, 5'000, 25, 5, 50, 10, 25},
      {5'000, 20'000, 60, 15, 120, 25, 60},
      {20'000, 50'000, 150, 40, 300, 60, 150},
      {50'000, 120'000, 300, 80, 600, 120, 300},
      {100'000, 300'000, 600, 150, 1'200, 250, 600},
      {200'000, 750'000, 1'200, 300, 2'500, 500, 1'200},
      {400'000, 1'500'000, 2'500, 600, 5'000, 900, 2'500},
      {800'000, 4'000'000, 5'000, 1'200, 10'000, 1'800, 5'000},
      {1'500'000, 10'000'000, 10'000, 2'500, 20'000, 3'500, 10'000},
      {3'000'000, 25'000'000, 25'000, 6'000, 50'000, 8'000, 20'000},
      {6'000'000, 60'000'000, 60'000, 15'000, 120'000, 18'000, 50'000},
  };
  return kGrades;
}

// The ranges must cover all grades without a gap, because MedalOf doesn't check for a miss.
std::span<const Medal> Medals() {
  static constexpr Medal kMedals[] = {
      {"vip_medal_1", "Bronze", "bronze", 0, 2, 3}, {"vip_medal_2", "Silver", "silver", 3, 5, 3},
      {"vip_medal_3", "Gold", "gold", 6, 8, 4},     {"vip_medal_4", "Platinum", "platinum", 9, 10, 4},
      {"vip_medal_5", "Diamond", "gem", 11, 12, 6},
  };
  return kMedals;
}

// Both sums must suffice. Deposits and turnover of 6,000 each reach rows 0 to 2, so the grade is 3
// - 1 = 2.
int GradeFor(const Decimal& deposits, const Decimal& turnover) {
  const auto isReached = [&](const Grade& grade) {
    return deposits >= grade.Deposits && turnover >= grade.Turnover;
  };
  return static_cast<int>(std::ranges::count_if(Grades(), isReached)) - 1;
}

int GradeOf(const Account& account) {
  return GradeFor(account.Ledger.Sum(Movement::Deposit), account.Ledger.Turnover());
}

const Medal& MedalOf(int grade) {
  return *std::ranges::find_if(Medals(), [&](const Medal& medal) { return medal.Holds(grade); });
}

QString NameOf(int grade) {
  return "VIP" + QString::number(grade);
}

}  // namespace Vip
