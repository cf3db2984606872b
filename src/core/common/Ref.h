#pragma once

// A shared record that may be missing. Copies share the record; reading a missing one is an error that can be
// caught, never a crash.

#include <memory>
#include <stdexcept>
#include <type_traits>
#include <utility>

#include "core/json/Json.h"

template <class T>
class Ref {
 public:
  using Record = T;

  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(std::shared_ptr<T> record) : record_(std::move(record)) {}
  Ref(T record) : record_(std::make_shared<T>(std::move(record))) {}

  template <class... Arguments>
  static Ref Make(Arguments&&... arguments) {
    return Ref(std::make_shared<T>(std::forward<Arguments>(arguments)...));
  }

  explicit operator bool() const { return record_ != nullptr; }
  T* operator->() const { return &Get(); }
  T& operator*() const { return Get(); }
  void reset() { record_.reset(); }
  const std::shared_ptr<T>& Pointer() const { return record_; }

  friend bool operator==(const Ref& left, const Ref& right) { return left.record_ == right.record_; }

 private:
  T& Get() const {
    if (!record_) throw std::runtime_error("a missing result was read");
    return *record_;
  }

  std::shared_ptr<T> record_;
};

// How a value that a server may leave out is held: a record by reference, so that its absence shows; a text,
// a number or a list as its default.
template <class T>
struct HeldAs {
  using Type = T;
};
template <class T>
  requires requires { T::Fields(); }
struct HeldAs<T> {
  using Type = Ref<T>;
};
template <class T>
using Held = typename HeldAs<T>::Type;

namespace json_detail {

template <class T>
inline constexpr bool kIsHolder<Ref<T>> = true;

}  // namespace json_detail
