#pragma once

// The units that a widget makes from one of its templates. They are used again, and spare ones are hidden.

#include "engine/scene/Scene.h"

// The most units in one row or column. Nobody looks through more entries, sections or tags, and thousands of
// them would hold up the page.
inline constexpr size_t kMostUnitsInARow = 100;

template <class Unit>
class UnitPool {
 public:
  // Shows that many units, and makes those that are missing.
  void Resize(size_t count, const TemplateItem& source, QQuickItem* parent) {
    while (units_.size() < count) units_.push_back(Scene::Make<Unit>(source, parent));
    for (size_t i = 0; i < units_.size(); ++i) units_[i]->Object()->SetActive(i < count);
    count_ = count;
  }

  size_t Count() const { return count_; }
  Unit& operator[](size_t index) const { return *units_.at(index); }

 private:
  std::vector<std::shared_ptr<Unit>> units_;
  size_t count_ = 0;
};
