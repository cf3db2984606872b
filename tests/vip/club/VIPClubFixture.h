/*
 * Gives the club's tests their common steps: making the server misbehave on one path, playing with
 * money, and reading or reaching what the page shows. Says reads at once, while Appears and
 * ScrollTo wait for the item first.
 */
#pragma once

#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextItem.h"
#include "support/Wait.h"
#include "support/fixtures/PlayFixture.h"

struct VIPClubFixture : PlayFixture {
  // The member says what goes wrong, such as a body that replaces the reply or a closed
  // connection.
  static JsonValue Fault(const QString& path, JsonValue::Member how) {
    return JsonValue::Object({{"path", path}, std::move(how)});
  }
  void Play(int deposit, int stake, int win) const {
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", deposit}}));
    Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", stake}, {"win", win}}));
  }
  Decimal Balance() const { return Ledger()["balance"].ToDecimal(); }

  // The words of the first visible text item of that name, or nothing.
  QString Says(const QString& name) const {
    const TextItem* const text = Screen.Find<TextItem>(name);
    return text ? text->Text() : QString();
  }
  [[nodiscard]] bool Appears(const QString& name) const {
    return WaitUntil([&] { return Screen.Find(name) != nullptr; });
  }
  void ScrollTo(const QString& name) {
    ASSERT_TRUE(Appears(name)) << name.toStdString();
    // Positions are read right after this, so the layout has to be settled first. The scroll stops
    // 12 short of the item.
    LayOutNow(Screen.Window.contentItem());
    ScrollViewItem* const view = ScrollViewItem::Around(Screen.Find(name));
    view->ScrollTo({0, Screen.Find(name)->mapToItem(view->Content(), QPointF()).y() - 12});
  }
};
