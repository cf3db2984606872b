// The window of the first deposit's cashback.

#include "activities/first_recharge/CashbackOffer.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/VersionInfo.h"
#include "kit/activity/ActivityPageWnd.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

namespace {

class FirstRechargeCashbackWnd : public ActivityPageWnd {
  void OnCreate() override {
    Listen(Offer->DepositWanted, [this](const Decimal& amount) { GoDeposit(amount); });
    Listen(Offer->ClaimEnded, [this](ClaimOutcome outcome) {
      if (outcome == ClaimOutcome::Paid) LeaveForTheList();
      if (outcome == ClaimOutcome::Unknown) Run(Reload());
    });
  }

  void ShowCover(const ActivityDetailData& detail) override {
    const auto orTheStandard = [this](bool isShown) {
      if (isShown) return;
      Cover->Load(FilePathMgr::GetActivityImaegPath(
          QStringLiteral(
              "/images/sales-promotion/page-banner/activity_img_banner_firstdepositbonus/h5/%1.png")
              .arg(EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage))));
    };
    Cover->Load(detail.ActivityPopImage, {.Done = orTheStandard});
  }

  Task<> Draw(Ref<ActivityDetailData> detail) override { co_return Offer->SetData(detail); }

  // The list opens anew, as it may no longer have this activity.
  void LeaveForTheList() {
    LobbyScene& lobby = *LobbyScene::Instance();
    lobby.CloseActivityWnd();
    Close();
    lobby.OpenActivityWnd();
  }

  Part<CashbackOffer> Offer{this, "Offer"};
};

}  // namespace

REGISTER_COMPONENT(FirstRechargeCashbackWnd);

void LobbyScene::OpenFirstRechargeCashbackWnd(const QString& activityId, Action closeAction) {
  ShowWnd<FirstRechargeCashbackWnd>(LobbyWindows::FirstRechargeCashbackWndAssets, std::move(closeAction),
                                    activityId);
}
