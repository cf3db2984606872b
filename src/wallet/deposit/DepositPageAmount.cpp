// The part of DepositPage that has the amount, its voucher and the preview of what they bring.

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"
#include "wallet/deposit/DepositPage.h"

namespace {

constexpr int kTypingPauseMilliseconds = 300;

std::optional<Decimal> ReadTyped(const QString& text) {
  return DepositRules::Read(text, LobbyGameListData::Instance().MoneyPattern());
}

QString GetCashVoucherName(const CashVoucherData& voucher) {
  const QString worth = voucher.GiveAwayType == GiveAwayType::RATE
                            ? PatternExtensions::ToCustomString(voucher.CashVoucherRate * 100, true) + '%'
                            : Money::Text(voucher.CashVoucherAmount);
  if (voucher.ExpireTimestamp == 0) return worth;
  const QString expiry = Moment::Text(voucher.ExpireTime());
  return worth + "  " + TextOf("CouponItemExpiredTime", {{"ExpiredTime", expiry}});
}

}  // namespace

void DepositPage::BindAmount() {
  MoneyInputField->SetDecimalSeparator(QChar(LobbyGameListData::Instance().MoneyPattern().DecimalSeparator));
  Listen(MoneyInputField->BeginEdit, [this] { MoneyInputField->SetText({}); });
  Listen(MoneyInputField->ValueChanged, [this](const QString& text) { OnAmountTyped(text); });
  Listen(MoneyInputField->EndEdit,
         [this](const QString& text) { SetAmount(rules_.Settle(ReadTyped(text))); });
  OnTap(CleanInputBtn, [this] {
    SetAmount(0);
    MoneyInputField->Activate();
  });
  OnTap(CashVoucherOptionBtn, &DepositPage::ClickCashVoucherOptionBtn);
  OnTap(CashVoucherDetailBtn, [this] {
    if (!PlayerInformation::Instance().IsLogin()) return;
    LobbyScene::Instance()->OpenCashVoucherWnd(
        rules_.CashVoucherConfig, [this, self = shared_from_this()](const Decimal& amount) {
          if (!IsAlive())
            return LobbyScene::Instance()->OpenDepositWnd({}, true, amount, rules_.ReliefResult);
          SetAmount(rules_.Settle(amount));
        });
  });
}

void DepositPage::ShowLimits() {
  DepositMoneyTitleText->SetText(rules_.Limits.Text());
  MoneyInputField->SetReadOnly(rules_.HasFixedAmounts());
}

void DepositPage::MakeQuickMoneyItem() {
  QuickMoneyItems.Clear();
  for (const QuickMoneyListAndDepositPlayers& quick : rules_.QuickAmounts()) {
    QuickMoneyItems.Add().SetData(quick, rules_.QuickBonus(quick.Amount, quickBonuses_),
                                  [this, amount = quick.Amount] { SetAmount(amount); });
  }
  SetAmount(rules_.StartingAmount());
}

// Shows the bonuses on the buttons that are there. None is made anew, since the player may be pressing it.
void DepositPage::ShowQuickBonuses() {
  for (const auto& item : QuickMoneyItems)
    item->ShowBonus(rules_.QuickBonus(item->QuickMoneyData.Amount, quickBonuses_));
}

// An amount that the account doesn't take counts as none until the field is left. So the submit button is
// away whenever leaving would change the amount, and the tap that leaves can't order.
void DepositPage::OnAmountTyped(const QString& text) {
  const std::optional<Decimal> typed = ReadTyped(text);
  TakeAmount(typed && rules_.Limits.IsMoneyAlive(*typed) ? *typed : Decimal(), kTypingPauseMilliseconds);
}

void DepositPage::SetAmount(const Decimal& amount) {
  MoneyInputField->SetTextWithoutNotify(amount.IsZero() ? QString()
                                                        : PatternExtensions::ToCustomString(amount, true));
  TakeAmount(amount, 0);
}

void DepositPage::TakeAmount(const Decimal& amount, int patienceMilliseconds) {
  rules_.SubmitAmount = amount;
  rules_.PickVoucher(LobbyGameListData::Instance().SiteNow());
  for (const auto& item : QuickMoneyItems) item->SetSelected(item->QuickMoneyData.Amount == amount);
  CleanInputBtn->setVisible(rules_.TakesTypedAmounts && !MoneyInputField->Text().isEmpty());
  CheckAllDepositInput();

  // A quick amount's bonus is known already, and shows at once.
  amountBonuses_ = quickBonuses_;
  ShowSubmitAmountResult();
  bonusOnItsWay_ = AskForBonus(patienceMilliseconds);
}

Task<> DepositPage::AskForBonus(int patienceMilliseconds) {
  const auto request = bonusRequests_.Begin();
  if (phase_ != Phase::Ready || rules_.SubmitAmount.IsZero()) co_return;
  if (patienceMilliseconds > 0) co_await Delay(patienceMilliseconds);
  if (!request.IsLatest()) co_return;
  const std::vector<Decimal> amounts{rules_.SubmitAmount};
  const auto promised = co_await GetQuickAmountBonusListAsync(SelectChannel.Code, amounts);
  if (!request.IsLatest() || !IsAlive() || !promised) co_return;
  amountBonuses_ = *promised;
  ShowSubmitAmountResult();
}

void DepositPage::ShowSubmitAmountResult() {
  const TransferPaySubmitAmountData preview = rules_.Preview(amountBonuses_);
  Summary->Show(preview, SelectChannel.Name);
  GetMoneyText->SetText(Money::Text(preview.GetMoney()));
  ShowCashVoucher();
}

void DepositPage::ShowCashVoucher() {
  using enum DepositRules::VoucherOffer;
  const auto offer = rules_.OfferOfVouchers(LobbyGameListData::Instance().SiteNow());
  CashVoucherObj->setVisible(offer != Hidden);
  CashVoucherOptionBtn->SetInteractable(offer == Open);
  hasVoucher_.Set(rules_.SelectCashVoucher.has_value());
  if (offer == BelowThreshold) {
    const QString threshold = Money::Figure(rules_.CashVoucherConfig->RechargeLimit);
    CashVoucherOptionBtn->SetCaption(
        TextOf("DepositCanVoucher", {{"Currency", Money::Sign()}, {"Money", threshold}}));
  } else if (rules_.SelectCashVoucher) {
    CashVoucherOptionBtn->SetCaption(GetCashVoucherName(*rules_.SelectCashVoucher));
  } else {
    CashVoucherOptionBtn->SetCaption(TextOf(offer == Open ? "DepositSelectVoucher" : "DepositNoVoucher"));
  }
}

void DepositPage::ClickCashVoucherOptionBtn() {
  const auto usable = rules_.UsableVouchers(LobbyGameListData::Instance().SiteNow());
  if (!PlayerInformation::Instance().IsLogin() || usable.empty()) return;
  ListSelectRequest request{.Title = TextOf("Filter"), .ImmConfirm = true};
  request.Items.push_back({.ContentText = TextOf("NotUseVouchers")});
  for (const CashVoucherData& voucher : usable) {
    if (rules_.SelectCashVoucher && rules_.SelectCashVoucher->Id == voucher.Id)
      request.StartIndex = static_cast<int>(request.Items.size());
    request.Items.push_back({.ContentText = GetCashVoucherName(voucher)});
  }
  const auto choose = WhileHere([this, usable](const QString&, int row) {
    pointsAtVoucher_.Set(false);
    spentVoucher_.clear();
    rules_.VoucherChoice = row > 0 ? usable.at(row - 1).Id : QString();
    rules_.PickVoucher(LobbyGameListData::Instance().SiteNow());
    ShowSubmitAmountResult();
  });
  UIGlobal::DialogManager().ShowListSelectPopPrompt(request, choose);
}

void DepositPage::CheckUseCashVoucher() {
  constexpr double kGlideSeconds = 0.25;
  MainScrollRect->ScrollTo({0, CashVoucherObj->mapToItem(MainScrollRect->Content(), QPointF()).y()},
                           kGlideSeconds);
  pointsAtVoucher_.Set(true);
}
