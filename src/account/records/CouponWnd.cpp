/*
 * Shows the player's coupons or his cash vouchers in one paged list, switched by tabs. A change of
 * tab or filter goes through ReloadData, which picks FetchCoupons or FetchVouchers as the source
 * of the pages. Coupons have a button that leads to SendRewardItems, while vouchers are only
 * displayed. After a successful use the coupon's record is changed in place and the visible cells
 * are drawn again; after any other outcome the list is reloaded.
 */
#include "account/records/CouponWnd.h"

#include "account/records/RecordPages.h"
#include "core/common/EnumExtensions.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "kit/rewards/ClaimReply.h"
#include "services/account/CashVouchers.h"
#include "services/account/Coupons.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

// The coupon is held by pointer so that the row and SendRewardItems work on the same record. The
// pointer also keeps the record alive while a use waits for its reply, even if the list has
// dropped the row.
struct CouponRow {
  std::shared_ptr<CouponRecord> Coupon;
  std::function<Task<>(std::shared_ptr<CouponRecord>)> OnSendAction;
};

// Gives the button's caption. A status other than received or expired reads "Receive", though Show
// enables the button for Available alone.
const char* StateKey(CouponRecordStatus status) {
  if (status == CouponRecordStatus::AlreadyReceived) return "CouponItemReceived";
  return status == CouponRecordStatus::Expired ? "CouponItemExpired" : "Receive";
}

class CouponItem : public RecordCell<CouponRow> {
  Part<TextItem> titleText_{this, "TicketTitle"};
  Part<TextItem> rewardText_{this, "TicketAmount"};
  Part<TextItem> timeText_{this, "TimeText"};
  Part<ButtonItem> sendBtn_{this, "SendBtn"};

  void OnCreate() override {
    OnTap(sendBtn_, [this] { return Shown().OnSendAction(Shown().Coupon); });
  }
  void Show(const CouponRow& row) override {
    const CouponRecord& coupon = *row.Coupon;
    Object()->SetSubject(coupon.Id);
    titleText_->SetText(coupon.ApiTypeName);
    rewardText_->SetText(Money::Text(coupon.Amount));
    // A timestamp of 0 or less counts as no end, and the line stays empty.
    timeText_->SetText(
        coupon.ExpiredTimeTimestamp > 0
            ? TextOf("CouponItemExpiredTime", {{"ExpiredTime", Moment::Text(coupon.ExpiredTime())}})
            : QString());
    sendBtn_->SetCaption(TextOf(StateKey(coupon.Status)));
    sendBtn_->SetInteractable(coupon.Status == CouponRecordStatus::Available);
  }
};

// Whether the voucher was used or has ended, or when it ends: "-" for never.
QString StateText(const CashVoucherData& voucher) {
  // The order of these checks matters. A used voucher reads as used even when its time has passed,
  // and one without an end shows "-" even if its status is EXPIRE.
  if (voucher.UseStatus == UseCashVoucherStatus::USED) return TextOf("CashVoucherUsed");
  if (voucher.ExpireTimestamp == 0) return "-";
  // The time is compared as well as the status, so a voucher that ran out after the server's reply
  // also reads as expired. An end equal to the present moment counts as over.
  const bool isOver = voucher.UseStatus == UseCashVoucherStatus::EXPIRE ||
                      voucher.ExpireTime() <= LobbyGameListData::Instance().SiteNow();
  return isOver ? TextOf("CouponItemExpired")
                : TextOf("CouponItemExpiredTime", {{"ExpiredTime", Moment::Text(voucher.ExpireTime())}});
}

class CashVoucherItme : public RecordCell<CashVoucherData> {
  Part<TextItem> titleText_{this, "TicketTitle"};
  Part<TextItem> amountText_{this, "TicketAmount"};
  Part<TextItem> expireTimeText_{this, "TimeText"};

  void Show(const CashVoucherData& voucher) override {
    const bool isRate = voucher.GiveAwayType == GiveAwayType::RATE;
    // A source other than REGISTER is titled as a deposit bonus.
    if (voucher.SourceType == CashVoucherSourceType::REGISTER) {
      titleText_->SetTextKey(isRate ? "RegistrationBonusPercentage" : "RegistrationBonusAmount");
    } else {
      titleText_->SetTextKey(isRate ? "DepositBonusPercentage" : "DepositBonusAmount");
    }
    // The rate is a fraction: 0.25 becomes 25 with a percent sign.
    amountText_->SetText(isRate ? Money::Figure(voucher.CashVoucherRate * 100) + '%'
                                : Money::Text(voucher.CashVoucherAmount));
    expireTimeText_->SetText(StateText(voucher));
  }
};

// The order is fixed by isUsed_, which serves as an index into it: false is 0, "Unused", and true
// is 1, "Used". ClickSortBtn reads the chosen index back in the same way.
QStringList VoucherStateNames() {
  return {TextOf("Unused"), TextOf("Used")};
}

}  // namespace

REGISTER_COMPONENT(CouponItem);
REGISTER_COMPONENT(CashVoucherItme);
REGISTER_COMPONENT(CouponWnd);

void LobbyScene::OpenCouponWnd(Action closeAction) {
  ShowWnd<CouponWnd>(LobbyWindows::CouponWndAssets, std::move(closeAction));
}

void CouponWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  OnTap(SortBtn, &CouponWnd::ClickSortBtn);
  // The vouchers are read again with the profile, because a deposit uses some up and earns others.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] {
    // The coupons need nothing here, and the vouchers are loaded anyway when the player turns to
    // their tab.
    if (!showsVouchers_.Get()) return;
    Forget("the cash vouchers", Items->Renew(std::bind_front(&CouponWnd::FetchVouchers, this, isUsed_)));
  });
  Tabs->SetData({TextOf("CouponTabCoupons"), TextOf("HomeCashVouchers")}, [this](int index, const QString&) {
    // Skips a call for the tab that is already shown. Otherwise such a call would load the list a
    // second time beside the ReloadData below.
    if (showsVouchers_.Get() == (index == 1)) return;
    showsVouchers_.Set(index == 1);
    ReloadData();
  });
  ReloadData();
  Run(OfferCashVouchers());
}

void CouponWnd::ClickCloseBtn() {
  Run(RefreshRedDots());
  Close();
}

Task<> CouponWnd::OfferCashVouchers() {
  // The result has two levels. No config at all means no answer, and the tab is offered; a config
  // that holds null is an answer without data, and the tab is not offered. Otherwise IsActive
  // decides.
  const auto config = co_await ValueOrToast("the cash vouchers' scheme", AccountService::GetConfig());
  // Without an answer the vouchers are offered all the same, and their list says what there is.
  isCashVoucherActive_.Set(!config || (*config && (*config)->IsActive));
}

void CouponWnd::ReloadData() {
  const auto dots = ActivityData::Instance().ActivityReddotData();
  const bool hasNewVoucher = dots && dots->IsCashVoucher;
  // The point leads the player to the vouchers, so it goes away once he is looking at them.
  CashVoucherPoint->setVisible(hasNewVoucher && !showsVouchers_.Get());
  if (!showsVouchers_.Get())
    return Forget("the coupons", Items->Load(std::bind_front(&CouponWnd::FetchCoupons, this)));

  SortBtn->SetCaption(VoucherStateNames().at(isUsed_));
  Forget("the cash vouchers", Items->Load(std::bind_front(&CouponWnd::FetchVouchers, this, isUsed_)));
  // Looking at the vouchers may settle the reason for the dot, so the dots are read again, but
  // only if there was one for vouchers.
  if (hasNewVoucher) Run(RefreshRedDots());
}

Task<PageReply> CouponWnd::FetchCoupons(PageRequest page) {
  const auto reply = co_await AccountService::GetCouponRecord(page.PageNo, page.PageSize);
  if (!IsAlive() || !UserNotices::Accepted(reply)) co_return std::nullopt;
  if (!reply->Data) co_return ListPage();
  CellRows rows;
  // Each record is copied out of the reply, because it must outlive the reply and its status may
  // be changed later.
  for (const CouponRecord& coupon : reply->Data->CouponRecords)
    rows.push_back(MakeRow("Coupon", CouponRow{std::make_shared<CouponRecord>(coupon),
                                               std::bind_front(&CouponWnd::SendRewardItems, this)}));
  // A reply without paging counts as the last page, so the list does not wait for more.
  co_return ListPage{std::move(rows), !reply->Data->Paging || reply->Data->Paging->LastPage};
}

// isUsed comes from the load that bound it, not from isUsed_, so a change of filter does not mix
// used and unused vouchers in one load.
Task<PageReply> CouponWnd::FetchVouchers(bool isUsed, PageRequest page) {
  const auto reply = co_await AccountService::GetCashVoucherPageAsync(isUsed, page.PageNo, page.PageSize);
  if (!IsAlive() || !UserNotices::Accepted(reply)) co_return std::nullopt;
  if (!reply->Data) co_return ListPage();
  co_return ListPage{MakeRows("Voucher", reply->Data->CouponRecords),
                     !reply->Data->Paging || reply->Data->Paging->LastPage};
}

void CouponWnd::ClickSortBtn() {
  ListSelectRequest request{.Title = TextOf("Filter"), .StartIndex = isUsed_, .ImmConfirm = true};
  for (const QString& name : VoucherStateNames()) request.Items.push_back({.ContentText = name});
  const auto choose = WhileHere([this](const QString&, int index) {
    // Index 1 means used. The reload happens only if that differs from the value before.
    if (std::exchange(isUsed_, index == 1) != (index == 1)) ReloadData();
  });
  UIGlobal::DialogManager().ShowListSelectPopPrompt(request, choose);
}

Task<> CouponWnd::SendRewardItems(std::shared_ptr<CouponRecord> coupon) {
  // Taken before the first wait, so it stands for the player who asked for the reward.
  // TellOfReward receives it together with the reward.
  const PlayerSession::Owner owner;
  LoadingScope loading;
  const auto use = AccountService::UseCoupon(coupon->Id, coupon->ApiTypeId, coupon->Amount,
                                             EnumExtensions::GetEnumMemberValue(coupon->Status));
  const auto reply = co_await ClaimReply("using a coupon", use);
  loading.End();
  // Paid means a reply that reports success and has data. Any other reply brings the failure
  // toast; a missing reply does not, since it leaves open whether the coupon was used. Both then
  // reload, so the list shows the server's state.
  const bool isPaid = reply && reply->IsSuccess() && reply->Data;
  if (reply && !isPaid) UserNotices::Toast(TextOf("CouponFail"));
  if (!isPaid) co_return ReloadData();

  // Must come before the cells are refreshed below: they read this record, and the new status
  // changes the caption and disables the button.
  coupon->Status = CouponRecordStatus::AlreadyReceived;
  // Captures the amount by value, so the popup does not depend on this function's variables if it
  // is shown later.
  const auto show = [amount = coupon->Amount](Action close) {
    UIGlobal::DialogManager().ShowPopActivityAward(TextOf("GiftVoucherPageSuccess"), Money::Text(amount), {},
                                                   std::move(close));
  };
  TellOfReward(show, {}, owner);
  RefreshAfterClaim();
  // Cells out of view need no refresh, as they read the shared record when they are next shown.
  for (ScrollerCellView* cell : Items->ActiveCells()) cell->RefreshCellView();
}
