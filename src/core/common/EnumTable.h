#pragma once

// A table with one value for each member of an enumeration. The compiler refuses one that lacks a member or
// has them in another order than the enumeration's texts (EnumTexts.h):
//
//   static constexpr EnumTable<Fruit, const char*> kArt{{{Fruit::Apple, "apple"}, {Fruit::Pear, "pear"}}};
//   kArt[fruit]

#include <array>
#include <stdexcept>

#include "core/json/EnumTexts.h"

template <class Enum, class Value>
class EnumTable {
 public:
  struct Row {
    Enum Member;
    Value Is;
  };

  template <size_t Count>
  consteval explicit EnumTable(const Row (&rows)[Count]) : rows_(std::to_array(rows)) {
    for (size_t i = 0; i < Count; ++i)
      if (rows[i].Member != EnumTexts<Enum>[i].Value) throw std::logic_error("another member stands here");
  }

  // A number that no member has counts as the first.
  constexpr const Value& operator[](Enum member) const {
    for (const Row& row : rows_)
      if (row.Member == member) return row.Is;
    return rows_.front().Is;
  }

 private:
  std::array<Row, EnumTexts<Enum>.size()> rows_;
};
