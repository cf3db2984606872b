#pragma once

#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Pointer.h"
#include "support/SandboxLogin.h"
#include "support/Wait.h"
#include "ui/UIComponent.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"
#include "ui/web/IWebview.h"

// What a player does on the Account tab.
struct OnTheAccountTab : Journey {
  static inline const QString kNewMember = "9000000002";

  void AwaitItem(const QString& name) {
    Await(name, [&] { return Find(name) && !UILoading::Current()->IsShow(); });
  }
  void AwaitWindow(const QString& key) {
    Await(key, [&] { return LobbyScene::Instance()->IsCurrentWnd(key) && !UILoading::Current()->IsShow(); });
  }
  void OpenTab() {
    ExpectLobby();
    UIGlobal::DialogManager().ClearAllPopupDialog();
    Tap("MenuAccount");
    AwaitItem("VipEventButton");
  }
  // A member who has nothing yet: no money, no verified phone, no withdrawal account.
  void LaunchAsNewMember() {
    Launch();
    ExpectLobby();
    Sandbox.Control("POST", "account",
                    JsonValue::Object({{"username", kNewMember}, {"password", "fresh1234"}}));
    LogInAt(Sandbox, kNewMember);
  }
  void Choose(const QString& entry) {
    AwaitItem(entry);
    ScrollAndTap(Find(entry));
  }
  // For a button whose name several rows share.
  void ChooseIn(const QString& row, const QString& button) {
    AwaitItem(row);
    ScrollAndTap(Find(row)->findChild<QQuickItem*>(button));
  }
  static void ScrollAndTap(QQuickItem* item) {
    if (IsBelowAPopup(item)) UIGlobal::DialogManager().ClearAllPopupDialog();
    LayOutNow(item->window()->contentItem());
    if (ScrollViewItem* const view = ScrollViewItem::Around(item))
      view->ScrollTo({0, item->mapToItem(view->Content(), {}).y() - 100});
    // Clear of the question mark in the middle of a purse's row.
    Pointer(item->window()).Tap(item->mapToScene({20, item->height() / 2}));
  }
  void Fill(const QString& field, const QString& text) {
    AwaitItem(field);
    Find(field)->findChild<TextFieldItem*>()->SetText(text);
  }
  void FillPhoneAndCode(const QString& phoneField) {
    Fill(phoneField, kNewMember);
    Choose("CaptchaButton");
    const auto code = [this] { return Sandbox.Control("GET", "code?to=" + kNewMember)["code"].ToText(); };
    Await("the code", [&] { return !code().isEmpty(); });
    Fill("CodeField", code());
  }
  Decimal Balance() const { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); }
  static QString Username() {
    const auto& profile = PlayerInformation::Instance().PlayerData();
    return profile ? profile->Username : QString();
  }
};
