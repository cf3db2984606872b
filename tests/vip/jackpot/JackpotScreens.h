/*
 * Opens the jackpot window and finds, scrolls to and taps its items for the tests. Lookups by name
 * are dereferenced unchecked, so an item must be on screen before it is read or tapped.
 */
#pragma once

#include "account/AccountScreens.h"

struct JackpotScreens : AccountScreens {
  void Open(bool jumpToExchange = false) {
    Lobby().OpenJackpotWnd({}, jumpToExchange);
    ASSERT_TRUE(Reaches("JackpotWnd"));
  }
  /* The target is clamped to the scroll range, so an item near the end may stay below the top
     edge. The item must lie inside a scroll view. */
  void ScrollTo(const QString& name) {
    ASSERT_TRUE(Appears(name) && WaitUntil([] { return !UILoading::Current()->IsShow(); }));
    LayOutNow(Screen.Window.contentItem());
    QQuickItem* const item = Screen.Find(name);
    ScrollViewItem* const view = ScrollViewItem::Around(item);
    view->ScrollTo({0, std::clamp(item->mapToItem(view->Content(), QPointF()).y(), 0.0, view->Range().y())});
  }
  void ScrollAndTap(const QString& name) {
    ScrollTo(name);
    Tap(name);
  }
  void ChoosePool(int index) {
    const QQuickItem* const tag = Screen.Find("TagParent")->childItems().at(index);
    LayOutNow(Screen.Window.contentItem());
    Screen.Finger.Tap(tag->mapToScene(tag->boundingRect().center()));
  }
  QString FigureOf(const QString& name) const { return Screen.Find(name)->property("figure").toString(); }
  bool CanTap(const QString& name) const { return Screen.Find<ButtonItem>(name)->IsInteractable(); }
  Decimal Coins() const { return Ledger()["coins"].ToDecimal(); }
};
