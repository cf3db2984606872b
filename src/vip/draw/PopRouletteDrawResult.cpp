// A popup with one result of the lucky draw, and the way to a coupon that was won. Nothing in the client
// opens it: RouletteWnd shows its results as rewards.

#include "kit/rewards/RewardIcon.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/text/Money.h"
#include "vip/draw/RouletteTexts.h"

namespace {

// Shows one draw result. SetData binds the buttons and the icon for every result, and ShowPrize
// writes the texts only when something was won.
class PopRouletteDrawResult : public BasePopup {
 public:
  Part<RewardIcon> Icon{this, "RewardIcon"};
  Part<TextItem> RewardContentText{this, "RewardContentText"};
  Part<TextItem> ExplanationText{this, "ExplanationText"};
  Part<ButtonItem> GoToGiftVoucherBtn{this, "GoToGiftVoucherBtn"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};

  void SetData(const Ref<RouletteBonusItemData>& itemData, const Ref<RouletteDrawResultData>& resultData,
               Action closeAction) {
    // The close action is bound before the check for a missing result, because that branch closes
    // the popup at once.
    BindClose(std::move(closeAction), Background::Stays);
    if (!resultData) return Close();
    OnTap(ConfirmBtn, &PopRouletteDrawResult::Close);
    OnTap(GoToGiftVoucherBtn, [this] {
      LobbyScene::Instance()->OpenCouponWnd();
      Close();
    });
    Icon->Show({.BonusItemType = resultData->Type, .IconPath = resultData->Icon});
    hasWon_.Set(resultData->Type != RouletteBonusItemType::Null);
    // The wheel item's name comes first. Without an item, the name in the result itself is used.
    if (hasWon_.Get()) ShowPrize(*resultData, itemData ? itemData->Name : resultData->PrizeName);
  }

 private:
  void ShowPrize(const RouletteDrawResultData& result, const QString& name) {
    using enum RouletteBonusItemType;
    // Prizes of these two types are shown by name alone, without an amount.
    const bool isUnnamed = result.Type == VIPWheel || result.Type == Other;
    // Coins and diamonds are counted, not paid in money, so their text gets an empty currency. The
    // simplified() call below then removes the doubled or trailing space this can leave.
    const bool isCounted = result.Type == RandomJackpot || result.Type == FixedLive;
    RewardContentText->SetText(
        isUnnamed ? name
                  : TextOf("RouletteWndAwardPrice", {{"Award", RouletteTexts::NameOf(result.Type, name)},
                                                     {"Currency", isCounted ? QString("") : Money::Sign()},
                                                     {"Money", Money::Figure(result.PrizeAmount)}})
                        .simplified());
    // A coupon gets its own explanation and the button that leads to the coupons. Any other prize
    // refers the player to customer service, and the button is hidden.
    ExplanationText->SetTextKey(result.Type == Coupon ? "RouletteCanGoToGiftVoucher"
                                                      : "RouletteWndContactCustomerService");
    GoToGiftVoucherBtn->setVisible(result.Type == Coupon);
  }

  Property<bool> hasWon_{this, "celebrates"};
};

}  // namespace

REGISTER_COMPONENT(PopRouletteDrawResult);

void DialogManager::ShowPopRouletteDrawResult(const Ref<RouletteBonusItemData>& itemData,
                                              const Ref<RouletteDrawResultData>& resultData,
                                              Action closeAction) {
  // The lambda copies both references, so the data lives on until the popup is opened. The popup
  // gets the close action that ShowReward hands in, not the caller's, which has been moved into
  // ShowReward.
  ShowReward(std::move(closeAction), [=, this](Action close) {
    Show<PopRouletteDrawResult>(PopRouletteDrawResultAssetsName, std::move(close), itemData, resultData);
  });
}
