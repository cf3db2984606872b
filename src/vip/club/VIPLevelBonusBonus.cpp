/*
 * Builds one medal's reward table as rows of texts and opens it if it holds the player's grade.
 * SetData lets the bonus type choose the columns, then writes a title row and one row for each
 * reward. The panel gets its callback first and is opened or shut last, when the table is
 * complete.
 */
#include "vip/club/VIPLevelBonusBonus.h"

#include "ui/text/Money.h"

REGISTER_COMPONENT(VIPLevelBonusBonus);

void VIPLevelBonusBonus::SetData(const VIPLevels& levels, VIPClubRules::BonusType bonusType,
                                 const QString& grades, const QString& currentVipGrade,
                                 const VipLevelRewardsVoMap& medal, Action callback) {
  VIPIcon->Show(levels, medal.MedalId);
  Title->SetText(NameOfMedal(levels, medal.MedalId) + ' ' + grades);
  Panel->SetData(std::move(callback));

  const auto& rows = medal.VipLevelRewardsVos;
  const auto columns = VIPClubRules::ColumnsOf(bonusType, rows);
  // The grade column exists only if some row names a grade. Titles and cells test the same flag,
  // which keeps their columns aligned.
  const bool hasGrades = std::ranges::any_of(rows, [](const auto& row) { return !row.Id.isEmpty(); });
  QStringList titles;
  if (hasGrades) titles << TextOf("VipClubLevel");
  for (const auto& column : columns) titles << column.Title;

  QVariantList table{QVariant(titles)};
  int ownRow = -1;
  for (const VipLevelRewardsVo& row : rows) {
    // The title row is already in the table, so its size is the index of the row about to be
    // added: a match on the first reward gives 1.
    if (!row.Id.isEmpty() && row.Id == currentVipGrade) ownRow = static_cast<int>(table.size());
    QStringList cells;
    if (hasGrades) cells << row.Id;
    for (const auto& column : columns) {
      const auto& amount = row.*column.Amount;
      // The dash marks an absent amount. A zero that is present is still written as a figure.
      cells << (amount ? Money::Figure(*amount) : QStringLiteral("–"));
    }
    table.append(QVariant(cells));
  }
  ownRow_.Set(ownRow);
  table_.Set(table);
  SetExpanded(ownRow >= 0);
}

void VIPLevelBonusBonus::SetExpanded(bool expand) {
  if (expand != Panel->IsExpanded()) Forget("folding a panel", Panel->AnimateAsync(expand));
}
