#include "platform/Area.h"

namespace Areas {
namespace {

std::vector<Adder>& Adders() {
  static std::vector<Adder> adders;
  return adders;
}

}  // namespace

bool Register(Adder adder) {
  Adders().push_back(adder);
  return true;
}

void AddAll(Router& router, Platform& platform) {
  for (const Adder add : Adders()) add(router, platform);
}

}  // namespace Areas
