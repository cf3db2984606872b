#include "sweep/SweepStage.h"

#include "engine/scene/ContentBox.h"
#include "localization/MessageLibrary.h"
#include "shell/prompts/PopPrompt.h"
#include "support/look/Sight.h"
#include "ui/loading/UILoading.h"

namespace Sweep {
namespace {

constexpr int kQuietMilliseconds = 150;
constexpr int kMostStepsBack = 8;

// The first group that has a button in sight is taken.
const std::vector<QStringList> kWaysBack = {
    {"CloseButton", "CloseBtn", "SidebarCloseButton", "CancelBtn", "CancelButton", "BackButton"},
    {"ComfirmBtn"},
    {"MenuHome"},
    {"BackgroundButton", "BackgroundBtn"},
};

bool IsNamed(const QQuickItem* item, const QStringList& names) {
  const auto fits = [&](const QQuickItem* one) { return names.contains(one->objectName()); };
  return fits(item) || (names.contains("MenuHome") && std::ranges::any_of(item->childItems(), fits));
}

QPoint FreestPointOf(const QRegion& region) {
  const auto area = [](const QRect& rect) { return rect.width() * rect.height(); };
  return std::ranges::max_element(region, {}, area)->center();
}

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
    if (IsHome()) return testing::AssertionSuccess();
    // A button may still be on its way in.
    if (!WaitUntil([&] { return IsHome() || TapWayBack(exit); })) break;
  }
  return testing::AssertionFailure() << "nothing leads home from " << qPrintable(Lobby().GetCurrentWndName())
                                     << " under " << Dialogs().DialogBoxCount() << " popups";
}

bool SweepStage::IsHome() const {
  return Lobby().IsCurrentWnd("LobbyHomeWnd") && Dialogs().DialogBoxCount() == 0 &&
         !Screen.Find("SidebarCloseButton");
}

bool SweepStage::TapWayBack(const QString& exit) {
  LayOutNow(Screen.Window.contentItem());
  const std::vector<SeenItem> seen = SeenItemsOf(Screen.Window);
  std::vector<QStringList> ways = kWaysBack;
  if (!exit.isEmpty()) ways.front() << exit;
  for (const QStringList& names : ways) {
    for (auto one = seen.rbegin(); one != seen.rend(); ++one) {
      if (one->Text || !one->Item->isEnabled() || one->Open.isEmpty() || !IsNamed(one->Item, names)) continue;
      Screen.Finger.Tap(QPointF(FreestPointOf(one->Open)));
      return true;
    }
  }
  return false;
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
