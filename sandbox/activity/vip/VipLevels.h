#pragma once

// The grades of the VIP club and the medals that cover them. A player's grade follows from the ledger.

#include <span>

#include "platform/Platform.h"

namespace Vip {

struct Grade {
  // The sums of all deposits and bets that it takes to reach the grade.
  int Deposits;
  int Turnover;
  // What the grade's chests hold.
  int Bonus;
  int Cash;
  int Coins;
  int WeeklyGift;
  int MonthlyGift;
};

struct Medal {
  // The medal's id, which is also the client's text key for its name.
  const char* Id;
  const char* Name;
  const char* IconName;
  int FirstGrade;
  int LastGrade;
  int DrawsPerDay;

  bool Holds(int grade) const { return grade >= FirstGrade && grade <= LastGrade; }
  QString Range() const { return QStringLiteral("VIP%1~%2").arg(FirstGrade).arg(LastGrade); }
  QString Icon() const { return QStringLiteral("/demo/icons/%1.png").arg(IconName); }
};

// All grades, in which a grade's index is its number.
std::span<const Grade> Grades();
std::span<const Medal> Medals();

int GradeFor(const Decimal& deposits, const Decimal& turnover);
int GradeOf(const Account& account);
const Medal& MedalOf(int grade);
// The name of a grade, such as "VIP3".
QString NameOf(int grade);

}  // namespace Vip
