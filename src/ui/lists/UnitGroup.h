#pragma once

// A few units that code makes from a Template. They stand beside it, in its Column, Row or Flow:
//
//   UnitGroup<Tier> Tiers{this, "TierTemplate"};
//   Tiers.Clear();
//   for (const auto& tier : tiers) Tiers.Add().SetData(tier);

#include "engine/scene/Scene.h"

template <class Unit>
class UnitGroup {
 public:
  UnitGroup(SceneComponent* owner, const char* templateName) : template_(owner, templateName) {}

  Unit& Add() { return *units_.emplace_back(Scene::Make<Unit>(*template_, template_->parentItem())); }
  void Clear() {
    for (const auto& unit : std::exchange(units_, {})) unit->Destroy();
  }

  auto begin() const { return units_.begin(); }
  auto end() const { return units_.end(); }
  bool empty() const { return units_.empty(); }

 private:
  Part<TemplateItem> template_;
  std::vector<std::shared_ptr<Unit>> units_;
};
