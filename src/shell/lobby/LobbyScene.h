#pragma once

// The controller of the lobby scene. It opens the windows, answers to logins and logouts, and ends the login
// when the server says that it has gone to somebody else.

#include "core/api/ApiResponse.h"
#include "engine/Clock.h"
#include "shell/lobby/WindowStack.h"

class LobbyScene : public WindowStack {
 public:
  using Action = std::function<void()>;
  using OnUnReciveBonus = std::function<void()>;

  // Null while no lobby is loaded.
  static LobbyScene* Instance();

  Part<QQuickItem> LobbyFloatingRect{this, "LobbyFloatingRect"};

  MenuType Menu() const { return menuType_; }

  // The common opener. setUp(window, back) hands the window its inputs and may give the window's drawing
  // task; back runs closeAction and closes the window. Nothing happens while the window is open or loading.
  template <class Window, class SetUp>
  Task<> OpenWnd(const AssetsConfigData& config, Action closeAction, SetUp setUp) {
    return Open(config, std::move(closeAction),
                [setUp](SceneObject& instance, Action back) -> std::optional<Task<>> {
                  const std::shared_ptr<Window> window = instance.FindComponent<Window>();
                  if (!window) throw std::runtime_error("the template carries another window");
                  if constexpr (std::is_void_v<decltype(setUp(*window, back))>) {
                    setUp(*window, std::move(back));
                    return std::nullopt;
                  } else {
                    return setUp(*window, std::move(back));
                  }
                });
  }

  // The openers of single windows; those with a screen are defined beside it.
  void OpenLobbyHomeWnd(Action closeAction = nullptr);
  void OpenPersonalWnd(Action closeAction = nullptr);
  // The address wins over the text. The task ends when the window is there, not when its page is.
  Task<> OpenWebViewWnd(const QString& url, const QString& content, Action closeAction = nullptr,
                        const QString& title = {});
  void OpenWebViewWndByUrl(const QString& url, Action closeAction = nullptr, const QString& title = {});
  void OpenWebViewWndByHtml(const QString& content, Action closeAction = nullptr, const QString& title = {});
  void OpenStandInWnd(const AssetsConfigData& config, Action closeAction = nullptr);

  // For what must wait until the player leaves a game or a custom activity. Subscribing anew into the same
  // Subscription registers an action once.
  Event<> PlayGameWndExitAction;
  Event<> CustomActivityWndExitAction;

  // Every push that the app root doesn't handle itself.
  void PlayWebSocketEvent(const QString& bizType, const QString& content);

  // The handler runs when the server says that a bonus waits to be received.
  Subscription AddUnReciveBonusEvent(OnUnReciveBonus handler);

  // The activity that was opened during the last second, else empty.
  QString LastOpenActivityId;
  void ITempCurrOpenActivityId(const QString& id);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;
  void OnStackEmpty(const QString& failedName) override;

 private:
  using SetUpWithBack = std::function<std::optional<Task<>>(SceneObject& instance, Action back)>;

  Task<> Open(const AssetsConfigData& config, Action closeAction, SetUpWithBack setUp);
  QQuickItem* ParentFor(WndPlace place) const;
  Action BackAction(const QString& name, SceneObject& instance, Action closeAction);

  Task<> ActiveEvent();
  void GlobalChangeStacWndEvent(const QString& fromWndName, const QString& toWndName);
  void HandleShowBlackMode(const QString& wndName);
  void OnResponse(const ApiResponse& response);
  void CleanUpAfterKickOut();

  Event<> UnReciveBonus;
  MenuType menuType_ = MenuType::Home;
  // Set while a kick-out runs, so that a burst of rejected replies leads to one.
  bool kickGuard_ = false;
  ClockTimer lastOpenActivityIdRoutine_;
  std::vector<Subscription> subscriptions_;
};
