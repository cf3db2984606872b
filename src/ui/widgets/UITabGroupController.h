#pragma once

// A bar of tabs made from their names (TabBar in QML). Tabs that don't fit scroll.

#include "engine/scene/Scene.h"
#include "ui/widgets/UITabButton.h"

class UITabGroupController : public SceneComponent {
 public:
  using Callback = std::function<void(int index, const QString& name)>;

  Part<TemplateItem> TabTemplate{this, "TabTemplate"};
  Part<QQuickItem> ButtonsRoot{this, "ButtonsRoot"};

  // Selects the first tab at once. The callback runs for every selection, also of the current tab.
  void SetData(const QStringList& tabs, Callback callback);
  void HandleTabSelected(UITabButton& clicked);
  const std::vector<std::shared_ptr<UITabButton>>& TabButtons() const { return tabButtons_; }

 private:
  void BringToMiddle(const QQuickItem& tab);

  std::vector<std::shared_ptr<UITabButton>> tabButtons_;
  Callback callback_;
};
