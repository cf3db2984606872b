/*
 * Stores the state and the amounts of a floating button and writes them to it as a whole. The
 * setters keep their value and call RefreshBtn, which does nothing until SetData has made the
 * button, so they may also come before it. A refresh ends with a short wait by frames, after which
 * the button is put back in place. Taps come in through NativeReciveEvent, which chooses the
 * action by the state.
 */
#include "lobby/play/GameNativeFloatingBtn.h"

#include "engine/Clock.h"
#include "lobby/play/PlayGamePageHeader.h"
#include "ui/floating/native/NativeEventData.h"

namespace {

// The keys of the button's pictures, in the order of GamingButton.
constexpr const char* kPictureKeys[] = {"Exchange", "Redeeming", "Schedule", "Expired"};
constexpr QLatin1String kColorText("#E14D00");
constexpr int kSmallestFontSize = 8;
constexpr int kTextFontSize = 14;
constexpr int kFramesToSettle = 3;

}  // namespace

REGISTER_COMPONENT(GameNativeFloatingBtn);

void GameNativeFloatingBtn::SetData(const QString& currencyName, const QString& mainCurrencySign,
                                    Action exchangeAction, Action scheduleAction,
                                    std::function<void(const QString&)> finishAction) {
  if (NativeFloatingButton) return;
  Console::Warning(
      "2025/05/14 - Received feedback: The redemption function is no longer available in the game");
  NativeFloatingButton = std::make_unique<NativeFloatingButtonEditor>();
  currencyName_ = currencyName;
  currencySign_ = mainCurrencySign;
  exchangeAction_ = std::move(exchangeAction);
  scheduleAction_ = std::move(scheduleAction);
  finishAction_ = std::move(finishAction);
  RefreshBtn();
}

void GameNativeFloatingBtn::SetBtnStatus(GamingButton state) {
  status_ = state;
  RefreshBtn();
}

void GameNativeFloatingBtn::SetHiddenBtn(bool hidden) {
  isHidden_ = hidden;
  RefreshBtn();
}

void GameNativeFloatingBtn::UpdateUsableCurrency(const Decimal& amount) {
  usableCurrency_ = amount;
  RefreshBtn();
}

void GameNativeFloatingBtn::UpdateFrozenPrize(const Decimal& amount) {
  frozenPrize_ = amount;
  RefreshBtn();
}

QString GameNativeFloatingBtn::FrozenPrizeText() const {
  return PlayGamePageHeader::ShortAmount(currencySign_, frozenPrize_);
}

void GameNativeFloatingBtn::RefreshBtn() {
  if (!NativeFloatingButton) return;
  // In these two states the text is the frozen prize with the currency's sign, in the others the
  // usable amount with the currency's name.
  const bool showsPrize = status_ == GamingButton::Redeeming || status_ == GamingButton::Schedule;
  NativeFloatingButton->SetHidden(isHidden_);
  // The state's value is the index: Redeeming is 1 and picks the second key. A new state needs a
  // key at the same position, or this reads past the array.
  NativeFloatingButton->SetButtonImage(kPictureKeys[static_cast<int>(status_)]);
  NativeFloatingButton->SetText(
      showsPrize ? FrozenPrizeText() : PlayGamePageHeader::ShortAmount(currencyName_, usableCurrency_),
      kColorText, kSmallestFontSize, kTextFontSize);
  UpdateNativeUI();
}

void GameNativeFloatingBtn::UpdateNativeUI() {
  if (!NativeFloatingButton) return;
  settling_ = Clock::Instance().EachFrame([this, left = kFramesToSettle](double) mutable {
    // With 3 frames to settle, left becomes 2, 1 and 0: the first two frames return, and the third
    // does the work.
    if (--left > 0) return;
    NativeFloatingButton->CheckButtonSafeArea();
    NativeFloatingButton->BringToFront();
    // Without this the button would be checked and raised again in the frames that follow.
    settling_.End();
  });
}

void GameNativeFloatingBtn::NativeReciveEvent(const QString& json) {
  if (Json::Read<NativeEventData>(json).ActionKey != NativeEventMgr::ACTION_CLICK) return;
  // The state and the action differ in name: Redeeming runs the schedule action, while Schedule
  // and Expired run the finish action. If the action of a state is missing, the tap does nothing
  // and doesn't fall through to another one.
  if (status_ == GamingButton::Exchange) {
    if (exchangeAction_) exchangeAction_();
  } else if (status_ == GamingButton::Redeeming) {
    if (scheduleAction_) scheduleAction_();
  } else if (finishAction_) {
    finishAction_(status_ == GamingButton::Expired
                      ? TextOf("GamePageTipExpired")
                      : TextOf("GamePageTipFinish", {{"Currency", FrozenPrizeText()}}));
  }
}

void GameNativeFloatingBtn::OnDestroy() {
  // The frame callback uses the button, so it ends before the button is deleted.
  settling_.End();
  if (NativeFloatingButton) NativeFloatingButton->DeleteFloatButton();
  NativeFloatingButton.reset();
}
