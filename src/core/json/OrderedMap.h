#pragma once

// A map that keeps the order in which its entries came: in JSON an object whose order of keys matters.

#include <QString>
#include <utility>
#include <vector>

template <class Value>
struct OrderedMap : std::vector<std::pair<QString, Value>> {
  using std::vector<std::pair<QString, Value>>::vector;

  const Value* Find(const QString& key) const {
    for (auto entry = this->rbegin(); entry != this->rend(); ++entry) {
      if (entry->first == key) return &entry->second;
    }
    return nullptr;
  }
  bool Contains(const QString& key) const { return Find(key) != nullptr; }

  Value& operator[](const QString& key) {
    if (const Value* known = Find(key)) return const_cast<Value&>(*known);
    return this->emplace_back(key, Value()).second;
  }
};
