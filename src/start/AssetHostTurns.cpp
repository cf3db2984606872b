#include "start/AssetHostTurns.h"

#include "core/assets/AddressableLoader.h"

Task<> AssetHostTurns::Ask(Question question) {
  std::exception_ptr error;
  for (int turns = areAllSilent_ ? 1 : AddressableLoader::HostProvider().HostLength(); turns > 0; --turns) {
    try {
      const bool isAnswered = co_await question();
      areAllSilent_ = !isAnswered;
      if (isAnswered) co_return;
    } catch (...) {
      error = std::current_exception();
    }
    AddressableLoader::HostProvider().SwitchHost();
  }
  hasMissedAFile_ = areAllSilent_ = true;
  if (error) std::rethrow_exception(error);
}
