#pragma once

// A copy of a record that shares no record with it, however deep its table of fields leads.

#include "core/common/Ref.h"

namespace deep_copy_detail {

template <class T>
void Detach(T& value) {
  if constexpr (requires { value.Pointer(); }) {
    if (!value) return;
    value = T::Make(*value);
    Detach(*value);
  } else if constexpr (requires { value.use_count(); }) {
    if (!value) return;
    value = std::make_shared<typename T::element_type>(*value);
    Detach(*value);
  } else if constexpr (json_detail::kIsHolder<T>) {
    if (value) Detach(*value);
  } else if constexpr (json_detail::kIsMap<T>) {
    for (auto& entry : value) Detach(entry.second);
  } else if constexpr (json_detail::kIsList<T>) {
    if constexpr (std::is_class_v<typename T::value_type>) {
      for (auto& item : value) Detach(item);
    }
  } else if constexpr (requires { T::Fields(); }) {
    std::apply([&](const auto&... field) { (Detach(value.*field.Member), ...); }, T::Fields());
  }
}

}  // namespace deep_copy_detail

template <class T>
T DeepCopy(T value) {
  deep_copy_detail::Detach(value);
  return value;
}
