#pragma once

// What a prompt says and what its buttons do. Every button closes the prompt: its own action runs first, then
// ToggleAction, then CloseAction.

#include <QString>
#include <functional>

#include "core/common/VersionInfo.h"
#include "ui/TextAnchor.h"

struct PromptRequest {
  QString Title;                     // empty: "Notice"
  QString Content;                   // plain text, or an HTML fragment with IsCustomDesc
  const char* ContentKey = nullptr;  // with it a prompt on the error page follows the language of that page

  std::function<void()> ComfirmAction;
  std::function<void()> CancelAction;
  std::function<void()> CloseAction;
  std::function<void()> UnableComfirmAction;
  std::function<void()> DoubleComfirmAction;

  bool ShowComfirmBtn = true;
  bool ShowCancelBtn = false;
  bool ShowCloseBtn = false;
  bool ShowUnableComfirmBtn = false;
  bool ShowDoubleComfirmBtn = false;

  QString ComfirmBtnName;  // empty: "Confirm"
  QString CancelBtnName;   // empty: "Cancel"
  QString UnableComfirmBtnName;
  QString DoubleComfirmBtnName;

  QString Remind;                   // a line below the message
  bool OpenBackgroundClose = true;  // only together with the close button
  bool StandsAside = false;         // stands at the foot of the error page, which stays in use
  bool EndsWithLogin = false;       // the prompt only concerns a visitor
  ::TextAnchor TextAnchor = ::TextAnchor::MiddleCenter;
  VersionInfo::Languages UseLanguage = VersionInfo::Languages::None;  // None: the current one

  bool EnableToggle = false;
  QString ToggleName;
  std::function<void(bool isOn)> ToggleAction;
  bool IsCustomDesc = false;

  bool SaysTheSameAs(const PromptRequest& other) const {
    return Title == other.Title && Content == other.Content;
  }
};
