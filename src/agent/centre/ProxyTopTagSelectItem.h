#pragma once

// The agent centre's tab bar: a tab for each kind that the site offers, and the way to the description. It
// reports a tap; the highlight moves when its owner says so.

#include "engine/scene/ScrollViewItem.h"
#include "shell/OpenerTypes.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"

class AgentTagCellView : public UIComponent {
 public:
  Part<ButtonItem> TagBtn{this, "TagBtn"};
  Property<bool> IsSelected{this, "selected"};
  Property<bool> IsShowRedDot{this, "dotted"};
  AgentTagType TagType = AgentTagType::Null;

  void SetData(AgentTagType type, const QString& labelKey, Action clickAction);

 private:
  Property<QString> label_{this, "textKey"};
};

class ProxyTopTagSelectItem : public UIComponent {
 public:
  UnitGroup<AgentTagCellView> TagCells{this, "TagTemplate"};
  Part<ScrollViewItem> ScrollArea{this, "ScrollArea"};
  Part<ButtonItem> HelpBtn{this, "HelpBtn"};

  // Fills the tab bar. The callback runs when the player taps a tab that isn't selected.
  void SetData(std::function<void(AgentTagType)> selectTagCallback);
  // Highlights the tab of that type, and brings it into view.
  void SetTagButton(AgentTagType type);
  AgentTagType SelectType() const { return selectType_; }

 private:
  void ScrollJumpToItem(AgentTagType type, double seconds);
  void CheckReddot();
  Task<> CheckHelpPage();
  void ClickHelpPage();

  AgentTagType selectType_ = AgentTagType::Null;
};
