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

// Steps for journeys on the Account tab.
struct OnTheAccountTab : Journey {
  static inline const QString kNewMember = "9000000002";

  void OpenTab() {
    ExpectLobby();
    UIGlobal::DialogManager().ClearAllPopupDialog();
    Tap("MenuAccount");
    AwaitItem("VipEventButton");
  }
  // Starts the client and logs in as a new member: without money, verified phone or withdrawal account.
  void LaunchAsNewMember() {
    Launch();
    ExpectLobby();
    Sandbox.Control("POST", "account",
                    JsonValue::Object({{"username", kNewMember}, {"password", "fresh1234"}}));
    LogInAt(Sandbox, kNewMember);
  }
  // Taps a button inside the named row. Use it where several rows have a button of that name.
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
