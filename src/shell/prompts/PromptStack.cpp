/*
 * Loads the template for each new request, fills its PopPrompt and keeps the prompts in order of
 * Turn, with the last one active. Show records the request in last_, LoadDialogCommon awaits the
 * template, and Push inserts the prompt. Closing a prompt drops the dead ones and activates the
 * one that is then last.
 */
#include "shell/prompts/PromptStack.h"

#include "app/UIGlobal.h"
#include "shell/prompts/LocalPromptQueue.h"
#include "shell/prompts/PopPrompt.h"

PromptStack::PromptStack(QQuickItem* layer, QString assetsName, std::shared_ptr<LocalPromptQueue> fallback)
    : layer_(layer), assetsName_(std::move(assetsName)), fallback_(std::move(fallback)) {}

void PromptStack::Show(PromptRequest request) {
  // Only the latest request is compared: after A and then B, asking A again brings a second A,
  // even if the first still waits.
  if (IsAsking(request)) return;
  last_ = std::make_shared<Asked>(Asked{std::move(request)});
  Forget("ShowPopPrompt", LoadDialogCommon(last_));
}

bool PromptStack::IsAsking(const PromptRequest& request) const {
  if (!last_ || !last_->Request.SaysTheSameAs(request)) return false;
  const auto prompt = last_->Prompt.lock();
  // The question can be in one of three places: its template is loading, its prompt is up, or the
  // fallback has it.
  return last_->IsLoading || (prompt && prompt->WaitsForAnswer()) || fallback_->IsAsking(request);
}

bool PromptStack::IsSaying(const QString& content) const {
  return last_ && last_->Request.Content == content && IsAsking(last_->Request);
}

Task<> PromptStack::LoadDialogCommon(std::shared_ptr<Asked> asked) {
  SceneObject* const object = co_await UIGlobal::LoadObject(assetsName_, layer_, true);
  asked->IsLoading = false;
  const auto push = [&] { asked->Prompt = Push(*object, asked->Request); };
  // Push throws if the template carries no PopPrompt. The object is then removed and the local
  // queue asks instead.
  if (!object || !Guarded("LoadDialogCommon", push)) {
    if (object) object->Destroy();
    fallback_->Show(asked->Request);
  }
  // Only the prompt keeps the request's actions, so that they go with it: whoever waits for them learns that
  // it is gone.
  asked->Request = {.Title = asked->Request.Title, .Content = asked->Request.Content};
}

std::shared_ptr<PopPrompt> PromptStack::Push(SceneObject& object, const PromptRequest& request) {
  const auto prompt = object.FindComponent<PopPrompt>();
  if (!prompt) throw std::runtime_error("the template carries another component");
  prompt->SetData(request, [weak = weak_from_this(), closed = prompt.get()] {
    if (const auto stack = weak.lock()) stack->Close(*closed);
  });
  // Templates may finish loading out of order, so the place follows Turn: with 3 and 7 in the
  // stack, 5 goes between them and 7 stays active.
  const auto later = std::ranges::find_if(CommonPopupStack, [&](const auto& other) {
    return other->IsAlive() && other->Object()->Turn > object.Turn;
  });
  CommonPopupStack.insert(later, prompt);
  ShowOnlyTop();
  return prompt;
}

void PromptStack::Close(PopPrompt& prompt) {
  prompt.Destroy();
  ShowOnlyTop();
}

int PromptStack::Count() const {
  return static_cast<int>(std::ranges::count_if(CommonPopupStack, &PopPrompt::WaitsForAnswer));
}

PopPrompt* PromptStack::Current() const {
  const auto shown = std::ranges::find_if(CommonPopupStack, &PopPrompt::IsAlive);
  return shown == CommonPopupStack.end() ? nullptr : shown->get();
}

void PromptStack::ShowOnlyTop() {
  std::erase_if(CommonPopupStack, [](const auto& prompt) { return !prompt->IsAlive(); });
  for (const auto& prompt : CommonPopupStack) prompt->Object()->SetActive(prompt == CommonPopupStack.back());
}

void PromptStack::Clear(const std::function<bool(PopPrompt&)>& fits) {
  // Goes over a copy, since fits or Destroy may lead to a change of the stack, which would
  // invalidate the loop.
  for (const auto& prompt : std::vector(CommonPopupStack)) {
    if (prompt->IsAlive() && fits(*prompt)) prompt->Destroy();
  }
  ShowOnlyTop();
}
