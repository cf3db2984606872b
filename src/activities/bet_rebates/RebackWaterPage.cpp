/*
 * Shows a rebate with its games or providers and pays out the awards that wait. Load fetches the
 * activity, ReloadData starts the list anew for the current provider and game type, and FetchRows
 * supplies it piece by piece, reading the categories on first need. The head is redrawn by ShowTop
 * whenever the state it shows changes. Many steps wait for an answer, after which the page may
 * have been closed, so IsAlive is checked before its state is used.
 */
#include "activities/bet_rebates/RebackWaterPage.h"

#include "activities/bet_rebates/RebackWaterCells.h"
#include "activities/rewards/DueRewards.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/scene/PointerRouter.h"
#include "kit/rewards/Claim.h"
#include "services/game/GameService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"

namespace {

// The claim is made by the bonus id, so a record without one can't be claimed whatever its status.
bool IsClaimable(const RebackWaterAndProfitLossAwardRecordData& record) {
  return record.Status == ReceiveStatus::UnReceived && !record.BonusId.isEmpty();
}

}  // namespace

REGISTER_COMPONENT(RebackWaterPage);

void LobbyScene::LoadRebackWaterPage(const QString& activityId) {
  ShowWnd<RebackWaterPage>(LobbyWindows::RebackWaterPageAssets, {}, activityId);
}

void RebackWaterPage::OnCreate() {
  OnTap(RetryBtn, &RebackWaterPage::Load);
  Listen(LoopScroller->RowTapped,
         [this](int index) { JumpToGameManufacturer(LoopScroller->RecordAt<ApiInfo>(index)); });
}

Task<> RebackWaterPage::SetData(QString activityId, Action backAction) {
  CloseAction = std::move(backAction);
  if (activityId.isEmpty()) co_return Close();
  activityId_ = std::move(activityId);
  figures_.RenewBy([this] { Run(LoadWithRewards()); });
  co_await Load();
}

void RebackWaterPage::StepBack() {
  // A provider's games are a second level within this page, so going back from them only reloads
  // the list. Closing is for the first level.
  if (!provider_) return Close();
  provider_.reset();
  GameTypeId = QStringLiteral("");
  ReloadData();
}

// Loading

Task<> RebackWaterPage::Load() {
  const LoadingScope loading;
  const bool hasList = figures_.IsReady();
  const auto load = figures_.Begin();
  const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(activityId_);
  // With a list already on screen, the redraw waits until the pointer is up, so that nothing
  // changes under a press.
  if (hasList) co_await PointerRouter::UntilLifted();
  // The lines below read the detail unchecked and rely on this having turned away a load that
  // can't be used.
  if (!figures_.Take(load, detail)) co_return;
  if (!detail->RebackWaterDetailData || detail->RebackWaterDetailData->APITypeId.isEmpty())
    co_return figures_.Show("empty");

  ActivityDetail = detail;
  // The history is dropped with every load, and is fetched again when the player next opens it.
  RecordDatas.clear();
  const auto due = DueRewards::Of(detail->ActivityType, detail->ActivityName);
  // An earlier award is offered only while yesterday's isn't due, so the two don't compete for the
  // head.
  earlierAmount_ = IsYesterdayDue() || due.empty() ? std::nullopt : std::optional(due.front().Message.amount);
  // A refresh redraws only the head and so keeps the rows and the scroll position.
  hasList ? ShowTop() : ReloadData();
}

// Reads the waiting rewards anew before it loads the page, which shows one of them. A visitor has none.
Task<> RebackWaterPage::LoadWithRewards() {
  const LoadingScope loading;
  if (PlayerInformation::Instance().IsLogin()) co_await ActivityData::Instance().RefreshRewards();
  co_await Load();
}

// False after a failure, which leaves hasCategories_ unset so that the next request tries again. A
// category that isn't found still counts as loaded, and the list then stays empty.
Task<bool> RebackWaterPage::LoadCategory() {
  const auto categories = co_await ValueOrToast("the game categories", GameService::GetCategoryNavigation());
  if (!categories || !IsAlive()) co_return false;
  hasCategories_ = true;
  const auto own = std::ranges::find(*categories, DetailData().APITypeId, &CategoryNavigation::ApiTypeId);
  if (own != categories->end()) TypeData = *own;
  ShowTop();
  co_return true;
}

bool RebackWaterPage::IsYesterdayDue() const {
  const auto& yesterday = DetailData().BetBonusData;
  return yesterday && yesterday->ReceiveStatus == ReceiveStatus::UnReceived;
}

// Providers are listed on the first level only. Once one is chosen, its games take their place.
bool RebackWaterPage::ListsProviders() const {
  return !provider_ && DetailData().FillType == RebackWaterFillType::Manufacturer;
}

void RebackWaterPage::ShowTop() {
  RebackWaterTopData top{
      .Activity = ActivityDetail,
      .TypeName = TypeData ? TypeData->Name : QString(),
      .EarlierAmount = earlierAmount_,
      .Heading = provider_ ? provider_->Name
                           : TextOf(ListsProviders() ? "WeekLossProviders" : "RebackWaterWndGames"),
      .IsSecondPage = provider_.has_value(),
      .GameTypeId = GameTypeId,
      .TermsAction = [this] { UIGlobal::DialogManager().ShowPopRebackWaterTerms(ActivityDetail); },
      .DetailsAction = [this] { return OpenPopRebackWaterRecord(); },
      .ReceiveAction = [this] { return ClickReceiveBtn(); },
      .StepBackAction = [this] { StepBack(); },
      .JumpAction = [this](const GameType& type) { ClickGameTypeBtn(type); }};
  // The menu needs the category, which arrives after the first ShowTop. LoadCategory therefore
  // draws the head again.
  if (!ListsProviders() && TypeData && !TypeData->GameTypes.empty()) {
    top.MenuTypes = TypeData->GameTypes;
    top.MenuTypes.insert(top.MenuTypes.begin(), {TextOf("All"), QStringLiteral("")});
  }
  const char* const cell = top.MenuTypes.empty() ? "RebackWaterTopUnit" : "RebackWaterTopUnitWithMenu";
  LoopScroller->SetHead(MakeRow(cell, std::move(top)));
}

void RebackWaterPage::ReloadData() {
  // The filters are copied, because the page's own may change while this list is still fetching.
  const auto fetch = [category = DetailData().APITypeId, type = GameTypeId,
                      apiId = provider_ ? provider_->ApiId : QStringLiteral("")](int pageNo) {
    return DataOrToast("a rebate's games", GameService::GetNormalGamePageInfo(
                                               category, type, {}, pageNo, RebackWaterGames::PAGE_SIZE,
                                               QStringLiteral(""), QStringList{apiId}));
  };
  // Shared by all requests of one list, so that each goes on where the last stopped. A reload
  // makes a new one and begins at the first page.
  const auto games = ListsProviders() ? nullptr : std::make_shared<RebackWaterGames>(DetailData(), fetch);
  ShowTop();
  Forget("a rebate's list", LoopScroller->Load([this, games](PageRequest) { return FetchRows(games); }));
}

// The next rows of games. Without `games` the rows are the providers.
Task<PageReply> RebackWaterPage::FetchRows(std::shared_ptr<RebackWaterGames> games) {
  if (!hasCategories_ && !co_await LoadCategory()) co_return std::nullopt;
  ListPage page{.IsLast = true};
  if (!TypeData) co_return page;
  if (!games) {
    page.Rows = ProviderRows();
    if (!page.Rows.empty()) page.Rows.push_back(ActivityStrip());
    co_return page;
  }

  // Tells whether earlier requests have brought rows, for a last request may bring none itself.
  const bool hasRows = LoopScroller->PageNo() > 0;
  const auto rows = co_await games->NextRows();
  if (!rows) co_return std::nullopt;
  for (const RebackWaterGames::Row& row : *rows) page.Rows.push_back(RebackWaterCells::Games(row));
  page.IsLast = games->IsAtEnd();
  // The closing rows follow only a list that has games. With four games there is a row of three, a
  // row of one, then the end and the strip.
  if (page.IsLast && (hasRows || !rows->empty()))
    page.Rows.insert(page.Rows.end(), {RebackWaterCells::End(), ActivityStrip()});
  co_return page;
}

CellRows RebackWaterPage::ProviderRows() const {
  CellRows rows;
  // Keeps the order of the activity's ids and leaves out those the category doesn't know.
  for (const QString& id : DetailData().APIIds) {
    const auto provider = std::ranges::find(TypeData->ApiInfos, id, &ApiInfo::ApiId);
    if (provider != TypeData->ApiInfos.end()) rows.push_back(RebackWaterCells::Provider(*provider));
  }
  return rows;
}

CellRow RebackWaterPage::ActivityStrip() {
  return RebackWaterCells::ActivityStrip(activityId_, [this] { Close(); });
}

// Taps

void RebackWaterPage::ClickGameTypeBtn(const GameType& type) {
  GameTypeId = type.GameTypeId;
  ReloadData();
}

void RebackWaterPage::JumpToGameManufacturer(const ApiInfo& provider) {
  // A sports provider is opened directly, without a list of games. TypeData is there by now, since
  // provider rows are made only once it is.
  if (TypeData->ApiTypeCode.toUpper() == "SPORTS")
    return RebackWaterCells::Play(provider.Name, provider.ApiId, QStringLiteral(""));
  provider_ = provider;
  ReloadData();
}

Task<> RebackWaterPage::OpenPopRebackWaterRecord() {
  // Fetched on the first opening and then reused, until a load clears it or a claim replaces it.
  // An empty history is fetched again each time.
  if (RecordDatas.empty()) {
    const auto records = co_await FetchAwardHistory(activityId_);
    if (!records || !IsAlive()) co_return;
    RecordDatas = *records;
  }
  UIGlobal::DialogManager().ShowPopRebackWaterRecord(RecordDatas);
}

// Claims the first award that waits in a fresh history, which need not be yesterday's.
Task<> RebackWaterPage::ClickReceiveBtn() {
  // Held through the waits below, so that the reward belongs to the activity that was tapped even
  // if a reload replaces ActivityDetail.
  const Ref<ActivityDetailData> activity = ActivityDetail;
  if (!IsYesterdayDue() && !earlierAmount_) co_return;
  LoadingScope loading;
  auto records = co_await FetchAwardHistory(activityId_);
  if (!records || !IsAlive()) co_return;
  const auto record = std::ranges::find_if(*records, IsClaimable);
  // No award waits: it has been claimed elsewhere, or has lapsed.
  if (record == records->end()) co_return co_await LoadWithRewards();

  const auto outcome = co_await Claim(ActivityService::RebateWaterReceiveAwardAsync(record->BonusId),
                                      Reward::OfMoney(record->Amount, *activity));
  // Ended before the reload or redraw, as LoadWithRewards opens a scope of its own.
  loading.End();
  if (!IsAlive()) co_return;
  if (outcome != ClaimOutcome::Paid) co_return co_await LoadWithRewards();

  // Marked in the local copy, so the search below finds the next award and the history shows the
  // claim without another request.
  record->Status = ReceiveStatus::Received;
  const auto next = std::ranges::find_if(*records, IsClaimable);
  const Ref<BetBonusData> yesterday = DetailData().BetBonusData;
  // The next award counts as earlier only if its id differs from yesterday's. If the one just paid
  // was the last, no amount is left to show.
  const bool isNextEarlier = next != records->end() && !(yesterday && next->BonusId == yesterday->BonusId);
  earlierAmount_ = isNextEarlier ? std::optional(next->Amount) : std::nullopt;
  if (IsYesterdayDue() && next == records->end()) yesterday->ReceiveStatus = ReceiveStatus::Received;
  RecordDatas = std::move(*records);
  ShowTop();
}
