#pragma once

// The message box: a title, a message, up to five buttons, a reminder and a do-not-show-again toggle.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "services/PlayerSession.h"
#include "shell/prompts/PromptRequest.h"
#include "ui/web/CanvasWebViewHost.h"

class PopPrompt : public SceneComponent {
 public:
  Part<ButtonItem> BackgroundBtn{this, "BackgroundButton"};
  Part<TextItem> TitleText{this, "TitleText"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> ComfirmBtn{this, "ComfirmBtn"};
  Part<ButtonItem> CancelBtn{this, "CancelBtn"};
  Part<ButtonItem> UnableComfirmBtn{this, "UnableComfirmBtn"};
  Part<ButtonItem> DoubleComfirmBtn{this, "DoubleComfirmBtn"};
  Part<ButtonItem> CloseBtn{this, "CloseButton"};
  Part<TextItem> RemindText{this, "RemindText"};
  Part<ButtonItem> NotShowToggle{this, "NotShowToggle", Optional};
  // Shows a message in HTML. Without this part the message stays plain text.
  Part<CanvasWebViewHost> WebViewHost{this, "WebViewHost", Optional};

  PlayerSession::Owner Owner;

  // Whoever shows the prompt takes it away in onClosed, which runs after the request's own actions.
  void SetData(PromptRequest request, std::function<void()> onClosed);
  // Shows the text in that language, if the request names it by key.
  void SetLanguage(VersionInfo::Languages language);
  // False from the first tap on a button on, while that button's action still runs.
  bool WaitsForAnswer() const { return IsAlive() && !answered_; }

  void ClickComfirmBtn() { Answer(request_.ComfirmAction); }
  void ClickCancelBtn() { Answer(request_.CancelAction); }
  void ClickUnableComfirmBtn() { Answer(request_.UnableComfirmAction); }
  void ClickDoubleComfirmBtn() { Answer(request_.DoubleComfirmAction); }
  void ClickCloseBtn() { Answer(nullptr); }

 protected:
  void OnCreate() override;

 private:
  void Answer(std::function<void()> action);
  void SetWebView(const QString& content);
  void SetToggle(bool isOn);

  PromptRequest request_;
  std::function<void()> onClosed_;
  bool answered_ = false;
  bool toggleIsOn_ = false;
  std::vector<Subscription> taps_;
  Property<bool> standsAsideProperty_{this, "standsAside"};
  Property<bool> checkedProperty_{this, "NotShowToggle", "checked"};
};
