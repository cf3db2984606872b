#pragma once

// The prompts made from the downloaded template. Only the newest shows; answering it brings back the one
// below.

#include <QPointer>
#include <QQuickItem>

#include "engine/Task.h"
#include "shell/prompts/PromptRequest.h"

class LocalPromptQueue;
class PopPrompt;
class SceneObject;

class PromptStack : public std::enable_shared_from_this<PromptStack> {
 public:
  // A request whose template can't be had goes to the fallback.
  PromptStack(QQuickItem* layer, QString assetsName, std::shared_ptr<LocalPromptQueue> fallback);

  void Show(PromptRequest request);
  // Whether the prompt asked for last says the same and still waits for its answer.
  bool IsAsking(const PromptRequest& request) const;
  // Whether that prompt says this, under any title.
  bool IsSaying(const QString& content) const;
  // How many prompts still wait for their answer.
  int Count() const;
  bool IsLoading() const { return last_ && last_->IsLoading; }
  // The prompt that shows, if any.
  PopPrompt* Current() const;
  // Takes away the prompts that fit, without running any action.
  void Clear(const std::function<bool(PopPrompt&)>& fits = [](PopPrompt&) { return true; });

 private:
  struct Asked {
    PromptRequest Request;
    bool IsLoading = true;
    std::weak_ptr<PopPrompt> Prompt;
  };

  Task<> LoadDialogCommon(std::shared_ptr<Asked> asked);
  std::shared_ptr<PopPrompt> Push(SceneObject& object, const PromptRequest& request);
  void Close(PopPrompt& prompt);
  void ShowOnlyTop();

  QPointer<QQuickItem> layer_;
  QString assetsName_;
  std::shared_ptr<LocalPromptQueue> fallback_;
  std::vector<std::shared_ptr<PopPrompt>> CommonPopupStack;
  std::shared_ptr<Asked> last_;
};
