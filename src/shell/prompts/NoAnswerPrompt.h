#pragma once

#include "localization/MessageLibrary.h"
#include "shell/prompts/PromptRequest.h"

// What a player reads when no server answers.
inline PromptRequest NoAnswerPrompt() {
  return {.Title = MessageLibrary::GetTextString("LineDetectNetworkNotReachable"),
          .Content = MessageLibrary::GetTextString("NetworkConnenctFail")};
}
