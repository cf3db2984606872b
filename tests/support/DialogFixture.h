#pragma once

#include "engine/scene/ContentBox.h"
#include "engine/scene/TextItem.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/ServiceFixture.h"
#include "support/Stage.h"
#include "ui/loading/UILoading.h"

// The popup manager on a stage, with the real templates and a local server as the line.
struct DialogFixture : ServiceFixture, Stage {
  static DialogManager& Dialogs() { return UIGlobal::DialogManager(); }

  // Of the first visible text of that name; empty when there is none.
  QString TextOf(const QString& name) const {
    const TextItem* const text = Find<TextItem>(name);
    return text ? text->Text() : QString();
  }
  [[nodiscard]] bool Says(const QString& name, const QString& text) const {
    return WaitUntil([&] { return TextOf(name) == text; });
  }
  [[nodiscard]] bool Asks(const QString& content) const { return Says("ContentText", content); }

  // Rows and columns take their places only before a frame is drawn.
  void Tap(const QString& name) {
    LayOutNow(Window.contentItem());
    Stage::Tap(name);
  }
  void TapBackground() { Finger.Tap(QPointF(4, 4)); }

  [[nodiscard]] static bool Opens(const QString& key) {
    return WaitUntil([&] { return Dialogs().CheckOpenDialogWnd(key); });
  }

  void OpenLobby() {
    Load("assets/templates/lobby/" + VersionSetup::Version.UseLayoutAdressable() + ".qml");
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
  [[nodiscard]] static bool Reaches(const QString& wndName) {
    return WaitUntil([&] {
      const UILoading* const overlay = UILoading::Current();
      return LobbyScene::Instance()->IsCurrentWnd(wndName) && !(overlay && overlay->IsShow());
    });
  }

  // An action that notes its name when it runs.
  std::function<void()> Note(const QString& name) {
    return [this, name] { Notes << name; };
  }
  QStringList Notes;
};
