#pragma once

// The grades of the VIP club and the medals that cover them. A player's grade follows from the ledger.

#include <span>

#include "platform/Platform.h"

namespace Vip {

struct Grade {
  // What it takes, in all.
  int Deposits;
  int Turnover;
  // Its chests.
  int Bonus;
  int Cash;
  int Coins;
  int WeeklyGift;
  int MonthlyGift;
};

struct Medal {
  // Also the text key of its name.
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

// By number, from 0.
std::span<const Grade> Grades();
std::span<const Medal> Medals();

int GradeFor(const Decimal& deposits, const Decimal& turnover);
int GradeOf(const Account& account);
const Medal& MedalOf(int grade);
// "VIP3"
QString NameOf(int grade);

}  // namespace Vip
