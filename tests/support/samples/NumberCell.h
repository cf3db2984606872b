#pragma once

// Rows that are numbers, and a cell that shows one, for tests of lists.

#include "engine/scene/TextItem.h"
#include "ui/lists/ScrollerEX.h"

// Shows a number. A negative one makes it throw.
class NumberCell : public RecordCell<int> {
 public:
  Part<TextItem> Text{this, "Text"};

  // Rows with the numbers from `first` on. All are of the kind "Row", but if mixed every fifth is a "Tall".
  static CellRows Rows(int count, int first = 0, bool mixed = false);
  // The numbers that the list's cells show, in their order.
  static std::vector<int> ShownIn(const RecyclingScroller& list);

  int Fills = 0;

 protected:
  void Show(const int& number) override;
};
