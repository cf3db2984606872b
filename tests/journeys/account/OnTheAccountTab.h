#pragma once

#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "support/player/Pointer.h"
#include "support/servers/SandboxLogin.h"
#include "ui/UIComponent.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"
#include "ui/web/IWebview.h"

// What a player does on the Account tab.
struct OnTheAccountTab : Journey {
  static inline const QString kNewMember = "9000000002";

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
  // For a button whose name several rows share.
  void ChooseIn(const QString& row, const QString& button) {
    AwaitItem(row);
    ScrollAndTap(Find(row)->findChild<QQuickItem*>(button));
  }
  void FillPhoneAndCode(const QString& phoneField) {
    Fill(phoneField, kNewMember);
    Choose("CaptchaButton");
    const auto code = [this] { return Sandbox.Control("GET", "code?to=" + kNewMember)["code"].ToText(); };
    Await("the code", [&] { return !code().isEmpty(); });
    Fill("CodeField", code());
  }
  static QString Username() {
    const auto& profile = PlayerInformation::Instance().PlayerData();
    return profile ? profile->Username : QString();
  }
};
