/*
 * Fills the message box from a request and leads the ways of answering it to one method. SetData
 * writes the texts and button states, button taps and an awaited login end in Answer, and Answer
 * runs the actions and then onClosed_, where the owner destroys the object. answered_ is not
 * reset, so a box that SetLanguage has filled again still takes one answer.
 */
#include "shell/prompts/PopPrompt.h"

#include "localization/MessageLibrary.h"
#include "shell/prompts/PromptText.h"
#include "ui/web/IWebview.h"

REGISTER_COMPONENT(PopPrompt);

namespace {

constexpr char kCardColorKey[] = "surface";

void SetButton(ButtonItem& button, bool shown, const QString& caption) {
  button.setVisible(shown);
  button.SetCaption(caption);
}

// Unlike PromptText, this takes the default library's wording even if the loaded texts are of that
// language.
QString DefaultTitle(VersionInfo::Languages language) {
  if (language == VersionInfo::Languages::None) language = VersionSetup::Version.UseLanguage;
  return MessageLibrary::Instance().GetDefaultLibraryString("Notice",
                                                            EnumExtensions::GetEnumDescription(language));
}

}  // namespace

void PopPrompt::OnCreate() {
  const auto onTap = [this](ButtonItem& button, std::function<void()> action) {
    taps_.push_back(button.Clicked.Subscribe(std::move(action)));
  };
  onTap(*ComfirmBtn, [this] { ClickComfirmBtn(); });
  onTap(*CancelBtn, [this] { ClickCancelBtn(); });
  onTap(*UnableComfirmBtn, [this] { ClickUnableComfirmBtn(); });
  onTap(*DoubleComfirmBtn, [this] { ClickDoubleComfirmBtn(); });
  onTap(*CloseBtn, [this] { ClickCloseBtn(); });
  onTap(*BackgroundBtn, [this] {
    // The background stands in for the close button, so without that button a tap on it does
    // nothing.
    if (request_.ShowCloseBtn && request_.OpenBackgroundClose) ClickCloseBtn();
  });
  if (NotShowToggle) onTap(*NotShowToggle, [this] { SetToggle(!toggleIsOn_); });
}

void PopPrompt::SetData(PromptRequest request, std::function<void()> onClosed) {
  request_ = std::move(request);
  onClosed_ = std::move(onClosed);
  Object()->SetSubject(request_.Title + request_.Content);

  standsAsideProperty_.Set(request_.StandsAside);
  TitleText->SetText(request_.Title.isEmpty() ? DefaultTitle(request_.UseLanguage) : request_.Title);
  ContentText->SetText(request_.Content);
  ContentText->setHAlign(static_cast<QQuickText::HAlignment>(HorizontalOf(request_.TextAnchor)));
  ContentText->setVAlign(static_cast<QQuickText::VAlignment>(VerticalOf(request_.TextAnchor)));
  RemindText->SetText(request_.Remind);
  RemindText->setVisible(!request_.Remind.isEmpty());

  // Confirm and cancel fall back on a built-in caption. The other two buttons have none, so a
  // request that shows them must name them.
  const auto captionOr = [this](const QString& caption, const char* key) {
    return caption.isEmpty() ? PromptText(key, request_.UseLanguage) : caption;
  };
  SetButton(*ComfirmBtn, request_.ShowComfirmBtn, captionOr(request_.ComfirmBtnName, "Confirm"));
  SetButton(*CancelBtn, request_.ShowCancelBtn, captionOr(request_.CancelBtnName, "Cancel"));
  SetButton(*UnableComfirmBtn, request_.ShowUnableComfirmBtn, request_.UnableComfirmBtnName);
  SetButton(*DoubleComfirmBtn, request_.ShowDoubleComfirmBtn, request_.DoubleComfirmBtnName);
  CloseBtn->setVisible(request_.ShowCloseBtn);
  if (NotShowToggle) SetButton(*NotShowToggle, request_.EnableToggle, request_.ToggleName);
  if (request_.IsCustomDesc && WebViewHost) SetWebView(request_.Content);
  if (!request_.EndsWithLogin) return;
  // A login runs no button action, yet CloseAction still runs, so whoever waits for the end of the
  // prompt hears of it.
  Keep(PlayerSession::Changed().Subscribe([this] {
    if (PlayerSession::IsLogin()) Answer(nullptr);
  }));
}

void PopPrompt::SetLanguage(VersionInfo::Languages language) {
  if (!request_.ContentKey) return;
  // A copy, because SetData overwrites request_. A title or caption that the request spells out
  // stays as it is; the empty ones are looked up in the new language.
  PromptRequest request = request_;
  request.UseLanguage = language;
  request.Content = PromptText(request.ContentKey, language);
  SetData(std::move(request), onClosed_);
}

void PopPrompt::SetWebView(const QString& content) {
  using namespace WebViewHtmlSyntax;
  ContentText->setVisible(false);
  WebViewHost->HideFloatingButtons();
  WebViewHost->ShowHtml(GetHtmlSyntax(content, kCardColorKey, kFontColorKey, {}, {}, {}, {},
                                      IWebview::BaseFontSizeOf(*ContentText)));
}

void PopPrompt::SetToggle(bool isOn) {
  toggleIsOn_ = isOn;
  checkedProperty_.Set(isOn);
}

// An action may fail, or take the whole application down for a reload: the prompt closes all the same.
void PopPrompt::Answer(std::function<void()> action) {
  // A tap and a login may both get here, and only the first counts.
  if (std::exchange(answered_, true)) return;
  // onClosed_ may drop the owner's last reference, as the local queue does, so the prompt holds
  // itself until the end.
  const auto self = shared_from_this();
  // Looked up before the action, which may take the scene down together with this part.
  const bool reportsToggle = NotShowToggle && request_.ToggleAction;
  if (action) Guarded("answering a prompt", action);
  if (reportsToggle) Guarded("answering a prompt", [this] { request_.ToggleAction(toggleIsOn_); });
  if (request_.CloseAction) Guarded("closing a prompt", request_.CloseAction);
  if (onClosed_) onClosed_();
}
