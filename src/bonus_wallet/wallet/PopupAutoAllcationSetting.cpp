#include "bonus_wallet/wallet/PopupAutoAllcationSetting.h"

#include "data/DataOrLog.h"
#include "engine/Attempt.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(PopupAutoAllcationSetting);

void DialogManager::ShowPopupAutoAllcationSetting(const Ref<GetAutoAllocationData>& data,
                                                  std::function<void(bool, bool)> saveAction,
                                                  Action closeAction) {
  Show<PopupAutoAllcationSetting>(PopupAutoAllcationSettingAssetsName, std::move(closeAction), data,
                                  std::move(saveAction));
}

void PopupAutoAllcationSetting::SetData(const Ref<GetAutoAllocationData>& data, Save saveAction,
                                        Action closeAction) {
  BindClose(std::move(closeAction));
  if (!data) return Close();
  isAduitOpen_.Set(data->BetEffective);
  isUnlockCoinOpen_.Set(data->RecommendCoin);
  OnTap(AduitSwitch, [this] { isAduitOpen_.Set(!isAduitOpen_.Get()); });
  OnTap(UnlockCoinSwitch, [this] { isUnlockCoinOpen_.Set(!isUnlockCoinOpen_.Get()); });
  OnTap(SaveBtn, [this, saveAction] {
    if (saveAction) saveAction(isUnlockCoinOpen_.Get(), isAduitOpen_.Get());
    Close();
  });
  Run(OfferUnlockCoins());
}

Task<> PopupAutoAllcationSetting::OfferUnlockCoins() {
  const auto wallet =
      co_await DataOrLog("the bonus wallet", Quietly(ActivityService::GetAuditBonusWalletAsync));
  UnlockCoinSwitch->setVisible(wallet && wallet->IsRecommendCoinActive);
}
