#pragma once

// The prompts made from the built-in template, one at a time. The start waits for their answers, so none is
// lost: a request waits for its turn, and one answer serves all requests that say the same.

#include <QPointer>
#include <QQuickItem>
#include <deque>

#include "shell/prompts/PromptRequest.h"

class PopPrompt;

class LocalPromptQueue : public std::enable_shared_from_this<LocalPromptQueue> {
 public:
  explicit LocalPromptQueue(QQuickItem* layer) : layer_(layer) {}

  // With a parent the prompt stands in it, and goes with it.
  void Show(PromptRequest request, QQuickItem* parent = nullptr);
  bool IsAsking(const PromptRequest& request) const { return FindUnanswered(request) != nullptr; }
  PopPrompt* Current() const;
  // Hands over what waits for an answer, for asking it elsewhere.
  std::vector<PromptRequest> TakeUnanswered();
  // Ends the queue, which then shows nothing any more.
  void End();

 private:
  struct Question {
    std::vector<PromptRequest> Requests;
    QPointer<QQuickItem> Parent;
  };

  Question* FindUnanswered(const PromptRequest& request) const;
  void ShowNext();

  QPointer<QQuickItem> layer_;
  std::deque<std::shared_ptr<Question>> waiting_;
  std::shared_ptr<Question> shown_;
  std::shared_ptr<PopPrompt> prompt_;
};
