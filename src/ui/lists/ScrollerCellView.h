#pragma once

// A cell of a recycling scroller. The root of a template that carries none is given this plain one.

#include "ui/UIComponent.h"

class ScrollerCellView : public UIComponent {
 public:
  // The object name of its template.
  QString CellIdentifier;
  int DataIndex = -1;
  // True while the cell shows a row, false while it waits for one.
  bool Active = false;

  virtual void RefreshCellView() {}
};
