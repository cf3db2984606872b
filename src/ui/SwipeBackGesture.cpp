#include "ui/SwipeBackGesture.h"

#include <cmath>

#include "engine/scene/PointerRouter.h"
#include "engine/web/WebViewItem.h"
#include "ui/BasePopup.h"

namespace {

// The distances are a phone's pixels; 390 of ours are 1080 of them.
constexpr double kPhonePixels = 1080.0 / 390;
constexpr double kSwipeDistance = 300;
constexpr double kDirectionRatio = 1.5;

SwipeBackGesture* current = nullptr;

// A page from text is the window's own content; any other, and a popup inside a window, has drags of its own.
bool OwnsSwipes(QQuickItem* item) {
  const PointerTarget* const target = PointerRouter::AsTarget(item);
  if (target && target->ScrollsHorizontally()) return true;
  if (const auto* page = qobject_cast<WebViewItem*>(item)) return !page->IsTextPage();
  const auto* object = SceneObject::Of(item);
  return object && object->GetComponent<BasePopup>();
}

}  // namespace

REGISTER_COMPONENT(SwipeBackGesture);

SwipeBackGesture* SwipeBackGesture::Current() {
  return current;
}

void SwipeBackGesture::OnCreate() {
  current = this;
  presses_ = PointerRouter::AnyPress().Subscribe([this](const PointerEvent& event) { Begin(event); });
  releases_ = PointerRouter::AnyRelease().Subscribe([this](const PointerEvent& event) { End(event); });
}

void SwipeBackGesture::OnDestroy() {
  if (current == this) current = nullptr;
  presses_.End();
  releases_.End();
}

void SwipeBackGesture::Push(Stack& stack, const SceneComponent& window, Action action) {
  std::erase_if(stack, [](const Entry& entry) { return entry.Window.expired(); });
  if (action) stack.push_back({&window, window.weak_from_this(), std::move(action)});
}

void SwipeBackGesture::Pop(Stack& stack, const SceneComponent& window) {
  const auto newest =
      std::find_if(stack.rbegin(), stack.rend(), [&](const Entry& entry) { return entry.Key == &window; });
  if (newest != stack.rend()) stack.erase(std::next(newest).base());
}

void SwipeBackGesture::RunTop(Stack& stack) {
  while (!stack.empty()) {
    const auto window = stack.back().Window.lock();
    if (window && window->IsAlive()) {
      const Action back = stack.back().Back;
      return back();
    }
    stack.pop_back();
  }
}

void SwipeBackGesture::PushSwipeRightToLeft(const SceneComponent& window, Action action) {
  Push(HandleSwipeRightToLeft, window, std::move(action));
}
void SwipeBackGesture::PushSwipeLeftToRight(const SceneComponent& window, Action action) {
  Push(HandleSwipeLeftToRight, window, std::move(action));
}
void SwipeBackGesture::PopSwipeRightToLeft(const SceneComponent& window) {
  Pop(HandleSwipeRightToLeft, window);
}
void SwipeBackGesture::PopSwipeLeftToRight(const SceneComponent& window) {
  Pop(HandleSwipeLeftToRight, window);
}

bool SwipeBackGesture::IsBlocked() const {
  return IsOpenUILoading || IsOpenUIBtnDrag || (OpenPopups && OpenPopups() > 0);
}

void SwipeBackGesture::Begin(const PointerEvent& event) {
  recorded_ = !IsBlocked();
  IsStartOnScrollView = false;
  for (QQuickItem* item = event.PressedItem; item && !IsStartOnScrollView; item = item->parentItem())
    IsStartOnScrollView = OwnsSwipes(item);
}

void SwipeBackGesture::End(const PointerEvent& event) {
  if (!std::exchange(recorded_, false) || IsBlocked() || PointerRouter::EndedTyping()) return;
  const QPointF moved = event.Moved() * kPhonePixels;
  if (std::abs(moved.x()) <= kDirectionRatio * std::abs(moved.y())) return;
  const bool windowsOpen = OpenWindows && OpenWindows() > 0;
  if (moved.x() > kSwipeDistance && !IsStartOnScrollView) {
    if (windowsOpen) {
      RunTop(HandleSwipeLeftToRight);
    } else if (OpenLobbySidebar) {
      OpenLobbySidebar();
    }
  } else if (moved.x() < -kSwipeDistance) {
    if (!windowsOpen && CloseLobbySidebar) CloseLobbySidebar();
    if (!IsStartOnScrollView) RunTop(HandleSwipeRightToLeft);
  }
}
