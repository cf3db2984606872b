/*
 * Runs the commission tab: blocks for the claim and the filters, above a paged list of team
 * members. OnSelect refreshes the blocks and loads the list with the stored filters. A new choice
 * comes back through OnTeamPicker, which stores it and loads again. FetchMembers gets the pages,
 * and takes the level counts for the filter from the first reply that has some.
 */
#include "agent/centre/commission/ProxyCommissionTag.h"

#include "data/DataOrToast.h"
#include "kit/activity/HorizontalActivityMenu.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

class TeamDetailUnit : public RecordCell<CommissionPlayerData> {
  Part<TextItem> idText_{this, "IdText"};
  Part<TextItem> levelText_{this, "LevelText"};
  Part<TextItem> incomeText_{this, "IncomeAmount"};
  Part<TextItem> dayText_{this, "DayText"};

  void Show(const CommissionPlayerData& member) override {
    idText_->SetText(member.UId);
    levelText_->SetText(QStringLiteral("VL.%1").arg(member.LevelId));
    incomeText_->SetText(Money::Text(member.Bonus));
    // Ticks of 0 mean that no date is known, and leave the text empty.
    dayText_->SetText(member.CreateTimeTicks == 0 ? QString() : Moment::Day(member.CreateTime()));
  }
};

// The row that the list shows to a player without a team.
class CommissionNoTeam : public ScrollerCellViewEX {
  Part<HorizontalActivityMenu> activityMenu_{this, "ActivityMenu"};

  void SetData(const CellRow& row) override {
    ScrollerCellViewEX::SetData(row);
    // Finds the tab through the list's parent item, so the list must stand directly in the item
    // that carries ProxyCommissionTag.
    SceneObject::Of(scrollerEX->parentItem())
        ->GetComponent<ProxyCommissionTag>()
        ->ShowActivities(*activityMenu_);
  }
};

}  // namespace

REGISTER_COMPONENT(TeamDetailUnit);
REGISTER_COMPONENT(CommissionNoTeam);
REGISTER_COMPONENT(ProxyCommissionTag);

void ProxyCommissionTag::OnCreate() {
  // Keeps the first row as high as the blocks while the tab is in use. Changes that arrive while
  // it is disabled are skipped here, and OnSelect makes up for them.
  QObject::connect(Blocks.Get(), &QQuickItem::heightChanged, Object(), [this] {
    if (IsAlive() && IsEnabled()) Guarded("the commission's blocks", [this] { MakeRoomForBlocks(); });
  });
}

// The blocks lie over an empty first row of the list, so that scrolling never recycles a claim or a half-
// typed name.
void ProxyCommissionTag::MakeRoomForBlocks() {
  const CellRow room = MakeRow("Head");
  room->CellSize = Blocks->height();
  LoopScroller->SetHead(room);
}

void ProxyCommissionTag::OnSelect() {
  MakeRoomForBlocks();
  ActivityPage->SetData();
  BonusPage->SetData();
  ShowTeamPage();
  LoadData();
}

void ProxyCommissionTag::ShowTeamPage() {
  TeamPage->SetData(
      teamNumMap_, [this](int level, const QString& name) { OnTeamPicker(level, name); }, levelIndex_,
      memberName_);
}

// The list stays where it is scrolled to, so that the filters stay in view above what they have found.
void ProxyCommissionTag::OnTeamPicker(int level, const QString& memberName) {
  levelIndex_ = level;
  memberName_ = memberName;
  // Taken before the load, which may move the list, and put back after it.
  const QPointF offset = LoopScroller->Offset();
  LoadData();
  LoopScroller->ScrollTo(offset);
}

void ProxyCommissionTag::LoadData() {
  // Places count from 1, so level 3 is entry 2 of teamNumMap_. 0 stands for all levels and has no
  // entry, which is why it is tested before at().
  const QString levelId = levelIndex_ == 0 ? QStringLiteral("") : teamNumMap_.at(levelIndex_ - 1).LevelId;
  // The filters are bound as copies, so later pages of this load keep them even if the fields
  // change meanwhile.
  Forget("the agent's team",
         LoopScroller->Load(std::bind_front(&ProxyCommissionTag::FetchMembers, this, memberName_, levelId)));
}

Task<PageReply> ProxyCommissionTag::FetchMembers(QString memberName, QString levelId, PageRequest page) {
  const auto team = co_await DataOrToast(
      "the agent's team",
      ActivityService::CommissionTeamListAsync(page.PageNo, page.PageSize, memberName, levelId));
  // The tab may have gone while the reply was on its way, so this is asked before its members are
  // touched.
  if (!team || !IsAlive()) co_return std::nullopt;
  // Filled once and then kept, so that levelIndex_ goes on pointing at the same level.
  // ShowTeamPage runs again because the filter was first shown without levels.
  if (teamNumMap_.empty()) {
    teamNumMap_ = team->TeamNumMap;
    ShowTeamPage();
  }
  const auto& members = team->TeamDetailData;
  // A reply without details is an empty last page and not a failure. Below, details without paging
  // count as the last page too.
  if (!members) co_return ListPage{{}, true};
  co_return ListPage{MakeRows("Member", members->PlayerDatas), !members->Paging || members->Paging->LastPage};
}
