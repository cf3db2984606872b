#pragma once

// Explains the voucher scheme, in its window and in its popup: the player's medal, the tiers that he can
// choose, and those of every medal or the operator's own description.

#include "services/account/CashVouchers.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/web/IWebview.h"

class CashVoucherDetailOption;

class CashVoucherScheme : public UIComponent, public IWebview {
 public:
  using AmountAction = std::function<void(const Decimal&)>;

  CashVoucherScheme() : IWebview(this) {}

  Part<PictureSlot> VIPIcon{this, "VIPIcon"};
  Part<TextItem> VIPTitleText{this, "VIPTitleText"};
  Part<TextItem> ApplicableChannelsTitle{this, "ApplicableChannelsTitle"};
  UnitGroup<CashVoucherDetailOption> DetailOptions{this, "DetailOptionTemplate"};
  Part<TextItem> DescriptionText{this, "DescriptionText"};

  // Choosing a tier hands its deposit on and closes the host; so does a scheme without the player's medal.
  void SetData(const Ref<CashVoucherConfigData>& data, AmountAction setAmountAction, ClosableComponent& host);

 private:
  Task<> ShowChannels(QStringList codes);
  void MakeVIPDetailText(const CashVoucherConfigData& config);

  Property<QStringList> VIPDetailTexts{this, "medalTexts"};
  Property<bool> hasRules_{this, "hasRules"};
};
