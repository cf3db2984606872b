// The window that shows where the player stands with his turnover: what is still needed, and each deposit and
// bonus under audit.

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "services/wallet/WithdrawService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"
#include "ui/widgets/FillItem.h"

namespace {

// The row that sums up the turnover still needed. Deposits and bonuses each get a line only while
// their need is above 0, whereas the total adds both fees in either case.
class CostDetailsAuditRemind : public RecordCell<ImmediateAuditData> {
  Part<TextItem> depositAuditText_{this, "DepositAuditText"};
  Part<TextItem> bonusAuditText_{this, "BonusAuditText"};
  Part<TextItem> totalAmountText_{this, "TotalAmountText"};
  Part<ButtonItem> helpBtn_{this, "HelpBtn"};

  void OnCreate() override {
    OnTap(helpBtn_, [] { UIGlobal::DialogManager().ShowPopupCostDetailsHelp(); });
  }

  void Show(const ImmediateAuditData& audit) override {
    const auto line = [](const char* key, const Decimal& need, const Decimal& fee) {
      if (need <= 0) return QString();
      return TextOf(
          key, {{"Point", Money::Figure(need)}, {"Currency", Money::Sign()}, {"Money", Money::Figure(fee)}});
    };
    // Each fee is rounded before the sum, so that the total matches amounts of two decimals: 1.004
    // and 1.004 give 2.00, although their exact sum of 2.008 would round to 2.01.
    totalAmountText_->SetText(Money::Text(audit.DepositAdminFee.Round(2) + audit.FavorableAdminFee.Round(2)));
    depositAuditText_->SetText(line("CostDepositAuditRemind", audit.DepositEffNeed, audit.DepositAdminFee));
    bonusAuditText_->SetText(line("CostBonusAuditRemind", audit.FavorableEffNeed, audit.FavorableAdminFee));
  }
};

// One deposit or bonus under audit. The transaction type picks the set of fields: a deposit reads
// the recharge ones, and any other type reads the favorable ones. isKnown_ tells the template when
// the type is neither of the two.
class CostDetailsUnit : public RecordCell<UnauditedData> {
  Property<QString> amountText_{this, "AmountText", "value"};
  Part<TextItem> favorableAmountText_{this, "FavorableAmountText"};
  Property<QString> auditPointText_{this, "AuditPointFavorableAmountText", "value"};
  Part<TextItem> createTimeText_{this, "CreateTimeText"};
  Part<FillItem> progress_{this, "Progress"};
  Property<bool> isKnown_{this, "known"};
  Property<bool> isDeposit_{this, "deposit"};
  Property<bool> isPassed_{this, "passed"};

  void Show(const UnauditedData& row) override {
    const bool isDeposit = row.TransactionType == TransactionType::Deposit;
    // The relaxing quota counts as turnover already made: 80 points and a quota of 20 reach a
    // total of 100, so the row passes and reads 100 / 100.
    const Decimal reached =
        (isDeposit ? row.RechargeAuditPoint : row.FavorableAuditPoint) + row.RelaxingQuota;
    const Decimal total = isDeposit ? row.RechargeAuditPointsTotal : row.FavorableAuditPointsTotal;
    const Decimal cost = isDeposit ? row.AdministrativeFee : row.DeductFavorable;
    isKnown_.Set(isDeposit || row.TransactionType == TransactionType::Favorable);
    isDeposit_.Set(isDeposit);
    isPassed_.Set(reached >= total);
    // The cost is shown only while the total isn't reached. Reaching it exactly is enough to pass.
    amountText_.Set(reached >= total ? TextOf("CostDetailsWndPASS") : Money::Text(cost));
    favorableAmountText_->SetText(Money::Text(isDeposit ? row.RechargeAmount : row.FavorableAmount));
    auditPointText_.Set(Money::Figure(reached) + " / " + Money::Figure(total));
    progress_->SetFill(reached, total);
    createTimeText_->SetText(Moment::Text(row.CreateTime()));
  }
};

// Loads the audit and turns it into the rows of one list. SetData starts the first load, and the
// retry button runs the same Load again.
class CostDetailsWnd : public BaseCanvasWnd {
 public:
  Part<ScrollerEX> LoopScroller{this, "LoopScroller"};
  Part<QQuickItem> NoDataObj{this, "NoDataObj"};
  Part<QQuickItem> FailedObj{this, "FailedObj"};
  Part<QQuickItem> LoadingObj{this, "LoadingObj"};
  Part<ButtonItem> RetryBtn{this, "RetryBtn"};

  void SetData(Action backAction) {
    BindBack(std::move(backAction));
    OnTap(RetryBtn, &CostDetailsWnd::Load);
    Run(Load());
  }

 private:
  Task<> Load() {
    // Hidden first, so that a retry doesn't show the failure and the loading sign together.
    FailedObj->setVisible(false);
    LoadingObj->setVisible(true);
    // Without a login no request is made and this blank audit stands, so the window doesn't report
    // a failure. With a login the reply replaces it, and null then means that the load failed.
    Ref<ImmediateAuditData> audit = ImmediateAuditData();
    if (PlayerInformation::Instance().IsLogin())
      audit = co_await DataOrToast("the audit", WithdrawService::GetImmediateAuditResultAsync());
    LoadingObj->setVisible(false);
    FailedObj->setVisible(!audit);
    // After a failure the list isn't touched, so rows from an earlier load stay in it.
    if (audit) Show(*audit);
  }

  void Show(const ImmediateAuditData& audit) {
    const bool isShowDetails = !audit.UnauditedDatas.empty();
    CellRows rows = MakeRows("DetailsUnitTemplate", audit.UnauditedDatas);
    // With turnover still needed and two details there are four rows: the reminder, the details
    // and the end row. With nothing needed there are just the two details, and with a need but no
    // details just the reminder.
    if (audit.DepositEffNeed > 0 || audit.FavorableEffNeed > 0) {
      rows.insert(rows.begin(), MakeRow("AuditRemindTemplate", audit));
      if (isShowDetails) rows.push_back(MakeRow("EndTemplate"));
    }
    // Looks at the rows and not at the details, so a reminder alone is enough to hide the empty
    // notice. Scrolling, in contrast, depends on the details. Both are settled before the rows are
    // moved away.
    NoDataObj->setVisible(rows.empty());
    LoopScroller->SetInteractive(isShowDetails);
    LoopScroller->SetData(std::move(rows));
  }
};

}  // namespace

REGISTER_COMPONENT(CostDetailsAuditRemind);
REGISTER_COMPONENT(CostDetailsUnit);
REGISTER_COMPONENT(CostDetailsWnd);

void LobbyScene::OpenCostDetailsWnd(Action closeAction) {
  ShowWnd<CostDetailsWnd>(LobbyWindows::CostDetailsWndAssets, std::move(closeAction));
}
