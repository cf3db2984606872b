#pragma once

// The base of the side menu's sections, and the rows of those that are lists.

#include "engine/scene/Scene.h"
#include "ui/UIComponent.h"

class SidebarSection : public UIComponent {
 public:
  // Runs before an entry opens its page. It puts the menu away.
  Action OnClickAction;

  virtual void UpdateView() = 0;
};

class SidebarRow;

class SidebarListSection : public SidebarSection {
 protected:
  struct Entry {
    QString Key;  // the row's object name
    QString Name;
    QString Icon;
    bool HasTip = false;
    Action Open;
  };

  // Fills the rows that are there already, so that a redrawing doesn't take one from under a finger.
  void ShowEntries(const std::vector<Entry>& entries);

 private:
  Part<TemplateItem> rowTemplate_{this, "RowTemplate"};
  std::vector<std::shared_ptr<SidebarRow>> rows_;
};
