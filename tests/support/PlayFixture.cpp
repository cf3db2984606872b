/*
 * Acts on the lobby as a player would: finds visible items by name or text, then taps, scrolls or
 * types through the stage. SandboxSite first copies the sandbox's settings into the client's
 * stores, and PlayFixture then loads the toast window. Each change of player ends the same way:
 * fetch the activities anew, then wait for the home page to settle. Lookups by name go through
 * AwaitItem, which throws when the item doesn't appear.
 */
#include "support/PlayFixture.h"

#include "data/activity/ActivityData.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "services/game/GameService.h"
#include "ui/loading/UILoading.h"

namespace {

// Searches depth first, an item before its children. An invisible item rules out its whole
// subtree.
template <class Item, class Test>
Item* FirstShown(QQuickItem* item, Test fits) {
  if (!item->isVisible()) return nullptr;
  if (auto* const found = qobject_cast<Item*>(item); found && fits(*found)) return found;
  for (QQuickItem* child : item->childItems()) {
    if (Item* const found = FirstShown<Item>(child, fits)) return found;
  }
  return nullptr;
}

void FetchActivities() {
  ActivityData& activities = ActivityData::Instance();
  Await(activities.GetActivityList());
  Await(activities.GetActivityHomeDataAsync(activities.GetCustomUniversalAgentActivityId()));
}

// Of several, the one that lies on top.
QQuickItem* LastShown(QQuickItem* item, const QString& name) {
  if (!item->isVisible()) return nullptr;
  const auto children = item->childItems();
  // Later siblings are painted over earlier ones at equal depth, so the search runs backwards, and
  // children come before their parent.
  for (auto child = children.rbegin(); child != children.rend(); ++child) {
    if (QQuickItem* const found = LastShown(*child, name)) return found;
  }
  return item->objectName() == name ? item : nullptr;
}

QQuickItem* AwaitItem(QQuickWindow& window, const QString& name) {
  const auto find = [&] {
    // An item in a popup wins over one of the same name in the page beneath.
    QQuickItem* const inPopup = LastShown(UIGlobal::DialogManager().PopupRect.Get(), name);
    return inPopup ? inPopup : LastShown(window.contentItem(), name);
  };
  if (!WaitUntil([&] { return find() && !UILoading::Current()->IsShow(); }))
    throw std::runtime_error("waited in vain for " + name.toStdString());
  LayOutNow(window.contentItem());
  // Searched again, since the layout pass comes after the wait.
  return find();
}

}  // namespace

SandboxSite::SandboxSite() {
  // No members to change: this call is here for the site data that it fetches into the client.
  ChangeSite(JsonValue::Object());
  const auto agent = Sandbox.Control("GET", "site-setting")["customUniversalAgentActivityId"];
  SiteSettingData::Instance().CustomUniversalAgentActivityId = agent.ToText();
  LobbyGameListData::Instance().GameName = Sandbox.Control("GET", "site-setting")["gameName"].ToText();
  FetchActivities();
}

void SandboxSite::ChangeSite(const JsonValue& members) {
  Sandbox.Control("PUT", "site", members);
  LobbyGameListData::Instance().SiteData = Await(GameService::GetSiteDataAsync())->Data;
}

PlayFixture::PlayFixture(QSize size) : LobbyStage(size) {
  Dialogs().AddApiConnectResponse();
  Await(Dialogs().LoadToastWndAsync());
}

void PlayFixture::LogIn(const QString& username) {
  SandboxServices::LogIn(username);
  FetchActivities();
  AwaitHome();
}

void PlayFixture::LogInAsNewPlayer() {
  SandboxServices::LogInAsNewPlayer();
  FetchActivities();
  AwaitHome();
}

void PlayFixture::LogOut() {
  PlayerInformation::EndSession();
  FetchActivities();
  AwaitHome();
}

bool PlayFixture::Opens(const QString& popupKey) {
  return WaitUntil([&] { return Dialogs().CheckOpenDialogWnd(popupKey); });
}

bool PlayFixture::Closes(const QString& popupKey) {
  return WaitUntil([&] { return !Dialogs().CheckOpenDialogWnd(popupKey); });
}

bool PlayFixture::Shows(const QString& words) {
  return WaitUntil([&] {
    return FirstShown<TextItem>(Screen.Window.contentItem(),
                                [&](const TextItem& text) { return text.Text().contains(words); }) != nullptr;
  });
}

void PlayFixture::Tap(const QString& name) {
  const QQuickItem* const item = AwaitItem(Screen.Window, name);
  Screen.Finger.Tap(item->mapToScene(item->boundingRect().center()));
}

void PlayFixture::ScrollTo(const QString& name) {
  ScrollTo(AwaitItem(Screen.Window, name));
}

void PlayFixture::ScrollTo(QQuickItem* item) const {
  LayOutNow(Screen.Window.contentItem());
  // Goes from the innermost scroll view outwards, so nested views all move. The offset leaves room
  // before the item: one at (20, 500) in the content asks for (0, 380).
  for (ScrollViewItem* view = ScrollViewItem::Around(item); view; view = ScrollViewItem::Around(view))
    view->ScrollTo(item->mapToItem(view->Content(), {-20, -120}));
}

void PlayFixture::Type(const QString& name, const QString& text) {
  // The named item may be the field itself or a wrapper around it, as the search starts with the
  // item.
  auto* const field =
      FirstShown<TextFieldItem>(AwaitItem(Screen.Window, name), [](const auto&) { return true; });
  if (!field) throw std::runtime_error(name.toStdString() + " is no text field");
  field->Activate();
  // Emptied first, so that the typed keys replace the old text instead of adding to it.
  field->SetText({});
  Screen.Keys.Type(text);
  field->Deactivate();
}

void PlayFixture::Resize(QSize size) {
  Screen.Window.resize(size);
  Screen.Window.contentItem()->setSize(size);
}
