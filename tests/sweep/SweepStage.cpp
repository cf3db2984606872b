#include "sweep/SweepStage.h"

#include "localization/MessageLibrary.h"
#include "shell/prompts/PopPrompt.h"
#include "support/WayHome.h"
#include "ui/loading/UILoading.h"

namespace Sweep {
namespace {

constexpr int kQuietMilliseconds = 150;
constexpr int kMostStepsBack = 8;

}  // namespace

bool IsWhole() {
  return qEnvironmentVariableIsSet("WHOLE_SWEEP");
}

std::vector<Player> PlayersOf(Audience audience) {
  switch (audience) {
    case Audience::Anybody:
      return {Player::Demo, Player::New, Player::Visitor};
    case Audience::Players:
      return {Player::Demo, Player::New};
    case Audience::Demo:
      return {Player::Demo};
    case Audience::Visitors:
      return {Player::Visitor};
  }
  return {};
}

void SweepStage::Become(Player player) {
  if (player == Player::Demo) return LogIn();
  if (player == Player::New)
    return std::exchange(hasNewPlayer_, true) ? LogIn("9000000002") : LogInAsNewPlayer();
  if (PlayerInformation::Instance().IsLogin()) LogOut();
}

bool SweepStage::Open(const Opening& opening, Close close) {
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  opening.Open(std::move(close));
  for (const QString& name : opening.Taps) {
    if (!Rests() || !WaitUntil([&] { return Screen.Find(name) != nullptr; }, 1500)) return false;
    ScrollTo(name);
    Tap(name);
  }
  return true;
}

bool SweepStage::IsOpen(const QString& key) const {
  return Lobby().IsCurrentWnd(key) || Dialogs().CheckOpenDialogWnd(key) || Screen.Find(key);
}

bool SweepStage::Rests() {
  QElapsedTimer waited;
  waited.start();
  return WaitUntil(
      [&] {
        return waited.hasExpired(kQuietMilliseconds) && Requests.IsQuietFor(kQuietMilliseconds) &&
               !UILoading::Current()->IsShow();
      },
      20'000);
}

testing::AssertionResult SweepStage::LeadsHome(const QString& exit) {
  for (int step = 0; step < kMostStepsBack; ++step) {
    if (!Rests()) return testing::AssertionFailure() << "the overlay or a request stays";
    DeclineReload();
    if (WayHome::IsThere(Screen.Window)) return testing::AssertionSuccess();
    // A button may still be on its way in.
    if (!WaitUntil([&] { return WayHome::IsThere(Screen.Window) || WayHome::TapBack(Screen.Window, exit); }))
      break;
  }
  return testing::AssertionFailure() << "nothing leads home from " << qPrintable(Lobby().GetCurrentWndName())
                                     << " under " << Dialogs().DialogBoxCount() << " popups";
}

// The prompt of a lost connection only offers to start anew. What lies under it must hold by itself.
void SweepStage::DeclineReload() {
  const QString lost = MessageLibrary::GetTextString("NetworkConnenctFail");
  for (QQuickItem* item : Dialogs().PopupRect.Get()->childItems()) {
    SceneObject* const object = SceneObject::Of(item);
    PopPrompt* const prompt = object ? object->GetComponent<PopPrompt>() : nullptr;
    if (prompt && prompt->WaitsForAnswer() && prompt->ContentText->Text() == lost) prompt->ClickCloseBtn();
  }
}

}  // namespace Sweep
