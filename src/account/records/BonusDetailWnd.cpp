/*
 * Fills one paged list with the player's bonuses, under a tab for those in progress and a tab for
 * those completed. The tab and the chosen type are kept as window state, and a change to either
 * calls Reload, which binds both into FetchPage. FetchPage makes sure that the type names are
 * there, asks the server for a page and turns its bonuses into rows, which BonusDetailItem draws.
 * A row also carries the way back to SetFirst, which reloads the list after the server's reply.
 */
#include "account/records/BonusDetailWnd.h"

#include "account/records/RecordPages.h"
#include "core/common/LocalTime.h"
#include "data/AnswerOf.h"
#include "services/account/BonusAudits.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"
#include "ui/widgets/FillItem.h"

namespace {

constexpr int kBareAuditHeight = 104;
constexpr int kFactHeight = 22;

struct AuditRow {
  BonusDetailData Bonus;
  QString Title;
  bool IsProgress = false;
  std::function<Task<>(QString id)> SetFirstAction;
};

// Gives just the facts that apply to the bonus, from none to four. FetchPage counts the same list
// to work out the row's height, so a fact added here makes the row taller too.
QVariantList FactsOf(const BonusDetailData& bonus) {
  QVariantList facts;
  const auto add = [&facts](const char* key, const QString& value) {
    facts << QVariantMap{{"key", key}, {"value", value}};
  };
  if (bonus.PrizeTotalAmount > 0) add("BonusDetailReward", Money::Text(bonus.PrizeTotalAmount));
  if (bonus.VipExtraAmount > 0) add("BonusDetailVipBonus", Money::Text(bonus.VipExtraAmount));
  // The two figures are joined, not multiplied: a prize of 100 with a multiple of 5 shows 100 and
  // 5 with an X between them.
  if (bonus.PrizeAmount > 0 && bonus.AuditMultiple > 0)
    add("BonusDetailAudit", Money::Figure(bonus.PrizeAmount) + " X " + Money::Figure(bonus.AuditMultiple));
  // A time equal to LocalTime::kFirst counts as no time, and its line is left out.
  if (bonus.AuditValidityTime() != LocalTime::kFirst)
    add("BonusDetailAuditTime", Moment::Text(bonus.AuditValidityTime()));
  return facts;
}

class BonusDetailItem : public RecordCell<AuditRow> {
  Part<TextItem> title_{this, "BonusTitle"};
  Part<TextItem> progressText_{this, "ProgressText"};
  Part<TextItem> percentText_{this, "PercentText"};
  Part<FillItem> percentImg_{this, "PercentImg"};
  Part<ButtonItem> setFirstButton_{this, "SetFirstButton"};
  Property<QVariantList> facts_{this, "facts"};
  Property<QString> phase_{this, "phase"};

  void OnCreate() override {
    // Bound once when the cell is made, so it reads the row at the moment of the tap and not the
    // one that was shown first.
    OnTap(setFirstButton_, [this] { return Shown().SetFirstAction(Shown().Bonus.Id); });
  }
  void Show(const AuditRow& row) override {
    const BonusDetailData& bonus = row.Bonus;
    Object()->SetSubject(bonus.Id);
    title_->SetText(row.Title);
    facts_.Set(FactsOf(bonus));
    progressText_->SetText(Money::Figure(bonus.EffectiveBetAmount) + " / " + Money::Figure(bonus.AuditPoint));
    // Multiplying by 100 before the division gives a percentage: 250 bet out of 1000 gives 25.
    const Decimal percent = Money::Ratio(bonus.EffectiveBetAmount * 100, bonus.AuditPoint);
    percentText_->SetText(Money::Figure(percent.Round(0, Rounding::AwayFromZero)) + '%');
    percentImg_->SetFill(bonus.EffectiveBetAmount, bonus.AuditPoint);
    // The tab decides before the status does: a row loaded for completed bonuses is "complete"
    // whatever its Status says.
    phase_.Set(!row.IsProgress                               ? "complete"
               : bonus.Status == BonusDetailStatus::progress ? "first"
                                                             : "waiting");
  }
};

}  // namespace

REGISTER_COMPONENT(BonusDetailItem);
REGISTER_COMPONENT(BonusDetailWnd);

void LobbyScene::OpenBonusDetailWnd(Action closeAction) {
  ShowWnd<BonusDetailWnd>(LobbyWindows::BonusDetailWndAssets, std::move(closeAction));
}

void BonusDetailWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  OnTap(DropdownButton, &BonusDetailWnd::ClickDropdownAction);
  // SetData makes no call to Reload itself, so the list is loaded from this callback.
  Tabs->SetData({TextOf("BonusDetailInProgress"), TextOf("BonusDetailCompleted")},
                [this](int index, const QString&) {
                  isProgress_ = index == 0;
                  Reload();
                });
}

void BonusDetailWnd::ClickCloseBtn() {
  Run(RefreshRedDots());
  Close();
}

void BonusDetailWnd::Reload() {
  // Only bonuses in progress can be filtered, since the request for completed ones takes no type.
  DropdownButton->setVisible(isProgress_);
  // Until the types have arrived the names are just "All", at place 0. That is where typeIndex_
  // still stands then, because ClickDropdownAction does nothing without the types.
  DropdownButton->SetCaption(NamesAfterAll(typeList_.value_or(OrderedMap<QString>())).value(typeIndex_));
  // The tab and the type are bound by value, so later pages of this load keep the filter it began
  // with.
  Forget("the audits",
         Bonuses->Load(std::bind_front(&BonusDetailWnd::FetchPage, this, isProgress_, typeIndex_)));
}

// On false typeList_ stays unset. An accepted reply without data sets it to an empty list, so the
// types are not asked for again and "All" is the one choice.
Task<bool> BonusDetailWnd::GetTypeList() {
  const auto reply = co_await AccountService::GetBonusDetailType();
  if (!IsAlive() || !UserNotices::Accepted(reply)) co_return false;
  const BonusDetailTypeDict types = reply->Data ? *reply->Data : BonusDetailTypeDict();
  typeList_ = types.AllType;
  // Adds the types that AllType lacks. Where both have a key, the name from AllType stays: a=A
  // with a=X, b=B gives a=A, b=B. The order counts, because typeIndex_ is a place in this list.
  for (const auto& [key, name] : types.SelectType) {
    if (!typeList_->Contains(key)) typeList_->emplace_back(key, name);
  }
  co_return true;
}

// Fetches the names of the types with the first page, so that a retry of that page asks for them too.
Task<PageReply> BonusDetailWnd::FetchPage(bool isProgress, int typeIndex, PageRequest page) {
  if (!typeList_ && !co_await GetTypeList()) co_return std::nullopt;
  // The pages of completed bonuses are counted from 0, and the server names the next one.
  const int number = isProgress ? page.PageNo : page.PageNo == 1 ? 0 : nextCompletePage_;
  const auto reply = co_await (
      isProgress ? AccountService::GetBonusDetailProgress(number, KeyAfterAll(*typeList_, typeIndex))
                 : AccountService::GetBonusDetailComplete(number));
  if (!IsAlive() || !UserNotices::Accepted(reply)) co_return std::nullopt;
  if (!reply->Data) co_return ListPage();
  const Ref<Paging>& paging = reply->Data->Paging;
  // If the first reply names 7 as the next page, the list's page 2 is requested as 7. A reply
  // without paging counts as the last page, so the old number does no harm.
  if (!isProgress && paging) nextCompletePage_ = paging->NextPage;

  CellRows rows;
  for (const BonusDetailData& bonus : reply->Data->Datas) {
    // A type that the list does not name leaves the title empty, and the bonus is still shown.
    const QString* const title = typeList_->Find(bonus.ActivityType);
    rows.push_back(MakeRow("Audit", AuditRow{bonus, title ? *title : QString(), isProgress,
                                             std::bind_front(&BonusDetailWnd::SetFirst, this)}));
    // With two facts the row is 104 + 2 * 22 = 148 high.
    rows.back()->CellSize = kBareAuditHeight + kFactHeight * FactsOf(bonus).size();
  }
  co_return ListPage{std::move(rows), !paging || paging->LastPage};
}

void BonusDetailWnd::ClickDropdownAction() {
  if (!typeList_) return;
  ListSelectRequest request{.Title = TextOf("Filter"), .StartIndex = typeIndex_, .ImmConfirm = true};
  for (const QString& name : NamesAfterAll(*typeList_)) request.Items.push_back({.ContentText = name});
  const auto choose = WhileHere([this](const QString&, int index) {
    // The exchange stores the new place and returns the old one, so choosing the same type again
    // does not reload.
    if (std::exchange(typeIndex_, index) != index) Reload();
  });
  UIGlobal::DialogManager().ShowListSelectPopPrompt(request, choose);
}

// Moves a bonus to the front. Whatever the reply says, the list then shows the server's order.
Task<> BonusDetailWnd::SetFirst(QString id) {
  LoadingScope loading;
  const auto answer = co_await AnswerOf("moving an audit to the front", AccountService::SetFirstAudit(id));
  loading.End();
  answer ? void(UserNotices::Accepted(answer))
         : UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("OutcomeUnknown"));
  Reload();
}
