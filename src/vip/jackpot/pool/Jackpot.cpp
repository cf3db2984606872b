// The jackpot's banner on the home page: the rolling pool, and the way to the jackpot's tab.

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityInfo.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/UIComponent.h"

namespace {

class Jackpot : public UIComponent {
  void OnCreate() override {
    OnTap(MainBtn, [] {
      LobbyScene::Instance()->ClearWnd();
      LobbyScene::Instance()->OpenJackpotWnd();
    });
    Listen(ActivityData::Instance().JackpotPoolChange, [this] { Refresh(); });
    Listen(PlayerInformation::Instance().LoginStateChange, [this] { Refresh(); });
  }
  void OnEnable() override { Refresh(); }

  void Refresh() {
    const auto& infos = ActivityData::Instance().ActivityInfoData;
    isOffered_.Set(infos && infos->HasJackpot());
  }

  Part<ButtonItem> MainBtn{this, "JackpotBanner"};
  Property<bool> isOffered_{this, "offered"};
};

}  // namespace

REGISTER_COMPONENT(Jackpot);
