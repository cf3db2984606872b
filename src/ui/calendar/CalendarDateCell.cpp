/*
 * Keeps the day, its month type and its first colour, so that MonthView can recolour the cell and
 * restore it later.
 */
#include "ui/calendar/CalendarDateCell.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(CalendarDateCell, "CalendarDateCell");

void CalendarDateCell::SetData(std::chrono::local_days date, MonthType type, const QColor& originalColor) {
  date_ = date;
  monthType_ = type;
  originalColor_ = originalColor;
  SetText(QString::number(static_cast<unsigned>(std::chrono::year_month_day(date).day())));
  SetColor(originalColor);
}
