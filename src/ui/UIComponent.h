#pragma once

// The base of screens, their units and their cells: what each of them needs, in one line.
//
//   void OnCreate() override {
//     OnTap(CopyBtn, [this] { CopyWithToast(code_); });
//     OnTap(SubmitBtn, &RedeemCodeWnd::Submit);  // a Task: further taps are ignored until it has ended
//     Listen(PlayerInformation::Instance().LoginStateChange, [this] { Run(Load()); });
//   }

#include "data/UserNotices.h"
#include "engine/Event.h"
#include "engine/Task.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/TextItem.h"
#include "localization/MessageLibrary.h"

// The finished text of a key.
inline QString TextOf(const QString& key, const TextData& data = {}) {
  return MessageLibrary::GetTextString(key, data);
}

// Says "CopySuccess". An empty text is not copied, and nothing is said.
void CopyWithToast(const QString& text);

class UIComponent : public SceneComponent {
 public:
  using Action = std::function<void()>;

 protected:
  // Runs the handler at each event, for as long as the component's object lives.
  template <class... Args, class Handler>
  void Listen(Event<Args...>& event, Handler handler) {
    Keep(event.Subscribe(std::move(handler)));
  }

  // The handler is a lambda or a member of the component. An optional button that is absent is passed over.
  template <class Button, class Handler>
  void OnTap(const Part<Button>& button, Handler handler) {
    if (button) OnTap(button.Get(), std::move(handler));
  }
  template <class Handler>
  void OnTap(ButtonItem* button, Handler handler) {
    if constexpr (std::is_member_function_pointer_v<Handler>) {
      OnTap(button, [this, handler] { return Call(handler); });
    } else if constexpr (std::is_same_v<std::invoke_result_t<Handler>, Task<>>) {
      RunOnTap(button, std::move(handler));
    } else {
      Listen(button->Clicked, std::move(handler));
    }
  }

  // Wraps a handler for a popup, a window or a request that may outlive this component's object: it runs only
  // while the object lives. It doesn't keep the component, so a part of the component may hold it, too.
  template <class Handler>
  auto WhileHere(Handler handler) {
    return [this, component = weak_from_this(), handler = std::move(handler)](auto&&... args) {
      if (const auto kept = component.lock(); kept && IsAlive())
        handler(std::forward<decltype(args)>(args)...);
    };
  }

  // Starts a routine that nobody awaits. If it fails, that is logged, and the player is told if he waits for
  // it.
  static void Run(Task<> routine);

 private:
  template <class Result, class Self>
  Result Call(Result (Self::*member)()) {
    return (static_cast<Self*>(this)->*member)();
  }
  void RunOnTap(ButtonItem* button, std::function<Task<>()> routine);
};

// A component that runs a close action, which its opener sets.
class ClosableComponent : public UIComponent {
 public:
  Action CloseAction;

  // Runs the close action, once.
  void Close();
};
