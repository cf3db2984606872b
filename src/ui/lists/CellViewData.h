#pragma once

// The rows of a list. The list shares them with the screen and never copies them.

#include <QString>
#include <memory>
#include <vector>

struct CellViewData {
  explicit CellViewData(QString typeKey = {}) : TypeKey(std::move(typeKey)) {}
  virtual ~CellViewData() = default;

  // Such a row keeps its index and takes no room.
  virtual bool IsHidden() const { return false; }

  // The object name of the template that shows the row.
  QString TypeKey;
  // The row's length along the list. At 0 or less the template's size applies.
  double CellSize = 0;
};

using CellRow = std::shared_ptr<CellViewData>;
using CellRows = std::vector<CellRow>;

// A row that is nothing but a record; a RecordCell shows it.
template <class T>
struct RecordRow : CellViewData {
  RecordRow(QString typeKey, T record) : CellViewData(std::move(typeKey)), Record(std::move(record)) {}

  T Record;
};

inline CellRow MakeRow(const QString& typeKey) {
  return std::make_shared<CellViewData>(typeKey);
}

template <class T>
CellRow MakeRow(const QString& typeKey, T record) {
  return std::make_shared<RecordRow<T>>(typeKey, std::move(record));
}

template <class Records>
CellRows MakeRows(const QString& typeKey, const Records& records) {
  CellRows rows;
  rows.reserve(std::size(records));
  for (const auto& record : records) rows.push_back(MakeRow(typeKey, record));
  return rows;
}
