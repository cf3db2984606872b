/*
 * Lists popups that meet a player on entering the lobby, fed by the sandbox's replies or by fixed
 * values.
 */
#include "data/LobbyGameListData.h"
#include "services/site/AdvertisementService.h"
#include "sweep/screens/SweptScreen.h"
#include "ui/inputs/SmsCaptcha.h"

namespace Sweep {

SWEEP(PopPublicityADFullPage, Demo) {
  const auto config = Await(AdvertisementService::GetPlayerPopUpConfigData())->Data;
  // Only the first advertisement is shown, so the site must return at least one.
  const std::vector first{Await(AdvertisementService::GetPlayerPopUpDatas())->Data.at(0)};
  return {[=](Close close) { Dialogs().ShowPopPublicityADFullPage(config, first, close); }};
}

SWEEP_POPUP(PopADFullPage, Anybody,
            ShowPopADFullPage({{"welcome", "/demo/popups/welcome_en_US.webp", "Welcome bonus"}}, close));
SWEEP(PopBetReward, Players) {
  // The amounts are set inside the opening function, so every opening starts from the same
  // numbers, whatever the lobby has received since the preparation.
  const auto open = [](Close close) {
    LobbyGameListData::Instance().WebSocketInfo.RechargeAdd = 1500;
    LobbyGameListData::Instance().WebSocketInfo.BetAdd = 250;
    Dialogs().ShowPopBetReward(close);
  };
  return {open};
}

SWEEP_POPUP(PopupPhoneVerification, Players,
            ShowPopupPhoneVerification(SmsCaptchaType::Withdraw_SmsVerifyCode, {}, close));

}  // namespace Sweep
