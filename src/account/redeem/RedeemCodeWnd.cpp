/*
 * Sends a code that the player types in and shows either his rewards or the reasons for a refusal,
 * beside rules and a cover picture that LoadHeader fetches. The button and the input field both
 * lead to Submit, which passes the login gate, waits for the reply and sorts out the result.
 * Rewards of an accepted code go on to ShowRewards.
 */
#include "account/redeem/RedeemCodeWnd.h"

#include "account/redeem/RedeemRewards.h"
#include "data/DataOrToast.h"
#include "kit/rewards/ClaimReply.h"
#include "services/activity/ActivityInfo.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"

namespace {

constexpr int kRulesFontSize = 16;

// Why a code was refused stands behind a warning sign, which no other toast has.
void ToastRefusedCode(const QString& words) {
  // If nothing is left of the server's words for the player, the general error text stands in.
  const QString reason = ServerWords::ForPlayer(words);
  UIGlobal::DialogManager().ShowToast(reason.isEmpty() ? TextOf("CommonErrorMessage") : reason, 2, false,
                                      true);
}

}  // namespace

REGISTER_COMPONENT(RedeemCodeWnd);

void LobbyScene::OpenRedeemCodeWnd(Action closeAction) {
  ShowWnd<RedeemCodeWnd>(LobbyWindows::RedeemCodeWndAssets, std::move(closeAction));
}

void RedeemCodeWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  OnTap(SubmitButton, &RedeemCodeWnd::Submit);
  // Goes through the button's click, so that submitting from the field takes the same path as a
  // tap.
  Listen(CodeInputBtn->InputField->Submitted, [this](const QString&) { SubmitButton->Click(); });
  Run(LoadHeader());
}

void RedeemCodeWnd::SetWebView(const QString& content, int) {
  // The size passed in is ignored, so the rules always use kRulesFontSize.
  BaseCanvasUsedWebviewWnd::SetWebView(content, kRulesFontSize);
}

Task<> RedeemCodeWnd::LoadHeader() {
  const auto info = co_await DataOrToast("the rules of redeem codes", ActivityService::ActivityInfoAsync());
  if (!info || !info->RedeemCodeStatusData) co_return;
  const ExtJsonDetailData header = info->RedeemCodeStatusData->ExtJson();
  CoverImage->Load(header.ActivityPopImage);
  // Without a description the rules are not made visible, but the cover has already been loaded.
  if (!header.HasActivityDescription || header.ActivityDescription.isEmpty()) co_return;
  Rules->setVisible(true);
  IsContainHTML(DescriptionText.Get(), header.ActivityDescription);
}

Task<> RedeemCodeWnd::Submit() {
  const QString code = CodeInputBtn->InputField->Text().trimmed();
  if (code.isEmpty() || isSubmitting_) co_return;
  // The callback runs Submit from the top, so the code is read and checked again.
  if (!LobbyScene::PassesLoginGate(*this, [this] { Run(Submit()); })) co_return;

  // Keeps a second tap from sending the code twice. It is set after the login gate, because a
  // return there would otherwise leave it true and block later attempts.
  isSubmitting_ = true;
  const PlayerSession::Owner owner;
  LoadingScope loading;
  const auto reply = co_await ClaimReply("a redeem code", AccountService::SubmitRedeemCode(code));
  loading.End();
  isSubmitting_ = false;
  if (!reply) co_return;
  if (!reply->IsSuccess()) co_return ToastRefusedCode(reply->Message);
  RedeemCodeResultData result = reply->Data ? *reply->Data : RedeemCodeResultData();
  // Must come before isAccepted is worked out: a message that is no reason would otherwise make an
  // accepted code look refused.
  result.ErrorMessages.removeIf([](const QString& words) { return !ServerWords::AreReason(words); });
  for (const QString& message : result.ErrorMessages) ToastRefusedCode(message);
  const bool isAccepted = result.ErrorMessages.isEmpty();
  const bool isPaid = !result.RedeemCodeDatas.empty();
  // Some rewards of a refused code may have been paid.
  if (isAccepted || isPaid) RefreshAfterClaim();
  if (!isAccepted) co_return;
  // An accepted code without a listed reward is not reported as a success, because the reply does
  // not show what was paid.
  isPaid ? ShowRewards(result.RedeemCodeDatas, owner) : UserNotices::Toast(TextOf("ClaimOutcomeUnknown"));
}

void RedeemCodeWnd::ShowRewards(const std::vector<RedeemCodeData>& rewards,
                                const PlayerSession::Owner& owner) {
  std::vector<ActivityBonusData> lines;
  std::ranges::transform(rewards, std::back_inserter(lines), RedeemRewards::LineOf);
  const auto leave = WhileHere([this] { Close(); });
  const auto show = [lines, leave](Action close) {
    UIGlobal::DialogManager().ShowPopupBonus(lines, leave, std::move(close));
  };
  TellOfReward(show, {}, owner);
  // Empties the field, so the same code is not sent again by another tap.
  CodeInputBtn->InputField->SetText({});
}
