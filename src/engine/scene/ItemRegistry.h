#pragma once

// Makes an item class a type of "import Scene". Register one beside its class: REGISTER_ITEM(PictureItem,
// "Picture");

#include <QQmlEngine>
#include <vector>

namespace ItemRegistry {

using Registration = void (*)();

// Kept until the engine is made: QML takes no types before the application exists.
inline std::vector<Registration>& Waiting() {
  static std::vector<Registration> waiting;
  return waiting;
}

inline void RegisterAll() {
  for (const Registration registration : std::exchange(Waiting(), {})) registration();
}

}  // namespace ItemRegistry

#define REGISTER_ITEM(Type, name)                           \
  [[maybe_unused]] static const auto registeredItem##Type = \
      ItemRegistry::Waiting().emplace_back([] { qmlRegisterType<Type>("Scene", 1, 0, name); })
