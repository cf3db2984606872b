#pragma once

// The content of one tab of the agent centre. A new one derives from this and stands in AgentActivityPage.qml
// under the object name "Tab". It lives, hidden, as long as the page.

#include "shell/OpenerTypes.h"
#include "ui/UIComponent.h"

class HorizontalActivityMenu;

class AgentTab : public UIComponent {
 public:
  // Fills a strip of the site's other activities; the page sets it.
  std::function<void(HorizontalActivityMenu&)> ShowActivities;

  virtual AgentTagType TagType() const = 0;
  // Called at every selection of the tab, when it has become visible.
  virtual void OnSelect() {}
  // Called on the selected tab when a window that covered the page has gone.
  virtual void OnReturn() {}
};
