#pragma once

// The loading overlay. While it is shown it takes every press, blocks the back swipe and hides the floating
// buttons. Spinner mode lays a spinner over the screen; black mode freezes the screen and wipes it away while
// a window loads behind it.
//
// A routine that covers the screen holds a LoadingScope instead of calling Show and Cancel.

#include <functional>

#include "engine/Clock.h"
#include "engine/LatestCall.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/Scene.h"
#include "ui/loading/ScreenTransition.h"

class UILoading : public SceneComponent {
 public:
  using OnCallbackFunc = std::function<void()>;

  Part<PictureItem> BlackMaskImage{this, "BlackMaskImage", Optional};
  Part<QQuickItem> GlobalLoading{this, "GlobalLoading", Optional};
  // The small spinner that picture loaders lay over a picture.
  Part<TemplateItem> PictureLoadingTemplate{this, "PictureLoadingTemplate", Optional};
  Part<ScreenTransition> ScreenTransitionAnim{this, "ScreenTransitionAnim", Optional};

  // Runs when the time-out of Show has hidden the overlay.
  OnCallbackFunc OnTimeoutCallback;

  // Makes the overlay that needs no download.
  static std::shared_ptr<UILoading> CreateUniversal(QQuickItem* parent);
  // The overlay in use: the one that is shown, else the newest, which is the skin's once that is loaded. Null
  // while there is none.
  static UILoading* Current();

  bool IsShow() const { return state_ != State::Hidden; }

  // Show and ShowBlackMode do nothing while the overlay is shown. A time-out of 0 means that there is none.
  void Show(double second = 0);
  void ShowBlackMode();
  // How much of the frozen screen shows, from 0 to 1.
  void SetBlackMask(float alpha);
  // Hides the overlay whoever holds it, then runs the callback; in black mode once the wipe has opened again.
  void Cancel(OnCallbackFunc callBack = nullptr);
  // Restarts the time-out, which then runs no OnTimeoutCallback.
  void DelayCancel(double delayTm);

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  friend class LoadingScope;
  enum class State { Hidden, Spinner, Covering, Covered, Closing };

  void Enter(State state);
  void SetTimeout(double seconds, bool withCallback);
  void GlobalPreviousEnd();
  void CloseBlackMode();
  void Hide();
  std::shared_ptr<void> Hold();

  State state_ = State::Hidden;
  ClockTimer timeout_;
  std::vector<OnCallbackFunc> cancelCallBacks_;
  // Shared by the scopes that began since the last Cancel; the last to go cancels.
  std::weak_ptr<void> hold_;
  LatestCall holds_;
};
