/*
 * Gives tests of account screens checks that wait for the screen or the sandbox to reach a state,
 * and faults that change what the sandbox answers. Answer and Refuse both go through Break, each
 * with a whole reply body, so a fault has to be in place before the screen asks for its path.
 */
#pragma once

#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/UIComponent.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

struct AccountScreens : PlayFixture {
  // The words of the first visible text item of that name, or nothing.
  QString Reads(const QString& name) const {
    const TextItem* const text = Screen.Find<TextItem>(name);
    return text ? text->Text() : QString();
  }
  // A missing item can't be told from one without words, so waiting for an empty text also passes
  // once the item is gone.
  [[nodiscard]] bool Reads(const QString& name, const QString& text) const {
    return WaitUntil([&] { return Reads(name) == text; });
  }
  [[nodiscard]] bool Appears(const QString& name) const {
    return WaitUntil([&] { return Screen.Find(name) != nullptr; });
  }
  [[nodiscard]] bool IsAsked(const QString& path, int times) const {
    // Further requests do no harm, but the loading overlay must be gone before the test goes on.
    return WaitUntil([&] { return Sandbox.RequestCount(path) >= times && !UILoading::Current()->IsShow(); });
  }

  void Break(const QString& path, const char* how, const JsonValue& value = true) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {how, value}}));
  }
  // The data goes into the envelope as it stands, so it must itself be valid JSON.
  void Answer(const QString& path, const QString& data) const {
    Break(path, "body", QStringLiteral(R"({"code":"200","data":%1})").arg(data));
  }
  void Refuse(const QString& path) const { Break(path, "body", R"({"code":"9","message":"Not now"})"); }

  void LogInThroughThePopup() {
    Type("AccountField", "9000000001");
    Type("PasswordField", "demo1234");
    Tap("SubmitButton");
  }

  // Shows the lobby on the smallest screen, in a language of long words.
  void Cramp() {
    Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
    Resize({360, 640});
    LoadLobby();
  }
};
