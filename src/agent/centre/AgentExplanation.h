#pragma once

#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

// What a tab's help button shows.
inline void ShowAgentExplanation(const QString& titleKey, const QString& content) {
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf(titleKey),
                                           .Content = content,
                                           .ShowComfirmBtn = false,
                                           .ShowCloseBtn = true,
                                           .TextAnchor = TextAnchor::UpperLeft});
}
