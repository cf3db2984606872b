/*
 * Runs the register wheel from its opening to its award. SetData starts Open, which loads the
 * activities if need be, keeps the wheel in wheel_, and fills the popup or closes it. A tap on
 * either draw button runs ClickDrawBtn: it spins, lets the roulette show the result and hands the
 * slice to ShowDrawEnd, which hides this popup behind the award and closes it afterwards. The flag
 * isDrawing_ turns further taps away until that whole chain has ended.
 */
#include "lobby/register_wheel/PopupRegisterWheel.h"

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "kit/wheel/RegisterWheelPrize.h"
#include "lobby/register_wheel/RegisterVoucher.h"
#include "shell/entry/PopupTurn.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/HtmlToRichText.h"

namespace {

constexpr int kSubtitleFontSize = 16;

}  // namespace

REGISTER_COMPONENT(PopupRegisterWheel);

void DialogManager::ShowPopupRegisterWheel(Action closeAction) {
  Show<PopupRegisterWheel>(PopupRegisterWheelAssetsName, std::move(closeAction));
}

void PopupRegisterWheel::SetData(Action backAction) {
  BindClose(std::move(backAction), Background::Stays);
  OnTap(DrawBtn, [this] { Run(ClickDrawBtn()); });
  OnTap(DiamondRoulette->DrawBtn, [this] { Run(ClickDrawBtn()); });
  Run(Open());
}

void PopupRegisterWheel::ClickCloseBtn() {
  // Open calls Close() directly when there is no active wheel, so that way out doesn't pass
  // through this step.
  ActivityData::Instance().EndFirstOpenPopupRegisterWheel();
  Close();
}

Task<> PopupRegisterWheel::Open() {
  ActivityData& activities = ActivityData::Instance();
  if (!activities.ActivityInfoData) {
    // Hidden during the load, as the title and the wheel aren't filled yet.
    Object()->SetActive(false);
    const LoadingScope loading;
    co_await Attempt("the register wheel", [&] { return activities.GetActivityInfo(); });
    Object()->SetActive(true);
  }
  wheel_ = activities.RegisterWheelInfoData();
  if (!wheel_ || !wheel_->IsActive) co_return Close();

  TitleText->SetText(HtmlToRichText::ToPlainText(wheel_->Description));
  DiamondRoulette->SetRegisterWheelData(wheel_->WheelDetail);
  const ExtJsonDetailData more = wheel_->ExtJson();
  // The content line stands in for a missing subtitle, so the voucher's terms are fetched here
  // only in that case.
  if (!more.HasSubtitle) co_return co_await ShowContentLine();
  DefaultBackgroundColorKey = "heroDeep";
  DefaultFontColorKey = "onHero";
  SetWebView(more.SubTitle, kSubtitleFontSize);
}

Task<> PopupRegisterWheel::ShowContentLine() {
  QString bonus;
  if (ActivityData::Instance().IsEnableCashVoucherByRegister()) {
    const auto config = co_await RegisterVoucher::FetchConfig();
    if (config && config->IsActive) bonus = RegisterVoucher::WorthOf(*config);
  }
  RegisterWheelContentText->SetText(
      bonus.isEmpty() ? TextOf("RegisterToWin") : TextOf("PopupRegisterWheelContent", {{"Bonus", bonus}}));
}

Task<> PopupRegisterWheel::ClickDrawBtn() {
  if (isDrawing_.Get()) co_return;
  isDrawing_.Set(true);
  // The guard runs however the coroutine ends. The popup may be gone by then, so the flag is
  // touched only while it is alive.
  const auto ended = qScopeGuard([this] {
    if (IsAlive()) isDrawing_.Set(false);
  });
  Ref<RegisterWheelAwardData> award;
  try {
    award = co_await RegisterWheelPrize::Spin(wheel_);
  } catch (...) {
    LogError("spinning the register wheel", std::current_exception());
    UserNotices::Toast(TextOf("ServiceConnenctFail"));
  }
  // A failed spin arrives here without an award; the player has already had the toast.
  if (!award) co_return;
  co_await DiamondRoulette->ShowRegisterDrawResult(*award);
  if (const auto slice = RegisterWheelPrize::SliceOf(*wheel_, *award)) co_await ShowDrawEnd(slice);
}

Task<> PopupRegisterWheel::ShowDrawEnd(Ref<RegisterWheelDetail> slice) {
  ActivityData& activities = ActivityData::Instance();
  // The voucher counts towards the award, so its terms are refreshed first, but only for a limited
  // time. After that the store is read as it stands.
  if (activities.IsEnableCashVoucherByRegister())
    co_await WaitAtMost(kAsidePatienceMilliseconds, Ended(RegisterVoucher::FetchConfig()));
  if (!activities.IsRegisterWheelAwardThereAtLeastOne(slice, activities.CashVoucherConfigData)) co_return;
  // A player who has an account isn't shown the award: it waits on the device for the next one who registers.
  if (PlayerInformation::Instance().IsMember()) co_return ClickCloseBtn();
  Object()->SetActive(false);
  // The wheel also closes if the award can't be shown: nobody could close it while it is hidden.
  co_await PopupTurn::UntilGone("the register wheel's award", [slice](Action next) {
    UIGlobal::DialogManager().ShowRegisterWheelAward(slice, std::move(next));
  });
  if (IsAlive()) ClickCloseBtn();
}
