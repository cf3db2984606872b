/*
 * Opens the invitation window from either of two assets, wires its buttons and fills it from the
 * activity's details. Draw stores the player's link in shareUrl_, and ShareOn and CopyLink read it
 * from there at the moment of the tap.
 */
#include "agent/referral/RecommendWnd.h"

#include <QClipboard>
#include <QGuiApplication>

#include "app/UIGlobal.h"
#include "data/LobbyGameListData.h"
#include "services/activity/referral/Referrals.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"

REGISTER_COMPONENT(RecommendWnd);

namespace {

// The sign and the figure go in separately, so the text itself decides where each stands.
QString TextWithSum(const QString& key, const Decimal& sum) {
  return TextOf(key, {{"Currency", Money::Sign()}, {"Money", Money::Figure(sum)}});
}

QVariantMap FriendsStep(const char* art, const QString& title, const Decimal& reward) {
  return {{"art", art}, {"title", title}, {"reward", '+' + Money::Text(reward)}};
}

}  // namespace

void LobbyScene::OpenRecommendWndByHome(const QString& promotionsId, Action closeAction) {
  ShowWnd<RecommendWnd>(LobbyWindows::RecommendPageAssets, std::move(closeAction), promotionsId);
}

void LobbyScene::OpenRecommendWndByActivity(const QString& promotionsId, Action closeAction) {
  ShowWnd<RecommendWnd>(LobbyWindows::RecommendWndAssets, std::move(closeAction), promotionsId);
}

void RecommendWnd::OnCreate() {
  ActivityPageWnd::OnCreate();
  OnTap(DocumentalBtn, [] { UIGlobal::DialogManager().ShowPopRecommend(); });
  // This button does the same as the WhatsApp button below.
  OnTap(RecommendBtn, [this] { ShareOn(SocialMediaType::Whatsapp); });
  OnTap(WhatsappBtn, [this] { ShareOn(SocialMediaType::Whatsapp); });
  OnTap(FacebookBtn, [this] { ShareOn(SocialMediaType::Facebook); });
  OnTap(CopyLinkBtn, [this] { CopyLink("RecommendWndCopyLink"); });
  // A desktop has no share sheet, so this button copies the link, too.
  OnTap(MessageBtn, [this] { CopyLink("RecommendWndShareCopied"); });
}

Task<> RecommendWnd::Draw(Ref<ActivityDetailData> detail) {
  // Set before the terms are checked, so the link can be shared and copied even when the activity
  // has no referral terms.
  shareUrl_.Set(ReferralLink::OfPlayer());
  const auto& terms = detail->RecommendDetailData;
  if (!terms) co_return;
  Hero.ShowMoney(terms->ReceivedBonus);
  Hero.Note->SetText(TextWithSum("RecommendWndEveryFriend", terms->TotalBonus));
  InvitedGetRewardTitle->SetText(TextWithSum("RecommendWndInvitedGetRewardTitle", terms->TotalBonus));

  // The order is register, recharge, bet. A step without data is left out, so terms with only the
  // first and the last give a list of two.
  QVariantList steps;
  if (const auto& step = terms->RegisterData) {
    const QString site = LobbyGameListData::Instance().GameName;
    // Registering asks for no sum, so its title names the site and the reward is Bonus. The other
    // two steps name the sum the friend has to reach and pay Wallet: a RechargeNum of 100 with a
    // Wallet of 10 puts 100 in the title and 10 after the plus.
    steps << FriendsStep("gift", TextOf("RecommendWndLoadRegister", {{"ProjectName", site}}), step->Bonus);
  }
  if (const auto& step = terms->RechargeData)
    steps << FriendsStep("wallet", TextWithSum("RecommendWndFriendStored", step->RechargeNum), step->Wallet);
  if (const auto& step = terms->BetData)
    steps << FriendsStep("coins", TextWithSum("RecommendWndFriendBet", step->BetNum), step->Wallet);
  steps_.Set(steps);
}

void RecommendWnd::ShareOn(SocialMediaType network) {
  OutsidePage::OpenOrHandOver(ReferralLink::BareShareAddress(network, shareUrl_.Get()));
}

// The callers differ only in the toast; the copied link is the same.
void RecommendWnd::CopyLink(const QString& toastKey) {
  QGuiApplication::clipboard()->setText(shareUrl_.Get());
  UserNotices::ToastSuccess(TextOf(toastKey));
}
