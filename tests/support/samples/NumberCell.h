#pragma once

// Rows that are numbers, and a cell that shows its number, for tests of lists.

#include "engine/scene/TextItem.h"
#include "ui/lists/ScrollerEX.h"

// Refuses to show a negative number.
class NumberCell : public RecordCell<int> {
 public:
  Part<TextItem> Text{this, "Text"};

  // From `first` on. Every fifth is a "Tall" one if mixed, all others are a "Row".
  static CellRows Rows(int count, int first = 0, bool mixed = false);
  // What the list's cells show, in their order.
  static std::vector<int> ShownIn(const RecyclingScroller& list);

  int Fills = 0;

 protected:
  void Show(const int& number) override;
};
