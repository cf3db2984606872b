/*
 * Makes rows of consecutive numbers, shows them in cells and reads them back from the cells' text,
 * so a test compares what is displayed and not what was put in.
 */
#include "support/samples/NumberCell.h"

REGISTER_COMPONENT(NumberCell);

CellRows NumberCell::Rows(int count, int first, bool mixed) {
  CellRows rows;
  // Mixed rows from 0 on are "Tall" at 4, 9, 14 and so on. The number decides, not the position in
  // the list.
  for (int number = first; number < first + count; ++number)
    rows.push_back(MakeRow(mixed && number % 5 == 4 ? "Tall" : "Row", number));
  return rows;
}

std::vector<int> NumberCell::ShownIn(const RecyclingScroller& list) {
  std::vector<int> numbers;
  for (ScrollerCellView* cell : list.ActiveCells()) {
    if (const auto* shown = dynamic_cast<NumberCell*>(cell)) numbers.push_back(shown->Text->Text().toInt());
  }
  return numbers;
}

void NumberCell::Show(const int& number) {
  // Throws before the count, so Fills leaves failed calls out.
  if (number < 0) throw std::runtime_error("a negative number");
  ++Fills;
  Text->SetText(QString::number(number));
}
