#pragma once

// The head of the team's list: how many members each level has, and the filters by level and by name. It asks
// the server nothing.

#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "services/activity/referral/Commission.h"
#include "ui/UIComponent.h"

class CommissionTeamPage : public UIComponent {
 public:
  // Runs with the chosen filters. Level 0 stands for all levels, and level i for the i-th of those given.
  using Filter = std::function<void(int levelIndex, const QString& memberName)>;

  Part<ScrollViewItem> TeamMemberLevel{this, "TeamMemberLevel"};
  Part<ButtonItem> TeamLeftBtn{this, "TeamLeftBtn"};
  Part<ButtonItem> TeamRightBtn{this, "TeamRightBtn"};
  Part<ButtonItem> MemberRankFilterBtn{this, "MemberRankFilterBtn"};
  Part<TextFieldItem> MemberNameInputField{this, "MemberNameInputField"};
  Part<ButtonItem> CloseInputBtn{this, "CloseInputBtn"};

  // Shows the levels and the filters. Both teamNumberDatas and onFilter may be empty.
  void SetData(const std::vector<CommissionTeamNumData>& teamNumberDatas, Filter onFilter, int levelIndex,
               const QString& memberName);

 protected:
  void OnCreate() override;

 private:
  void SlideLevels(int direction);
  void ClickMemberRankFilterBtn();
  void ChangeFilter(int levelIndex, const QString& memberName);

  QStringList levelKeys_;
  int levelIndex_ = 0;
  QString memberName_;
  Filter onTeamFilter_;
  Property<QVariantList> levels_{this, "levels"};
};
