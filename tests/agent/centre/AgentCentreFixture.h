/*
 * Gives the tests of the agent centre their common steps: opening it, switching tabs, choosing
 * from a popup list, faking server answers and reading the scene. Page, List and ChooseTab use
 * what they find without a null check, so the centre must be open and the item present before they
 * are called. Faked answers stay in the sandbox until they are cleared.
 */
#pragma once

#include "agent/centre/AgentActivityPage.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/lists/PagedList.h"
#include "ui/loading/UILoading.h"

struct AgentCentreFixture : PlayFixture {
  static inline const QString kCentreApi = "/activity-api/allRecommend/";

  void OpenCentre(AgentTagType tab = AgentTagType::ALL) {
    Lobby().OpenAgentWnd("agent-centre", {}, tab);
    // An assertion would leave only this helper, while an exception ends the whole test.
    if (!Reaches("AgentWnd")) throw std::runtime_error("the agent centre did not open");
  }
  AgentActivityPage& Page() const {
    return *Screen.Find<SceneObject>("AgentPage")->GetComponent<AgentActivityPage>();
  }
  // Opens a tab, even one that is scrolled out of the bar.
  void ChooseTab(const QString& labelKey) const {
    Screen.Find(labelKey)->findChild<ButtonItem*>("TagBtn")->Clicked.Raise();
  }
  // Taps a text in the list of choices that is opening.
  void Choose(const QString& text) {
    ASSERT_TRUE(Opens(DialogManager::PopListSelectAssetsName));
    // A match ends the search only in its own branch, so a text shown twice in the list would be
    // tapped twice.
    const std::function<void(QQuickItem*)> press = [&](QQuickItem* item) {
      const auto* const label = qobject_cast<TextItem*>(item);
      if (label && label->isVisible() && label->Text() == text) return Screen.Finger.Tap(label);
      for (QQuickItem* child : item->childItems()) press(child);
    };
    ASSERT_TRUE(WaitUntil([] { return !UILoading::Current()->IsShow(); }));
    // The tap needs final positions, so the popup is laid out before its labels are searched.
    LayOutNow(Dialogs().PopupRect.Get());
    press(Dialogs().PopupRect.Get());
    // Some lists close on the tap itself, others wait for this button.
    if (Screen.Find("SelectButton")) Tap("SelectButton");
    ASSERT_TRUE(Closes(DialogManager::PopListSelectAssetsName));
  }
  // The list of that name, once its page has come or failed.
  PagedList& List(const QString& name) const {
    PagedList& list = *Screen.Find<PagedList>(name);
    EXPECT_TRUE(WaitUntil([&] { return list.GetState() != PagedList::State::Loading; }));
    return list;
  }
  JsonValue LastBody(const QString& path) const {
    return Json::Read<JsonValue>(Sandbox.LastRequest(path)["body"].ToText());
  }
  // Clears the earlier faults first, so a Refuse that should stand beside an Answer has to come
  // after it. The data is pasted in as it is and must be valid JSON.
  void Answer(const QString& path, const QString& data) const {
    Sandbox.ClearFaults();
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"200","data":)" + data + "}"}}));
  }
  void Refuse(const QString& path) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"500","message":"Not now"})"}}));
  }
  // The visible items of that name, in the order of the scene.
  QList<QQuickItem*> AllNamed(const QString& name, const QQuickItem* root = nullptr) const {
    QList<QQuickItem*> found;
    for (QQuickItem* item : (root ? root : Screen.Window.contentItem())->childItems()) {
      // Skipping an item skips its whole subtree too. The others are listed parent first, then
      // children.
      if (!item->isVisible() || SceneObject::IsGone(item)) continue;
      if (item->objectName() == name) found << item;
      found << AllNamed(name, item);
    }
    return found;
  }
  QStringList TextsNamed(const QString& name) const {
    QStringList texts;
    for (QQuickItem* item : AllNamed(name)) texts << qobject_cast<TextItem*>(item)->Text();
    return texts;
  }
};
