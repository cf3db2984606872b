#pragma once

#include "data/PreferenceData.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextFieldItem.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/loading/UILoading.h"

// The fixture for tests of the login popup, which opens in the real lobby.
struct LoginFixture : PlayFixture {
  static inline const QString kHub = DialogManager::PopLoginAndRegisterAssetsName;
  static inline const QString kLoginPath = "/player-api/passport/login.html";

  void Open(LoginOperation operation, const QString& page) {
    Dialogs().ShowPopLoginAndRegister(
        operation, [notes = KeptNotes] { *notes << "after " + Player(); }, Note("closed"));
    AwaitPage(page);
  }
  void OpenLogin() { Open(LoginOperation::Login, "PopLogin"); }
  void AwaitPage(const QString& page) {
    if (!WaitUntil([&] { return Screen.Find(page) && !IsCovered(); }))
      throw std::runtime_error("waited in vain for " + page.toStdString());
    // The popup's card grows while it opens.
    WaitUntil([&] { return Screen.Find("Panel")->scale() == 1; });
  }
  static bool IsCovered() { return UILoading::Current()->IsShow(); }
  [[nodiscard]] bool ComesToRest() {
    return WaitUntil([&] { return !IsCovered() && !Screen.Find<ButtonItem>("SubmitButton")->IsBusy(); });
  }

  // An action that adds the name to Notes when it runs.
  std::function<void()> Note(const QString& name) const {
    return [notes = KeptNotes, name] { *notes << name; };
  }

  static QString Player() {
    const auto& profile = PlayerInformation::Instance().PlayerData();
    return profile ? profile->Username : QString();
  }
  TextFieldItem& Input(const QString& field) { return *Screen.Find(field)->findChild<TextFieldItem*>(); }
  bool CanSubmit() { return Screen.Find<ButtonItem>("SubmitButton")->IsInteractable(); }
  void Set(const char* member, const JsonValue& value) { ChangeSite(JsonValue::Object({{member, value}})); }
  void Break(const QString& path, const QString& body) {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", body}}));
  }
  void Refuse(const QString& path) { Break(path, R"({"code":"500","message":"Not today"})"); }
  // Makes the path's replies get lost, though the server acts on the requests.
  void Lose(const QString& path) { Sandbox.AddFault(JsonValue::Object({{"path", path}, {"close", true}})); }
  JsonValue Sent(const QString& path) {
    return Json::Read<JsonValue>(Sandbox.LastRequest(path)["body"].ToText().toUtf8());
  }

  void TypeTheCodeSentTo(const QString& receiver) {
    Tap("CaptchaButton");
    ASSERT_TRUE(ComesToRest());
    Type("CodeField", Sandbox.Control("GET", "code?to=" + receiver)["code"].ToText());
  }
  void TypeNewPassword(const QString& password) {
    Type("PasswordField", password);
    Type("CheckPasswordField", password);
  }
  void AskForCaptchas() {
    Sandbox.Control("PUT", "site", JsonValue::Object({{"captchaSwitch", true}}));
    Sandbox.Control("PUT", "captcha", JsonValue::Object({{"type", "DIGIT_INPUT"}}));
  }
  void SolveCaptcha() {
    const QString last = solved_;
    ASSERT_TRUE(WaitUntil([&] {
      solved_ = Sandbox.Control("GET", "captcha")["letters"].ToText();
      return !solved_.isEmpty() && solved_ != last && Screen.Find("DigitPage");
    }));
    Type("DigitInputField", solved_);
    Tap("ConfirmBtn");
  }

  // Notes is shared, because a login that still runs when its test ends calls its actions during the next
  // test.
  const std::shared_ptr<QStringList> KeptNotes = std::make_shared<QStringList>();
  QStringList& Notes = *KeptNotes;

 private:
  QString solved_;
};
