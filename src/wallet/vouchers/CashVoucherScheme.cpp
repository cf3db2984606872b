/*
 * Shows the voucher that the player's medal brings, with a button for each tier, and the rules for
 * the other medals. SetData fills the player's own part at once and leaves the channel names to a
 * task, since they have to be loaded. A tap on a tier hands its deposit amount to the caller's
 * action and then closes the host. The rules come either from the site's description or from texts
 * built here for each medal.
 */
#include "wallet/vouchers/CashVoucherScheme.h"

#include "kit/forms/ChannelNames.h"
#include "localization/Localization.h"
#include "ui/text/Money.h"

namespace {

// `stem` is a text's key without its ending, which is "Fixed" or "Rate".
QString TierText(const QString& stem, const CashVoucherDetail& tier) {
  // A rate is stored as a fraction, so 0.05 is passed on as 5. The stem "CashVoucherDetail"
  // becomes "CashVoucherDetailRate" for a rate and "CashVoucherDetailFixed" for any other type.
  return TextOf(stem + (tier.GiveAwayType == GiveAwayType::RATE ? "Rate" : "Fixed"),
                {{"Currency", Money::Sign()},
                 {"RechargeAmount", Money::Figure(tier.RechargeAmount)},
                 {"CashVoucherAmount", Money::Figure(tier.CashVoucherAmount)},
                 {"CashVoucherRate", Money::Figure(tier.CashVoucherRate * 100)}});
}

// The medal's translated name, or the site's own name for a medal that the texts don't know.
QString MedalTitle(const CashVoucher& group) {
  // A missing translation and an empty one are treated alike.
  const QString title = MessageLibrary::Localizer().GetString(group.MedalId).value_or(QString());
  return title.isEmpty() ? group.MedalName : title;
}

}  // namespace

class CashVoucherDetailOption : public UIComponent {
 public:
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> GetRewardBtn{this, "GetRewardBtn"};

  void SetData(const CashVoucherDetail& data, CashVoucherScheme::AmountAction clickAction) {
    ContentText->SetText(TierText("CashVoucherDetail", data));
    worth_.Set(data.GiveAwayType == GiveAwayType::RATE ? Money::Figure(data.CashVoucherRate * 100) + '%'
                                                       : Money::Text(data.CashVoucherAmount));
    // Passes on the deposit that the tier asks for, not the bonus that it gives.
    OnTap(GetRewardBtn, [clickAction, amount = data.RechargeAmount] { clickAction(amount); });
  }

 private:
  Property<QString> worth_{this, "worth"};
};

REGISTER_COMPONENT(CashVoucherDetailOption);
REGISTER_COMPONENT(CashVoucherScheme);

void CashVoucherScheme::SetData(const Ref<CashVoucherConfigData>& data, AmountAction setAmountAction,
                                ClosableComponent& host) {
  // Without a voucher of his own the player has nothing to see, so the host closes and the rules
  // aren't shown either.
  if (!data || !data->CurrentCashVoucher) return host.Close();
  const CashVoucher& own = *data->CurrentCashVoucher;
  VIPIcon->Load(own.MedalIcon);
  VIPTitleText->SetText(MedalTitle(own) + " (" + own.VIPId + ')');
  Run(ShowChannels(data->Channels));

  const auto setAmount = [setAmountAction, &host](const Decimal& amount) {
    // Holds the host until the end of the lambda. The action may let go of the host, and Close
    // would then run on a destroyed object.
    const auto alive = host.shared_from_this();
    if (setAmountAction) setAmountAction(amount);
    host.Close();
  };
  for (const CashVoucherDetail& tier : own.Details) DetailOptions.Add().SetData(tier, setAmount);
  MakeVIPDetailText(*data);
}

// `codes` is taken by value, because the task still needs the list after the wait, when the
// caller's data may be gone. An empty list leaves the title untouched.
Task<> CashVoucherScheme::ShowChannels(QStringList codes) {
  if (codes.isEmpty()) co_return;
  const ChannelNames names = co_await ChannelNames::Load();
  for (QString& code : codes) code = names.Of(code);
  ApplicableChannelsTitle->SetText(TextOf("ApplicableDeposit Channels") + ' ' + codes.join(", "));
}

void CashVoucherScheme::MakeVIPDetailText(const CashVoucherConfigData& config) {
  hasRules_.Set(!config.VIPCashVouchers.empty());
  if (config.VIPCashVouchers.empty()) return;
  // A description from the site replaces the generated texts altogether.
  if (const ExtJsonDetailData more = config.ExtJson(); more.HasActivityDescription)
    return IsContainHTML(DescriptionText.Get(), more.ActivityDescription, WebViewHtmlSyntax::kFontSize);

  QStringList texts;
  for (const CashVoucher& group : config.VIPCashVouchers) {
    QString text = MedalTitle(group) + " : " + TextOf("DepositPageTitle");
    // Each medal gives one text: its heading, then every tier on a new line.
    for (const CashVoucherDetail& tier : group.Details) text += '\n' + TierText("VIPDetailText", tier);
    texts.append(text);
  }
  VIPDetailTexts.Set(texts);
}
