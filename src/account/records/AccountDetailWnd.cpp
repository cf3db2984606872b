/*
 * Shows the player's balances above a paged list of fund records, filtered by kind and time.
 * SetData starts both parts: ShowBalances, which runs again at each announcement of player
 * information, and the list, which gets its pages from FetchPage. As long as typeList_ is empty,
 * an accepted page also supplies the kinds through TakeTypes. That list then turns the picker's
 * choice into a key, for the requests and for the notice in an empty list.
 */
#include "account/records/AccountDetailWnd.h"

#include "account/records/RecordPages.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "services/account/AccountService.h"
#include "services/account/FundRecords.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/CustomerServiceController.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

constexpr int kPlainRecordHeight = 68;
constexpr int kNoteHeight = 18;

// The lines below a record: one for each fee, and one for the VIP bonus.
QStringList NotesOf(const PlayerAccountDetailData& record) {
  // Show displays these lines and FetchPage counts them for the row's height, so both must get
  // them from here.
  QStringList notes;
  for (const auto& [key, fee] : {std::pair("WithdrawHandlingFees", record.Fee),
                                 {"WithdrawAdministrativeFees", record.AdministrativeFee},
                                 {"WithdrawDeductFavorable", record.DeductFavorable}}) {
    // The sign is dropped: a fee of -5 is shown as 5, and a fee of zero gets no line.
    if (!fee.IsZero())
      notes << TextOf(key, {{"Currency", Money::Sign()}, {"Money", Money::Figure(fee.Abs())}});
  }
  if (const auto& bonus = record.TransactionData; bonus && bonus->VIPBonus > 0)
    notes << '(' + bonus->VIP + " +" + Money::Figure(bonus->VIPBonus) + ')';
  return notes;
}

QString StatusTextOf(const QString& status) {
  static const QHash<QString, QString> kKeys = {{"pending", "AccountSingleDetailPending"},
                                                {"reject", "AccountSingleDetailReject"},
                                                {"failure", "AccountSingleDetailFailure"},
                                                {"success", "AccountSingleDetailSuccess"}};
  // A status without a text of its own is shown as the server sent it.
  return kKeys.contains(status) ? TextOf(kKeys[status]) : status;
}

class AccountSingleDetailItem : public RecordCell<PlayerAccountDetailData> {
  Part<TextItem> titleText_{this, "RecordTitle"};
  Part<TextItem> moneyText_{this, "MoneyText"};
  Part<TextItem> timeText_{this, "TimeText"};
  Part<TextItem> statusText_{this, "StatusText"};
  Property<QString> status_{this, "status"};
  Property<QStringList> notes_{this, "notes"};
  Property<bool> isIncoming_{this, "incoming"};

  void Show(const PlayerAccountDetailData& record) override {
    const auto& bonus = record.TransactionData;
    // A bonus other than zero takes the place of the record's amount; a missing or zero bonus
    // leaves the amount.
    const Decimal amount = bonus && !bonus->Bonus.IsZero() ? bonus->Bonus : record.Amount;
    titleText_->SetText(record.TitleName);
    moneyText_->SetText(Money::Figure(amount));
    // Zero counts as incoming.
    isIncoming_.Set(amount >= 0);
    timeText_->SetText(Moment::HourOfYear(record.Time()));
    statusText_->SetText(StatusTextOf(record.Status));
    status_.Set(record.Status);
    notes_.Set(NotesOf(record));
  }
};

// What an empty list says, and where its button leads.
struct EmptyNotice {
  const char* TextKey;
  // Null together with Lead when the notice has no button, as for "live".
  const char* ButtonKey;
  void (*Lead)(LobbyScene&);
};

// The last return also serves kinds not named here, and the three staff kinds when there is no
// customer service page to lead to.
EmptyNotice NoticeFor(const QString& type) {
  // The lambdas capture nothing, which lets them convert to the plain function pointer in
  // EmptyNotice.
  const auto toActivities = [](LobbyScene& lobby) {
    lobby.ClearWnd();
    lobby.OpenActivityWnd();
  };
  if (type == u"deposit")
    return {"AccountDetailNoDataDeposit", "AccountDetailDepositBtn",
            [](LobbyScene& lobby) { lobby.OpenDepositWnd(); }};
  if (type == u"withdraw")
    return {"AccountDetailNoDataWithdrawal", "AccountDetailWithdrawalBtn",
            [](LobbyScene& lobby) { lobby.OpenWithdrawWnd(); }};
  if (type == u"favorable") return {"AccountDetailNoDataBonus", "AccountDetailActivitiesBtn", toActivities};
  if (type == u"game")
    return {"AccountDetailNoDataGame", "AccountDetailGameBtn",
            [](LobbyScene& lobby) { lobby.BackToLobbyHomeWnd(); }};
  if (type == u"live") return {"AccountDetailNoDataLive", nullptr, nullptr};
  const bool isByStaff =
      type == u"withdraw_return" || type == u"manual_deposit" || type == u"manual_withdraw";
  if (isByStaff && CustomerServiceController::HasPage())
    return {"AccountDetailNoDataCustomer", "AccountDetailCustomerBtn",
            [](LobbyScene&) { CustomerServiceController::OpenPopup(); }};
  return {"AccountDetailNoDataActivities", "AccountDetailActivitiesBtn", toActivities};
}

class AccountDetailNoData : public ScrollerCellViewEX {
  Part<ButtonItem> confirmBtn_{this, "ConfirmBtn"};
  Property<QString> textKey_{this, "Notice", "textKey"};
  EmptyNotice notice_{};

  void OnCreate() override {
    // Looks up notice_ at the tap, so one handler serves whatever SetData stored last. Lead isn't
    // null here, because the button is visible only when there is one.
    OnTap(confirmBtn_, [this] { notice_.Lead(*LobbyScene::Instance()); });
  }
  void SetData(const CellRow& row) override {
    ScrollerCellViewEX::SetData(row);
    // The row doesn't tell the kind, so the cell asks the window it sits in. It therefore works
    // only inside an AccountDetailWnd.
    notice_ = NoticeFor(NearestItem<CanvasItem>(Object())->GetComponent<AccountDetailWnd>()->TypeKey());
    textKey_.Set(notice_.TextKey);
    confirmBtn_->setVisible(notice_.Lead);
    if (notice_.Lead) confirmBtn_->SetCaption(TextOf(notice_.ButtonKey));
  }
};

}  // namespace

REGISTER_COMPONENT(AccountSingleDetailItem);
REGISTER_COMPONENT(AccountDetailNoData);
REGISTER_COMPONENT(AccountDetailWnd);

void LobbyScene::OpenAccountDetailWnd(Action closeAction) {
  ShowWnd<AccountDetailWnd>(LobbyWindows::AccountDetailWndAssets, std::move(closeAction));
}

void AccountDetailWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  OnTap(FreezeBonusCardTotalBtn, [] { LobbyScene::Instance()->OpenFreezeBonusWnd(); });
  Run(ShowBalances());
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] { Run(ShowBalances()); });
  // The kinds aren't known before the first reply, so the picker starts with the entry for all of
  // them alone.
  Forget("the fund records",
         Records->Load(NamesAfterAll({}), std::bind_front(&AccountDetailWnd::FetchPage, this),
                       RecordFilter::LastDays(0)));
}

// Uses the same list and helper as FetchPage, so the notice speaks of the kind that was requested.
QString AccountDetailWnd::TypeKey() const {
  return KeyAfterAll(typeList_, Records->TimePicker->Filter().Kind);
}

// After an exception, a refused reply or one without a balance, the texts already on show stay as
// they are.
Task<> AccountDetailWnd::ShowBalances() {
  ApiReply<AmountInfo> reply;
  try {
    reply = co_await AccountService::GetAmountInfo();
  } catch (...) {
    co_return LogError("the balance above the fund records", std::current_exception());
  }
  if (!UserNotices::Accepted(reply) || !reply->Data || !reply->Data->AvailableBalanceResult) co_return;
  TotalMoneyText->SetText(Money::Text(reply->Data->AvailableBalanceResult->Balance));
  FreezeBonusCardTotalText->SetText(Money::Text(reply->Data->FreezeBonusCardTotal));
  FreezeBonusCardTotalBtn->setVisible(LobbyGameListData::Instance().FreezesBonuses());
}

Task<std::optional<RecordPage>> AccountDetailWnd::FetchPage(RecordFilter filter, PageRequest page) {
  using std::chrono::milliseconds;
  // A single day is requested up to its last millisecond.
  const bool isOneDay = filter.EndTime - filter.StartTime < std::chrono::days(1);
  // With a start at 00:00 and an end less than a day later, the request runs from 00:00 to
  // 23:59:59.999. Ranges of a day or more keep their end.
  if (isOneDay) filter.EndTime = filter.StartTime + std::chrono::days(1) - milliseconds(1);
  const auto reply = co_await AccountService::GetPlayerAccountDetails(
      UtcTime(milliseconds(filter.StartTimestamp())), UtcTime(milliseconds(filter.EndTimestamp())),
      KeyAfterAll(typeList_, filter.Kind), page.PageNo);
  // The window may have gone during the request, so this is tested before its members are used. An
  // empty optional means that no page was obtained.
  if (!IsAlive() || !UserNotices::Accepted(reply)) co_return std::nullopt;
  // Missing parts are replaced by empty ones, so a reply without data gives a page without rows
  // and not a failure.
  const PlayerAccountDetail detail = reply->Data ? *reply->Data : PlayerAccountDetail();
  const PlayerAccountDetailDict names = detail.Dict ? *detail.Dict : PlayerAccountDetailDict();
  if (typeList_.empty()) TakeTypes(names);

  const PlayerAccountDetailRecord records = detail.Record ? *detail.Record : PlayerAccountDetailRecord();
  CellRows rows;
  for (PlayerAccountDetailData record : records.Datas) {
    // The readable title comes from the reply's dictionary; a name not found there leaves the
    // record's title as it was.
    if (const QString* const title = names.Second.Find(record.Name)) record.TitleName = *title;
    rows.push_back(MakeRow("Record", record));
    // The height must be known before the cell is drawn: a record with two notes gets 68 + 2 * 18
    // = 104.
    rows.back()->CellSize = kPlainRecordHeight + kNoteHeight * NotesOf(record).size();
  }
  // Without paging information this page counts as the last, so no further one is asked for.
  co_return RecordPage{{std::move(rows), !records.Paging || records.Paging->LastPage}};
}

void AccountDetailWnd::TakeTypes(const PlayerAccountDetailDict& names) {
  const TemplateCodeType kind = LobbyGameListData::Instance().SiteData->TemplateCode;
  const bool hasNoLive = kind == TemplateCodeType::Common || kind == TemplateCodeType::Iddefault;
  typeList_ = names.First;
  // "live" goes on sites of the kinds Common and Iddefault, "manual_withdraw" on those of the kind
  // Live.
  std::erase_if(typeList_, [&](const auto& type) {
    return (type.first == u"live" && hasNoLive) ||
           (type.first == u"manual_withdraw" && kind == TemplateCodeType::Live);
  });
  // The names are made from the list after the removal. The picker's entries and typeList_ must
  // agree, or KeyAfterAll would turn a choice into the wrong key.
  Records->TimePicker->SetKindNames(NamesAfterAll(typeList_));
}
