#pragma once

#include <map>
#include <memory>
#include <typeindex>

// Keeps one value of each type for the areas of the platform. A value is made at its first use. A constructor
// that takes the owner, such as the account, can fill it with demonstration data.
class States {
 public:
  template <class State, class Owner>
  State& Of(Owner& owner) {
    std::shared_ptr<void>& value = values_[typeid(State)];
    if (!value) {
      if constexpr (!std::is_aggregate_v<State> && std::is_constructible_v<State, Owner&>) {
        value = std::make_shared<State>(owner);
      } else {
        value = std::make_shared<State>();
      }
    }
    return *static_cast<State*>(value.get());
  }

 private:
  std::map<std::type_index, std::shared_ptr<void>> values_;
};
