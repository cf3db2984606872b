#include "start/AssetHostTurns.h"

#include "core/assets/AddressableLoader.h"
#include "engine/Guard.h"

Task<> AssetHostTurns::Ask(Question question) {
  const int turns = areAllSilent_ ? 1 : AddressableLoader::HostProvider().HostLength();
  int answers = 0;
  for (int turn = 0; turn < turns; ++turn) {
    HostAnswer answer = HostAnswer::None;
    try {
      answer = co_await question();
    } catch (...) {
      // An operator's list may name a host whose address leads nowhere, such as one without "http://".
      LogError("a file of an asset host", std::current_exception());
    }
    if (answer != HostAnswer::None) ++answers;
    areAllSilent_ = answers == 0;
    if (answer == HostAnswer::Given) co_return;
    AddressableLoader::HostProvider().SwitchHost();
  }
  hasMissedAFile_ = hasMissedAFile_ || answers < turns;
}
