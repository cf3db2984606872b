#pragma once

// Names with their values in the order of adding: headers, query parameters, form fields.

#include <QString>
#include <utility>
#include <vector>

class NameValues {
 public:
  using Pair = std::pair<QString, QString>;

  explicit NameValues(Qt::CaseSensitivity names = Qt::CaseSensitive) : names_(names) {}

  // Null when the name is unknown.
  const QString* Find(const QString& name) const {
    for (const auto& pair : pairs_) {
      if (pair.first.compare(name, names_) == 0) return &pair.second;
    }
    return nullptr;
  }
  bool Contains(const QString& name) const { return Find(name) != nullptr; }
  QString Value(const QString& name) const {
    const QString* const value = Find(name);
    return value ? *value : QString();
  }

  // Replaces the value of a known name in its place.
  void Set(const QString& name, const QString& value) {
    if (const QString* const known = Find(name)) {
      *const_cast<QString*>(known) = value;
    } else {
      pairs_.emplace_back(name, value);
    }
  }
  // Keeps the value of a known name; tells whether the pair was added.
  bool Add(const QString& name, const QString& value) {
    if (Contains(name)) return false;
    pairs_.emplace_back(name, value);
    return true;
  }
  void Remove(const QString& name) {
    std::erase_if(pairs_, [&](const Pair& pair) { return pair.first.compare(name, names_) == 0; });
  }
  void Clear() { pairs_.clear(); }

  bool IsEmpty() const { return pairs_.empty(); }
  size_t Count() const { return pairs_.size(); }
  auto begin() const { return pairs_.begin(); }
  auto end() const { return pairs_.end(); }

 private:
  std::vector<Pair> pairs_;
  Qt::CaseSensitivity names_;
};
