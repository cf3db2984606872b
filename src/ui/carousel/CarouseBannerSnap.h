#pragma once

// Ends each drag of a carousel on a whole page: the next or the one before when the finger went far enough,
// else the one it came from.

#include "ui/lists/CellViewSnap.h"

class CarouseBannerSnap : public CellViewSnap {
 public:
  using CellViewSnap::CellViewSnap;

  // Called when a drag ends, with the data index to which the strip glides.
  std::function<void(int dataIndex)> ActOnEndDrag;

  // The data index of the page that fills most of the view.
  int NearestDataIndex() const { return DataIndexOf(NearestPage()); }

 protected:
  void OnBeginDragSnap(const PointerEvent& event) override;
  void OnEndDragDragSnap(const PointerEvent& event) override;

 private:
  // Pages go on counting through the rounds of a strip that loops.
  double PageStep() const;
  int NearestPage() const;
  int DataIndexOf(int page) const;

  int startPage_ = 0;
};
