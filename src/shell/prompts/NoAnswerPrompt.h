#pragma once

#include "engine/net/Reachability.h"
#include "localization/MessageLibrary.h"
#include "shell/prompts/PromptRequest.h"

// The prompt that a player reads when no server answers.
inline PromptRequest NoAnswerPrompt() {
  if (Reachability::IsOnline()) return {.Content = MessageLibrary::GetTextString("ServiceConnenctFail")};
  return {.Title = MessageLibrary::GetTextString("LineDetectNetworkNotReachable"),
          .Content = MessageLibrary::GetTextString("NetworkConnenctFail")};
}
