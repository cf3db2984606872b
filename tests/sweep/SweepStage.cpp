/*
 * Takes the client through its screens as a player would: it changes the player, opens a screen by
 * taps, goes through the tabs and finds the way back home. Most steps wait in Rests first, because
 * a tap during loading could miss or hit something that is about to change. The searches run over
 * visible items only, so what they find depends on the moment.
 */
#include "sweep/SweepStage.h"

#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextItem.h"
#include "localization/MessageLibrary.h"
#include "shell/prompts/NoAnswerPrompt.h"
#include "shell/prompts/PopPrompt.h"
#include "support/player/WayHome.h"
#include "ui/loading/UILoading.h"

namespace Sweep {
namespace {

constexpr int kQuietMilliseconds = 150;
constexpr int kMostStepsBack = 8;

// Items with a selection that are no tabs: choosing one leaves the screen or shows nothing new.
const QStringList kNoTabs = {
    "AmountOptionUnit",           "CalendarChoice", "ChooseDepositMoneyItem", "EditAvatarUnit",
    "HorizontalActivityMenuUnit", "LanguageUnit",   "PopListSelectUnit"};

// A null root gives null, so the result of RootOf can be passed on unchecked. A parent is tested
// before its children, and a hidden item rules out its whole branch.
QQuickItem* FindShown(QQuickItem* root, const std::function<bool(const QQuickItem*)>& isWanted) {
  if (!root || !root->isVisible()) return nullptr;
  if (isWanted(root)) return root;
  for (QQuickItem* child : root->childItems()) {
    if (QQuickItem* const found = FindShown(child, isWanted)) return found;
  }
  return nullptr;
}

// The button of the next tab that `seen` doesn't name yet. Any item of which one among several is selected is
// a tab.
ButtonItem* NextTab(QQuickItem* root, QStringList& seen) {
  // An item on the list is skipped with everything inside it.
  if (!root || !root->isVisible() || kNoTabs.contains(root->property("component").toString())) return nullptr;
  const QVariant selected = root->property("selected");
  // An item without the property gives an invalid value, which is no bool either. Such an item is
  // only a container to search through.
  if (selected.typeId() != QMetaType::Bool) {
    for (QQuickItem* child : root->childItems()) {
      if (ButtonItem* const found = NextTab(child, seen)) return found;
    }
    return nullptr;
  }
  QString name = root->objectName();
  // Tabs in a row may share an object name, so their labels are added: two items named "Tab"
  // become "Tab New" and "Tab Old".
  for (const TextItem* label : root->findChildren<TextItem*>()) name += ' ' + label->Text();
  if (seen.contains(name)) return nullptr;
  // The name is noted before the checks below. So the tab that is selected now counts as seen, and
  // isn't tapped later when another one has taken over the selection.
  seen << name;
  const auto isButton = [](const QQuickItem* item) { return qobject_cast<const ButtonItem*>(item); };
  auto* const button = static_cast<ButtonItem*>(FindShown(root, isButton));
  return !selected.toBool() && button && button->IsInteractable() ? button : nullptr;
}

}  // namespace

bool IsWhole() {
  // Any value will do, even an empty one.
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
  // The exchange returns the old flag: the first call finds false and creates the player, and
  // later calls log in to the same account.
  if (player == Player::New)
    return std::exchange(hasNewPlayer_, true) ? LogIn("9000000002") : LogInAsNewPlayer();
  if (PlayerInformation::Instance().IsLogin()) LogOut();
}

// True means that all taps were made, not that the screen is there; the caller has to wait for
// that itself. The patience applies to each item to be tapped, while Rests has its own limit of 20
// seconds.
bool SweepStage::Open(const Opening& opening, Close close, int patienceMilliseconds) {
  // Without this the screen could show data that an earlier one has left in memory.
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  opening.Open(std::move(close));
  for (const QString& name : opening.Taps) {
    if (!Rests() || !WaitUntil([&] { return Screen.Find(name) != nullptr; }, patienceMilliseconds))
      return false;
    ScrollTo(name);
    Tap(name);
  }
  return true;
}

QQuickItem* SweepStage::RootOf(const QString& key) const {
  // The current window comes first, then an open popup, then any visible item with that object
  // name or component. The result is null if none fits.
  if (Lobby().IsCurrentWnd(key)) return Lobby().GetLobbyObject(key);
  if (SceneObject* const popup = Dialogs().GetOpenDialogWnd(key)) return popup;
  return FindShown(Screen.Window.contentItem(), [&](const QQuickItem* item) {
    return item->objectName() == key || item->property("component") == key;
  });
}

bool SweepStage::TapNextTab(const QString& key, QStringList& seen) {
  // The tree is searched anew on each call, so tabs that the last tap brought up are found too.
  // Callers repeat the call with the same list until it returns false.
  ButtonItem* const tab = NextTab(RootOf(key), seen);
  if (!tab) return false;
  ScrollTo(tab);
  Screen.Finger.Tap(tab);
  return true;
}

bool SweepStage::HasFailedToLoad(const QString& key) const {
  return FindShown(RootOf(key), [](const QQuickItem* item) {
    const QString name = item->objectName();
    return name.endsWith("RetryButton") || name == "ReloadButton" || name == "PictureFailSign";
  });
}

bool SweepStage::Rests() {
  QElapsedTimer waited;
  // The wait counts from this call, so a tap made just before has 150 ms to send its request.
  // Without it, an earlier silence could end the wait at once.
  waited.start();
  return WaitUntil(
      [&] {
        return waited.hasExpired(kQuietMilliseconds) && Requests.IsQuietFor(kQuietMilliseconds) &&
               !UILoading::Current()->IsShow();
      },
      20'000);
}

testing::AssertionResult SweepStage::LeadsHome(const QString& exit) {
  // Each round takes one step back, and the next round sees whether it led home. With 8 rounds, at
  // most seven steps back can end in success.
  for (int step = 0; step < kMostStepsBack; ++step) {
    if (!Rests()) return testing::AssertionFailure() << "the overlay or a request stays";
    // This popup closes by itself.
    WaitUntil([] { return !Dialogs().CheckOpenDialogWnd(DialogManager::PopBetRewardAssetsName); });
    // This comes before the check for home, since a prompt or error page may lie above it.
    DeclineReload();
    if (WayHome::IsThere(Screen.Window)) return testing::AssertionSuccess();
    // The button that leads back may still be sliding in.
    if (!WaitUntil([&] { return WayHome::IsThere(Screen.Window) || WayHome::TapBack(Screen.Window, exit); }))
      break;
  }
  return testing::AssertionFailure() << "nothing leads home from " << qPrintable(Lobby().GetCurrentWndName())
                                     << " under " << Dialogs().DialogBoxCount() << " popups";
}

// Closes the prompt of a lost connection, and the error page above the home page. A player could only reload
// there, but the screens below must work without that.
void SweepStage::DeclineReload() {
  if (Lobby().IsCurrentWnd("LobbyHomeWnd") && Dialogs().DialogBoxCount() == 0)
    Dialogs().CloseHttpErrorStatusWnd();
  // The prompt is known by its text, because other prompts have the same component and must stay
  // open.
  const QString lost = NoAnswerPrompt().Content;
  for (QQuickItem* item : Dialogs().PromptRect.Get()->childItems()) {
    SceneObject* const object = SceneObject::Of(item);
    PopPrompt* const prompt = object ? object->GetComponent<PopPrompt>() : nullptr;
    if (prompt && prompt->WaitsForAnswer() && prompt->ContentText->Text() == lost) prompt->ClickCloseBtn();
  }
}

}  // namespace Sweep
