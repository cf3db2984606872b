#pragma once

#include "account/AccountScreens.h"

// The fixture for screens that show the withdrawal channels and their forms.
struct SecurityScreens : AccountScreens {
  static inline const QString kNewPhone = "9000000002";

  QQuickItem* Inside(const QString& row, const QString& name) const {
    QQuickItem* const item = Screen.Find(row) ? Screen.Find(row)->findChild<QQuickItem*>(name) : nullptr;
    return item && item->isVisible() ? item : nullptr;
  }
  // Scrolls to the item of that name and taps it, or the item `inner` inside it.
  void Press(const QString& name, const QString& inner = {}) {
    const auto find = [&] { return inner.isEmpty() ? Screen.Find(name) : Inside(name, inner); };
    ASSERT_TRUE(WaitUntil([&] { return find() && !UILoading::Current()->IsShow(); })) << qPrintable(name);
    LayOutNow(Screen.Window.contentItem());
    if (ScrollViewItem* const view = ScrollViewItem::Around(find()))
      view->ScrollTo({0, find()->mapToItem(view->Content(), QPointF()).y() - 100});
    Screen.Finger.Tap(find());
  }
  QString SentCode() const { return Sandbox.Control("GET", "code?to=" + kNewPhone)["code"].ToText(); }
  void FillWallet() {
    Type("Field name", "Asha Rao");
    Type("Field account", "asha@demo");
    Type("Field phone", kNewPhone);
  }
  // Chooses the first network of the list.
  void ChooseNetwork() {
    Press("DropDownBtn");
    Tap("Row0");
    ASSERT_TRUE(Closes(DialogManager::PopListSelectAssetsName));
  }
  bool CanSubmit() const { return Screen.Find("EditBtn")->property("interactable").toBool(); }
  Decimal Balance() const { return Ledger()["balance"].ToDecimal(); }
  void CloseReward() {
    ASSERT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName));
    Dialogs().ClearAllPopupDialog();
  }
};
