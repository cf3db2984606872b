#pragma once

// A cell of a month's grid, which shows the number of one day.

#include <chrono>

#include "engine/scene/TextItem.h"

enum class MonthType { Previous, Current, Next, None };

class CalendarDateCell : public TextItem {
  Q_OBJECT

 public:
  explicit CalendarDateCell(QQuickItem* parent = nullptr) : TextItem(parent) {}

  // Shows the day's number in the colour.
  void SetData(std::chrono::local_days date, MonthType type, const QColor& originalColor);

  std::chrono::local_days Date() const { return date_; }
  MonthType GetMonthType() const { return monthType_; }
  QColor OriginalColor() const { return originalColor_; }

 private:
  std::chrono::local_days date_;
  MonthType monthType_ = MonthType::None;
  QColor originalColor_;
};
