#pragma once

// The app-wide horizontal swipe: it runs the newest open window's back action or, with no window open, opens
// and closes the lobby's side menu. Swipes that begin on a horizontal list, a field, a slider or a web page
// are theirs.

#include <QPointF>
#include <functional>
#include <memory>
#include <vector>

#include "engine/Event.h"
#include "engine/scene/SceneComponent.h"

struct PointerEvent;

class SwipeBackGesture : public SceneComponent {
 public:
  using Action = std::function<void()>;

  // The app root's; null while there is none.
  static SwipeBackGesture* Current();

  // Held while the loading overlay covers the screen, and while a floating button is pressed.
  bool IsOpenUILoading = false;
  bool IsOpenUIBtnDrag = false;

  Action OpenLobbySidebar;
  Action CloseLobbySidebar;

  // Windows above the home page and open popups, as the shell counts them.
  std::function<int()> OpenWindows;
  std::function<int()> OpenPopups;

  // A window registers its back action when it opens and takes it back when it closes; the action of a window
  // that is gone never runs.
  void PushSwipeRightToLeft(const SceneComponent& window, Action action);
  void PushSwipeLeftToRight(const SceneComponent& window, Action action);
  void PopSwipeRightToLeft(const SceneComponent& window);
  void PopSwipeLeftToRight(const SceneComponent& window);

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  struct Entry {
    const SceneComponent* Key;
    std::weak_ptr<const SceneComponent> Window;
    Action Back;
  };
  using Stack = std::vector<Entry>;

  static void Push(Stack& stack, const SceneComponent& window, Action action);
  static void Pop(Stack& stack, const SceneComponent& window);
  static void RunTop(Stack& stack);
  bool IsBlocked() const;
  void Begin(const PointerEvent& event);
  void End(const PointerEvent& event);

  Stack HandleSwipeLeftToRight;
  Stack HandleSwipeRightToLeft;
  Subscription presses_;
  Subscription releases_;
  bool recorded_ = false;
  bool IsStartOnScrollView = false;
};
