#include "start/AssetHostTurns.h"

#include "core/assets/AddressableLoader.h"

Task<> AssetHostTurns::Ask(Question question) {
  const int turns = areAllSilent_ ? 1 : AddressableLoader::HostProvider().HostLength();
  int answers = 0;
  for (int turn = 0; turn < turns; ++turn) {
    const HostAnswer answer = co_await question();
    if (answer != HostAnswer::None) ++answers;
    areAllSilent_ = answers == 0;
    if (answer == HostAnswer::Given) co_return;
    AddressableLoader::HostProvider().SwitchHost();
  }
  hasMissedAFile_ = hasMissedAFile_ || answers < turns;
}
