/*
 * Builds the tabs from what the site offers and keeps their red dots, highlight and scroll
 * position up to date. A tap goes to the owner's callback, and the highlight moves when the owner
 * calls SetTagButton, which also records the type in selectType_. SetData has to run before that,
 * and once, because it adds cells without removing earlier ones. The help button appears later,
 * when the description has been loaded and found to have pictures.
 */
#include "agent/centre/ProxyTopTagSelectItem.h"

#include "agent/centre/description/PopNotLogInAgentActivity.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/activity/offers/CustomActivity.h"
#include "shell/popups/DialogManager.h"

namespace {

constexpr double kTagGlideSeconds = 0.2;

struct TagOffer {
  AgentTagType Type;
  const char* LabelKey;
  bool IsOffered = true;
};

// The order here is the order of the tabs. UnlockCoins and Recommended exclude each other, since
// one needs a site that freezes bonuses and the other a site that doesn't.
std::vector<TagOffer> TagOffers() {
  const auto runs = [](ActivityType type) {
    return ActivityData::Instance().GetActivityDataByActivityTypeFromList(type).has_value();
  };
  const bool freezes = LobbyGameListData::Instance().FreezesBonuses();
  return {{AgentTagType::ALL, "ProxyALL"},
          {AgentTagType::UnlockCoins, "ProxyUnlockCoins", freezes && runs(ActivityType::Recommend_Coin)},
          {AgentTagType::Invite, "ProxyInvite", runs(ActivityType::Recommend)},
          {AgentTagType::Commission, "ProxyCommission", runs(ActivityType::Commission)},
          {AgentTagType::Recommended, "ProxyRecommended", !freezes && runs(ActivityType::RecommendWheel)},
          {AgentTagType::Income, "ProxyIncome"},
          {AgentTagType::Records, "ProxyRecords"}};
}

// Invite and Commission are the types that can have a dot. The dot data may be absent, which
// counts as no dot.
bool HasRedDot(AgentTagType type) {
  if (type == AgentTagType::Invite) return ActivityData::IsProxyActivityRedDot();
  const auto dots = ActivityData::Instance().ActivityReddotData();
  return type == AgentTagType::Commission && dots &&
         std::ranges::any_of(dots->DetailDatas,
                             [](const auto& dot) { return dot.ActivityType == ActivityType::Commission; });
}

}  // namespace

REGISTER_COMPONENT(AgentTagCellView);
REGISTER_COMPONENT(ProxyTopTagSelectItem);

void AgentTagCellView::SetData(AgentTagType type, const QString& labelKey, Action clickAction) {
  TagType = type;
  label_.Set(labelKey);
  OnTap(TagBtn, std::move(clickAction));
}

void ProxyTopTagSelectItem::SetData(std::function<void(AgentTagType)> selectTagCallback) {
  for (const TagOffer& offer : TagOffers()) {
    if (!offer.IsOffered) continue;
    // The type is copied into the action, because the offers are gone when the loop ends. The
    // comparison with selectType_ happens at the tap, so a tap on the tab that is already selected
    // does nothing.
    TagCells.Add().SetData(offer.Type, offer.LabelKey, [this, selectTagCallback, type = offer.Type] {
      if (type != selectType_) selectTagCallback(type);
    });
  }
  CheckReddot();
  Listen(ActivityData::Instance().ReddotDataChange, [this] { CheckReddot(); });
  OnTap(HelpBtn, &ProxyTopTagSelectItem::ClickHelpPage);
  Run(Attempt("the agents' description", [this] { return CheckHelpPage(); }));
}

void ProxyTopTagSelectItem::SetTagButton(AgentTagType type) {
  // Stores the new type and looks at the old one in one step. Null means that nothing was selected
  // before, so the bar jumps to its first tab at once and glides for later ones.
  const bool isFirst = std::exchange(selectType_, type) == AgentTagType::Null;
  for (const auto& cell : TagCells) cell->IsSelected.Set(cell->TagType == type);
  ScrollJumpToItem(type, isFirst ? 0 : kTagGlideSeconds);
}

void ProxyTopTagSelectItem::ScrollJumpToItem(AgentTagType type, double seconds) {
  const auto cell = std::ranges::find(TagCells, type, &AgentTagCellView::TagType);
  if (cell == TagCells.end()) return;
  // Cells that were just added have no final position yet, and the calculation below reads x and
  // width.
  LayOutNow(Object());
  const QQuickItem& tab = *(*cell)->Object();
  // Puts the middle of the tab in the middle of the view. A tab at 300 with a width of 100, in a
  // view 400 wide, gives 300 + (100 - 400) / 2 = 150, so its middle at 350 appears at 200.
  ScrollArea->ScrollTo({tab.x() + (tab.width() - ScrollArea->InnerSize().width()) / 2, 0}, seconds);
}

void ProxyTopTagSelectItem::CheckReddot() {
  for (const auto& cell : TagCells) cell->IsShowRedDot.Set(HasRedDot(cell->TagType));
}

// Shows the help button if the description has pictures: the popup behind it shows nothing else.
Task<> ProxyTopTagSelectItem::CheckHelpPage() {
  const QString id = ActivityData::Instance().GetCustomUniversalAgentActivityId();
  if (id.isEmpty()) co_return;
  const auto info =
      co_await DataOrToast("the agents' description", ActivityService::GetCustomActivityInfoAsync(id));
  // Uses the same filter as the popup, so the button and the popup agree on what counts as a
  // picture.
  if (!info || PopNotLogInAgentActivity::PictureTags(info->Description).isEmpty()) co_return;
  HelpBtn->setVisible(true);
  // The button may take room from the tabs, so the selected one is centred again, without a glide.
  // If nothing is selected yet, no cell matches and the bar stays as it is.
  ScrollJumpToItem(selectType_, 0);
}

// Looks for the agent activity in the list at the time of the tap. If the list no longer has it,
// nothing opens.
void ProxyTopTagSelectItem::ClickHelpPage() {
  const auto activities = ActivityData::Instance().LobbyActivityList();
  const auto own =
      std::ranges::find_if(activities, ActivityData::IsProxyActivityId, &ActivityListData::ActivityId);
  if (own != activities.end()) UIGlobal::DialogManager().ShowPopNotLogInAgentActivity(own->ActivityId);
}
