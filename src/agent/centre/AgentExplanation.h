/*
 * Opens a prompt that has a close button but no confirm button, with its content at the upper
 * left; the title is passed as a text key, the content as finished text.
 */
#pragma once

#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

// Shows the explanation behind a tab's help button.
inline void ShowAgentExplanation(const QString& titleKey, const QString& content) {
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf(titleKey),
                                           .Content = content,
                                           .ShowComfirmBtn = false,
                                           .ShowCloseBtn = true,
                                           .TextAnchor = TextAnchor::UpperLeft});
}
