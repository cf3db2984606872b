#pragma once

// CashVoucherScheme explains the site's vouchers, in a window and in a popup: the player's medal, the tiers
// that he can choose, and the tiers of every medal or the operator's own description.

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

  // A tap on a tier gives the deposit that it asks for to `setAmountAction` and closes the host. Without the
  // player's own medal in `data` the host closes at once.
  void SetData(const Ref<CashVoucherConfigData>& data, AmountAction setAmountAction, ClosableComponent& host);

 private:
  Task<> ShowChannels(QStringList codes);
  void MakeVIPDetailText(const CashVoucherConfigData& config);

  Property<QStringList> VIPDetailTexts{this, "medalTexts"};
  Property<bool> hasRules_{this, "hasRules"};
};
