/*
 * Keeps the level and name filters of the team's list and reports their changes to the owner.
 * SetData stores the callback, the filters and the level names, and fills the row of levels. After
 * that the level popup, the name field and its clear button all go through ChangeFilter.
 */
#include "agent/commission/CommissionTeamPage.h"

#include "shell/list_select/ListSelectRequest.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(CommissionTeamPage);

void CommissionTeamPage::OnCreate() {
  OnTap(TeamLeftBtn, [this] { SlideLevels(-1); });
  OnTap(TeamRightBtn, [this] { SlideLevels(1); });
  OnTap(MemberRankFilterBtn, &CommissionTeamPage::ClickMemberRankFilterBtn);
  OnTap(CloseInputBtn, [this] {
    MemberNameInputField->SetText({});
    MemberNameInputField->Activate();
    ChangeFilter(levelIndex_, "");
  });
  Listen(MemberNameInputField->EndEdit, [this](const QString& name) {
    // Leaving the field with the same name reports nothing.
    if (name != memberName_) ChangeFilter(levelIndex_, name);
  });
}

void CommissionTeamPage::SetData(const std::vector<CommissionTeamNumData>& teamNumberDatas, Filter onFilter,
                                 int levelIndex, const QString& memberName) {
  onTeamFilter_ = std::move(onFilter);
  levelIndex_ = levelIndex;
  memberName_ = memberName;
  // A name that is being typed isn't overwritten when new data comes.
  if (!MemberNameInputField->IsEditing()) MemberNameInputField->SetText(memberName);

  const auto cell = [](const QString& name, int64_t count) {
    return QVariantMap{{"name", name}, {"count", Money::Figure(count)}};
  };
  levelKeys_ = {TextOf("All")};
  QVariantList levels;
  int64_t members = 0;
  for (const CommissionTeamNumData& level : teamNumberDatas) {
    levelKeys_ << TextOf("TeamMemberUnitLevelId", {{"Id", level.LevelId}});
    levels << cell(levelKeys_.last(), level.LevelNum);
    members += level.LevelNum;
  }
  // The total goes first, to match the entry for all levels in levelKeys_: levels of 5 and 3
  // members give the cells 8, 5 and 3. Without levels there is no total either.
  if (!levels.isEmpty()) levels.prepend(cell(TextOf("CommissionWndMember"), members));
  levels_.Set(levels);
  // An index beyond the levels gives an empty caption here, not an access out of range.
  MemberRankFilterBtn->SetCaption(levelKeys_.value(levelIndex));
}

void CommissionTeamPage::SlideLevels(int direction) {
  constexpr double kSeconds = 0.5;
  // A tap moves by half the visible width: 150 in a view 300 wide, so half of what was in sight
  // stays.
  TeamMemberLevel->ScrollTo(TeamMemberLevel->Offset() + QPointF(direction * TeamMemberLevel->width() / 2, 0),
                            kSeconds, Ease::InOut);
}

void CommissionTeamPage::ClickMemberRankFilterBtn() {
  ListSelectRequest request{.Title = TextOf("Filter"), .StartIndex = levelIndex_};
  for (const QString& name : levelKeys_) request.Items.push_back({.ContentText = name});
  const auto choose = WhileHere([this](const QString&, int index) {
    if (index != levelIndex_) ChangeFilter(index, memberName_);
  });
  UIGlobal::DialogManager().ShowListSelectPopPrompt(request, choose);
}

void CommissionTeamPage::ChangeFilter(int levelIndex, const QString& memberName) {
  levelIndex_ = levelIndex;
  memberName_ = memberName;
  MemberRankFilterBtn->SetCaption(levelKeys_.value(levelIndex));
  // The callback runs from a copy, because it may call SetData, which replaces onTeamFilter_ while
  // the call is still going on.
  if (const Filter report = onTeamFilter_) report(levelIndex, memberName);
}
