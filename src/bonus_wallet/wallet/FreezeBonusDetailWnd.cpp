/*
 * Shows one fund's batches in three tabs, loaded page by page. A tab choice goes through
 * ClickSelectType, which stores the status and starts a fresh load; news about the player or the
 * window's return goes through Renew, which reloads the same tab. Both take their fetch from
 * NewFetch, which binds the current type and status, so a running load keeps the tab it was
 * started for. Each row carries that status along, and the cell picks its dates and marks by it.
 */
#include "bonus_wallet/wallet/FreezeBonusDetailWnd.h"

#include "bonus_wallet/wallet/CardPages.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

// The status is the one that was asked for, passed along so that the cell knows which tab its row
// belongs to.
struct FundBatch {
  AuditBonusStatus Status;
  AuditBonusWalletDetailData Data;
};

class FreezeBonusDetailUnit : public RecordCell<FundBatch> {
  Part<TextItem> pointText_{this, "PointAmount"};
  Part<TextItem> generatedDateText_{this, "GeneratedDateText"};
  Part<TextItem> endDateText_{this, "EndDateText"};
  Property<bool> canUse_{this, "canUse"};
  Property<bool> lapsesSoon_{this, "lapsesSoon"};

  void Show(const FundBatch& batch) override {
    const AuditBonusWalletDetailData& detail = batch.Data;
    const bool isSpent = batch.Status == AuditBonusStatus::HasUse;
    const auto left = detail.ExpireDate() - LobbyGameListData::Instance().SiteNow();
    canUse_.Set(batch.Status == AuditBonusStatus::CanUse);
    // Five hours left sets the mark; exactly 24 hours, a date already past or a spent batch
    // doesn't.
    lapsesSoon_.Set(!isSpent && left.count() > 0 && left < std::chrono::days(1));
    pointText_->SetText(Money::Figure(detail.Point));
    generatedDateText_->SetText(
        detail.CreateDateTimestamp > 0
            ? TextOf("FreezeBonusDetailReceived", {{"Time", Moment::Day(detail.CreateDate())}})
            : QString());
    // A spent batch shows when it was last updated, any other when it expires. The raw timestamp
    // is tested because 0 stands for no date, which would otherwise be shown as a real day.
    const bool hasEnd = (isSpent ? detail.UpdateTimestamp : detail.ExpireDateTimestamp) > 0;
    const SiteTime end = isSpent ? detail.UpdateTime() : detail.ExpireDate();
    endDateText_->SetText(hasEnd ? TextOf(isSpent ? "FreezeBonusDetailUsed" : "FreezeBonusCardValidUntil",
                                          {{"Time", Moment::Text(end)}})
                                 : QString());
  }
};

Task<PageReply> FetchFundBatches(AuditBonusType type, AuditBonusStatus status, PageRequest page) {
  const auto record = co_await DataOrToast(
      "the batches of a fund",
      ActivityService::GetAuditBonusWalletDetailAsync(page.PageNo, page.PageSize, type, status));
  // No value reports a failed load, unlike an empty page, which is a valid answer.
  if (!record) co_return std::nullopt;
  CellRows rows;
  for (const auto& detail : record->Datas) rows.push_back(MakeRow("Batch", FundBatch{status, detail}));
  co_return ListPage{std::move(rows), IsLastPage(record->Paging, page)};
}

}  // namespace

REGISTER_COMPONENT(FreezeBonusDetailUnit);
REGISTER_COMPONENT(FreezeBonusDetailWnd);

void LobbyScene::OpenFreezeBonusDetailWnd(AuditBonusType type, Action closeAction) {
  ShowWnd<FreezeBonusDetailWnd>(LobbyWindows::FreezeBonusDetailWndAssets, std::move(closeAction), type);
}

void FreezeBonusDetailWnd::SetData(AuditBonusType type, Action backAction) {
  BindBack(std::move(backAction));
  // Set before the tabs are filled, since their callback builds a fetch from it.
  type_ = type;
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] { Renew(); });
  OnTap(GoToGameBtn, [] { LobbyScene::Instance()->OpenLobbyGameWnd({}, {}); });
  const bool inCoins = type == AuditBonusType::Recommend;
  inCoins_.Set(inCoins);
  HeaderText->SetTextKey(inCoins ? "FreezeBonusUnlockedCoinsDetails" : "FreezeBonusBetDetails");
  // The tab's index is cast straight to the status, so the order of these labels must follow the
  // values of AuditBonusStatus.
  Tabs->SetData(
      {TextOf("FreezeBonusTagAvailable"), TextOf("FreezeBonusTagUsed"), TextOf("FreezeBonusTagExpired")},
      [this](int index, const QString&) { ClickSelectType(AuditBonusStatus(index)); });
}

void FreezeBonusDetailWnd::ClickSelectType(AuditBonusStatus status) {
  // The status starts out empty, so the first choice always loads, while tapping the current tab
  // again does nothing.
  if (std::exchange(selectStatus_, status) == status) return;
  Forget("the batches of a fund", Details->Load(NewFetch()));
}

// Loads the batches anew, but not during the first load, which might never end while money keeps moving.
void FreezeBonusDetailWnd::Renew() {
  // The page check also protects NewFetch, which reads the status unchecked: the window may be
  // enabled before a tab has set it.
  if (!IsEnabled() || Details->PageNo() == 0) return;
  Forget("the newest batches of a fund", Details->Renew(NewFetch(), PagedList::OnFailure::KeepsRows));
}

PagedList::Fetch FreezeBonusDetailWnd::NewFetch() const {
  return std::bind_front(FetchFundBatches, type_, *selectStatus_);
}
