/*
 * Puts requests to the player in order of arrival. Show adds a request to an unanswered question
 * with the same title and content, or else queues a new one, and ShowNext builds a prompt once no
 * other is alive. The end of a prompt, by an answer or with its parent, leads back to ShowNext, so
 * the queue runs on by itself until waiting_ is empty.
 */
#include "shell/prompts/LocalPromptQueue.h"

#include "engine/scene/Scene.h"
#include "shell/prompts/PopPrompt.h"

void LocalPromptQueue::Show(PromptRequest request, QQuickItem* parent) {
  if (!layer_) return;
  if (Question* const same = FindUnanswered(request)) return same->Requests.push_back(std::move(request));
  waiting_.push_back(
      std::make_shared<Question>(Question{{std::move(request)}, parent ? parent : layer_.data()}));
  ShowNext();
}

LocalPromptQueue::Question* LocalPromptQueue::FindUnanswered(const PromptRequest& request) const {
  const auto same = [&](const auto& question) { return question->Requests.front().SaysTheSameAs(request); };
  // A prompt whose answer is being handled no longer counts, so an action that asks the same again
  // gets a new question instead of growing the list being run through.
  if (prompt_ && prompt_->WaitsForAnswer() && same(shown_)) return shown_.get();
  const auto found = std::ranges::find_if(waiting_, same);
  return found == waiting_.end() ? nullptr : found->get();
}

void LocalPromptQueue::ShowNext() {
  std::erase_if(waiting_, [](const auto& question) { return !question->Parent; });
  if (Current()) return;
  // Lets go of what the last question held, whose end may ask the next one.
  prompt_ = nullptr;
  shown_ = nullptr;
  // Checked again, since releasing the last question can re-enter this method through Show.
  if (Current() || waiting_.empty()) return;
  shown_ = waiting_.front();
  waiting_.pop_front();

  PromptRequest request = shown_->Requests.front();
  request.EnableToggle = false;
  request.IsCustomDesc = false;
  for (const auto action :
       {&PromptRequest::ComfirmAction, &PromptRequest::CancelAction, &PromptRequest::CloseAction,
        &PromptRequest::UnableComfirmAction, &PromptRequest::DoubleComfirmAction}) {
    // Reads the requests when the button is tapped, so those that joined while the prompt was up
    // are answered too.
    request.*action = [question = shown_, action] {
      for (const PromptRequest& each : question->Requests) {
        if (each.*action) Guarded("answering a prompt", each.*action);
      }
    };
  }

  prompt_ = Scene::Make<PopPrompt>(QUrl("qrc:/BuiltIn/LocalPopPrompt.qml"), shown_->Parent.data());
  const auto showNext = [weak = weak_from_this()] {
    if (const auto queue = weak.lock()) queue->ShowNext();
  };
  // The next prompt also comes when this one goes unanswered with its parent.
  QObject::connect(prompt_->Object(), &QObject::destroyed, layer_, showNext, Qt::QueuedConnection);
  prompt_->SetData(std::move(request), [closed = prompt_.get(), showNext] {
    closed->Destroy();
    showNext();
  });
}

PopPrompt* LocalPromptQueue::Current() const {
  return prompt_ && prompt_->IsAlive() ? prompt_.get() : nullptr;
}

std::vector<PromptRequest> LocalPromptQueue::TakeUnanswered() {
  if (prompt_ && prompt_->WaitsForAnswer()) {
    // Goes back to the front, so that it is handed over before those that waited behind it.
    waiting_.push_front(shown_);
    prompt_->Destroy();
  }
  std::vector<PromptRequest> requests;
  for (const auto& question : std::exchange(waiting_, {}))
    std::ranges::copy(question->Requests, std::back_inserter(requests));
  return requests;
}

void LocalPromptQueue::End() {
  // Without a layer Show returns at once; a prompt that is already up stays.
  layer_ = nullptr;
  waiting_.clear();
}
